namespace Gridlume;

/// <summary>On the corner of a power's button: how many the player has, or the way to more.</summary>
public sealed class PowerBadge(GameDataType kind) : Component
{
    int shown;

    public required Badge Count { get; init; }
    public required Node More { get; init; }
    public required Node Video { get; init; }

    /// <summary>A video refills this power, whenever one is ready.</summary>
    public bool HasVideo { get; set; }

    public bool OffersVideo => HasVideo && shown <= 0 && VideoOffer.IsReady;

    public static void Add(Node button, GameDataType kind, bool hasVideo = false) => button.Add(new PowerBadge(kind)
    {
        Count = button.AddBadge("badgeCount", button.Width - 16, 12, ""),
        More = AddSign(button, "badgeAdd", GlyphKind.Plus),
        Video = AddSign(button, "badgeVideo", GlyphKind.Video),
        HasVideo = hasVideo,
    });

    protected override void OnEnable()
    {
        UserProfile.OnGameDataUpdatedEvent += OnWalletChanged;
        Show();
        if (HasVideo) Every(.5f, Show);
    }

    protected override void OnDisable()
    {
        UserProfile.OnGameDataUpdatedEvent -= OnWalletChanged;
        Cancel(Show);
    }

    static Node AddSign(Node button, string name, GlyphKind glyph)
    {
        var plate = button.AddPicture(name, button.Width - 16, 12, new BadgePlate(32, 32, Tone.Gold)).Node;
        plate.AddSign("Sign", 16, 16, glyph, 22, Tone.Gold.Ink);
        return plate;
    }

    void Show()
    {
        shown = UserProfile.Instance.GetPowerCount(kind);
        (Count.Value, More.Active, Video.Active) = (shown > 0 ? $"{shown}" : "", shown <= 0 && !OffersVideo, OffersVideo);
    }

    void OnWalletChanged(GameDataType changed, int count)
    {
        if (changed != kind) return;
        var isMore = count > shown;
        Show();
        Count.Node.Swell(1.4f);
        if (!isMore || UserProfile.Instance.isLevelComplete) return;
        Count.Node.AddSpray(Spray.Sparkle, 15, 15, 44, 44);
        GamePlaySound.instance?.PlayAudioClip(Clips.powerAddSound);
    }
}
