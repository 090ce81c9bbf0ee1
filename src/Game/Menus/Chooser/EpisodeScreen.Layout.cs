using SkiaSharp;

namespace Gridlume;

public sealed partial class EpisodeScreen
{
    static readonly (DifficultyType Difficulty, string Text, SKColor Color)[] Difficulties =
    [
        (DifficultyType.Easy, "txt_easy", Palette.Easy),
        (DifficultyType.Medium, "txt_medium", Palette.Medium),
        (DifficultyType.Hard, "txt_hard", Palette.Hard),
        (DifficultyType.Extreme, "txt_Extreme", Palette.Extreme),
        (DifficultyType.Random, "txt_random", Palette.Random),
    ];

    public static Node Layout()
    {
        // Handlers are bound once the screen is there to handle them.
        EpisodeScreen chooser = null!;

        var screen = new Node("EpisodeScreen").Fill();
        var evening = screen.Add("Sky");
        var before = evening.Add(new Backdrop(SkyColor.Easy));
        var sky = evening.Add(new Backdrop(SkyColor.Easy));
        evening.Add(new DifficultyChangeHandler(before, sky));
        var pages = screen.Add("Pages").Fill();

        var withoutTimer = pages.Add("withoutTimerContent").Fill();
        var themes = CategoryList.Add(withoutTimer, 224, isTimed: false, sky);
        var difficulties = withoutTimer.AddArea("DifficultyTab", 24, 176, 592, 48);
        for (var i = 0; i < Difficulties.Length; i++)
        {
            var (difficulty, text, color) = Difficulties[i];
            var chip = difficulties.AddChip($"{difficulty}", i * 120, 0, 112, text, color, pressed: () => chooser.OnDifficultyChangeButton(difficulty));
            chip.Node.Add(new DifficutyTabUIHandler(difficulty, chip));
        }

        var withTimer = pages.Add("withTimerContent").Fill();
        var timedThemes = CategoryList.Add(withTimer, 160, isTimed: true, sky);

        screen.AddButton("btnClose", 24, 24, 56, Tone.Dusk, GlyphKind.Back, () => chooser.OnCloseButtonPressed());
        screen.AddText("Title", 96, 24, 128, 52, new("txtClassic", 36) { Align = Align.Start, Shade = .45f });
        screen.AddButton("btnFont", 248, 24, 56, Tone.Dusk, GlyphKind.Letters, () => chooser.OnFontButtonPressed());
        screen.AddWallet(GameDataType.Coin, 316, () => chooser.OnCoinsButtonPressed(), width: 156);
        screen.AddWallet(GameDataType.Key, 482, () => chooser.OnKeyButtonPressed(), width: 134);

        chooser = screen.Add(new EpisodeScreen
        {
            Tabs = screen.AddTabs("Tabs", 24, 100, 592, 60,
                ("WithoutTimer", new Icon(IconKind.Moon, 30) { Shade = .2f }, "txt_withouttimer"),
                ("WithTimer", new Icon(IconKind.Clock, 30) { Shade = .2f }, "txtWithTimer")),
            Pages = pages.Add(new PagePair(withoutTimer, withTimer)),
            WithoutTimer = themes,
            WithTimer = timedThemes,
            Unlock = screen.Add(new CategoryUnlock { Lists = [themes, timedThemes] }),
        });
        screen.Add(new episodeParticleHide { ParticleContainers = [themes.Glints, timedThemes.Glints], PopupToCheck = screen.Name });
        return screen;
    }
}
