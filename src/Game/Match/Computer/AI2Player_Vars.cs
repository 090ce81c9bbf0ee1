/*
 * Makes up the computer's identity for a match. CreateNewAIProfile picks names and faces from one
 * matching pair of lists, moves the league a little, and asks InitAILevel for the level.
 * AI2Player.InitAIData stores the result in _data, which is null until then, and later takes its
 * pace from the level.
 */
using Gridlume;
using MULTI_PLAYER;

namespace AI2P;

/// <summary>Who the computer is in one match: its name, face, league and level. <see cref="AI2Player"/> plays it.</summary>
public abstract class AI2Player_Vars : MatchListener
{
    public enum AILevel { Easy, Medium, Hard, Extream, Unknown }

    public sealed record Data(string userId, string nikName, AILevel aiLevel, IReadOnlyDictionary<string, object> properties);

    const string NameKey = "AIPlayerNameIndex";

    static readonly IReadOnlyList<int> AIAvatarImage_M = [1, 2, 4, 5, 6, 10, 11, 14, 17, 18, 20, 23, 25, 27, 29, 33, 34, 38];
    static readonly IReadOnlyList<int> AIAvatarImage_F = [3, 7, 8, 9, 12, 13, 15, 16, 19, 21, 22, 24, 26, 30, 31, 32, 37];

    public Data _data { get; protected set; } = null!;

    /// <summary>By the player's wins, or losses, in a row. Whoever has never played meets an easy one.</summary>
    public static AILevel InitAILevel()
    {
        var (run, config) = (Run.Current, RemoteConfig.instance);
        var streak = UserProfile.Instance.UserProfileData_.TwoPlayerWinstick;
        if (run.Preferences.GetInt(MatchEntry.PlayedKey) == 0 || streak < config.multiplayer_lose_X_number_of_games_to_Easy) return AILevel.Easy;
        // Tested before Hard, so a streak above both bounds gives Extream.
        if (streak > config.multiplayer_won_X_number_of_games_to_High) return AILevel.Extream;
        if (streak > config.multiplayer_won_X_number_of_games_to_Hard) return AILevel.Hard;
        // After losses that aren't enough for the first test, Easy and Medium are equally likely;
        // from zero up it is Medium.
        return streak < 0 && run.Random.Next(2) == 0 ? AILevel.Easy : AILevel.Medium;
    }

    protected Data CreateNewAIProfile()
    {
        var profile = UserProfile.Instance;
        var (names, faces) = Run.Random.Next(2) == 0 ? (profile.AIPlayerNameList_F, AIAvatarImage_F) : (profile.AIPlayerNameList_M, AIAvatarImage_M);
        var place = Run.Preferences.GetInt(NameKey);
        // The stored place may be one past the end, or come from the longer of the two lists; it
        // then starts over at 0.
        if (place < 0 || place >= names.Count) place = 0;
        Run.Preferences.SetInt(NameKey, place + 1);
        // Next leaves out its upper bound, so the shift is -2, -1, 0 or 1.
        var league = Leagues.Clamp(profile.GetUserLeague(false) + Run.Random.Next(-2, 2));
        var card = PlayerCard.Make(profile.GetUserRank(false), league, names[place], names[place], new Avatar(AnyOf(faces), 1));
        return new($"{GamePlayer_Manager.newIDForAI}", names[place], InitAILevel(), card);
    }
}
