using System.Xml.Linq;

namespace Gridlume;

/// <summary>All achievements with the player's progress. Stars are saved at once; progress by <see cref="SaveProgress"/>.</summary>
public sealed class AchievementFile
{
    const string FileName = "AchievementData.xml", Template = "DataFiles/AchievementData";

    /// <summary>Holds the edition of the template that the file has taken over.</summary>
    const string MergedKey = "AchievementDataUpdated";
    const int Edition = 2;

    /// <summary>No longer offered, whatever an older file says.</summary>
    static readonly IReadOnlyList<string> Retired = ["2", "5", "12", "13"];

    /// <summary>None while the file can't be read: then nothing is counted, and nothing written over it.</summary>
    XDocument? document;
    bool hasUnsavedProgress;

    /// <summary>In the order of the file.</summary>
    public List<Achievements> All { get; } = [];

    /// <param name="collected">The stars that the wallet knows of. A file that had to be made anew doesn't pay them again.</param>
    public AchievementFile Open(string collected)
    {
        var preferences = Run.Current.Preferences;
        var stored = XMLParser.Read(FileName, isEncrypted: true, stored => Read(stored).Count > 0 ? stored : null);
        if (stored is null && Run.Current.Files.HasStopped) return this;
        var isOutdated = stored is null || preferences.GetInt(MergedKey) != Edition;
        if (stored is not null && isOutdated) Merge(stored.Root!, ReadTemplate().Root!);
        document = stored ?? ReadTemplate();
        All.Clear();
        All.AddRange(Read(document));
        foreach (var retired in All.Where(achievement => Retired.Contains(achievement.id))) retired.isShow = false;
        preferences.SetInt(MergedKey, Edition);
        if (isOutdated) Restore(collected);
        return this;
    }

    /// <returns>The achievement, if its target was reached just now.</returns>
    public Achievements? Advance(int id, float value, bool replaces)
    {
        if (Find($"{id}") is not { completed: false, isShow: true } achievement) return null;
        var target = achievement.Current;
        if (achievement.star > 2 || target.subTotalScore == 0) target.Count(value, replaces);
        else if (!achievement.toDayDone) achievement.toDayDone = target.CountForToday(value, replaces);

        var isNews = target.IsReached && !target.targetCompleted;
        if (target.IsReached)
        {
            target.Complete();
            achievement.toDayDone = true;
        }
        hasUnsavedProgress = true;
        return isNews ? achievement : null;
    }

    /// <summary>A reward was collected: the next star's turn begins.</summary>
    /// <returns>How the wallet notes that, as "achievement_stars_all"; none if no star was left.</returns>
    public string? NextStar(int id)
    {
        if (Find($"{id}") is not { completed: false } achievement) return null;
        achievement.star++;
        Save();
        return $"{id}_{achievement.star}_{(achievement.completed ? 1 : 0)}";
    }

    /// <summary>Takes over stars that were collected elsewhere. None is ever taken back, or it could be collected twice.</summary>
    /// <param name="collected">Items "achievement_stars_all", joined by ";".</param>
    public void Restore(string collected)
    {
        foreach (var item in collected.Split(';'))
        {
            if (item.Split('_') is not [var id, var count, ..] || !int.TryParse(count, out var stars) || Find(id) is not { } achievement) continue;
            if (stars <= achievement.star) continue;
            achievement.star = Math.Min(stars, achievement.targetCount);
            achievement.toDayDone = false;
            foreach (var target in achievement.target.Take(achievement.star))
            {
                target.Complete();
                target.rewardCollected = true;
            }
        }
        Save();
    }

    /// <summary>Forgets all progress. The list stays empty until it is opened again.</summary>
    public void Delete()
    {
        document = ReadTemplate();
        All.Clear();
        Save();
    }

    public void SaveProgress()
    {
        if (hasUnsavedProgress) Save();
    }

    void Save()
    {
        hasUnsavedProgress = false;
        if (document is not null) XMLParser.SaveXML(document, FileName, doEncrypt: true);
    }

    Achievements? Find(string id) => All.Find(achievement => achievement.id == id);

    static XDocument ReadTemplate() => XMLParser.ParseXML(Template, XMLParser.FileLocation.ApplicationResource, isEncrypted: false)!;

    static List<Achievements> Read(XDocument document) => [.. document.Root!.Elements("Achievement").Select(element => new Achievements(element))];

    /// <summary>Progress stays; rewards and totals become the template's, and its new achievements come on top.</summary>
    static void Merge(XElement stored, XElement template)
    {
        foreach (var fresh in template.Elements("Achievement"))
        {
            if (Twin(fresh, stored) is not { } known)
            {
                stored.AddFirst(fresh);
                continue;
            }
            foreach (var target in fresh.Elements("target"))
            {
                foreach (var name in (string[])["rewardValue", "totalScore"])
                    Twin(target, known)?.SetAttributeValue(name, target.Required(name).Value);
            }
        }

        static XElement? Twin(XElement element, XElement parent) =>
            parent.Elements(element.Name).FirstOrDefault(other => other.Required("id").Value == element.Required("id").Value);
    }
}
