namespace Gridlume.Desktop;

sealed record Arguments(string DataFolder)
{
    /// <summary>The program's arguments, or null where they make no sense.</summary>
    public static Arguments? Read(string[] args) => args switch
    {
        [] => new(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Gridlume")),
        ["--data", var folder] when folder != "" => new(Path.GetFullPath(folder)),
        _ => null,
    };
}
