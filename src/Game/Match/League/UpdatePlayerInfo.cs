using MULTI_PLAYER;

namespace Gridlume;

/// <summary>Shows one of the two players: the picture, and whichever of name, league and rank its screen has a place for.</summary>
public sealed class UpdatePlayerInfo : Component
{
    public required bool isOtherPlayer { get; init; }
    public required Portrait playerPhoto { get; init; }
    public Image? PlayerRankImg { get; init; }

    /// <summary>The opponent's league, or the own rank.</summary>
    public Text? txtRank { get; init; }
    public Text? txtName { get; init; }

    public void GameController_OnPlayerDataUpdate()
    {
        var (profile, opponent) = (UserProfile.Instance, GamePlayer_Manager.GetOpponent_Vs2Player);
        playerPhoto.ShowFace(isOtherPlayer ? profile.OtherPlayerDP : profile.GetProfilePicture(false));
        PlayerRankImg?.Picture = new LeagueStar(isOtherPlayer ? opponent.League : profile.GetUserLeague(false), PlayerRankImg.Node.Width) { Shade = 0 };
        txtRank?.Value = $"{(isOtherPlayer ? opponent.League : profile.GetUserRank(false))}";
        txtName?.Value = isOtherPlayer ? opponent.ShortName : LocaleManager.Instance.GetTextFromID("txt_you");
    }

    protected override void OnEnable() => GameController_OnPlayerDataUpdate();
}
