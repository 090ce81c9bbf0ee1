/*
 * Builds one level of the map as a square button at the slot that MapWay gives. Add makes window,
 * lock and number together; SetLevelStatus then shows either the lock or the number. HangLantern
 * switches those three off and draws the lantern with a number of its own in the same area. It has
 * to come after SetLevelStatus, which would make the lock or the number active again.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>A level on the map: a dark window with a lock, a lit one with its number, or the lantern at which the player goes on.</summary>
public sealed class SetCasualEpisodeLevelUI : Component
{
    const float Side = 92, Depth = 6, LanternWidth = 140;

    public required int Level { get; init; }
    public required SlabSkin Window { get; init; }
    public required Node Lock { get; init; }
    public required Label Number { get; init; }

    public static SetCasualEpisodeLevelUI Add(Node levels, int level, Action<Node> pressed)
    {
        var place = MapWay.Slot(level);
        // The slot is a centre, so half a side comes off to get the corner: level 1 has its centre
        // at x 122 and its area starts at 76.
        var slot = levels.AddArea($"level-{level}", place.X - Side / 2, place.Y - Side / 2, Side, Side + Depth);
        slot.Add(new Button(() => pressed(slot)));
        return slot.Add(new SetCasualEpisodeLevelUI
        {
            Level = level,
            Window = slot.Add(new SlabSkin(Tone.Unlit, 24, Depth)),
            Lock = slot.AddSign("img-lock", Side / 2, Side / 2, GlyphKind.Lock, 38).Node,
            Number = slot.AddText("txt-level", 8, 0, Side - 16, Side, new($"{level}", 36)),
        });
    }

    public void SetLevelStatus(bool isLevelLocked)
    {
        Window.Tone = isLevelLocked ? Tone.Unlit : Tone.Paper;
        (Lock.Active, Number.Node.Active) = (isLevelLocked, !isLevelLocked);
    }

    /// <summary>The lantern takes the window's place.</summary>
    public void HangLantern()
    {
        Window.Enabled = Lock.Active = Number.Node.Active = false;
        var lantern = Node.AddArea("currentLevelAnimation", 0, 0, Side, Side);
        lantern.AddPicture("Aura", Side / 2, Side / 2, new Aura(104, 102, 34, 12));
        lantern.AddPicture("Lantern", Side / 2, Side / 2, new Icon(IconKind.Lantern, LanternWidth) { Shade = .4f });
        lantern.AddText("Number", 2, 0, Side - 4, Side, new($"{Level}", 44, Tone.Light.Ink) { Lip = new SKColor(0xFFFFF6CF).Fade(.8f) });
    }
}
