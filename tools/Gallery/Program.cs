using Gridlume;
using Gridlume.Gallery;

// Gallery icons|themes|... FILE      a contact sheet of drawings
// Gallery [--size WxH] [SHOT ...]    screens in states worth seeing, to out/SHOT.png; all without a name
if (args is [var family, var file] && ContactSheet.Save(family, file)) return 0;

var (width, height) = (640, 1136);
if (args is ["--size", var size, ..])
{
    (width, height) = size.Split('x') is [var w, var h] ? (int.Parse(w), int.Parse(h)) : (width, height);
    args = args[2..];
}
var unknown = args.Where(name => !Shots.All.ContainsKey(name)).ToArray();
if (unknown.Length > 0)
{
    Console.Error.WriteLine($"No shot called {string.Join(", ", unknown)}. There are: {string.Join(", ", Shots.All.Keys)}");
    return 1;
}
Parallel.ForEach(args.Length > 0 ? args : [.. Shots.All.Keys], new ParallelOptions { MaxDegreeOfParallelism = 4 }, name =>
{
    using var session = new Session();
    session.Run.Stage.Resize(width, height);
    Shots.All[name](session);
    session.Save($"out/{name}.png", width, height);
    Console.WriteLine($"out/{name}.png");
});
return 0;
