/*
 * Shows the last seconds before a match over the board, driven from outside by GamePlayCountDown.
 * It hangs the popup first, then passes each number down to 0, and after a pause for "Ready" lets
 * the night lift. The static methods look the popup up afresh, so without a board or popup they do
 * nothing.
 */
using Gridlume;
using Quillmoor.Controllers;

namespace MULTI_PLAYER;

/// <summary>The countdown: a great lantern that hangs from the clock, and a light for each second that has passed.</summary>
public sealed class GamePlayCountDownPopUp : Component
{
    public const string Path = "MultiPlayerPrefabs/GamePlayCountDownPopUp";

    const string Name = "GamePlayCountDownPopUp";
    const float LanternY = 500;

    public required MyCanvas Canvas { get; init; }
    public required Night Night { get; init; }
    public required GreatLantern counterTxt { get; init; }
    public required WindowRow Seconds { get; init; }

    /// <summary>
    /// Found by node name under the current board's banners, so Layout must give its node the same
    /// name.
    /// </summary>
    public static GamePlayCountDownPopUp? instance => MatchMode.instance?.Hud.Banners.Find(Name)?.Get<GamePlayCountDownPopUp>();

    public static Node Layout()
    {
        var popup = new Node(Name).Fill();
        var night = popup.Add(new Night(.46f));
        popup.AddPicture("Beams", 320, LanternY, new Beams(640, 16)).Node.BeamOut();
        popup.AddPicture("Light", 320, LanternY, new Lamp(470, .95f));
        var lantern = popup.AddLantern("Lantern", 320, LanternY, 340, "", lit: true);
        lantern.Node.GetAbove<Hanging>()!.Drop();
        var seconds = popup.AddWindows("Seconds", 120, 808, 400, 28, GamePlayCountDown.LongestCount, 0, 16);
        var canvas = popup.Add(new MyCanvas { initialVisibility = false });
        popup.Add(new GamePlayCountDownPopUp { Canvas = canvas, Night = night, counterTxt = lantern, Seconds = seconds });
        return popup;
    }

    /// <summary>Hangs the lantern over the board. It is seen once it has a number.</summary>
    public static void OnGameStartTimeReceived()
    {
        // A popup that already hangs is kept, so a repeated call doesn't stack a second one.
        if (instance is null && MatchMode.instance is { } board) GamePlayHelper.Overlay(Path, board.Hud.Banners);
    }

    /// <param name="counter">Seconds that are left; 0 says "Ready".</param>
    public static void OnCounterUpdate(int counter) => instance?.Show(counter);

    public static void OnGamePlayCountDownCompleted() => instance?.Night.Lift(.2f);

    void Show(int counter)
    {
        Canvas.visible = true;
        // The argument is a total, not a step, so a skipped second is made up for by the next
        // call. With six windows, 6 gives 1 and 1 gives 6; 0 would give 7, hence the cap.
        Seconds.Kindle(Math.Min(Seconds.Count, Seconds.Count + 1 - counter));
        counterTxt.Text = counter > 0 ? $"{counter}" : "";
        counterTxt.Node.Swell(1.06f);
        UIAudioController.Instance.OnPlayAudioOneShot(counter > 0 ? Clips.Select_Difficulty_Swap_Sound : Clips.Ready_Sound, 0);
        // Adds a new text at each call with 0, so a countdown must pass 0 once, as its last
        // number.
        if (counter == 0) counterTxt.Node.AddText("Ready", 56, 0, 228, 340, new("txt_ready", 64, Tone.Light.Ink)).Node.Appear();
    }
}
