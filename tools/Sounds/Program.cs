/*
 * Bakes recipes into Opus files under content/sounds, three at a time: all of them, or those named
 * as arguments. A lone "check", or "sale" with an archive, goes another way first. Exit code 1
 * means that no name matched or the check failed.
 */
using Gridlume.Sounds;

var folder = Path.Combine(Root(), "content", "sounds");
if (args is ["check"])
    return Check.Run(folder) ? 0 : 1;
if (args is ["sale", var archive])
    return SaleTune.AddTo(archive);

var recipes = args.Length == 0 ? [.. Recipe.All] : Recipe.All.Where(recipe => args.Contains(recipe.Name)).ToArray();
Directory.CreateDirectory(folder);
Parallel.ForEach(recipes, new() { MaxDegreeOfParallelism = 3 }, recipe =>
{
    OpusFile.Write(Path.Combine(folder, recipe.Name + ".opus"), recipe.Bake(), bitrate: 96000, recipe.Loop);
    Console.WriteLine(recipe.Name);
});
return recipes.Length > 0 ? 0 : 1;

static string Root()
{
    // Climbs from the program's own folder; above the topmost one GetDirectoryName gives null,
    // which ends the loop and leads to the exception.
    var folder = AppContext.BaseDirectory;
    while (folder is not null && !File.Exists(Path.Combine(folder, "Gridlume.slnx")))
        folder = Path.GetDirectoryName(folder);
    return folder ?? throw new InvalidOperationException("Run this inside the project.");
}
