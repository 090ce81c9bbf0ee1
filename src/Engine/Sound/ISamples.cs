namespace Gridlume.Engine;

/// <summary>What a voice plays from: 48 kHz, left and right in turn. Asked by the thread that mixes, so it never waits or allocates.</summary>
interface ISamples
{
    /// <summary>As many as are ready from that place on; none while they are still being decoded.</summary>
    ReadOnlySpan<short> From(int position);

    /// <summary>So many of them have been played.</summary>
    void Pass(int count);
}
