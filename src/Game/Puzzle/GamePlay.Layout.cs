/*
 * Builds the puzzle screen's tree of nodes and wires its components together in code. Build works
 * from back to front, because what is added later lies over what came before, and the Add helpers
 * make the board, banner, clock and praise and return the parts that others need. Shared objects
 * are made before their users and handed on through required properties, so the order of
 * statements follows these dependencies. GamePlay comes near the end, and only then can buttons,
 * drag and level events be tied to its methods.
 */
using SkiaSharp;

namespace Gridlume;

public static class GamePlayLayout
{
    /// <summary>The screen "GamePlay".</summary>
    public static Node Build()
    {
        var screen = new Node("GamePlay").Fill();
        var backdrop = screen.Add(new Node("Backdrop")).Add(new Backdrop(SkyColor.Dusk) { Town = 1064 });
        var warning = screen.Add(new Node("red_HightLight") { Active = false });
        warning.Add<RedEdge>();
        // As large as the paper, 592 by 716, and added before obj_main, so that it lies behind the
        // board.
        var glow = screen.AddPicture("glow", 320, 508, new SheetGlow(592, 716));
        var top = screen.Add(new Node("TopPanel").Fill());
        var play = screen.Add(new Node("obj_main").Fill());
        var sound = play.Add(new GamePlaySound { Source = play.Add<AudioSource>() });
        var (board, lines, light, drag) = AddBoard(play);

        var modes = play.Add("Modes").Fill();
        // Added after obj_main, so that flying letters, bubble and ribbon appear over the board.
        var spoken = screen.Add("Spoken").Fill();
        // The width holds two buttons of 50 with a gap of 8: the second starts at 58 and ends at
        // 108.
        var style = spoken.AddArea("Style", 24, 89, 108, 50);
        var flight = spoken.AddArea("flight", 320, 114, 0, 0).Add<LetterFlight>();
        var bubble = spoken.AddArea("imgAnsText", 320, 89, 0, AnswerBubble.Height).Add<AnswerBubble>();

        var pause = top.AddButton("PauseButton", 24, 16, 60, Tone.Dusk, GlyphKind.Pause);
        var (banner, counter) = AddBanner(top);
        var skipPlace = top.AddArea("SpecialSkip", 472, 16, 144, 60);
        var skip = skipPlace.AddButton("SkipBtn", 0, 0, 144, 60, Tone.Dusk, "txtSkip", 25);
        skipPlace.Add(new SkipAnimation { SkipAnim = skip.Node });
        var alarm = play.Add(new TimeAlarm { RedSky = warning, Ticking = play.Add(new AudioSource { Clip = Clips.Clock_Tick, Loops = true }) });
        var clock = AddClock(top, screen.Add(new Node("clock").Fill()), alarm, skipPlace, sound);
        var praise = AddPraise(spoken, sound, drag, flight);

        // Setup, entrance, end and GamePlay must all get this one instance, or they would not work
        // on the same measure of time.
        var spentTime = play.Add<LevelSpentTimeController>();
        var setup = play.Add(new LevelSetup
        {
            Board = board,
            Lines = lines,
            Layout = play.Add(new GamePlayLayoutSetter
            {
                Board = board,
                Glow = glow,
                Header = top,
                Category = banner.Node,
                Spoken = spoken,
                StyleButtons = style,
            }),
            Look = play.Add(new BoardLook { Board = board, Backdrop = backdrop }),
            Counter = counter,
            Banner = banner,
            Clock = clock,
            SpentTime = spentTime,
            Modes = modes,
            Entrance = play.Add(new LevelEntrance { Board = board, SpentTime = spentTime, Sound = sound }),
        });
        // Praise is given once in a level only because this clears isGiven for each new one. It
        // also sets lastFound to negative infinity, so that the first word never counts as a quick
        // one, and cancels a ribbon still pending from the level before.
        setup.Built += praise.Reset;
        var end = play.Add(new LevelEnd
        {
            Setup = setup,
            SpentTime = spentTime,
            Victory = play.Add(new Victory { Board = board, Lines = lines, Sound = sound }),
        });
        var found = play.Add(new WordFound
        {
            Board = board,
            Lines = lines,
            Flight = flight,
            Counter = counter,
            Praise = praise,
            Sound = sound,
            Setup = setup,
        });
        play.Add(new WordHunt
        {
            Setup = setup,
            Drag = drag,
            Sound = sound,
            Flight = flight,
            Praise = praise,
            Clock = clock,
            Selection = play.Add(new Selection { Board = board, Drag = drag, Line = light, Bubble = bubble }),
        });
        var door = play.Add(new GamePlay
        {
            Board = board,
            Lines = lines,
            Drag = drag,
            Found = found,
            Setup = setup,
            End = end,
            Clock = clock,
            SpentTime = spentTime,
            Pause = play.Add(new PuzzlePause { Setup = setup, Drag = drag }),
            Sound = sound,
        });
        play.Add(new GamePlayUI { Screen = door });
        pause.Pressed += door.OnGamePlayPauseButtonPressed;
        skip.Pressed += () => door.Press(door.SkipForSpecialLevelButtonPressed);
        // Handlers run in the order they are added: for each level built, praise is reset first,
        // then the hints are set, then the helps are added.
        setup.Built += door.hintEnableForDifferentMode;
        setup.Built += door.AddHelps;
        drag.Begun += door.DisableHelpWithOutTap;
        style.AddButton("btnFontSize", 0, 0, 50, Tone.Dusk, GlyphKind.Letters, door.OnFontSizeButtonPressed);
        style.AddButton("btnLineAndFont", 58, 0, 50, Tone.Dusk, GlyphKind.Edit, door.OnGamePlayFontButtonPressed);
        return screen;
    }

    /// <summary>Paper, what covers its dots, marks; before them what moves under a finger: its light, letters, sparks.</summary>
    static (PuzzleBoard Board, WordLineCreater Lines, SelectionLine Light, FingerMoveDirection Drag) AddBoard(Node play)
    {
        var paper = play.AddArea("Grid_Board", 24, ModeFacts.UsualBoardTop, 592, 716).Add(new Image());
        // Negative deltas shrink the filled area: two frames off the width, two frames and two
        // Board.Rise off the height. The shift by one Rise puts that extra height at one end.
        var window = paper.Node.Add("Window").Fill();
        (window.SizeDelta, window.Y) = (new(-2 * PuzzleBoard.Frame, -2 * (PuzzleBoard.Frame + Board.Rise)), Board.Rise);
        var holder = window.Add("Rows").Fill();
        var patches = holder.Add("patches");
        var marks = holder.Add("line_containerNew");
        var light = holder.Add("light").Add<SelectionLine>();
        var cells = holder.Add("grid1");
        var sparks = holder.Add("sparks");

        var board = holder.Add(new PuzzleBoard { Sheet = paper, Cells = cells });
        var lines = marks.Add(new WordLineCreater { Board = board, Patches = patches, Sparks = sparks });
        var drag = paper.Node.Add(new FingerMoveDirection { Board = board });
        paper.Node.Add(new PointerEnter(drag));
        return (board, lines, light, drag);
    }

    static (CategoryBanner Banner, WordCounter Counter) AddBanner(Node top)
    {
        var banner = top.AddSurface("Category", 96, 16, 364, 58, (w, h) => new Well(w, h, 20)).Node;
        var number = banner.AddText("txt_totalfindspell", 234, 4, 110, 50, Label.Golden("", 36));
        number.Align = Align.End;
        // This area ends at 258 and the number's begins at 234. They overlap by 24, and only their
        // opposite alignment keeps the texts apart, so a long name can run into a long number.
        var name = banner.AddText("Text", 68, 2, 190, 32, new("", 25) { Align = Align.Start });
        return (
            banner.Add(new CategoryBanner { Text = name, Picture = banner.AddArea("Image", 11, 5, 46, 46).Add(new Image()) }),
            banner.Add(new WordCounter
            {
                Number = number,
                Windows = banner.AddWindows("windows", 68, 35, 168, 13, 0, 0, 4, Align.Start),
                Bar = banner.AddBar("bar", 68, 35, 156, 12),
            }));
    }

    /// <summary>
    /// Watch, purse and skip button share one corner, from 472 to 616, where the board ends too (24
    /// + 592). LevelClock therefore gets all three. The watch goes into a front node of its own,
    /// above the top panel.
    /// </summary>
    static LevelClock AddClock(Node top, Node front, TimeAlarm alarm, Node skip, GamePlaySound sound)
    {
        var clock = front.AddClock("ClassicWithTime", 472, 23, 144, "");
        var purse = top.AddPurse("TotalCoin", 472, 23, 144, IconKind.Coin, "");
        purse.Node.Add(new LevelPurse(purse.Count));
        clock.Node.Add(new InGameTimer { Watch = clock });
        return clock.Node.Add(new LevelClock { Watch = clock, Purse = purse.Node, Skip = skip, Alarm = alarm, Sound = sound });
    }

    /// <summary>
    /// Praise sits on the ribbon itself, because it fades, scales and switches its own node, which
    /// stays inactive until Show. It needs the very drag and flight that the board uses: while a
    /// finger is down or letters still fly, it puts itself off by .2 seconds.
    /// </summary>
    static Praise AddPraise(Node screen, GamePlaySound sound, FingerMoveDirection drag, LetterFlight flight)
    {
        var ribbon = screen.AddPicture("Satisfaction", 320, 109, new Ribbon(268, 52)).Node;
        ribbon.Active = false;
        var text = ribbon.AddText("Text", 14, 0, 240, 52, new("", 30, SKColors.White) { Lip = 0xFF8E1F48, LipDepth = 3 });
        return ribbon.Add(new Praise { Text = text, Sound = sound, Drag = drag, Flight = flight });
    }
}
