using BenchmarkDotNet.Running;
using Gridlume.Bench;

switch (args)
{
    case ["boards", ..]:
        return Boards.Check(args.Length > 1 ? int.Parse(args[1]) : 100_000);
    case ["levels"]:
        return Levels.Check(10_000);
    case ["grid"]:
        return Boards.Time();
    case ["first-frame"]:
        return FirstFrame.Compare();
    case ["first-frame", var what]:
        return FirstFrame.Show(what);
    default:
        BenchmarkSwitcher.FromAssembly(typeof(Boards).Assembly).Run(args);
        return 0;
}
