namespace Gridlume;

/// <summary>The popup that offers to open a locked theme. Its opener tells it which.</summary>
public interface IUnlockOffer
{
    int categoryIndex { set; }

    /// <summary>The theme was open, and its time is over.</summary>
    bool isTimerCompleted { set; }
}
