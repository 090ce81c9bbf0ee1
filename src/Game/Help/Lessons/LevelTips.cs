namespace Gridlume;

public sealed class HelpClassicWTLimit() : PassingTip("txtHelpTimeLimit", Lesson.TimeLimit)
{
    protected override Spot? Subject => Spot.Of(Puzzle?.Clock.Node, margin: 6, corner: 28);

    /// <summary>It may follow the very first word, which is to land in peace.</summary>
    protected override float Delay => .5f;
}

public sealed class HelpCWOTGift() : PassingTip("txtHelpGift", Lesson.Gift)
{
    protected override Spot? Subject => Spot.Of(Puzzle?.Mode.Slots.Head.Find("InGameGift"), margin: 8, corner: 30);
}

public sealed class HelpRandomCategory() : PassingTip("txtHelpRandomTheme")
{
    protected override Spot? Subject => Spot.Of(GamePlayLayoutSetter.Instance?.Category, 20);
}

public sealed class HelpSkipWithMissRewards() : PassingTip("txtHelpSkip", Lesson.Skip)
{
    protected override Spot? Subject => Spot.Of(Puzzle?.Clock.Skip, 18);
}
