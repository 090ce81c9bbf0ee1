using static Gridlume.Sounds.Instruments;
using static Gridlume.Sounds.Recipe;

namespace Gridlume.Sounds;

/// <summary>Buttons and screens: paper on a wooden table.</summary>
static class Touches
{
    public static IEnumerable<Recipe> All =>
    [
        new("ButtonTapSound", Small, () =>
            (Wood("D5", 0.4) + Mallet("A5", 0.25).Cut(0.2, 0.1) + Puff(0.02, 900) * 0.3).In(Room.Parlour, 0.15)),

        new("Close_Button", Small, () =>
            (Wood("A4", 0.4) + Mallet("D5", 0.2).Cut(0.2, 0.1) + Paper(0.09, 0.3)).In(Room.Parlour, 0.15)),

        new("Button_Swap", Small, () =>
            (Wood("A4", 0.35) + Wood("E5", 0.45).At(0.055) + Mallet("E5", 0.2).Cut(0.2, 0.1).At(0.055)).In(Room.Parlour, 0.15)),

        // Buttons pop up a tenth of a second apart, each with this.
        new("LevelIntroSound", Small, () =>
            (Pluck("D5", 0.4).Cut(0.35, 0.2) + Puff(0.03, 800) * 0.3).In(Room.Parlour, 0.2)),

        // A sheet slides in and comes to rest.
        new("Screen_Intro", Small, () =>
            (Air(0.4, 300, 1500, 0.5, peak: 0.6) + Paper(0.35, 0.35) + (Mallet("D4", 0.4) + Mallet("A4", 0.3).At(0.05)).At(0.3))
                .In(Room.Parlour, 0.25)),

        new("Notification_Sound", Event, () =>
            (Bell("A5", 0.4) + Bell("D6", 0.5).At(0.13) + Mallet("D5", 0.3).At(0.13)).In(Room.Square, 0.3)),

        // Any popup that brings something good.
        new("popupOpenSound", Event, () =>
            (Air(0.3, 400, 1800, 0.3) + Pluck("D4", 0.5).At(0.1) + Pluck("A4", 0.5).At(0.16) + Pluck("F#5", 0.5).At(0.22) + Bell("D6", 0.25).At(0.3))
                .In(Room.Square, 0.25)),
    ];
}
