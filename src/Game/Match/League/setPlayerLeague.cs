/*
 * Shows a standing whenever it is enabled, read afresh from the profile. On a winner screen it
 * starts from the rank before the match, and ShowChange then leads over to the present one, so
 * both ranks must be in the profile by then.
 */
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>The player's league as a star, in a ring that fills towards the next. After a match it shows the change taking place.</summary>
public sealed class setPlayerLeague : Component
{
    const float Filling = .5f;

    public required Image starimg { get; init; }
    public required Ring BlueRing { get; init; }
    public bool isWinnerScreen { get; init; }

    static UserProfile Profile => UserProfile.Instance;

    /// <summary>
    /// From 0 to 1, and 1 where no higher threshold follows. Rank and league must be of the same
    /// moment.
    /// </summary>
    public static float getBlueRingFillValue(int rank, int league) => Leagues.Progress(rank, league);

    protected override void OnEnable()
    {
        var isChanged = isWinnerScreen && GamePlayer_Manager.I_mWinner != 0;
        var league = Profile.GetUserLeague(isChanged);
        ShowStar(league);
        BlueRing.Share = getBlueRingFillValue(Profile.GetUserRank(isChanged), league);
        if (isChanged) Start(ShowChange(league, Profile.GetUserLeague(false)));
    }

    IEnumerator<Wait> ShowChange(int before, int now)
    {
        var fill = getBlueRingFillValue(Profile.GetUserRank(false), now);
        yield return Wait.Seconds(1);
        if (now < before)
        {
            // A fall enters the lower league from its upper end, so the ring is filled before it
            // drains. With thresholds 0, 10 and 25, going from rank 10 to 9 sets it from 0 to 1,
            // then lets it sink to .9.
            Node.Refuse(4);
            yield return Wait.Seconds(.2f);
            BlueRing.Share = 1;
        }
        yield return Wait.Seconds(1);
        // The ring has to be full before the next star appears.
        if (now > before) yield return Wait.Until(playBarFill(1));
        if (now != before)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(now > before ? Clips.Level_up_star_change : Clips.Level_Down_star_change, 0);
            ShowStar(now);
            starimg.Node.Kindle();
            if (now > before) Node.AddSpray(Spray.Sparkle, Node.Width / 2, Node.Height / 2, Node.Width, Node.Height);
            yield return Wait.Seconds(Filling);
        }
        if (now <= before) playBarFill(fill);
    }

    /// <summary>
    /// The sound depends on the share still shown, so it is chosen before the ring starts to move;
    /// an equal share stays silent.
    /// </summary>
    Tween playBarFill(float fill)
    {
        if (fill != BlueRing.Share) UIAudioController.Instance.OnPlayAudioOneShot(fill > BlueRing.Share ? Clips.Bar_Up : Clips.Bar_Down, 0);
        return BlueRing.ShareTo(fill, Filling);
    }

    void ShowStar(int league) => starimg.Picture = new LeagueStar(league, starimg.Node.Width) { Shade = 0 };
}
