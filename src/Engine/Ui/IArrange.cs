namespace Gridlume.Engine;

/// <summary>A component that places or sizes nodes by rule, before a frame is drawn.</summary>
public interface IArrange
{
    void Arrange();
}
