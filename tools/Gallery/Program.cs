using Gridlume.Gallery;

if (args is [var family, var file] && ContactSheet.Save(family, file))
    return;
Console.WriteLine("Gallery");
