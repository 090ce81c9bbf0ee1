using System.Numerics;
using GamePlayLogic;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// Something that helps with a word, and of which the player owns a number. It belongs to one level, and stands on its button.
/// All are used in one way, <see cref="Use"/>.
/// </summary>
public abstract class Power : Component
{
    readonly Holds uses = new();

    /// <summary>The level that it helps in.</summary>
    public required PuzzleMode Mode { get; init; }

    public abstract GameDataType Kind { get; }

    public bool IsInUse => uses.IsHeld;

    /// <summary>The level's clocks stand while it plays.</summary>
    protected virtual bool HoldsTime => false;

    /// <summary>The level then no longer counts as one without powers.</summary>
    protected virtual bool IsCounted => true;

    protected int Count => Profile.GetPowerCount(Kind);

    protected static UserProfile Profile => UserProfile.Instance;

    protected GamePlay Screen => Mode.Screen;

    protected PuzzleBoard Board => Screen.Board;

    /// <summary>It acts at once: the word that the player means is the one that counts now.</summary>
    public virtual void OnPressed()
    {
        if (Screen.isUsePower()) this.Press(() => Use(), delay: 0);
    }

    /// <summary>Pays and begins in one step. Without a word to help with, nothing is paid.</summary>
    /// <param name="free">As a help or the combo uses it.</param>
    /// <param name="word">In place of the one that the mode would choose.</param>
    public bool Use(bool free = false, WORD? word = null)
    {
        if (!Screen.isUsePower()) return false;
        Screen.DisableHelpWithOutTap();
        if (!free && Count <= 0)
        {
            OnEmpty();
            return false;
        }
        if ((word ?? Target()) is not { } target)
        {
            Node.Refuse();
            return false;
        }
        if (!free) Charge();
        Start(PlayUndisturbed(target));
        return true;
    }

    /// <summary>It counts as in use until the hold ends, so neither a help nor the pause opens by itself.</summary>
    public Hold Occupy() => uses.Take(this);

    /// <summary>Draws the eye to the button, which has just been refilled out of sight.</summary>
    public void ShowRefill()
    {
        Node.Swell(1.12f, delay: .2f);
        Node.AddSpray(Spray.Sparkle, 0, 0, Node.Width, Node.Height);
        After(.2f, () => Screen.PlayClip(Clips.Power_Help_Sound));
    }

    protected virtual WORD? Target() => Mode.Hinted(Kind);

    /// <summary>What it does. Several may run at once, so each keeps its state to itself.</summary>
    protected abstract IEnumerator<Wait> Play(WORD word);

    /// <summary>The player has none left.</summary>
    protected abstract void OnEmpty();

    /// <summary>Shows the video that the button offers, if it does, and answers that. It brings one more.</summary>
    /// <param name="location">What the offer is called in the statistics.</param>
    protected bool RefillByVideo(AdPlacement placement, string location)
    {
        if (!Node.Get<PowerBadge>()!.OffersVideo) return false;
        VideoOffer.Show(this, placement, () =>
        {
            Screen.updatePowerCountDisplay(Kind, Count + 1);
            Analytics.LogWatchVideoOtherLocationEvent(location);
        });
        return true;
    }

    /// <summary>Its picture rises from the button, to be flown across the board.</summary>
    protected Node Launch(IconKind icon, float size)
    {
        var tool = Mode.Node.Add("Tool");
        tool.Add(new Image(new Icon(icon, size) { Shade = .4f }));
        (tool.CanvasPosition, tool.Scale) = (Node.CanvasPosition, new(.5f));
        tool.ScaleTo(1, .3f, Moves.Settle);
        return tool;
    }

    /// <summary>Where a cell is, for what flies.</summary>
    protected Vector2 PlaceOf(Cell cell) => Mode.Node.FromCanvas(Board.Node.ToCanvas(Board.Middle(cell)));

    void Charge()
    {
        Profile.UpdatePowerCount(Kind, -1);
        Profile.DD_Instance.CalculatePowerUseTime(Kind);
        if (IsCounted) Profile.powerUsedCount++;
    }

    IEnumerator<Wait> PlayUndisturbed(WORD word)
    {
        using var use = Occupy();
        using var gate = InputController.Hold(this);
        using var steps = Play(word);
        if (HoldsTime) Screen.TimerStopForPowers();
        try
        {
            while (steps.MoveNext())
                yield return steps.Current;
        }
        finally
        {
            if (HoldsTime) Screen.TimerStartForPowers();
        }
    }
}
