namespace Gridlume;

/// <summary>Places header, board, words and powers for a mode. A banner takes its room from the board, and covers nothing.</summary>
public sealed class GamePlayLayoutSetter : Component
{
    public const float BannerHeight = 100;

    ModeFacts facts = new();
    HudSlots? slots;

    public static GamePlayLayoutSetter? Instance => GamePlayData.instance?.Setup.Layout;

    public required PuzzleBoard Board { get; init; }
    public required Image Glow { get; init; }
    public required Node Header { get; init; }

    /// <summary>The theme's banner in the header.</summary>
    public required Node Category { get; init; }

    /// <summary>Those for the size and the style of the letters.</summary>
    public required Node StyleButtons { get; init; }

    /// <summary>Holds what is said just above the board: the selected letters, praise.</summary>
    public required Node Spoken { get; init; }

    public void Arrange(ModeFacts mode, HudSlots hud)
    {
        (facts, slots) = (mode, hud);
        SetGamePlayHeader();
        showAdInGamePlay();
    }

    public void SetGamePlayHeader() => Header.Active = StyleButtons.Active = facts.HasHeader;

    public void showAdInGamePlay()
    {
        if (facts.AllowsBanner) BannerAdListener.Instance.ShowBanner();
        else BannerAdListener.Instance.HideBanner_Ad(disableInHouse: true);
        setLayoutForAds(BannerAdListener.NeedsRoom);
    }

    public void setLayoutForAds(bool adShowing)
    {
        var lift = adShowing && facts.AllowsBanner ? BannerHeight : 0;
        var height = facts.BoardHeight - lift;
        slots?.Foot.Y = lift;
        Board.Place(facts.BoardTop, height);
        Glow.Picture = new SheetGlow(Board.Sheet.Node.Width, height);
        Glow.Node.CanvasPosition = Board.Sheet.Node.CanvasPosition;
        Spoken.Y = ModeFacts.UsualBoardTop - facts.BoardTop;
    }
}
