using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A remark beside a part of the puzzle screen, which stays lit. Any press ends it.</summary>
/// <param name="lessons">Seen with it.</param>
public abstract class Tip(string text, params Lesson[] lessons) : SpotHelp
{
    protected abstract Spot? Subject { get; }

    protected override Explanation Explanation => new(text, Subject) { Confirmed = OnHintDisableButtonClicked };

    protected override bool IsTip => true;

    public void OnHintDisableButtonClicked() => Confirm(MarkSeen);

    /// <summary>Ends it without a press.</summary>
    public void Dismiss()
    {
        Close();
        MarkSeen();
    }

    void MarkSeen()
    {
        foreach (var lesson in lessons) lesson.MarkSeen();
    }
}

/// <summary>A tip that lets touches through: who simply plays on has read it.</summary>
public abstract class PassingTip(string text, params Lesson[] lessons) : Tip(text, lessons)
{
    protected override void OnEnable()
    {
        base.OnEnable();
        Shield.Enabled = false;
        StackManager.OnScreenStatusChangedEvent += MakeWay;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StackManager.OnScreenStatusChangedEvent -= MakeWay;
    }

    void MakeWay(string screen, bool opened)
    {
        if (opened && IsOpen) Dismiss();
    }
}
