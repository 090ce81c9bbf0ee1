using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The purse that gains fly into. They are the player's already, but it counts them only as they arrive.</summary>
public sealed class GainPurse : Component
{
    const int MostPieces = 8;

    /// <summary>Belongs to the player, and has yet to arrive.</summary>
    int underWay;

    public required IconKind Kind { get; init; }
    public required Label Count { get; init; }
    public required setCoinAnimTarget coinAnim { get; init; }

    /// <summary>Of coins that arrive. Keys have their own.</summary>
    public Clip CoinSound { get; set; } = Clips.CoinCollectSound;

    int Total => Kind == IconKind.Key ? UserProfile.Instance.GetTotalKey() : UserProfile.Instance.GetTotalCoin();

    /// <summary>In the upper left corner.</summary>
    /// <param name="expected">What is still to be shown arriving.</param>
    /// <param name="more">What a plus beside the count does.</param>
    public static GainPurse Add(Node body, IconKind kind, int expected, Action? more = null)
    {
        var name = kind == IconKind.Key ? "TotalKey" : "TotalCoins";
        var purse = body.AddPurse(name, 24, 28, more is null ? 124 : 176, kind, "", more is null ? null : "btnAddCoins");
        purse.More?.Pressed += more;
        var flight = setCoinAnimTarget.Add(body, purse.Node.Find("Icon")!);
        return purse.Node.Add(new GainPurse { Kind = kind, Count = purse.Count, coinAnim = flight, underWay = expected });
    }

    /// <summary>Sends some of it from where it was shown.</summary>
    public void Collect(Node from, int gain)
    {
        var pieces = Math.Min(gain, MostPieces);
        UIAudioController.Instance.OnPlayAudioOneShot(Kind == IconKind.Key ? Clips.KeyCollect : CoinSound, .5f);
        coinAnim.Send(new Icon(Kind, 56), from, pieces, number => Arrive(gain * number / pieces - gain * (number - 1) / pieces));
    }

    /// <summary>More has been given, and is still to be shown arriving.</summary>
    public void Expect(int gain)
    {
        underWay += gain;
        Show();
    }

    /// <summary>Sends what has just been credited.</summary>
    public void CollectMore(Node from, int gain)
    {
        Expect(gain);
        Collect(from, gain);
    }

    /// <summary>What hasn't arrived yet is shown elsewhere.</summary>
    public void ShowAll()
    {
        underWay = 0;
        Show();
    }

    void Arrive(int gain)
    {
        // After "ShowAll" some may still fly.
        underWay = Math.Max(0, underWay - gain);
        Show();
    }

    protected override void OnEnable()
    {
        UserProfile.OnGameDataUpdatedEvent += OnWalletChanged;
        Show();
    }

    protected override void OnDisable() => UserProfile.OnGameDataUpdatedEvent -= OnWalletChanged;

    void OnWalletChanged(GameDataType kind, int total) => Show();

    void Show() => Count.Value = (Total - underWay).Grouped();
}
