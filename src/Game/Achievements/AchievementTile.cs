/*
 * Draws one achievement and redraws it from the live Achievements object, which holds all
 * progress. Add builds the nodes with blank texts and calls Show, which sets everything at once.
 * When a reward is collected, the screen first books the star, then calls ShowTaken to lock the
 * button, and after the popup runs StepOn, which lights the star and moves on to the next target.
 * Both Show and StepOn end up in ShowTarget for whatever depends on the running target.
 */
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>One achievement in the list: its stars, what to do for the next, how far the player is, and what it brings.</summary>
public sealed class AchievementTile : Component
{
    public const float Width = 592, Height = 128;

    /// <summary>
    /// Centre, size and tilt of each star. The star area starts at the tile's own corner, so StepOn
    /// can use the same X and Y for sprays on the tile itself.
    /// </summary>
    static readonly (float X, float Y, float Size, float Turn)[] Slots = [(33, 71, 40, -12), (72, 57, 52, 0), (111, 71, 40, 12)];

    readonly Node glow, reward, caption, prize, mark;
    readonly Node[] stars;
    readonly Label description, score, amount;
    readonly Bar bar;

    AchievementTile(Node node, Achievements achievement)
    {
        Achievement = achievement;
        glow = node.AddPicture("Glow", Width / 2, Height / 2, new Aura(Width, Height, 24, 7)).Node;
        node.AddSlab("Paper", 0, 0, Width, Height, Tone.Paper, 24, 6);
        var sky = node.AddArea("stars-content", 0, 0, 144, Height);
        sky.AddPicture("Field", 72, 61, new Field(128, 106, Daylight.Lilac.Top, Daylight.Lilac.Bottom));
        stars = [.. Slots.Select((slot, i) => AddStar(sky, i + 1, slot))];

        var texts = node.AddArea("text-contents", 154, 12, 286, 64);
        texts.AddText("txt-title", 0, 0, 286, 36, new(achievement.title, 25, Palette.Ink) { Align = Align.Start });
        description = texts.AddText("txt-desc", 0, 35, 286, 28, new("", 18, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start });
        var progress = node.AddArea("progress-content", 154, 82, 286, 24);
        bar = progress.AddBar("bar-enable", 0, 6, 188, 12, onPaper: true);
        score = progress.AddText("txt_achScore", 198, 0, 90, 24, new("", 16, Palette.QuietOnPaper, Fonts.Bold) { Align = Align.Start });

        reward = node.AddArea("reward-content", 448, 0, 132, Height);
        caption = reward.AddText("txt-reward", 0, 20, 132, 28, new("txtReward", 18, Palette.QuietOnPaper, Fonts.Reading)).Node;
        amount = new("", 25, Palette.Ink);
        prize = reward.AddRow("Prize", 0, 0, 132, 40, new Image(new Icon(IconKind.Coin, 38) { Shade = .3f }), amount).Node;
        prize.Get<Row>()!.Gap = 8;
        amount.Node.Name = "txt-rewardValue";
        Collect = reward.AddButton("btn-collect", 0, 60, 132, 50, Tone.Gold, "txtCollect", 25);
        mark = node.AddPicture("img-checkmark", 514, 61, new DoneMark { Width = 56, Height = 56 }).Node;
    }

    public Achievements Achievement { get; }
    public Button Collect { get; }

    public static AchievementTile Add(Node list, string name, float y, Achievements achievement)
    {
        var node = list.AddArea(name, 24, y, Width, Height);
        var tile = node.Add(new AchievementTile(node, achievement));
        tile.Show();
        return tile;
    }

    /// <summary>
    /// A completed achievement shows its last target as full, such as 50/50, whatever score is
    /// stored there.
    /// </summary>
    float Score => Achievement.completed ? Achievement.Current.totalScore : Achievement.Current.currentScore;
    float Share => Score / Achievement.Current.totalScore;

    /// <summary>How things stand, without any motion.</summary>
    public void Show()
    {
        ShowTarget();
        bar.Share = Share;
        // Completion lights all three stars, even where targetCount is 1 or 2. Otherwise star 2
        // lights the first two.
        for (var i = 0; i < stars.Length; i++) stars[i].Active = Achievement.completed || i < Achievement.star;
    }

    /// <summary>The star that was collected lights up. Then comes the next target or, after the last, the check mark.</summary>
    public IEnumerator<Wait> StepOn()
    {
        // The star was already raised when the reward was booked, so the new one stands at star -
        // 1. With star 2 of 3 just index 1 lights up. If a single target completes the
        // achievement, star is 1 and indexes 0 to 2 light up in turn. Calling this with star 0
        // would start at index -1 and fail.
        var last = Achievement.completed ? stars.Length : Achievement.star;
        for (var i = Achievement.star - 1; i < last; i++)
        {
            stars[i].Active = true;
            stars[i].Kindle();
            Node.AddSpray(Spray.Burst, Slots[i].X, Slots[i].Y);
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.Star_Sound, 0);
            yield return Wait.Seconds(.3f);
        }
        if (Achievement.completed)
        {
            yield return Wait.Seconds(.3f);
            UIAudioController.Instance.OnPlayAudioOneShot(Clips.Green_Check_mark, 0);
            mark.Kindle();
            Node.AddSpray(Spray.Bursting(Palette.Easy), 514, 61);
        }
        // Until here the tile still shows the old target. ShowTarget leaves the bar's length
        // alone, so that it can glide from the old share to the new one.
        ShowTarget();
        bar.ShareTo(Share, .5f, Ease.InSine);
    }

    /// <summary>The reward is on its way.</summary>
    public void ShowTaken() => (Collect.Interactable, glow.Active) = (false, false);

    void ShowTarget()
    {
        var (target, isDue) = (Achievement.Current, Achievement.HasReward);
        description.setTextWithID(target.desc, new TextFormation("###", target.totalScore));
        score.Value = $"{Score}/{target.totalScore}";
        amount.Value = $"{target.completionRewards[0].Value}";
        bar.Hue = Share >= 1 ? BarFill.Mint : BarFill.Gold;
        // A due prize moves up to make room for the button, which begins at 60; otherwise it sits
        // below the caption, which ends at 48.
        prize.Place(0, isDue ? 13 : 51, 132, 40);
        glow.Active = Collect.Node.Active = isDue;
        caption.Active = !isDue;
        Collect.Interactable = true;
        // The check mark takes the place of the reward column: its centre, 514, is the middle of
        // 448 to 580.
        reward.Active = !Achievement.completed;
        mark.Active = Achievement.completed;
    }

    /// <returns>Its light.</returns>
    static Node AddStar(Node sky, int number, (float X, float Y, float Size, float Turn) slot)
    {
        // The area has no size, so its origin is the slot's centre and both pictures lie around
        // it.
        var star = sky.AddArea($"star-{number}", slot.X, slot.Y, 0, 0);
        star.AddPicture("disable-star", 0, 0, new Icon(IconKind.StarDent, slot.Size) { Turn = slot.Turn, Shade = 0 });
        // Lies over the dent, which stays visible when this one is switched off. Callers toggle
        // just this node.
        return star.AddPicture("enable-star", 0, 0, new Icon(IconKind.Star, slot.Size) { Turn = slot.Turn, Shade = .3f }).Node;
    }
}
