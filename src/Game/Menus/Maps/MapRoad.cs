using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The pages of a level map, the first at the bottom. Only those in view are there: a road has hundreds of levels.</summary>
public sealed class MapRoad(int total, int lastUnlocked) : Component, IUpdate
{
    /// <summary>Sky above the last level, and the town below the first.</summary>
    const float Above = 72, Below = 134;

    /// <summary>Strings and light reach from a page into its neighbours.</summary>
    const float Reach = 160;

    const float UntilLine = .5f, LineTime = .6f, StarRadius = 42;

    readonly Dictionary<int, Node> pages = [];
    (int First, int Last) built;

    /// <summary>How far the light has come on the string into the last open level, 0 to 1.</summary>
    float arrival = 1;

    public required ScrollView View { get; init; }
    public required Action<Node> Pressed { get; init; }

    /// <summary>Whether a special level comes before a level.</summary>
    public required Func<int, bool> HasSpecial { get; init; }

    /// <summary>Puts a star on the string for each of them. No map does at present: only a theme's strip offers special levels.</summary>
    public bool ShowsSpecials { get; set; }

    public static float LengthOf(int total) => Above + MapWay.PageOf(total) * MapWay.PageHeight - MapWay.Slot(total).Y + 100 + Below;

    /// <summary>None while its page is out of view.</summary>
    public Node? Slot(int level) => pages.GetValueOrDefault(MapWay.PageOf(level))?.Find($"LevelContainer/level-{level}");

    /// <summary>The other machine may have come further: then the road opens up to there, and shows that level.</summary>
    public void OpenTo(int level)
    {
        if (level == lastUnlocked) return;
        lastUnlocked = level;
        foreach (var page in pages.Keys.ToList()) Drop(page);
        built = default;
        MoveScrollToLastUnlockedLevel();
    }

    public void MoveScrollToLastUnlockedLevel()
    {
        View.Node.Get<DownToWindowEdge>()!.Arrange();
        View.ScrollTo(new(0, TopOf(MapWay.PageOf(lastUnlocked)) + MapWay.Slot(lastUnlocked).Y - View.Node.Height / 2));
        Update();
    }

    /// <summary>The light runs along the string into the level that has just been opened, and kindles the lantern there.</summary>
    public void LevelUnlockAnimation()
    {
        arrival = 0;
        Drop(MapWay.PageOf(lastUnlocked));
        Build(built);
        this.Change(0, 1, LineTime, share =>
        {
            arrival = share;
            Node.FindBelow($"img-line-{lastUnlocked}")?.Get<SetCasualLevelLineUI>()!.Fill = share;
        }).After(UntilLine).OnEnd(Kindle);
    }

    public void Update()
    {
        var top = View.Content.Y;
        var inView = (PageAt(top + View.Node.Height + Reach), PageAt(top - Reach));
        if (inView != built) Build(inView);
    }

    float TopOf(int page) => Node.Height - Below - page * MapWay.PageHeight;

    int PageAt(float y) => Math.Clamp((int)((Node.Height - Below - y) / MapWay.PageHeight) + 1, 1, MapWay.PageOf(total));

    void Build((int First, int Last) inView)
    {
        built = inView;
        foreach (var page in pages.Keys.Where(page => page < inView.First || page > inView.Last).ToList()) Drop(page);
        for (var page = inView.First; page <= inView.Last; page++)
            if (!pages.ContainsKey(page)) pages[page] = AddPage(page);
    }

    void Drop(int number)
    {
        if (!pages.Remove(number, out var page)) return;
        page.Active = false;
        page.Destroy();
    }

    Node AddPage(int number)
    {
        var page = Node.AddArea($"content_{number}", 0, TopOf(number), Stage.Width, MapWay.PageHeight);
        var (lines, levels) = (page.Add("LineContainer").Fill(), page.Add("LevelContainer").Fill());
        var last = Math.Min(total, number * MapWay.LevelsOnPage);
        for (var level = (number - 1) * MapWay.LevelsOnPage + 1; level <= last; level++)
        {
            var light = level < lastUnlocked ? 1 : level == lastUnlocked ? arrival : 0;
            SetCasualLevelLineUI.Add(lines, level).Fill = light;
            if (ShowsSpecials && HasSpecial(level)) AddSpecial(levels, level);
            var slot = SetCasualEpisodeLevelUI.Add(levels, level, Pressed);
            slot.SetLevelStatus(isLevelLocked: light < 1);
            if (level == lastUnlocked && light >= 1) HangLantern(slot);
        }
        return page;
    }

    /// <summary>A star on the string into a level.</summary>
    void AddSpecial(Node levels, int level)
    {
        var (place, isOpen) = (MapWay.Slot(level) + MapWay.Into(level).Middle, level <= lastUnlocked);
        var star = levels.AddArea($"sp-level-{level}", place.X - StarRadius, place.Y - StarRadius, 2 * StarRadius, 2 * StarRadius);
        star.Add(new Button(() => Pressed(star)));
        star.Add(new Image(new StarWindow(StarRadius, isOpen)));
        if (UserDataManager.instance.CheckIfSpecialLevelCompleted_casual(level)) star.AddPicture("Mark", StarRadius, StarRadius + 3, new DoneMark());
        else if (isOpen) star.AddPicture("Gift", StarRadius, StarRadius + 2, new Gift(GiftColor.Rose, 34) { Shade = .2f });
    }

    /// <returns>Its light, which lies behind the whole page.</returns>
    static Node HangLantern(SetCasualEpisodeLevelUI slot)
    {
        var place = MapWay.Slot(slot.Level);
        var light = slot.Node.Parent!.Parent!.AddPicture("Light", place.X, place.Y, new Lamp(230, .95f)).Node;
        // It reaches into the next page, whose windows it would tint.
        light.ToBack();
        light.Parent!.ToBack();
        slot.HangLantern();
        return light;
    }

    void Kindle()
    {
        if (Slot(lastUnlocked) is not { } slot) return;
        HangLantern(slot.Get<SetCasualEpisodeLevelUI>()!).Kindle();
        slot.Swell();
        slot.AddSpray(Spray.Burst, slot.Width / 2, slot.Height / 2);
        UIAudioController.Instance.PlaySoundClip(Clips.modeUnLock);
    }
}
