/*
 * Make plays one random round: it may first change the network, coins, levels reached or language,
 * then lets the player stray, browse or head for a level, may finish several levels in a row, and
 * ends with up to 59 small disturbances. The choices are drawn from the player's dice, so they
 * follow from his seed. Steps that ought to work go through Calm, the others through raw touches
 * and keys. A round ends wherever it happens to be, and Monkey.Live then has Calm find the way
 * home. The counts of presses last for all rounds of a player.
 */
using System.Numerics;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>One round of all that a player can do, at no good moment.</summary>
sealed class Mischief(Player player)
{
    const string Match = "btnMultiplayer";

    /// <summary>
    /// Repeats are weights: of the 11 entries btnClassic has 3 and the match 2, the others 1 each.
    /// </summary>
    static readonly string[] Modes =
        ["btnClassic", "btnClassic", "btnClassic", "btnCasual", "btnDailyPuzzle", Match, Match, "btnExtraMode", "btnRush", "btnUpwords", "btnUpwordChooser"];

    /// <summary>What the names of buttons have in them that lead nearer to a level.</summary>
    static readonly string[] Onward = ["play", "next", "continue", "level-", "special-", "category-", "timer", "rematch", "HandButton", "btnOk"];

    static readonly string[] Typed = ["Robin", "a@b.co", "<b>###</b>", "ñ😀é\n", "  "];

    /// <summary>How often each button of each screen has been pressed.</summary>
    readonly Dictionary<string, int> presses = [];

    readonly Calm calm = new(player);

    Random Dice => player.Dice;

    /// <summary>
    /// Asked anew at each use, since a restart brings another session; one kept in a field would be
    /// the closed game.
    /// </summary>
    Session Game => player.Game;

    Run Run => player.Run;

    public void Make()
    {
        // Disturb may have cut the network in an earlier round. Half of the rounds put it back,
        // the others begin with whatever was left.
        if (player.OneIn(2)) player.Change("offline", false);
        if (player.OneIn(10)) ChangeFortune();
        if (player.OneIn(15)) LeapAhead();
        if (player.OneIn(25)) ChangeLanguage();
        // Stray gets 1/3 of the rounds, Browse 2/3 · 1/6 = 1/9, HeadForLevel 2/3 · 5/6 · 5/6,
        // about 46%. In the remaining 9% the disturbances come at once.
        if (player.OneIn(3)) Stray();
        else if (player.OneIn(6)) Browse();
        else if (!player.OneIn(6)) HeadForLevel();
        // Two rounds of three skip this, the others try 0 to 7 levels. It stops early when
        // HeadForLevel hasn't reached a board.
        for (var wins = player.OneIn(3) ? Dice.Next(8) : 0; wins > 0 && Player.Top == "GamePlay"; wins--)
        {
            HeadForEnd();
            player.Wait(3);
            HeadForLevel();
        }
        for (var i = Dice.Next(60); i > 0; i--)
        {
            if (Player.Top == "GamePlay" && player.OneIn(5)) HeadForEnd();
            else Disturb();
            // Mostly he waits until presses count, or few would.
            if (!player.OneIn(3)) player.WaitUntil(() => InputController.CanInput, Dice.Next(1, 12));
            // The cube makes most pauses short: a draw of 0.5 waits 0.19 s, one of 0.9 waits 1.09
            // s.
            player.Wait(Math.Pow(Dice.NextDouble(), 3) * 1.5);
        }
    }

    /// <summary>The rich reach what costs much, and the poor what is offered to those who can't pay.</summary>
    void ChangeFortune()
    {
        var coins = player.AnyOf([0, 9, 60, 500, 5000]);
        player.Note($"has {coins} coins");
        UserProfile.Instance.UserProfileData_.ResetCoins(coins);
    }

    /// <summary>As if another machine had come further: to the later levels, and to the ends of roads and themes.</summary>
    void LeapAhead()
    {
        player.Note("leaps ahead");
        // One road in four goes to its end or 1 or 2 levels short of it, so 98 to 100 of 100. The
        // others, and roads of 10,000 levels or more, get 0 to 59.
        foreach (var road in (ModeLevel[])[ModeLevel.Casual, ModeLevel.Rush, ModeLevel.Rising, ModeLevel.UntimedRising, ModeLevel.Extra, ModeLevel.Total])
            road.RaiseTo(player.OneIn(4) && road.Highest < 10_000 ? road.Highest - Dice.Next(3) : Dice.Next(60));
        var profile = UserProfile.Instance;
        foreach (var theme in profile.CatDetailsList_WithTimer) Raise(theme, DifficultyType.WithTimer, theme.categoryTotalLevels);
        // Here each difficulty has its own progress, and the extra 0 or 1 tries both the last
        // level and the step past it.
        foreach (var theme in profile.CatDetailsList_WithoutTimer)
            foreach (var difficulty in CategoryDetails_WithoutTimer.Difficulties) Raise(theme, difficulty, theme.LevelsOfDifficulty + Dice.Next(2));
        UserDataManager.instance.TimedCategories.Save();
        UserDataManager.instance.UntimedCategories.Save();

        // Two times in three the theme gets the last level itself: 20 gives level 20 with 19 keys.
        // Locked themes stay as they are, but use up their draws too.
        void Raise(CategoryDetails theme, DifficultyType difficulty, int last)
        {
            var level = player.OneIn(3) ? Dice.Next(last) : last;
            if (theme.isCategoryUnlocked) theme.RaiseTo(difficulty, level, keys: level - 1);
        }
    }

    void ChangeLanguage()
    {
        // The button of a language bears the language's name, so the drawn one can be followed
        // like any other.
        Follow("btnSettings", "btnLanguage", player.AnyOf(LocaleData.LocaleManagerData).languageName);
        calm.GoHome();
    }

    /// <summary>
    /// Follows the tour for a while, from any of its walks on. They lead to every screen, and change the world as that needs.
    /// He gives up where he finds things otherwise than the tour does.
    /// </summary>
    void Stray()
    {
        // Starts at a random walk and goes on to the last; of 10 walks, a draw of 7 leaves three.
        // The added :home ends each walk where the next can begin.
        var steps = Route.Walks.Skip(Dice.Next(Route.Walks.Count)).SelectMany(walk => Walker.StepsOf($"{walk} :home"));
        var isRestless = player.OneIn(2);
        try
        {
            // Mostly 1 to 15 steps, one time in four 1 to 69.
            foreach (var step in steps.Take(Dice.Next(1, player.OneIn(4) ? 70 : 16)))
            {
                player.Note($"walks {step}");
                player.Walker.Take(step);
                if (isRestless && player.OneIn(6)) Disturb();
            }
        }
        catch (Exception lost) when (lost is TimeoutException or OutOfReachException)
        {
            // Only these two mean a lost way. Other exceptions, such as a Fault from Player.Watch,
            // go on to Monkey.Live and end the player.
            player.Note("has lost the way");
        }
    }

    /// <summary>Deeper and deeper into the settings, where chance alone seldom leads.</summary>
    void Browse()
    {
        Follow("btnSettings");
        for (var step = Dice.Next(12); step > 0; step--)
        {
            player.WaitUntil(() => InputController.CanInput, 5);
            Scroll();
            calm.Write(player.AnyOf(Typed));
            // Without btnClose, which would lead back out of the settings.
            PressAny(button => button.Node.Name != "btnClose");
        }
    }

    void Follow(params string[] buttons)
    {
        foreach (var name in buttons)
        {
            // A button that isn't there after the wait is passed over without an error, so the
            // later names are still tried.
            player.WaitUntil(() => InputController.CanInput, 5);
            if (player.Buttons.FirstOrDefault(button => button.Node.Name == name) is { } button) calm.Tap(button);
        }
    }

    void Scroll()
    {
        player.Note("scrolls");
        // Draws run from -12 to 5, so two of three are negative and the scrolling goes mostly one
        // way.
        Run.Wheel(Stage.Width / 2, Stage.Height / 2, Dice.Next(-12, 6));
        player.Wait(.5);
    }

    void HeadForLevel()
    {
        var mode = player.AnyOf(Modes);
        // The rival has to be there before the search is opened. One time in four he stays away,
        // and Monkey.Live parts from him after the round.
        if (mode == Match && Player.Top == "MainScreen" && !player.OneIn(4))
        {
            player.Note("somebody else searches");
            player.World.MeetRival();
        }
        for (var step = 0; step < 8 && Player.Top != "GamePlay"; step++)
        {
            // While an opponent is sought, input alone isn't enough: without an onward button
            // PressAny would strike at random. The search can also open the board by itself, hence
            // the check that follows.
            player.WaitUntil(() => InputController.CanInput && (Player.Top != "opponentFindScreen" || player.Buttons.Any(button => LeadsOn(button.Node))), 30);
            if (Player.Top == "GamePlay") return;
            // The first draw is among kinds, the second within one. With 50 level tiles and one
            // play button, each kind is taken half of the time, where a plain draw would nearly
            // always hit a tile.
            var onward = player.Buttons.Where(button => Player.Top == "MainScreen" ? button.Node.Name == mode : LeadsOn(button.Node)).GroupBy(Kind).ToList();
            // Of a list, the first ones are those that are open.
            if (onward.Count > 0) calm.Tap(player.AnyOf([.. player.AnyOf(onward).Take(player.OneIn(4) ? 30 : 4)]));
            else PressAny();
            player.Wait(.6);
        }
    }

    static bool LeadsOn(Node button) => Onward.Any(part => button.Name.Contains(part, StringComparison.OrdinalIgnoreCase));

    /// <summary>Most of the game happens around a level's end.</summary>
    void HeadForEnd()
    {
        calm.CheckClocks();
        // With a ticking clock 2 draws of 8 shorten it, 1 idles for up to 199 s and 5 find words.
        // Without one the first case doesn't hold, and 7 of 8 find words.
        switch (Dice.Next(8))
        {
            case < 2 when TimerController.Instance.IsTicking:
                player.Note("has little time left");
                TimerController.Instance.Set(.01f + Dice.NextSingle());
                break;
            case 2:
                player.Note("dreams");
                player.WaitUntil(() => Player.Top != "GamePlay", Dice.Next(200));
                break;
            default:
                // Ends when FindWord fails, or after 60 words. Between words it waits until the
                // level is complete or the next word can be entered, as a word flicked too early
                // would be lost on blocked input.
                for (var words = 0; words < 60 && calm.FindWord(); words++)
                    player.WaitUntil(() => UserProfile.Instance.isLevelComplete || Calm.WordToFind is not null && InputController.CanInput, 5);
                break;
        }
    }

    void Disturb()
    {
        // The cases are tried in order, so an 11 whose condition fails isn't idle: it falls to the
        // writing below, and from there perhaps to a press. Draws of 20 and more press, which is
        // half of them.
        switch (Dice.Next(40))
        {
            case < 3:
                player.Note("back");
                Run.Press(Key.Back);
                break;
            case 3:
                Leave(player.AnyOf([1, 1, 1, 40, 400, 90_000]));
                break;
            case 4:
                player.Note("hitch");
                // One single long frame, where Wait would play the same time in many short ones.
                Run.Frame(Dice.NextDouble() * 1.5);
                break;
            case 5 or 6:
                Drag();
                break;
            case 7 or 8:
                calm.FindWord();
                break;
            case 9 or 10:
                player.Change("offline", player.OneIn(3));
                break;
            case 11 when player.OneIn(3):
                // The default is the enum's value 0, so at least half of these draws set that one.
                player.Change("ads", player.OneIn(2) ? player.AnyOf(Enum.GetValues<HouseAds.Trouble>()) : default);
                player.Change("store", player.OneIn(2) ? player.AnyOf(Enum.GetValues<StoreBehavior>()) : default);
                break;
            case 12:
                Scroll();
                break;
            // The condition itself does the writing. If Calm.Write gives false, the draw becomes a
            // press.
            case < 20 when calm.Write(player.AnyOf(Typed)):
                break;
            default:
                PressAny();
                if (player.OneIn(6)) PressAny();
                break;
        }
    }

    void Leave(int seconds)
    {
        player.Note($"leaves for {seconds} s");
        Run.Pause(true);
        // A resting game can skip the whole time, even the 25 hours of 90,000 s. Otherwise time is
        // played frame by frame, so it is cut to 80 s.
        if (Run.IsResting) Run.Rest(seconds);
        else player.Wait(Math.Min(seconds, 80));
        Run.Pause(false);
    }

    void Drag()
    {
        player.Note("drag");
        Game.Touch(TouchKind.Down, Anywhere());
        Game.Frame();
        Game.Touch(TouchKind.Move, Anywhere());
        Game.Frame();
        // Half of the drags keep the finger down, so whatever comes next meets an unfinished
        // touch.
        if (player.OneIn(2)) Game.Touch(TouchKind.Up, Anywhere());
    }

    /// <summary>Rather one that he knows little. With luck the finger is still down when the next thing happens.</summary>
    void PressAny(Func<Button, bool>? isWanted = null)
    {
        var buttons = player.Buttons.Where(isWanted ?? (_ => true));
        // The lowest product wins. A button pressed 9 times draws from 0 to 10, a new one from 0
        // to 1, so between the two the old one wins once in 20. Without buttons MinBy gives null
        // and nothing is pressed.
        if (buttons.MinBy(button => Dice.NextDouble() * (1 + presses.GetValueOrDefault(Kind(button)))) is not { } chosen) return;
        presses[Kind(chosen)] = presses.GetValueOrDefault(Kind(chosen)) + 1;
        player.Note(chosen.Node.Name);
        // Taken before the touch, since the frame between down and up can move the button or
        // remove it.
        var middle = chosen.Node.Middle();
        Game.Touch(TouchKind.Down, middle);
        if (player.OneIn(2)) Game.Frame();
        if (!player.OneIn(8)) Game.Touch(TouchKind.Up, middle);
        if (player.OneIn(2)) Game.Frame();
    }

    /// <summary>The many tiles of a list count as one.</summary>
    static string Kind(Button button) => $"{Player.Top}/{string.Concat(button.Node.Name.Where(char.IsLetter))}";

    /// <summary>
    /// The origin is the middle of the stage: a width of 1000 gives -500 to 500.
    /// </summary>
    Vector2 Anywhere() => new((Dice.NextSingle() - .5f) * Stage.Width, (Dice.NextSingle() - .5f) * Stage.Height);
}
