using MULTI_PLAYER;

namespace Gridlume;

// The player as one of two: rank, league, name and picture.
public sealed partial class UserProfile
{
    /// <summary>The rank before the last match.</summary>
    public int PreUserRank;

    /// <summary>The match was won because the other player left it.</summary>
    public bool OpponentLeftTheMatch;

    /// <summary>The opponent's picture, as it was last read.</summary>
    public Figure OtherPlayerDP = new Avatar(Avatar.Stranger, 1);

    /// <summary>One grid or three. A tester may fix it.</summary>
    public static MultiPlayer_SubMode multiplayerSubmode
    {
        get => TestSettings.instance.useLocalSubmod_multiplayer ? TestSettings.instance.submode_multiplayer : Session.multiplayerSubmode;
        set => Session.multiplayerSubmode = value;
    }

    /// <summary>What was last fetched, also in an earlier launch; until then what the game ships with.</summary>
    public int multiplayer_betCoinValue => Run.Preferences.GetInt(nameof(multiplayer_betCoinValue), RemoteConfig.instance.multiplayer_betCoinValue);

    public static bool IsMultiplayerMode1 => multiplayerSubmode == MultiPlayer_SubMode.Mode1;

    public static bool IsMultiplayerMode2 => multiplayerSubmode == MultiPlayer_SubMode.Mode2;

    public int GetUserRank(bool isPreUserRank) => isPreUserRank ? PreUserRank : Math.Max(0, UserProfileData_.UserRank);

    public int GetUserLeague(bool isPreUserRank) => Leagues.Of(GetUserRank(isPreUserRank));

    /// <summary>The nickname if there is one, else the name. Answers whether there is either.</summary>
    public bool GetDisplayName(out string name)
    {
        string[] names = [UserProfileData_.UserNickName, UserProfileData_.UserName];
        name = names.FirstOrDefault(name => name is not ("" or UserProfileData.Unset), UserProfileData.Unset);
        return name != UserProfileData.Unset;
    }

    /// <summary>The own face or the opponent's. Whoever shows it gives it its size.</summary>
    public Figure GetProfilePicture(bool isOtherPlayer) =>
        isOtherPlayer ? OtherPlayerDP = PlayerCard.FaceOf(GamePlayer_Manager.GetOpponent_Vs2Player) : new Avatar(playerAvatar, 1);

    /// <summary>A room is about to be sought: this is what the other player will see.</summary>
    public void OnMasterConnected() => RoomClient.instance.OwnProperties =
        PlayerCard.Make(GetUserRank(false), GetUserLeague(false), UserProfileData_.UserName, UserProfileData_.UserNickName, GetProfilePicture(false));

    public void StateListener(States left, States entered)
    {
        if (entered is States.OpponentSearchStarted or States.OnHomeScreen) OpponentLeftTheMatch = false;
    }
}
