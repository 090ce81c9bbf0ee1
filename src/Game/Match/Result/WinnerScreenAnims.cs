using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>What moves on the result screen. It only shows what has been booked.</summary>
public sealed class WinnerScreenAnims : Component
{
    const int Pieces = 8;

    /// <summary>The two portraits.</summary>
    public required Node Own { get; init; }
    public required Node Other { get; init; }

    /// <summary>Where a life that comes back flies to.</summary>
    public required Node Hearts { get; init; }

    /// <summary>The pot.</summary>
    public required Node coinCanvasGroup { get; init; }

    /// <summary>What takes the pot's place once that is paid out.</summary>
    public required Node Gains { get; init; }

    /// <summary>Behind the sheet.</summary>
    public required Node Confetti { get; init; }

    /// <param name="result">1 won, 0 tie, -1 lost.</param>
    public void Open(int result)
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Level_Complete_Multiplayer, .5f);
        if (result == 1) Confetti.AddSpray(Spray.Confetti, Stage.Width / 2, 120, Stage.Width, 280);
    }

    /// <summary>The pot goes to the winner, or back to both.</summary>
    public void PayOut(int result)
    {
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Player_Coin_mix, 0);
        if (result >= 0) Node.Send(new Icon(IconKind.Coin, 48), coinCanvasGroup, Own, Pieces);
        if (result <= 0) Node.Send(new Icon(IconKind.Coin, 48), coinCanvasGroup, Other, Pieces);
        if (result == 1) Node.Send(new Icon(IconKind.Heart, 56), coinCanvasGroup, Hearts, 1);
        coinCanvasGroup.FadeTo(0, .5f).After(.5f).OnEnd(() => Gains.Appear());
    }
}
