using Gridlume;

namespace GamePlayLogic;

/// <summary>A bare grid, for trying out cells and lines apart from any level. Only the gallery shows it.</summary>
public sealed class GameGridManager : Component
{
    public required GridObjCreater gridObj { get; init; }
    public required int rowCount { get; init; }
    public required int colCount { get; init; }

    public static Node Layout(int rows, int columns)
    {
        var root = new Node("GridTestView").Fill();
        root.Add("Sky").Add(new Backdrop(SkyColor.Dusk));
        var sheet = root.AddSheet("Sheet", 24, 210, 592, 716).Node;
        var creator = sheet.Add(new GridObjCreater
        {
            contentPan = sheet.AddArea("Cells", 20, 20, 552, 668),
            lineParent = sheet.AddArea("Lines", 20, 20, 552, 668),
        });
        root.Add(new GameGridManager { gridObj = creator, rowCount = rows, colCount = columns });
        return root;
    }

    protected override void OnStart() => gridObj.Create(rowCount, colCount);
}
