using Gridlume;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace HUD;

/// <summary>What stands around the board in a match: both players with the clock between them, and below it the words and the emojis.</summary>
public sealed partial class HUD_Manager : MatchListener
{
    /// <summary>The own one first.</summary>
    public required IReadOnlyList<HUD_Player> players { get; init; }

    public required TotalWordTextMultiPlayer Words { get; init; }
    public required GameplayChat Chat { get; init; }

    /// <summary>Holds the countdown and the rounds: over the board, under the players.</summary>
    public required Node Banners { get; init; }

    public void Init()
    {
        foreach (var (slot, player) in players.Zip(GamePlayer_Manager.gamePlayers)) slot.Init(player);
    }

    public void OnCountDownStart() => Init();

    /// <summary>A ribbon across the board, with the pot below it.</summary>
    public void ShowYouWon()
    {
        var banner = Banners.Add("YouWon").Fill();
        banner.Add(new Night(.4f)).Fall();
        banner.AddPicture("Beams", 320, 500, new Beams(560)).Node.BeamOut();
        var ribbon = banner.AddArea("Banner", 0, 470, Stage.Width, 160);
        ribbon.AddRibbon("txtYouWonMultip", 440, 96, 56);
        ribbon.AddRow("BetValueText", 0, 84, Stage.Width, 76, new Image(new Icon(IconKind.Coins, 76)), Label.Golden($"{MatchStakes.instance.Paid}", 56));
        ribbon.Appear();
        banner.AddSpray(Spray.Popper, 320, 480);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.You_Won_gameplay_multiplayer, 0);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        OnCountDownStart();
    }
}
