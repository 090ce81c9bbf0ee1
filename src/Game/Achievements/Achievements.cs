using System.Xml.Linq;

namespace Gridlume;

/// <summary>One goal with up to three stars. It is a view of its element in the achievements' file: what is set here stands there.</summary>
public sealed class Achievements
{
    readonly XElement element;

    /// <exception cref="FormatException">The element is no achievement that can be played.</exception>
    internal Achievements(XElement element)
    {
        this.element = element;
        id = element.Required("id").Value;
        title = element.Required("title").Value;
        targetCount = (int)element.Required("targetCount");
        target = [.. element.Elements("target").Select(child => new Ach_Target(child))];
        if (targetCount < 1 || targetCount > target.Count || star < 0 || star > targetCount)
            throw new FormatException($"Achievement {id} has stars without a target.");
    }

    /// <summary>The number by which progress is reported.</summary>
    public string id { get; }

    /// <summary>Id of a text.</summary>
    public string title { get; }

    public int targetCount { get; }

    /// <summary>One for each star, in order.</summary>
    public IReadOnlyList<Ach_Target> target { get; }

    /// <summary>How many rewards were collected, and so the place of the target that is running.</summary>
    public int star
    {
        get => (int)element.Required("star");
        internal set
        {
            element.SetAttributeValue("star", value);
            element.SetFlag("completed", completed);
        }
    }

    public bool completed => star == targetCount;

    /// <summary>It is listed and counted.</summary>
    public bool isShow { get => element.Flag("isShow"); internal set => element.SetFlag("isShow", value); }

    /// <summary>The running target, or its part for one day, is reached, and its reward not collected yet.</summary>
    public bool toDayDone
    {
        get => element.Attribute("toDayDone") is null ? field : element.Flag("toDayDone");
        set
        {
            field = value;
            if (element.Attribute("toDayDone") is not null) element.SetFlag("toDayDone", value);
        }
    }

    /// <summary>The target that is running or, when all are collected, the last.</summary>
    public Ach_Target Current => target[Math.Min(star, targetCount - 1)];

    public bool HasReward => !completed && (Current.targetCompleted || Current.IsReached);
}
