using GamePlayLogic;
using Quillmoor.Controllers;
using SkiaSharp;

namespace Gridlume;

/// <summary>Who has found a word.</summary>
public enum Finder { Player, Power, Opponent }

/// <summary>
/// The rules of one way to play. The puzzle screen asks its mode and knows none by name. Each level has a new one on a node of its own,
/// so all that it adds below that node, all its routines and all its holds end with the level. The members stand in the order in which a
/// level meets them, and do by default what a classic level does.
/// </summary>
public abstract class PuzzleMode : Component
{
    /// <summary>The screen that it is played on.</summary>
    public GamePlay Screen { get; internal set; } = null!;

    /// <summary>Where its things stand around the board.</summary>
    public HudSlots Slots { get; internal set; } = null!;

    /// <summary>How the words to find are shown.</summary>
    public ITargets Targets { get; internal set; } = null!;

    /// <summary>None in a plain level.</summary>
    public ITwist? Twist { get; private set; }

    public virtual ModeFacts Facts => new();

    /// <summary>The words that count just now.</summary>
    public virtual IReadOnlyList<WORD> Open => Board.Grid.filledWords.FindAll(static word => !word.isCompleted);

    /// <summary>How many words the level has.</summary>
    public virtual int Goal => Board.Grid.filledWords.Count;

    /// <summary>How many of them were found before it was opened.</summary>
    public virtual int FoundBefore
    {
        get
        {
            var found = 0;
            Board.Grid.GetStatus(count => found = count);
            return found;
        }
    }

    public virtual bool AllowsPowers => true;

    public virtual bool AllowsPause => true;

    /// <summary>What a rescue puts on the clock.</summary>
    public virtual int RescueSeconds => RemoteConfig.instance.cwt_rescue_rewards_seconds;

    /// <summary>The level has been won before, in a mode that keeps records.</summary>
    public virtual bool IsReplay => false;

    /// <summary>Another level of the same kind follows. If not, the player chooses what to play.</summary>
    public virtual bool HasNext => true;

    protected static UserProfile Profile => UserProfile.Instance;

    protected static UserDataManager Store => UserDataManager.instance;

    protected static Preferences Stored => Run.Current.Preferences;

    protected static bool IsSpecial => Profile.IsCurrentSpecialLevel;

    protected virtual bool HasTwist => IsSpecial;

    /// <summary>What a win writes into the word book.</summary>
    protected virtual IEnumerable<string> WordsForBook => [];

    protected PuzzleBoard Board => Screen.Board;

    /// <summary>Adds what the mode shows around the board.</summary>
    public virtual ITargets AddHud(HudSlots slots) => TargetList.Add(slots.Foot, 24, 592);

    /// <summary>Brings the level onto the screen. One that has to wait for its board calls the two steps of the set-up when it is ready.</summary>
    public virtual void Load()
    {
        if (MakeGrid() is not { } grid)
        {
            Screen.Setup.GiveUp();
            return;
        }
        Screen.GenerateGrid(grid);
        Screen.Setup.Reveal();
    }

    /// <summary>The board is built, and not yet seen.</summary>
    public virtual void Prepare()
    {
        if (!HasTwist || Targets is not TargetList list) return;
        Twist = ITwist.SelectSpecialLevel((SubExtraMode)GamePlayData.thisLevelData!.SpecialModeId, Node);
        Twist.Dress(Board, list);
    }

    /// <summary>The letters have arrived. A notice or a help may lie over them: what is started here goes by <see cref="PlayTime"/>.</summary>
    public virtual void Begin() => Twist?.Begin();

    /// <summary>Whether a drag may run this way.</summary>
    public virtual bool Allows(WordDirection direction) => true;

    /// <summary>The word that a power, or the pulse for a stuck player, is to help with.</summary>
    public virtual WORD? Hinted(GameDataType power) =>
        power is GameDataType.WordRevealPower or GameDataType.TapRevealPower ? Targets.FirstOf(Open) : Open is [var first, ..] ? first : null;

    /// <summary>The mode takes the word, or refuses it. Called once for each.</summary>
    public virtual bool Claim(WORD word, Finder by) => true;

    /// <summary>Each word that the player finds is a point for the tournament.</summary>
    public virtual void AddPoint() => Profile.TournamentScore++;

    /// <summary>A word has been taken and counted. It is for the mode to say when the level is won.</summary>
    public virtual void Found(WORD word, Finder by)
    {
        if (Profile.CompleteLevelSpelCnt >= Goal) Screen.LevelResult();
    }

    /// <summary>In which a found word is marked.</summary>
    public virtual SKColor ColorOf(WORD word, Finder by) => Screen.Lines.Colors.For(word);

    /// <summary>The level's clock has run out.</summary>
    public virtual void TimeUp() { }

    /// <summary>The player has taken the rescue that was offered then.</summary>
    public virtual void Rescue() { }

    /// <summary>The player has declined it.</summary>
    public virtual void Lose() { }

    /// <summary>Seconds that a video, coins or a power have brought.</summary>
    public virtual void AddTime(int seconds) { }

    /// <summary>The player gives the level up, and leaves.</summary>
    public virtual void Leave() { }

    /// <summary>Records a win and gives what it brings, in the very step in which the level is won.</summary>
    public virtual LevelResult Settle()
    {
        // Taken first: some modes move theme and level on.
        var (theme, level) = (Profile.GetCurruntCategoryId(true), UserProfile.CurrentLevel);
        Add_InXml_DictionaryData();
        Profile.isLevelCompleted = IsReplay;
        var step = Advance();
        Screen.isGotInGameGift |= step.AddsToGift;
        Profile.UserProfileData_.UpdateTotalPlayedGamesInDatabase(step.IsFurther);
        TournamentController.Instance.ScoreUpdate(Profile.TournamentScore);
        DataBaseManager.Instance.UpdateLevelProgressDataInAWS();
        if (IsSpecial)
            return new(Profile.isLevelCompleted ? "SpecialLevelCompleteWOR" : "SpecialLevelComplete", theme, level) { Rewards = SpecialReward.Settle() };
        WonLevel.Settle(Screen.isGotInGameGift);
        return new("LevelComplete", theme, level);
    }

    /// <summary>Makes the following level the current one.</summary>
    public virtual void Next() { }

    /// <returns>None when no board can be made of the level's words.</returns>
    protected virtual Grid? MakeGrid() => LevelSetup.LayOut(() =>
        IsSpecial ? LevelReader.GetLevelData_Special(SpecialLevels.GetSpecilLevelNo()) : LevelReader.GetLevelData(UserProfile.CurrentLevel));

    /// <summary>Moves the player on after a win: the level's record, and the levels that are open now.</summary>
    protected virtual LevelProgress Advance() => default;

    /// <summary>Ends a lost level in a screen.</summary>
    protected void Fail(string screen)
    {
        Screen.SpentTime.EndLevelSpendTime();
        StackManager.Instance.SpawnUIScreen(screen);
    }

    /// <summary>The theme that was played leaves the bag from which the next is drawn.</summary>
    protected static void LeaveThemeBehind(List<string> bag)
    {
        if (bag.Count > 0) bag.RemoveAt(0);
    }

    /// <summary>The theme becomes the book's latest, also when it gets no words.</summary>
    void Add_InXml_DictionaryData() => Store.FoundWords.Add(CSVManager.LanguageCode, UserProfile.category, WordsForBook);
}
