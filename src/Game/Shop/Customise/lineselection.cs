using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>A picker for several kinds of line at once. One that is ticked stays so until there is another.</summary>
public sealed class lineselection : Component
{
    const int Offered = 9;

    public required Node AllLineContainer { get; init; }

    static List<LinePattern> Chosen => UserProfile.Instance.LineMaterial;

    public static Node Layout()
    {
        lineselection picker = null!;
        var screen = new Node("LineSelection");
        var sheet = ShopSheet.Add(screen, "txtTabPatterns", () => picker.OnCloseButtonPressed());
        var lines = sheet.AddRow("AllLineContainer", Offered / 3 * 120 - 12);
        foreach (var (i, pattern) in Enum.GetValues<LinePattern>().Take(Offered).Index())
        {
            var button = lines.AddArea($"{pattern}", i % 3 * 180, i / 3 * 120, 168, 108);
            button.Add(new Image(new LineSample(168, 108, "", Palette.FoundWords[i % Palette.FoundWords.Length], pattern)));
            button.Add(new Button(() => picker.Lineselection(button)));
            button.AddPicture("Tick", 150, 18, new DoneMark()).Node.Active = Chosen.Contains(pattern);
        }
        picker = screen.Add(new lineselection { AllLineContainer = lines });
        return screen;
    }

    public void Lineselection(Node button)
    {
        var (tick, pattern) = (button.Children[0], (LinePattern)button.Index);
        if (tick.Active && Chosen.Count < 2) return;
        tick.Active = !tick.Active;
        if (tick.Active) Chosen.Add(pattern);
        else Chosen.Remove(pattern);
    }

    public void OnCloseButtonPressed() => this.Press(() => StackManager.Instance.DeSpawnUIScreen(), Tap.None, delay: .02f);
}
