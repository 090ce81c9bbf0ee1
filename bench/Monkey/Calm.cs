using GamePlayLogic;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>The same player in a quiet mood: he waits until presses count, and expects the game to work.</summary>
sealed class Calm(Player player)
{
    const int StepsHome = 80;

    /// <summary>Seconds. The longest honest wait is that for an opponent who has dropped out.</summary>
    const int Patience = 90;

    /// <summary>He leaves a screen by the first of these that is there.</summary>
    static readonly string[] WaysOut = ["btnHome", "btnYes", "btnSave", "btnCancelErase", "btnClose", "CloseBtn", "btnNotNow", "btnOk", "btnAccept", "HandButton"];

    /// <summary>What lies over all screens, and answers although the gate is closed.</summary>
    static readonly string[] OverTheGate = ["btnCloseAd", "btnStoreCancel"];

    public static WORD? WordToFind =>
        StackManager.Instance.GameWindowStack.Any(screen => screen.Name == "GamePlay") && GamePlayData.instance is { Mode: not null }
            ? HelpGamePlayDrag.instance?.Word ?? PuzzlePlay.NextWord
            : null;

    public void GoHome()
    {
        player.Game.Touch(TouchKind.Up, default);
        for (var step = 0; step < StepsHome; step++)
        {
            player.Wait(.5);
            WaitForGate();
            CheckPurses();
            if (Player.Top == "MainScreen" && IsAtRest()) return;
            if (Player.Top == "GamePlay") CheckClocks();
            StepOut(isLost: step > 8);
        }
        throw new Fault($"No way leads home from {Player.Top}.");
    }

    /// <summary>As long as nothing lies over the puzzle, its time has to pass.</summary>
    public void CheckClocks()
    {
        player.Game.Touch(TouchKind.Up, default);
        if (!player.WaitUntil(() => IsCovered || PlayTime.Passes && InputController.CanInput, Patience))
            throw new Fault($"The level stands still in {UserProfile.CurrentGameMode}: held {PlayTime.IsHeld}, gate {InputController.CanInput}, help {UserProfile.isHelpEnable}.");
        if (IsCovered || UserProfile.CurrentGameMode == GameMode.Multiplayer || GamePlayData.instance!.Node.GetBelow<LevelClock>() is not { IsRunning: true } clock) return;
        var left = clock.Left;
        if (!player.WaitUntil(() => IsCovered || clock.Left != left, 10)) throw new Fault($"The clock has stopped in {UserProfile.CurrentGameMode}.\n{left} s are left.");
    }

    /// <returns>Whether there was one to try.</returns>
    public bool FindWord()
    {
        if (WordToFind is not { } word || UserProfile.Instance.isLevelComplete || Player.Top != "GamePlay" && !UserProfile.isHelpEnable) return false;
        player.Note("word");
        player.Game.Drag([PuzzlePlay.Middle(word.First), PuzzlePlay.Middle(word.Last)], stepsBetween: 1);
        return word.isCompleted;
    }

    /// <returns>Whether there was a field to write in.</returns>
    public bool Write(string text)
    {
        var fields = player.Run.Root.GetAllBelow<TextField>().Where(field => player.Run.Stage.Hit(field.Node.Middle()) == field).ToList();
        if (fields.Count == 0) return false;
        player.Note("types");
        player.AnyOf(fields).Select();
        player.Run.Type(text);
        player.Game.Frame();
        return true;
    }

    public void Tap(Button button)
    {
        player.Note($"calmly {button.Node.Name}");
        player.Game.Touch(TouchKind.Down, button.Node.Middle());
        player.Game.Touch(TouchKind.Up, button.Node.Middle());
        player.Game.Frame();
    }

    bool IsCovered =>
        Player.Top != "GamePlay" || player.Run.IsPaused || player.Run.Root.GetBelow<BoardPanel>() is not null || player.Run.Root.GetBelow<TestStoreSheet>() is not null;

    void WaitForGate()
    {
        for (var second = 0; second < Patience; second++)
        {
            if (player.WaitUntil(() => InputController.CanInput, 1)) return;
            if (Reachable(OverTheGate) is { } button) Tap(button);
            else if (second > 10 && player.Buttons is [_, ..] buttons) Tap(player.AnyOf(buttons));
        }
        throw new Fault($"The gate stays closed on {Player.Top}.");
    }

    /// <summary>Once all gains have flown in, the purses on the top screen show what the player has.</summary>
    void CheckPurses()
    {
        if (!player.WaitUntil(() => Purses.FindWrong() is null, 5)) throw new Fault($"A purse on {Player.Top} is wrong.\n{Purses.FindWrong()}");
    }

    /// <summary>Nothing of a level or a match is left over at home.</summary>
    bool IsAtRest()
    {
        var time = player.Run.Clock.Time;
        if (!player.WaitUntil(() => Player.Top != "MainScreen" || player.Run.Clock.Time > time && !PlayTime.IsHeld && StatesManager.IsIdle && player.Buttons.Count > 0, Patience))
            throw new Fault($"Home doesn't come to rest: time held {PlayTime.IsHeld}, match {MatchPlay.State}, {player.Buttons.Count} buttons.");
        if (Player.Top == "MainScreen" && Player.Screens != "MainScreen") throw new Fault($"Screens are left below home: {Player.Screens}.");
        return Player.Top == "MainScreen";
    }

    /// <param name="isLost">The usual ways haven't helped, so he tries others too.</param>
    void StepOut(bool isLost)
    {
        // While his data waits to be erased, he can only leave the game or keep the data, and that needs the network.
        if (Player.Top == "PersonalizeDeleteNotice") player.Change("offline", false);
        // A tournament lets nobody go without a nickname.
        if (Player.Top == "ProfileScreen") Write("Robin");
        var buttons = player.Buttons;
        if (isLost && buttons.Count > 0 && player.OneIn(2))
        {
            Tap(player.AnyOf(buttons));
        }
        else if (Player.Top != "GameQuitScreen" && Reachable(WaysOut) is { } way)
        {
            Tap(way);
        }
        else if (!UserProfile.isHelpEnable || !FindWord())
        {
            player.Note("calmly back");
            player.Game.Back();
            player.Wait(.3);
            if (Player.Top != "GamePlay" && player.OneIn(2) && player.Buttons is [_, ..] others) Tap(player.AnyOf(others));
        }
    }

    Button? Reachable(string[] names) =>
        player.Buttons.Where(button => names.Contains(button.Node.Name)).MinBy(button => Array.IndexOf(names, button.Node.Name));
}
