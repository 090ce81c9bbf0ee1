namespace Gridlume;

/// <summary>On an icon: it takes the frame when its game is announced as the chosen one.</summary>
public sealed class GameSelection : Component
{
    public void SelectionPopupSet(string GameId, string SelectedSectionName)
    {
        if (Node.Name.Equals(GameId, StringComparison.OrdinalIgnoreCase)) MoreGamesMainMenu.instance?.GameSelectionImageSet(Node, SelectedSectionName);
    }

    protected override void OnEnable() => MoreGamesMainMenu.GameSelection += SelectionPopupSet;

    protected override void OnDisable() => MoreGamesMainMenu.GameSelection -= SelectionPopupSet;
}
