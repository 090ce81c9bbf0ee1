using Gridlume;

namespace MULTI_PLAYER;

/// <summary>One of the two players of a match.</summary>
public sealed class GamePlayer
{
    /// <summary>The computer has no seat in the room.</summary>
    public const int ComputerActor = -1;

    const int LongestShownName = 20;

    int? rank;

    public string userId { get; init; } = "";
    public int actorNum { get; init; } = ComputerActor;
    public string nikName { get; init; } = "Guest_00000";
    public bool isAI { get; init; }
    public bool isLocalPlayer { get; init; }

    /// <summary>What a player shows of themselves: see <see cref="PlayerCard"/>.</summary>
    public IReadOnlyDictionary<string, object> properties { get; init; } = new Dictionary<string, object>();

    /// <summary>Words found in this match.</summary>
    public int score { get; private set; }

    /// <summary>The score when the last round ended.</summary>
    public int score2 { get; set; }

    /// <summary>Rounds won.</summary>
    public int matchWinCount { get; set; }

    public bool hasLeftGame { get; set; }

    /// <summary>The player has minimised the game.</summary>
    public bool isPaused { get; set; }

    /// <summary>The name as far as screens have room for it.</summary>
    public string ShortName => nikName.Length > LongestShownName ? nikName[..LongestShownName] + "..." : nikName;

    /// <summary>The card's, and what the matches since then have made of it. One of those that there are, whatever the player claims.</summary>
    public int League => Leagues.Clamp(GetProperty<int>(PlayerCard.League) + Leagues.Of(rank ?? CardRank) - Leagues.Of(CardRank));

    int CardRank => GetProperty<int>(PlayerCard.Rank);

    /// <summary>Raised with the player's id and the new score.</summary>
    public static event Action<string, int>? OnScoreUpdate
    {
        add => GamePlayer_Manager.State.ScoreUpdated += value;
        remove => GamePlayer_Manager.State.ScoreUpdated -= value;
    }

    public GamePlayer UpdateScore(int newScore)
    {
        score = newScore;
        GamePlayer_Manager.State.ScoreUpdated.Raise(userId, score);
        return this;
    }

    /// <summary>A card is shown once, when its player takes the seat, and several matches may follow.</summary>
    public void ChangeRank(int by) => rank = Math.Max((rank ?? CardRank) + by, 0);

    public GamePlayer AddScore(int amount) => UpdateScore(score + amount);

    public GamePlayer ResetData()
    {
        (score, score2, matchWinCount) = (0, 0, 0);
        return this;
    }

    /// <summary>0 or none when it is missing, or of another type.</summary>
    public T? GetProperty<T>(string key) => properties.GetValueOrDefault(key) is T value ? value : default;
}
