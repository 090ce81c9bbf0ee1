namespace Gridlume;

/// <summary>Counts frames a second. It removes itself.</summary>
public sealed class MobileUtilsScript : Component
{
    /// <summary>Only the gallery keeps it, and starts <see cref="FPS"/>.</summary>
    public bool IsKept { get; init; }

    public required Label fpxtext { get; init; }

    public static Node Layout(bool isKept = false)
    {
        var strip = new Node("MobileUtilsScript").Fill();
        strip.Add(new MobileUtilsScript { IsKept = isKept, fpxtext = strip.AddReadout("Rate", 540, 966, 76, 44).AddFigure("fpxtext", 0, 76, 21) });
        return strip;
    }

    public IEnumerator<Wait> FPS()
    {
        var clock = Run.Clock;
        while (true)
        {
            var (frame, time) = (clock.Frame, clock.RealTime);
            yield return Wait.Frame;
            if (clock.RealTime > time) fpxtext.Value = $"{Math.Round((clock.Frame - frame) / (clock.RealTime - time))}";
        }
    }

    protected override void OnStart()
    {
        if (!IsKept) Node.Destroy();
    }
}
