/*
 * Builds the banner's node tree and swaps its pictures. Layout assembles content, panel, picture,
 * buttons and captions, then creates the controller that holds them and returns the root; the
 * panel starts inactive. Show picks CutTo for an immediate change or FadeTo for an animated one.
 * Both lead to ShowPicture, which fits the panel to the picture, and both raise ButtonMoved so
 * that the play button is laid out for the new game.
 */
using System.Numerics;

namespace Gridlume;

public sealed partial class StaticBannerAdsController
{
    /// <summary>The panel is this much higher than its banner.</summary>
    const float Headroom = 25;

    public required Node MainContent { get; init; }
    public required Node AdViewPanel { get; init; }
    public required Image BannerAdsObject { get; init; }

    /// <summary>Lies over the banner while the next one fades in.</summary>
    public required Image BannerAdsObjectDummy { get; init; }
    public required Node btnPlay { get; init; }
    public required Label PlayLabel { get; init; }
    public required Label RemoveAdsLabel { get; init; }

    /// <summary>It fills what it is added to, and shows nothing until it is asked to.</summary>
    public static Node Layout(IEnumerable<BannerAdDetails> games)
    {
        // The click handlers capture this variable, not its value, so they find the controller
        // although it is assigned only after the buttons exist.
        StaticBannerAdsController banner = null!;
        var root = new Node("StaticBannerAds").Fill();
        var content = root.Add("MainContent").Fill();
        var panel = content.Add(new Node("AdViewPanel") { Active = false });
        panel.Add<BannerAdsPosition>();
        var picture = panel.Add("BannerAdsObject").Place(0, -Headroom / 2);
        picture.Add(new Button(() => banner.OnBannerAdClicked()));
        var next = picture.Add("BannerAdsObjectDummy").Add(new Image());
        var play = picture.Add("btnPlay");
        play.Add(new Image());
        play.Add<PlayButtonPosition>();
        var remove = panel.AddButton("btnRemoveAds", 0, -80, 560, 104, Tone.Dusk, () => banner.OnRemoveAdClicked()).Node;
        banner = root.Add(new StaticBannerAdsController
        {
            _lstBannerAdsData = [.. games],
            MainContent = content,
            AdViewPanel = panel,
            BannerAdsObject = picture.Add(new Image()),
            BannerAdsObjectDummy = next,
            btnPlay = play,
            PlayLabel = play.Add("Text").Place(0, 6).Add(Label.Plain("", 56)),
            RemoveAdsLabel = remove.AddText("Text", 24, 0, 512, 96, Label.Plain("", 52)),
        });
        return root;
    }

    void CutTo(BannerAdDetails game)
    {
        // A fade may still be running; left alive, its tweens would go on changing the button's
        // scale and the upper picture's opacity after the cut.
        Run.Tweens.Kill(btnPlay);
        Run.Tweens.Kill(BannerAdsObjectDummy.Node);
        btnPlay.Scale = Vector2.One;
        ShowPicture(game.ImageFor(currentAdType));
        State.ButtonMoved.Raise(game, currentAdType);
    }

    /// <summary>The button ducks while the pictures change.</summary>
    void FadeTo(BannerAdDetails game)
    {
        var picture = BannerAdsObjectDummy.Picture = game.ImageFor(currentAdType);
        BannerAdsObjectDummy.Node.Opacity = 0;
        // The button reaches scale 0 after .3 s and is laid out for the new game then, half way
        // through the .6 s fade, so its jump isn't seen.
        btnPlay.ScaleTo(0, .3f).OnEnd(() => State.ButtonMoved.Raise(game, currentAdType));
        BannerAdsObjectDummy.Node.FadeTo(1, .6f).OnEnd(() =>
        {
            ShowPicture(picture);
            btnPlay.ScaleTo(1, .4f, Ease.OutBack).After(.3f);
        });
    }

    void ShowPicture(Picture? picture)
    {
        (BannerAdsObject.Picture, BannerAdsObjectDummy.Node.Opacity) = (picture, 0);
        // Without a picture the node keeps its former size. A picture of 300 by 250 makes the
        // panel 300 by 275.
        if (picture is not null) BannerAdsObject.Node.Sized(picture.Size.Width, picture.Size.Height);
        AdViewPanel.Size = BannerAdsObject.Node.Size + new Vector2(0, Headroom);
    }
}
