using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The emojis of one screen: a panel to choose from, and a bubble for each player. The computer sends its own now and then.</summary>
public sealed class GameplayChat : MatchListener
{
    const float Shown = 3, Opening = .2f, PanelWidth = 544, PanelHeight = 200;

    Routine? PlayerEmoji, OpponentsEmoji;
    Node EmojiContainer = null!;
    bool isOpen;

    public required Node Emoji_UserLeft { get; init; }
    public required Node Emoji_UserRight { get; init; }

    /// <summary>What the computer may send just now; nothing once it has gone.</summary>
    public Func<IReadOnlyList<int>> ComputerEmojis { get; set; } = () => [];

    /// <summary>A player can switch them off in the settings.</summary>
    public static bool IsOn => Run.Current.Preferences.GetInt(SettingsScreen.EmojiKey, 1) == 1;

    /// <summary>Whether this match is against a computer that answers emojis.</summary>
    public static bool HasTalkativeComputer => Client.IsOffline && UserProfile.Instance.AIEmojiDiplayFlag;

    /// <summary>Around a point.</summary>
    public static Node AddBubble(Node parent, string name, float x, float y, SpeechBubble shape)
    {
        var bubble = parent.AddPicture(name, x, y, shape).Node;
        bubble.AddPicture("Emoji", shape.Width / 2, shape.Height / 2 - 3, new Emoji(EmojiKind.Laughing, shape.Height * .74f));
        bubble.Active = false;
        return bubble;
    }

    /// <summary>By its upper left corner. Its tail points at the button that opens it.</summary>
    public void AddPanel(Node parent, float x, float y, float tailX, float tailY)
    {
        var (middleX, middleY) = (x + PanelWidth / 2, y + PanelHeight / 2);
        var bubble = new SpeechBubble(PanelWidth, PanelHeight, tailX - middleX, tailY - middleY);
        EmojiContainer = parent.AddPicture("EmojiContainer", middleX, middleY, bubble).Node;
        EmojiContainer.Add<TouchShield>();
        EmojiContainer.Scale = default;
        foreach (var (place, kind) in Enum.GetValues<EmojiKind>().Index())
        {
            var choice = EmojiContainer.AddArea($"Emoji{(int)kind}", 16 + place % 6 * 86.4f, 12 + place / 6 * 90, 80, 80);
            choice.Add(new Image(new Emoji(kind, 66) { Shade = .3f }));
            choice.Add(new Button(() => OnEmojiSelection((int)kind)));
        }
    }

    public void OnEmojiBtnPressed() => this.Press(OnEmojiBtn, closedFor: Opening, delay: 0);

    public void OnEmojiSelection(int id) => this.Press(() => OnEmoji(id));

    public void OnEmojioff()
    {
        if (isOpen) OnEmojiBtn();
    }

    /// <summary>One or two, at some time of a round.</summary>
    public void ScheduleComputerEmojis()
    {
        if (!Client.IsOffline) return;
        Cancel(AIEmojiSend);
        var sendsTwo = Run.Random.Next(5) > 1;
        After(sendsTwo ? Between(4, 11) : Between(5, 18), AIEmojiSend);
        if (sendsTwo) After(Between(14, 23), AIEmojiSend);
    }

    public void AIEmojiSend()
    {
        if (ComputerEmojis() is [_, ..] choices) ShowOpponents(AnyOf(choices));
    }

    /// <summary>Shows an emoji in a bubble for a while, with its sounds.</summary>
    public IEnumerator<Wait> opponentPlayerEmoji(Node bubble, int id)
    {
        var kind = (EmojiKind)id;
        if (!IsOn) yield break;
        var emoji = bubble.Find("Emoji")!;
        emoji.Get<Image>()!.Picture = new Emoji(kind, emoji.Width) { Shade = .25f };
        Run.Tweens.Kill(bubble);
        bubble.Active = true;
        bubble.Appear();
        emoji.Swell(1.3f);
        UIAudioController.Instance.OnPlayAudioOneShot(Clips.Chat_sound, 0);
        UIAudioController.Instance.OnPlayAudioOneShot(SoundOf(kind), 0);
        yield return Wait.Seconds(Shown);
        if (!bubble.Active) yield break;
        yield return Wait.Until(bubble.Vanish());
        bubble.Active = false;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        StackManager.OnScreenStatusChangedEvent += OnScreenStatusChanged;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        StackManager.OnScreenStatusChangedEvent -= OnScreenStatusChanged;
    }

    protected override void OnEvent(PhotonSubEventCode code, PhotonEventData record)
    {
        if (code == PhotonSubEventCode.Emoji && record["Emoji0"] is int id && Enum.IsDefined((EmojiKind)id)) ShowOpponents(id);
    }

    static Clip SoundOf(EmojiKind kind) => kind switch
    {
        EmojiKind.Laughing => Clips.laughingClip,
        EmojiKind.Cool => Clips.coolClip,
        EmojiKind.Angry => Clips.angryClip,
        EmojiKind.Teasing => Clips.teasingClip,
        EmojiKind.Crying => Clips.cryingClip,
        EmojiKind.Like => Clips.likeClip,
        EmojiKind.Love => Clips.loveKissingClip,
        EmojiKind.Victory => Clips.victoryClip,
        EmojiKind.Rich => Clips.richClip,
        EmojiKind.Boss => Clips.bossClip,
        EmojiKind.Bottle => Clips.champagneBottleClip,
        EmojiKind.Glasses => Clips.cheersGlassClip,
    };

    /// <summary>A screen that opens over this one would else leave the panel standing behind it.</summary>
    void OnScreenStatusChanged(string name, bool opened)
    {
        if (opened) OnEmojioff();
    }

    void OnEmojiBtn()
    {
        isOpen = !isOpen;
        Run.Tweens.Kill(EmojiContainer);
        if (isOpen) EmojiContainer.ScaleTo(1, Opening, Moves.Settle);
        else EmojiContainer.ScaleTo(0, .1f);
    }

    void OnEmoji(int id)
    {
        MyPhotonEvents.SendToOthers(PhotonSubEventCode.Emoji, addToCache: true, "Emoji", id);
        PlayerEmoji?.Stop();
        PlayerEmoji = Start(opponentPlayerEmoji(Emoji_UserLeft, id));
        OnEmojioff();
        if (HasTalkativeComputer) After(Between(2, 7), AIEmojiSend);
    }

    void ShowOpponents(int id)
    {
        OpponentsEmoji?.Stop();
        OpponentsEmoji = Start(opponentPlayerEmoji(Emoji_UserRight, id));
    }
}
