namespace Gridlume.Tests;

/// <summary>A machine that remembers what the game asked of it.</summary>
sealed class RecordingPlatform : Platform
{
    public List<string> Opened { get; } = [];
    public string Clipboard { get; private set; } = "";
    public bool IsRestarting { get; private set; }
    public bool HasQuit { get; private set; }
    public bool HasHand { get; private set; }
    public string Name { get; init; } = "Unknown";

    public override DeviceDescription Device => base.Device with { Name = Name };

    public override bool OpenAddress(string address)
    {
        Opened.Add(address);
        return true;
    }

    public override void ShowHand(bool shows) => HasHand = shows;

    public override void Copy(string text) => Clipboard = text;

    public override void Restart() => IsRestarting = true;

    public override void Quit() => HasQuit = true;

    /// <summary>A game at its home screen on this machine.</summary>
    public Session Start(string? folder = null, DateTimeOffset? now = null) => new(folder, options => Session.AtHome(options with { Platform = this }), now);
}
