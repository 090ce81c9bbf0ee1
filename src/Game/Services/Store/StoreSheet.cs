using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Stands for what a phone's store shows by itself, a review or an update. It leads to the game's page there.</summary>
public sealed class StoreSheet : Component
{
    public const string Review = "StoreReviewSheet", Update = "StoreUpdateSheet";

    public static Node ReviewLayout() => Layout(Review, "txtRateUsTitle", "txtRateUsDesc", "txtRate");

    public static Node UpdateLayout() => Layout(Update, "txtUpdateTitle", "txtUpdateOffer", "txtUpdate");

    /// <summary>Opens one, for a routine that waits until the player has answered.</summary>
    public static Wait Show(string name)
    {
        var sheet = StackManager.Instance.SpawnUIScreen(name);
        return Wait.Until(() => sheet.Live() is null);
    }

    public void OnStoreButtonPressed() => this.Press(() =>
    {
        StorePage.Open();
        this.GoBack();
    });

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    static Node Layout(string name, string title, string text, string action)
    {
        var screen = new Node(name);
        var store = screen.Add<StoreSheet>();
        var sheet = screen.AddQuestion(312, title, text, textHeight: 100);
        sheet.AddButton("btnClose", 32, 188, 232, 84, Tone.Dusk, "txtNotNow", 30, store.OnCloseButtonPressed);
        sheet.AddButton("btnStore", 280, 188, 232, 84, Tone.Gold, action, 30, store.OnStoreButtonPressed);
        return screen;
    }
}
