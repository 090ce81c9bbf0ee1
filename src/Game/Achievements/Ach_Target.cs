using System.Xml.Linq;

namespace Gridlume;

/// <summary>One star of an achievement: a score to reach, and what that brings.</summary>
public sealed class Ach_Target
{
    /// <summary>In place of a value: the player begins this target anew.</summary>
    public const float Reset = -1;

    readonly XElement element;

    internal Ach_Target(XElement element)
    {
        this.element = element;
        id = (int)element.Required("id");
        desc = element.Required("desc").Value;
        totalScore = (float)element.Required("totalScore");
        subTotalScore = (float?)element.Attribute("subTotalScore") ?? 0;
        var name = element.Attribute("rewardType")?.Value;
        var kind = Enum.GetValues<GameDataType>().FirstOrDefault(type => $"{type}" == name, GameDataType.Coin);
        completionRewards = [new(kind, (int)element.Required("rewardValue"))];
        if (!(totalScore > 0 && currentScore >= 0 && subCurrentScore >= 0)) throw new FormatException($"Target {id} has no score to reach.");
    }

    /// <summary>Number of its star, from 1.</summary>
    public int id { get; }

    /// <summary>Id of a text in which "###" stands for the score to reach.</summary>
    public string desc { get; }

    public float totalScore { get; }

    /// <summary>What must be reached on one day before the score moves; 0 where there is no such part.</summary>
    public float subTotalScore { get; }

    public IReadOnlyList<RewardData> completionRewards { get; }

    public bool targetCompleted { get => element.Flag("targetCompleted"); internal set => element.SetFlag("targetCompleted", value); }
    public bool rewardCollected { get => element.Flag("rewardCollected"); set => element.SetFlag("rewardCollected", value); }
    public float currentScore { get => (float)element.Required("currentScore"); internal set => element.SetAttributeValue("currentScore", value); }

    public float subCurrentScore
    {
        get => (float?)element.Attribute("subCurrentScore") ?? field;
        private set
        {
            field = value;
            element.Attribute("subCurrentScore")?.SetValue(value);
        }
    }

    public bool IsReached => currentScore >= totalScore;

    /// <param name="replaces">The value is the score itself, not what is added to it.</param>
    internal void Count(float value, bool replaces)
    {
        if (value != Reset && !replaces) currentScore += value;
        else if (!IsReached) currentScore = value == Reset ? 0 : value;
    }

    /// <returns>Whether the day's part is done with this.</returns>
    internal bool CountForToday(float value, bool replaces)
    {
        if (value == Reset || replaces)
        {
            if (subCurrentScore < subTotalScore) subCurrentScore = value == Reset ? 0 : value;
            if (!IsReached) currentScore = 0;
            return false;
        }
        subCurrentScore += value;
        if (subCurrentScore < subTotalScore) return false;
        currentScore += value;
        subCurrentScore = 0;
        return true;
    }

    internal void Complete() => (currentScore, targetCompleted) = (totalScore, true);
}
