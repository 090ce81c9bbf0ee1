namespace Gridlume;

/// <summary>Stands the rows of a list below each other. One that is hidden leaves no gap, and the last has no line below it.</summary>
public sealed class RowList : Component, IArrange
{
    const float Margin = 14;

    public void Arrange()
    {
        var (y, last) = (Margin, Node.Children.LastOrDefault(row => row.Active));
        foreach (var row in Node.Children.Where(row => row.Active))
        {
            row.Y = -y - row.Height / 2;
            row.Find("Line")?.Active = row != last;
            y += Parts.RowPitch;
        }
        Node.Height = y + Margin;
    }
}
