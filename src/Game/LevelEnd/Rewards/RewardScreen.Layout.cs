namespace Gridlume;

public abstract partial class RewardScreen
{
    const float Head = 156, RewardHeight = 152, VideoHeight = 100, Foot = 152;

    /// <summary>What stands on the sheet.</summary>
    protected sealed record Texts(string Ribbon, string Headline, string Note, string Button);

    /// <summary>Holds the sheet and what stands around it.</summary>
    protected Node Body { get; private set; } = null!;

    /// <summary>Where other ways to play can be offered.</summary>
    protected float BelowSheet { get; private set; }

    /// <param name="emblem">Hangs between the stars.</param>
    protected void Layout(Node screen, Picture emblem, Texts texts, string button, Action pressed)
    {
        screen.Add(this);
        var y = Head + (RewardList.Count > 0 ? RewardHeight : 0);
        var top = 312 + MathF.Round((Head + RewardHeight - y) / 2);
        var offersVideo = VideoOffer.IsSwitchedOn && coinVal > 0;
        var (body, sheet) = screen.AddPopup(top, y + (offersVideo ? VideoHeight : 0) + Foot, night: .48f);
        var stars = StarLanterns.Add(body, top - 150, emblem);
        stars.Node.Add(new SetLevelCompleteAnim_Alt(stars));
        stars.Node.ToBack();
        sheet.AddRibbon(texts.Ribbon);
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, OnCloseButtonPressed);
        sheet.AddText("Headline", 32, 68, 480, 48, new(texts.Headline, 36, Palette.Ink));
        sheet.AddText("Note", 32, 112, 480, 32, new(texts.Note, 21, Palette.QuietOnPaper, Fonts.Reading) { BoldFont = Fonts.Bold });
        if (RewardList.Count > 0) RewardContainer = AddRewards(sheet);
        if (offersVideo)
        {
            WatchVideoBtn = sheet.AddVideoButton("WatchVideoBtn", 32, y, 480, 84, Tone.Dusk, new("txtGet5xRewards", 30),
                OnDoubleVideoButtonPressed, new Image(new Icon(IconKind.Coin, 44)), new Label($"+{coinVal}", 30));
            y += VideoHeight;
        }
        sheet.AddButton(button, 32, y, 480, 104, Tone.Gold, texts.Button, 44, pressed);
        purse = GainPurse.Add(body, IconKind.Coin, expected: 0);
        (Body, BelowSheet) = (body, top + sheet.Height + 32);
    }

    Node AddRewards(Node sheet)
    {
        var field = sheet.AddSurface("RewardContainer", 32, Head, 480, RewardHeight - 24, (w, h) => Field.Warm(w, h)).Node;
        var pitch = Math.Min(128, 470f / RewardList.Count);
        foreach (var (i, (kind, count)) in RewardList.Index())
            field.AddGain($"{(int)kind}", 240 + (i - (RewardList.Count - 1) / 2f) * pitch, 68, new Icon(Prize.IconOf(kind), 66) { Shade = .25f }, $"+{count}");
        return field;
    }
}
