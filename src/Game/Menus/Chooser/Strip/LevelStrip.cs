using SkiaSharp;

namespace Gridlume;

/// <summary>The levels of the theme that is lit, in a row below its tile. Stars between them are its special levels.</summary>
public sealed class LevelStrip : Component
{
    public const float Width = 592, Height = 104, transitionTime = .3f;

    const float Side = 64, Gap = 12, StarRadius = 38;

    readonly List<SlabSkin> levels = [];
    readonly List<Node> specials = [];
    readonly Dictionary<int, Node> gifts = [];
    ScrollView view = null!;
    Node arrow = null!, marker = null!;

    /// <summary>With the button, which is named "Level-" and its number.</summary>
    public event Action<Node>? LevelPressed;

    /// <summary>With the star, which is named "special-" and the number of the level that it follows.</summary>
    public event Action<Node>? SpecialPressed;

    /// <summary>Marks the timed levels that are meant to bring a gift. None does at present, so they stay hidden.</summary>
    public bool ShowsGifts { get; set; }

    public static LevelStrip Add(Node parent, bool isTimed)
    {
        var well = parent.AddSurface("LevelContainer", 0, 0, Width, Height, (w, h) => new Well(w, h)).Node;
        var strip = well.Add<LevelStrip>();
        strip.arrow = well.AddPicture("img-arrow", 0, -5, new Tip()).Node;
        strip.view = well.AddScroll("Levels", 8, 0, Width - 16, Height, Height);
        (strip.view.Horizontal, strip.view.Vertical) = (true, false);
        well.AddWellEnds();
        strip.marker = SetCurrentLevelImage.Add(strip.view.Content, isTimed ? DifficultyType.WithTimer : DifficultyType.Easy).Node;
        for (var level = 1; level <= (isTimed ? UserProfile.TotalLevelClassicWT : UserProfile.TotalLevel); level++) strip.AddLevel(level);
        foreach (var level in isTimed ? Constants.withTimerGiftLevels : []) strip.AddGift(level);
        return strip;
    }

    public Node Slot(int level) => levels[level - 1].Node;

    /// <summary>Points up at a place along its width.</summary>
    public void PointAt(float x, float seconds) => arrow.Glide(arrow.Position with { X = x }, seconds);

    /// <param name="seconds">For the way to the next level.</param>
    public void Show(int category, DifficultyType difficulty, float seconds)
    {
        var road = LevelRoad.Of(category, difficulty);
        var (next, followed) = (Math.Min(road.Next, levels.Count), SpecialLevels.Before(difficulty));
        foreach (var star in specials) star.Active = false;
        var (x, stars) = (2 * Gap, 0);
        for (var level = 1; level <= levels.Count; level++)
        {
            levels[level - 1].Tone = level == next ? Tone.Of(SetCurrentLevelImage.ColorOf(difficulty)) : level < next ? Tone.Paper : Tone.Unlit;
            x = Line(Slot(level), x);
            if (!followed.Contains(level)) continue;
            var isDone = UserDataManager.instance.CheckIfSpecialLevelCompleted(UserProfile.Instance.GetNameFromCategoryId(category), difficulty, level + 1);
            x = Line(ShowSpecial(stars++, level, isOpen: level < road.Unlocked, isDone), x);
        }
        view.Content.Width = x + Gap;
        foreach (var (level, gift) in gifts) (gift.Active, gift.Find("img-checkmark-bg")!.Active) = (ShowsGifts, level < road.Unlocked);
        MoveScrollToLastUnlockedLevel(Slot(next), seconds);
    }

    /// <returns>Where the next one begins.</returns>
    static float Line(Node item, float x)
    {
        item.X = x + item.Width / 2;
        return x + item.Width + Gap;
    }

    void MoveScrollToLastUnlockedLevel(Node level, float seconds)
    {
        view.ScrollTo(new(level.X - view.Node.Width / 2, 0), seconds);
        marker.Glide(level.Position, seconds);
    }

    void AddLevel(int level)
    {
        var button = view.Content.AddButton($"Level-{level}", 0, (Height - Side - 4) / 2, Side, Side + 4, Tone.Unlit, null, 18, 4);
        button.Node.AddText("Text", 4, 0, Side - 8, Side, new($"{level}", 30));
        button.Pressed += () => LevelPressed.Raise(button.Node);
        levels.Add(button.Node.Get<SlabSkin>()!);
    }

    void AddGift(int level)
    {
        var gift = gifts[level] = Slot(level).AddPicture($"Gift-{level}", Side - 4, 2, new Gift(GiftColor.Rose, 34)).Node;
        gift.AddPicture("img-checkmark-bg", 26, 26, new DoneMark()).Node.Scale = new(.6f);
    }

    Node ShowSpecial(int index, int after, bool isOpen, bool isDone)
    {
        if (index == specials.Count) specials.Add(AddSpecial());
        var star = specials[index];
        (star.Name, star.Active) = ($"special-{after}", true);
        star.Get<Image>()!.Picture = new StarWindow(StarRadius, isOpen);
        (star.Find("Gift")!.Active, star.Find("img-checkmark-bg")!.Active) = (isOpen && !isDone, isOpen && isDone);
        return star;
    }

    Node AddSpecial()
    {
        var star = view.Content.AddArea("special", 0, Height / 2 - StarRadius - 2, 2 * StarRadius - 8, 2 * StarRadius);
        star.Add(new Button(() => SpecialPressed.Raise(star)));
        star.Add(new Image());
        star.AddPicture("Gift", star.Width / 2, StarRadius + 2, new Gift(GiftColor.Rose, 32) { Shade = .2f });
        star.AddPicture("img-checkmark-bg", star.Width / 2, StarRadius + 3, new DoneMark());
        return star;
    }

    sealed record Tip() : Surface(32, 12)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var tip = Shape.Svg("M-16 6L0-7L16 6Z").Soft(1.5f);
            canvas.Flat(tip, Palette.Gold);
        }
    }
}
