using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The first level of a map.</summary>
public sealed class HelpCasualEpisode : SpotHelp
{
    protected override Explanation Explanation => new(Text, Spot.Of(Map?.Road.Slot(1), corner: 70, margin: 20)) { Pressed = Hand.OnCasualLevelButtonClick };

    protected override float UntilText => 2;

    static string Text => UserProfile.CurrentGameMode switch
    {
        GameMode.RushMode => "txtRushModeFirstHelp",
        GameMode.UpWord_Timer => "txtUpwordsFirstHelp",
        _ => "txtCasualLevelHelp",
    };

    static LevelMap? Map => StackManager.Instance.Find<LevelMap>();
}

/// <summary>The difficulties of the levels without a clock.</summary>
public sealed class HelpCWOTMode : SpotHelp
{
    protected override Explanation Explanation =>
        new("txtHelpDifficulties", Spot.Of(EpisodeScreen.Instance?.difficultyTab, 30, 6)) { Confirmed = OnHintDisableButtonClicked };

    /// <summary>Their page is still sliding in.</summary>
    protected override float Delay => PagePair.SlideTime + .1f;

    protected override float UntilText => 1;

    public void OnHintDisableButtonClicked() => Confirm(Lesson.Difficulties.MarkSeen);
}

/// <summary>The first level with a clock.</summary>
public class HelpCWTEpisode : SpotHelp
{
    protected override Explanation Explanation =>
        new("txtCasualLevelHelp", FirstLevel ?? FirstTheme) { Pressed = Hand.OnWTLevelButtonClick, Skipped = OnDisableHint };

    protected override float UntilText => 1;

    protected static Spot? FirstLevel => Spot.Of(EpisodeScreen.Instance?.Node.FindBelow("Level-1"));

    protected static Spot? FirstTheme => Spot.Of(EpisodeScreen.Instance?.Node.FindBelow("category-1"));

    public void OnDisableHint() => Confirm(Lesson.FirstTimedLevel.MarkSeen);

    public void OnLevelButton2Clicked() => Confirm(() =>
    {
        (UserProfile.CurrentGameMode, UserProfile.mode) = (GameMode.Casual, DifficultyType.WithTimer);
        EpisodeScreen.Instance!.btn_levels("Animals", 1, 1);
    });
}

/// <summary>The same with its theme lit too.</summary>
public sealed class HelpCWTEpisode1 : HelpCWTEpisode
{
    protected override Explanation Explanation => FirstLevel is null ? base.Explanation : base.Explanation with { Lit = [FirstLevel, FirstTheme] };

    protected override float UntilText => 2;
}

/// <summary>A locked theme that a video opens.</summary>
public class HelpClassicEpisodeVideo : SpotHelp
{
    /// <summary>The theme's place among those with a clock.</summary>
    public int CategoryIndex { get; set; }

    protected override Explanation Explanation => new(Text, Spot.Of(EpisodeScreen.Instance?.TimedTileAt(CategoryIndex)))
    {
        Pressed = OnCategoryClicked,
        Skipped = OnHintDisableButtonClicked,
    };

    protected virtual string Text => "txtHelpVideoTheme";

    public void OnCategoryClicked() => Confirm(() => EpisodeScreen.Instance!.ResetLockImage(CategoryIndex, callCatLocked: true));

    public void OnHintDisableButtonClicked() => Confirm(() => EpisodeScreen.Instance!.ResetLockImage(CategoryIndex, callCatLocked: false));
}

/// <summary>The same help under another name. The two take turns.</summary>
public sealed class HelpClassicEpisodeVideo1 : HelpClassicEpisodeVideo
{
    protected override float Delay => .5f;

    public void OnLevelButton2Clicked() => OnHintDisableButtonClicked();
}

public sealed class HelpClassicEpisodeFirstLevel : HelpClassicEpisodeVideo
{
    protected override string Text => "txtHelpPickTheme";
}
