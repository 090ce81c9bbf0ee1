namespace Gridlume;

// What helps, shops and buttons ask of the level's powers.
public sealed partial class GamePlay
{
    /// <summary>None in a mode without powers.</summary>
    public PowerBar? Powers => Mode.Node.GetBelow<PowerBar>();

    public bool isPowerInUse => Mode.Node.GetAllBelow<Power>().Any(power => power.IsInUse);

    public bool isUsePower() => !UserProfile.Instance.isLevelComplete && Mode.AllowsPowers && Board.Letters.Count > 0;

    /// <summary>The letters of the word that the magnifier would find now.</summary>
    public List<BoardLetter> GetWordDataForHint() =>
        Mode.Hinted(GameDataType.WordRevealPower) is { } word ? [.. wordComplitIndex2D(word.Text).Select(cell => Board[cell])] : [];

    public void OnSelectedWordHintButtonPressed() => Powers?.Reveal.OnPressed();

    public void OnOneLetterRevealHintPressed() => Powers?.Letter.OnPressed();

    public void OnTapPowerButton_Click() => Powers?.Tap?.OnPressed();

    public void EyePowerButtonClicked() => Powers?.Eye?.OnPressed();

    public void TapOnTargetWodButtonPressed(TargetLabel btn) => Powers?.Tap?.OnWordTapped(btn);

    public void tapPower_Display() => Powers?.Tap?.tapPower_Display();

    public void Megnify_Anim_Enable() => Powers?.Reveal.ShowRefill();

    public void Hint_Anim_Enable() => Powers?.Letter.ShowRefill();

    public void ClearHintDot() => Powers?.Letter.ClearHintDot();

    /// <summary>Makes the player have so many of a power. Its button follows by itself.</summary>
    public void updatePowerCountDisplay(GameDataType power, int count) => UserProfile.Instance.SetPowerCount(power, count);

    /// <param name="powerID">1 the magnifier, 2 the pencil.</param>
    public void StartGamePowerAnim(bool isBoth, int powerID = 0) => Highlight(isBoth, powerID, isOn: true);

    public void StopGamePowerAnim(bool isBoth, int powerID = 0) => Highlight(isBoth, powerID, isOn: false);

    // The helps show each power once, for nothing.

    /// <param name="fromHelp">Takes a word of four letters, if there is one.</param>
    public void OnSelectTargetwordMousedown(bool fromHelp) =>
        Powers?.Reveal.Use(free: true, fromHelp ? Mode.Open.FirstOrDefault(word => word.Text.Length == 4) : null);

    public void oneletterrevelLogic_forHelp()
    {
        if (Powers?.Letter.Use(free: true) == true) Lesson.Letter.MarkSeen();
    }

    public void HelpForFreePower()
    {
        Powers?.Tap?.Use(free: true);
        if (!Lesson.TapWord.WasOffered) return;
        Lesson.TapWord.MarkSeen();
        Lesson.TapButton.MarkSeen();
    }

    public void HelpEyepowerClick()
    {
        Lesson.Eye.MarkSeen();
        Powers?.Eye?.Use(free: true);
    }

    /// <summary>Gives the level that has just been built what its mode allows.</summary>
    internal void hintEnableForDifferentMode()
    {
        var offer = Mode.Facts.Powers;
        if (!offer.HasBar) return;
        PowerBar.Add(Mode);
        StartGamePowerAnim(isBoth: true);
        if (offer.HasIdlePulse) Mode.Node.Add(new GamePlayHintIndicator(Mode));
    }

    void Highlight(bool isBoth, int powerID, bool isOn)
    {
        if (isBoth || powerID == 1) Powers?.Reveal.Node.GetBelow<PowerHighlight>()?.Enabled = isOn;
        if (isBoth || powerID == 2) Powers?.Letter.Node.GetBelow<PowerHighlight>()?.Enabled = isOn;
    }
}
