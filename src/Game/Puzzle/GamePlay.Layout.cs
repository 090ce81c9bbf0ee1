using System.Numerics;

namespace Gridlume;

public static class GamePlayLayout
{
    /// <summary>The screen "GamePlay".</summary>
    public static Node Build()
    {
        var screen = new Node("GamePlay").Fill();
        var top = screen.Add(new Node("TopPanel").Fill());
        var play = screen.Add(new Node("obj_main").Fill());

        var (number, counter) = AddBanner(top);
        var sound = play.Add(new GamePlaySound { Source = play.Add<AudioSource>() });

        var sheet = play.Add(new Node("Grid_Board").Place(24, 150, 592, 716));
        var paper = sheet.Add(new Image());
        var patches = sheet.Add(new Node("patches"));
        var marks = sheet.Add(new Node("line_containerNew"));
        var light = sheet.Add(new Node("light"));
        var cells = sheet.Add(new Node("grid1"));
        var board = sheet.Add(new PuzzleBoard { Sheet = paper, Cells = cells });
        var lines = marks.Add(new WordLines { Board = board, Patches = patches });

        var words = play.Add(new Node("TargetwordContainer").Place(24, 880, 592, 120));
        words.Add(new Image(new Well(592, 120)));
        var list = words.Add<TargetList>();

        var bubble = play.Add(new Node("imgAnsText").Place(320, 89, 0, AnswerBubble.Height)).Add<AnswerBubble>();
        var flight = play.Add(new Node("flight").Place(320, 114, 0, 0)).Add<LetterFlight>();

        var drag = sheet.Add(new FingerMoveDirection { Board = board });
        var found = play.Add(new WordFound
        {
            Board = board,
            Lines = lines,
            Flight = flight,
            List = list,
            Counter = counter,
            Sound = sound,
        });
        play.Add(new WordHunt
        {
            Board = board,
            Drag = drag,
            Found = found,
            Sound = sound,
            Selection = play.Add(new Selection { Board = board, Drag = drag, Line = light.Add<SelectionLine>(), Bubble = bubble }),
        });
        play.Add(new GamePlay { Board = board, Lines = lines, List = list, Counter = counter, Drag = drag });
        return screen;
    }

    private static (Text Number, WordCounter Counter) AddBanner(Node top)
    {
        var banner = top.Add(new Node("Category").Place(96, 16, 364, 58));
        banner.Add(new Image(new Well(364, 58, 20)));
        var number = banner.Add(new Node("txt_totalfindspell").Place(238, 9, 106, 40))
            .Add(new Text { Font = Fonts.Display, Size = 36, Color = Palette.GoldLight, Align = Align.End });
        var counter = banner.Add(new Node("windows").Place(68, 35, 165, 13)).Add(new WordCounter { Number = number });
        return (number, counter);
    }
}
