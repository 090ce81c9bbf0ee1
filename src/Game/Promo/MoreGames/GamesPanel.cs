namespace Gridlume;

/// <summary>What one tab shows: the chosen game above, all its games below.</summary>
public sealed record GamesPanel(Node Node, RawImage Banner, Label GameName, GamePages Pages)
{
    Node? frame;

    /// <summary>The framed icon.</summary>
    public Node? Chosen => frame?.Parent;

    public void Frame(Node icon)
    {
        if (icon == Chosen) return;
        frame?.Destroy();
        frame = icon.AddIconFrame("SelectedGameImage");
        frame.Opacity = 0;
        frame.FadeTo(1, .12f);
    }
}
