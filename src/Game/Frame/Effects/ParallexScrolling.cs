namespace Gridlume;

/// <summary>Lets a backdrop drift a little when the view in front of it is flung.</summary>
public sealed class ParallexScrolling(ScrollView currentScrollrect, Node contentToScroll) : Component
{
    const float Fling = 700, Drift = .7f;

    protected override void OnEnable() => currentScrollrect.Scrolled += OnValueChange;

    protected override void OnDisable() => currentScrollrect.Scrolled -= OnValueChange;

    void OnValueChange(System.Numerics.Vector2 position)
    {
        var speed = currentScrollrect.Velocity.Y;
        if (Math.Abs(speed) >= Fling) contentToScroll.Y -= Drift * Math.Sign(speed);
    }
}
