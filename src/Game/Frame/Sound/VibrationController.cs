namespace Gridlume;

/// <summary>Vibrates where the machine can.</summary>
public sealed class VibrationController : Singleton<VibrationController>
{
    /// <summary>Milliseconds of the usual vibration.</summary>
    public const long vibrateTime = 75;

    public bool HasVibrator() => Run.Platform.HasVibrator;

    public void Vibrate() => Vibrate(vibrateTime);

    public void Vibrate(long milliseconds)
    {
        if (HasVibrator()) Run.Platform.Vibrate(milliseconds);
    }
}
