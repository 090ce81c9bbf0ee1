using BenchmarkDotNet.Running;
using Gridlume.Bench;

switch (args)
{
    case ["boards", ..]:
        return Boards.Check(args.Length > 1 ? int.Parse(args[1]) : 100_000);
    case ["levels"]:
        return Levels.Check(10_000);
    case ["modes"]:
        return ModeLevels.Check();
    case ["matches", ..]:
        return Matches.Check(pairs: args.Length > 1 ? int.Parse(args[1]) : 300, firstSeed: args.Length > 2 ? int.Parse(args[2]) : 1);
    case ["grid"]:
        return Boards.Time();
    case ["drag"]:
        return DragFrames.Time();
    case ["rising"]:
        return ModeFrames.Rising();
    case ["powers"]:
        return ModeFrames.Powers();
    case ["sync"]:
        return SyncFrames.Time();
    case ["chooser"]:
        return ChooserFrames.Time();
    case ["map"]:
        return MapFrames.Time();
    case ["daily"]:
        return DailyDays.Check();
    case ["special"]:
        return SpecialWins.Check();
    case ["cloud"]:
        return await CloudLoad.Check();
    case ["rooms", ..]:
        return await RoomLoad.Check(maxRooms: args.Length > 1 ? int.Parse(args[1]) : 4000);
    case ["promotion"]:
        return PromotionFrames.Time();
    case ["word-book"]:
        return WordBookFrames.Time();
    case ["first-frame"]:
        return FirstFrame.Compare();
    case ["first-frame", var what]:
        return FirstFrame.Show(what);
    case ["monkey", ..]:
        return Monkey.Check(rounds: args.Length > 1 ? int.Parse(args[1]) : 3000, seed: args.Length > 2 ? int.Parse(args[2]) : 1);
    case ["saves", ..]:
        return Saves.Check(kills: args.Length > 1 ? int.Parse(args[1]) : 200, damages: args.Length > 2 ? int.Parse(args[2]) : 1000);
    case ["shops"]:
        return ShopFrames.Time();
    case ["purchases", ..]:
        return Purchases.Check(kills: args.Length > 1 ? int.Parse(args[1]) : 200);
    case ["purchases-play", var folder, var seed]:
        return Purchases.Play(folder, int.Parse(seed));
    case ["saves-play", var folder]:
        return Saves.Play(folder);
    case ["saves-open", var folder]:
        return Saves.Open(folder);
    default:
        BenchmarkSwitcher.FromAssembly(typeof(Boards).Assembly).Run(args);
        return 0;
}
