namespace Gridlume;

/// <summary>Places header, board, words and powers for a mode. A banner takes its room from the board, and covers nothing.</summary>
public sealed class GamePlayLayoutSetter : Component
{
    public const float BannerHeight = 100;

    ModeFacts facts = new();
    HudSlots? slots;

    /// <summary>Decided when a level begins; later it can only be given up. A banner that comes to a level without room waits for the next one.</summary>
    bool hasRoom;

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
        (facts, slots, hasRoom) = (mode, hud, mode.AllowsBanner);
        SetGamePlayHeader();
        showAdInGamePlay();
    }

    public void SetGamePlayHeader() => Header.Active = StyleButtons.Active = facts.HasHeader;

    public void showAdInGamePlay()
    {
        if (hasRoom) BannerAdListener.Instance.ShowBanner();
        else BannerAdListener.Instance.HideBanner_Ad(disableInHouse: true);
        setLayoutForAds(BannerAdListener.NeedsRoom);
    }

    public void setLayoutForAds(bool adShowing)
    {
        hasRoom &= adShowing;
        var lift = hasRoom ? BannerHeight : 0;
        var height = facts.BoardHeight - lift;
        slots?.Foot.Y = lift;
        Board.Place(facts.BoardTop, height);
        Glow.Picture = new SheetGlow(Board.Sheet.Node.Width, height);
        Glow.Node.CanvasPosition = Board.Sheet.Node.CanvasPosition;
        Spoken.Y = ModeFacts.UsualBoardTop - facts.BoardTop;
    }
}
