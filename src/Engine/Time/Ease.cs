namespace Gridlume.Engine;

/// <summary>How a change spends its time. Without one it is even.</summary>
public readonly record struct Ease(Func<float, float>? Curve)
{
    const float Overshoot = 1.70158f;

    public static readonly Ease InSine = new(t => 1 - MathF.Cos(t * MathF.PI / 2));
    public static readonly Ease OutSine = new(t => MathF.Sin(t * MathF.PI / 2));
    public static readonly Ease InOutSine = new(t => (1 - MathF.Cos(t * MathF.PI)) / 2);
    public static readonly Ease InQuad = new(t => t * t);
    public static readonly Ease OutQuad = new(t => 1 - (1 - t) * (1 - t));
    public static readonly Ease OutCubic = new(t => 1 - MathF.Pow(1 - t, 3));
    public static readonly Ease OutBack = Back(Overshoot);

    /// <summary>Swings past the goal and settles. 1.7 passes it by 10 %, .9 by 3 %.</summary>
    public static Ease Back(float overshoot) =>
        new(t => 1 + (t - 1) * (t - 1) * ((overshoot + 1) * (t - 1) + overshoot));

    public float At(float share) => Curve?.Invoke(share) ?? share;
}
