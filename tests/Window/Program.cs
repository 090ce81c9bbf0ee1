using Gridlume.WindowTest;

var folder = Directory.CreateTempSubdirectory("gridlume-window-").FullName;
try
{
    using (var game = new RealGame(folder))
    {
        game.Wait(3);
        game.Look().Dispose();
        game.Close();
    }
    Console.WriteLine("The game plays in its window.");
    return 0;
}
catch (InvalidOperationException error)
{
    Console.Error.WriteLine(error.Message);
    return 1;
}
finally
{
    Directory.Delete(folder, recursive: true);
}
