namespace Gridlume;

/// <summary>Buttons that raise errors, to see them reach the log and the reports. It switches itself off.</summary>
public sealed class DDTestScript : Component
{
    /// <summary>Only the gallery keeps it on.</summary>
    public bool IsKept { get; init; }

    public static Node Layout(bool isKept = false)
    {
        var root = new Node("DDTestScript").Fill();
        var script = root.Add(new DDTestScript { IsKept = isKept });
        var popup = root.Add("DDPopup").Fill();
        Add("NullReference", 30, 50, script.NRE);
        Add("IndexOutOfRange", 30, 100, script.IORE);
        Add("Format", 30, 150, script.AE);
        Add("InvalidOperation", 180, 50, script.IOE);
        Add("Notification", 180, 100, script.Notification);
        return root;

        // The places are those on a screen of 320 by 480.
        void Add(string name, float x, float y, Action pressed)
        {
            const float across = Stage.Width / 320f, down = Stage.Height / 480f;
            popup.AddButton(name, x * across, y * down, 120 * across, 35 * down, Tone.Blue, name, 21, pressed);
        }
    }

    public void NRE() => Run.Log.Debug(Node.Find("NoSuchChild")!.Name);

    public void IORE() => Run.Log.Debug($"{(new[] { 1, 2, 3 })[5]}");

    public void AE() => Run.Log.Debug($"{int.Parse("abc")}");

    public void IOE() => Run.Log.Debug(new Queue<string>().Dequeue());

    public void Notification() => AchievementNotification.Show(UserDataManager.instance.achDetails[0]);

    protected override void OnEnable() => Node.Active = IsKept;
}
