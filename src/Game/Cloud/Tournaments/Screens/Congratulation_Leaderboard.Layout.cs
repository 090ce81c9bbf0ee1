/*
 * Builds the node tree of the gift popup and ties it to its component. Layout peeks at the waiting
 * result, lays the trophy, lamp and beams behind the sheet, sets one slot on the stage for each
 * kind of reward, and hands the nodes that move or change to the component. Everything is created
 * in its final place; the component's OnEnable then hides what the animation is to reveal. AddSlot
 * and Alcove draw the stage's parts.
 */
using SkiaSharp;

namespace Gridlume;

public sealed partial class Congratulation_Leaderboard
{
    const float BoxSide = 168;

    public static Node Layout()
    {
        // Opened by anybody but the controller, it shows the winner's usual gift.
        var result = TournamentController.Instance.PeekResult() ?? new(1, new([]));
        var items = result.Reward.Items;

        // The button handlers below capture this variable, not its value. It is null until the
        // component is added near the end, so none of them may run while the layout is being
        // built.
        Congratulation_Leaderboard popup = null!;
        var screen = new Node("Congratulation_Leaderboard");
        var (body, sheet) = screen.AddPopup(336, 600);
        // Each ToBack goes behind the ones before it, so the order from the back is beams, lamp,
        // trophy, and then the sheet.
        var trophy = body.AddPicture("Trophy", 320, 190, new TrophyCup(result.Rank, 236) { Shade = .4f }).Node;
        trophy.ToBack();
        body.AddPicture("Lamp", 320, 190, new Lamp(330, .95f)).Node.ToBack();
        var beams = body.AddPicture("Beams", 320, 196, new Beams(660, 16)).Node;
        beams.ToBack();
        sheet.AddRibbon("txtWellDone", 440);
        sheet.AddText("txt_Reward", 32, 65, 480, 40, new("txtYourReward", 25, Palette.Ink));

        var stage = sheet.AddSurface("GiftrewardPopup", 32, 120, 480, 316, (w, h) => new Alcove(w, h)).Node;
        var box = stage.AddPicture("box_parent", 240, 232, new GiftBox(RewardPanel.ColorOf(result.Rank), BoxSide));
        // Places are centred on zero: three items get -1, 0 and 1, two get -0.5 and 0.5, a single
        // one gets 0. The list keeps the order of the items, which the component relies on when it
        // pairs slots with counts.
        var slots = items.Select((item, index) => AddSlot(stage, index - (items.Count - 1) / 2f, item.Kind, item.Count)).ToList();

        var video = sheet.AddButton("freeCoin_btn", 32, 460, 480, 104, Tone.Gold, () => popup.OnVideoDoubleButtonPressed()).Node;
        var offer = new Label("txtTimesMore", 44);
        video.AddRow("Row", 24, 0, 432, 96, new Image(new Icon(IconKind.Video, 60) { Shade = .3f }), offer).Gap = 14;
        offer.Fill(VideoTimes);
        // Shares its rectangle with the video button, so the two must not be active together;
        // ShowButtons sees to that.
        var next = sheet.AddButton("btnContinue", 32, 460, 480, 104, Tone.Gold, "txt_continue", 44, () => popup.OnContinueButtonPressed());
        var below = body.AddArea("Buttons", 48, 964, 544, 80).Add(new Row { Gap = 16 }).Node;
        var decline = below.AddButton("Nothanks_btn_AB", 0, 0, 200, 80, Tone.Dusk, "txtNoThanks", 25, () => popup.OnContinueButtonPressed());
        var share = below.AddButton("btnShare", 0, 0, 80, Tone.Dusk, GlyphKind.Share, () => popup.OnShareButtonPressed());
        body.AddButton("btnClose", 556, 20, 60, Tone.Rose, GlyphKind.Close, () => popup.OnCloseButtonPressed());

        popup = screen.Add(new Congratulation_Leaderboard
        {
            Result = result,
            Trophy = trophy,
            Beams = beams,
            Box = box,
            Slots = slots,
            Purse = GainPurse.Add(body, IconKind.Coin, result.Reward.CoinValue, more: () => popup.OnAddCoinButtonPressed()),
            freeCoin_btn = video,
            Nothanks_btn_AB = decline.Node,
            btnContinue = next.Node,
            btnShare = share.Node,
        });
        return screen;
    }

    /// <param name="place">Counted from the middle, where a slot floats a little higher.</param>
    static Node AddSlot(Node stage, float place, GameDataType kind, int count)
    {
        // With a width of 128, an x of 176 centres a slot on the stage of 480. Three slots stand
        // at 24, 176 and 328, two at 100 and 252. Of two, neither has place 0, so both sit at the
        // lower height of 28.
        var slot = stage.AddSlab($"{kind}", 176 + place * 152, place == 0 ? 16 : 28, 128, 136, Tone.Paper, 24, 6).Node;
        slot.AddPicture("Picture", 64, 52, new Icon(Prize.IconOf(kind), 72) { Shade = .3f });
        slot.AddText("hint_value", 8, 90, 112, 36, new($"{count}", 25, Palette.Ink));
        return slot;
    }

    /// <summary>A piece of dusk in the sheet, lit from where the gift stands.</summary>
    sealed record Alcove(float Width, float Height) : Surface(Width, Height)
    {
        public override void Draw(SKCanvas canvas)
        {
            using var shape = Shape.Rect(Box, 24);
            canvas.Flat(shape, 0xFF4B3596, 0xFF2C1B70);
            // The clip keeps the glow of the lamps inside the rounded corners.
            canvas.Within(shape, () =>
            {
                canvas.Lamp(0, 76, 330, .85f);
                canvas.Lamp(0, 50, 170, 1);
            });
        }
    }
}
