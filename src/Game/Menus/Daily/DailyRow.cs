using BtnStatus = Gridlume.DailyChallangeEpisode.BtnStatus;

namespace Gridlume;

/// <summary>One difficulty of the day's puzzle: done, lit as the one to play, or still locked.</summary>
public sealed class DailyRow : Component
{
    /// <param name="Side">Of its board.</param>
    /// <param name="Words">For its picture, which shows as many of them as the player has found.</param>
    sealed record Look(string Name, int Side, Daylight Light, string Words);

    static readonly IReadOnlyDictionary<DifficultyType, Look> Looks = new Dictionary<DifficultyType, Look>
    {
        [DifficultyType.Easy] = new("txt_easy", 6, Daylight.Mint, "0030 5054 1141 0235 0503"),
        [DifficultyType.Medium] = new("txt_medium", 8, Daylight.Blue, "0040 1161 7177 3265 0207 1757 1346"),
        [DifficultyType.Hard] = new("txt_hard", 10, Daylight.Honey, "0050 9096 1171 0208 2277 1959 4282 1458 6999 8387"),
    };

    public required DifficultyType Difficulty { get; init; }
    public required BoardRow Row { get; init; }
    public required Node Light { get; init; }

    /// <summary>A child for each state.</summary>
    public required Node Buttons { get; init; }
    public required Label Coins { get; init; }
    public required Label Message { get; init; }

    static SavedGame Saved => UserDataManager.instance.SavedGame;

    /// <summary>Each word pays a coin.</summary>
    int Reward => Saved.StatusOfDailyPuzzle(Difficulty) ? Saved.TotalCountOfDailyPuzzleSpell(Difficulty) : LevelReader.WordsOfNextDaily(Difficulty);

    public static DailyRow Add(Node body, Node lights, float y, DifficultyType difficulty, DailyChallangeEpisode chooser)
    {
        var look = Looks[difficulty];
        var row = BoardRow.Add(body, $"{difficulty}", y, look.Name, look.Light, new(look.Side, look.Side, 112, ""));
        var texts = row.Node.AddArea("Content-text", BoardRow.TextLeft, 100, 240, 32);
        var coins = new Label("txt_GetCoin", 21, Palette.QuietOnPaper, Fonts.Reading);
        texts.AddRow("Text-Coin", 0, 0, 240, 32, new Image(new Icon(IconKind.Coin, 30) { Shade = .25f }), coins).Align = Align.Start;
        return row.Node.Add(new DailyRow
        {
            Difficulty = difficulty,
            Row = row,
            Light = lights.AddPicture("Light", Stage.Width / 2, y + BoardRow.Height / 2, new Aura(BoardRow.Width, BoardRow.Height, 24)).Node,
            Buttons = AddButtons(row.Node, difficulty, chooser),
            Coins = coins,
            Message = texts.AddText("Text-Msg", 0, 0, 240, 32, new("", 21, Palette.QuietOnPaper, Fonts.Reading) { Align = Align.Start }),
        });
    }

    /// <param name="reached">None when the day is complete.</param>
    public void Show(DifficultyType? reached)
    {
        var status = Difficulty == reached ? BtnStatus.Play : Difficulty > reached ? BtnStatus.Lock : BtnStatus.CheckMark;
        var found = Saved.TotalCountOfFindDailyPuzzleSpell(Difficulty);
        foreach (var button in Buttons.Children) button.Active = false;
        ButtonContentUpdater(status);
        ShowBoard(status, found);
        TextUpdateInDailyPuzzleEpisode(status, found);
    }

    public void ButtonContentUpdater(BtnStatus status) => Buttons.Find($"{status}")!.Active = true;

    public void HideMessage()
    {
        Message.Node.Active = false;
        PlaceTitle();
    }

    public void videoBtnFade(bool isOffered)
    {
        foreach (var status in new[] { BtnStatus.Video, BtnStatus.Videooo })
            Buttons.Find($"{status}")!.Get<Button>()!.Interactable = isOffered;
    }

    static Node AddButtons(Node row, DifficultyType difficulty, DailyChallangeEpisode chooser)
    {
        const float left = BoardRow.ButtonX - 60, middle = BoardRow.Middle;
        var buttons = row.Add("Btn-Content").Fill();
        BoardRow.AddPlay(buttons, $"{BtnStatus.Play}", Tone.Gold, () => chooser.OnDailychallangeModePressed(difficulty));
        buttons.AddPicture($"{BtnStatus.Lock}", BoardRow.ButtonX, middle, new Icon(IconKind.Lock, 76));
        var done = buttons.AddPicture($"{BtnStatus.CheckMark}", BoardRow.ButtonX, middle, new BadgePlate(68, 68, Tone.Mint) { OnPaper = true }).Node;
        done.AddSign("Sign", 34, 34, GlyphKind.Check, 50, SkiaSharp.SKColors.White);
        // Each offer alone in the row's middle, or both, one above the other.
        var alone = (BtnStatus.Video, BtnStatus.coin, middle - 34, middle - 34);
        var both = (BtnStatus.Videooo, BtnStatus.coinnn, middle - 74, middle + 6);
        foreach (var (video, coin, videoY, coinY) in new[] { alone, both })
        {
            buttons.AddButton($"{video}", left, videoY, 120, 68, Tone.Dusk, () => chooser.OnWatchVideoBtnPressed(difficulty))
                .Node.AddPicture("Icon", 60, 31, new Icon(IconKind.Video, 48));
            buttons.AddButton($"{coin}", left, coinY, 120, 68, Tone.Gold, () => chooser.CoinButtonPressed(difficulty))
                .Node.AddRow("value", 8, 0, 104, 62,
                    new Image(new Icon(IconKind.Coin, 36)), new Label($"{DailyChallangeEpisode.GetCoinValue(difficulty)}", 30));
        }
        return buttons;
    }

    void ShowBoard(BtnStatus status, int found)
    {
        var (look, isLocked) = (Looks[Difficulty], status == BtnStatus.Lock);
        var words = status == BtnStatus.CheckMark ? look.Words : string.Join(' ', look.Words.Split(' ').Take(found));
        Row.Board.Picture = new MiniBoard(look.Side, look.Side, 112, words) { IsUnlit = isLocked };
        Row.Window.Picture = isLocked
            ? new Pane(BoardRow.WindowSide, BoardRow.WindowSide, 16)
            : new Field(BoardRow.WindowSide, BoardRow.WindowSide, look.Light.Top, look.Light.Bottom);
        Row.Skin.Tone = isLocked ? Tone.Dusk : Tone.Paper;
        Coins.Color = isLocked ? Palette.QuietOnDusk : Palette.QuietOnPaper;
        Light.Active = status == BtnStatus.Play;
    }

    /// <summary>A puzzle promises its coins until its first word is found. The easy one then counts the words that are left.</summary>
    void TextUpdateInDailyPuzzleEpisode(BtnStatus status, int found)
    {
        var left = Saved.TotalRemainningDailyPuzzleSpell(Difficulty);
        Coins.Fill(Reward);
        Coins.Node.Parent!.Active = status != BtnStatus.CheckMark && found == 0;
        Message.setTextWithID(left == 1 ? "txt_dailyChallengeMsg1" : "txt_dailyChallengeMsg", new TextFormation("###", left));
        Message.Node.Active = status == BtnStatus.Play && Difficulty == DifficultyType.Easy && found > 0;
        PlaceTitle();
    }

    /// <summary>In the middle of the row while nothing stands below it.</summary>
    void PlaceTitle() => Row.Title.Node.Shift = new(0, Coins.Node.Parent!.Active || Message.Node.Active ? 0 : -19);
}
