/*
 * Plays a pair of games through a search, a match and perhaps rematches, disturbing them in each
 * frame and checking the books after each match. Play moves between these stages; StirUntil waits
 * for the end of one while Stir draws finds, cuts, pauses and adverts. A Watcher for each player
 * acts on its game and records, from the game's events, the start, the result and the coins, which
 * Judge then compares. The choices made here come from one Random made from the seed, so adding or
 * moving a draw changes what a seed plays. A check that fails throws, which ends the pair.
 */
using Gridlume.Online;
using MPLR_Integration;
using MULTI_PLAYER;
using Quillmoor.Controllers;

namespace Gridlume.Bench;

/// <summary>Two games that play up to three matches against each other while things go wrong.</summary>
sealed class StormyPair : IDisposable
{
    /// <summary>A match with its search and its result, and a minute for each to be waited for.</summary>
    const double LongestMatch = 420;

    const int MostMatches = 3;

    /// <summary>Nobody who was away for less has lost the match by it.</summary>
    const double ShortAbsence = 25;

    readonly Duel duel;
    readonly Random random;
    readonly Action<string> count;
    readonly Watcher[] players;

    /// <summary>Mean seconds between two of a player's finds, and between two mishaps.</summary>
    readonly double pace, calm;

    public StormyPair(int seed, Action<string> count)
    {
        (duel, random, this.count) = (new(seed), new(seed), count);
        (pace, calm) = (Any(1, 4, 15), Any(15, 40, 120));
        // The watchers listen from before the search, and note the coins then, so the first bet is
        // already seen as a change.
        players = [new(duel.A), new(duel.B)];
        foreach (var player in duel.Both)
        {
            // The slowest delay is drawn once for each player, the actual delay anew whenever the
            // line asks for it.
            var slowest = Any(.02, .2, 1);
            player.Line.Delay = () => random.NextDouble() * slowest;
        }
    }

    public void Play()
    {
        duel.Search(grids: Any(1, 3), seconds: Any(20, 60, 180));
        // Nothing is stirred before both have met, so mishaps begin with the match.
        duel.WaitFor("meeting", () => players.All(player => player.Ask(() => GamePlayer_Manager.Hast2PlayersData)));
        // The limit is tested first, so nobody is asked for a rematch after the third match, and
        // the first needs no asking.
        for (var match = 0; match < MostMatches && (match == 0 || AskForRematch()); match++)
        {
            StirUntil("end of the match", () => players.All(player => player.IsDone));
            Judge();
        }
    }

    public void Dispose() => duel.Dispose();

    /// <summary>
    /// A value that is given twice is twice as likely.
    /// </summary>
    T Any<T>(params T[] choices) => choices[random.Next(choices.Length)];

    /// <summary>
    /// The chance in one frame is the frame's share of the mean time. With a mean of 4 seconds, the
    /// chances of all frames in 4 seconds add up to one.
    /// </summary>
    bool Happens(double everySeconds) => random.NextDouble() < Session.FrameTime / everySeconds;

    void StirUntil(string what, Func<bool> condition) => duel.WaitFor(what, () =>
    {
        Stir();
        return condition();
    }, LongestMatch);

    /// <summary>What the players and their lines do in one frame.</summary>
    void Stir()
    {
        var word = random.Next(100);
        // Three times as rare as a single find. Both then use the same number, which picks the
        // same word if their lists of open words agree.
        var bothAtOnce = Happens(pace * 3);
        foreach (var player in players)
        {
            player.ResumeAt(duel.Time);
            // SeesNewResult comes first because it clears its flag: the one-in-three chance is
            // drawn once for each result screen, not in each frame.
            if (player.SeesNewResult() && random.Next(3) == 0) ShowAdvert(player);
            // Over a full last second this comes to a cut in about two of five cases.
            if (player.IsInLastSecond && Happens(2)) Cut(player, random.NextDouble() * Any(3, 10, 20));
            if (bothAtOnce || Happens(pace)) player.Find(bothAtOnce ? word : random.Next(100));
            if (Happens(calm)) Mishap(player);
        }
    }

    void Mishap(Watcher player)
    {
        // A third of the draws stay under 2 seconds and a third under 10. Only the choices 35 and
        // 70 can pass ShortAbsence, so about 15 of 100 single mishaps are long enough to excuse a
        // lost match.
        var seconds = random.NextDouble() * Any(2, 2, 10, 10, 35, 70);
        switch (random.Next(20))
        {
            case < 13:
                Cut(player, seconds);
                break;
            case < 19:
                count("pauses");
                player.NoteAbsence(duel.Time, seconds);
                player.Pause(until: duel.Time + seconds);
                break;
            default:
                player.GoHome();
                break;
        }
    }

    void Cut(Watcher player, double seconds)
    {
        count(player.IsInLastSecond ? "drops in the last second" : "drops");
        var unnoticed = Any(0, 0, random.NextDouble() * 10);
        // A cut of 2 seconds that goes unnoticed for 8 counts as 8 seconds away.
        player.NoteAbsence(duel.Time, Math.Max(seconds, unnoticed));
        player.Duelist.Line.Cut(seconds, unnoticed);
    }

    void ShowAdvert(Watcher player)
    {
        count("adverts");
        // Unlike a pause or a cut, an advert is not noted as an absence, so it excuses no lost
        // match.
        player.ShowAdvert(until: duel.Time + random.NextDouble() * Any(2, 10, 50));
    }

    /// <summary>Each presses the button some seconds after it can be pressed, or both in one frame.</summary>
    bool AskForRematch()
    {
        // Done after the last match was judged and before anyone can press, as it clears what
        // Judge reads and what the new match will set.
        foreach (var player in players) player.BeginAnew();
        var (start, together) = (duel.Time, random.Next(3) == 0);
        var delays = players.ToDictionary(player => player, _ => together ? 1 : random.NextDouble() * 6);
        StirUntil("rematch, or none", () =>
        {
            // Pressed again in each frame once the delay is over, because the button may not be
            // there yet or the player may be paused. Mishaps go on meanwhile.
            foreach (var player in players.Where(player => duel.Time - start >= delays[player])) player.PressRematch();
            return players.Any(player => player.HasStarted) || players.All(player => player.IsIdle);
        });
        if (players.Any(player => player.HasStarted)) count("rematches");
        // One player who has started is enough. The match is then judged as usual, and the other,
        // if not started, must have booked nothing.
        return players.Any(player => player.HasStarted);
    }

    void Judge()
    {
        count("matches");
        var (a, b) = (players[0], players[1]);
        foreach (var player in players) player.CheckBooks();
        // Zip ends with the shorter list, so someone who left early with 5 finds is compared with
        // the other's first 5.
        Demand(a.Finds.Zip(b.Finds).All(pair => pair.First == pair.Second), "The two ledgers differ.");
        if (a.Result is { } first && b.Result is { } second)
        {
            // Each sees the match from its own side: 1, 7, 5 for one must be -1, 5, 7 for the
            // other.
            Demand(first == new Outcome(-second.Winner, second.Other, second.Own), $"The results differ: {first} and {second}.");
            count(first.Winner == 0 ? "ended: tie, seen by both" : "ended: win, seen by both");
        }
        else
        {
            // Where a result is missing, either someone has won, or someone left or was away for
            // long enough to lose.
            Demand(players.Any(player => player.Result is { Winner: 1 } || player.MayLose), "Nobody got the pot, and nobody was away for long.");
            count(a.Result is null && b.Result is null ? "ended: both left" : "ended: one left");
        }
        foreach (var player in players)
            for (var i = 0; i < player.TakenBack; i++) count("words taken back");
    }

    static void Demand(bool holds, string otherwise)
    {
        // Matches.Check catches this type and reports it with the seed.
        if (!holds) throw new InvalidOperationException(otherwise);
    }

    sealed record Outcome(int Winner, int Own, int Other);

    /// <summary>Plays one of the games, and notes what its match does to it.</summary>
    sealed class Watcher
    {
        readonly List<int> bookings = [];
        MatchLedger? ledger;
        double pausedUntil, advertUntil, awaySince, awayUntil, longestAbsence;
        int coins, score;
        bool isTimedOut, hasGoneHome, seesNewResult;

        public Watcher(Duelist duelist)
        {
            Duelist = duelist;
            // The game's static members answer for one player's game, so they are reached through
            // Duelist.Do and Ask.
            duelist.Do(() =>
            {
                coins = MatchPlay.Coins;
                StatesManager.OnStateChanged += OnStateChanged;
                UserProfile.OnGameDataUpdatedEvent += OnWalletChanged;
                GamePlayer.OnScoreUpdate += OnScoreChanged;
                // A timeout counts only while there is no result; CheckBooks then demands that
                // none follows.
                Rejoinmanager.instance.OnPlayerTimeout += () => isTimedOut |= Result is null;
            });
        }

        public Duelist Duelist { get; }

        public bool HasStarted { get; private set; }

        public Outcome? Result { get; private set; }

        public int TakenBack { get; private set; }

        /// <summary>The player has left, or was away for so long that the match may have been lost by it.</summary>
        public bool MayLose => hasGoneHome || longestAbsence >= ShortAbsence;

        public bool IsInLastSecond => Ask(() => StatesManager.isPlaying && MatchTimer.instance.MatchTimerValue < 1);

        /// <summary>
        /// Empty until play has begun, so the checks also hold for a player whose match never
        /// started.
        /// </summary>
        public IReadOnlyList<Find> Finds => ledger?.Finds ?? [];

        /// <summary>At home, or on a result screen that can be left and has no rematch to offer.</summary>
        public bool IsIdle => !IsPaused && Ask(() => InputController.CanInput && (StatesManager.IsHome || WinnerScreen.instance is { rematchTimeIsUp: true }));

        /// <summary>
        /// A player with a result is done on the winner screen even while a rematch is still
        /// offered there.
        /// </summary>
        public bool IsDone => IsIdle || Result is not null && Ask(() => StatesManager.IsWinnerScreen && InputController.CanInput);

        bool IsPaused => Duelist.Game.Run.IsPaused;

        public T Ask<T>(Func<T> question) => Duelist.Ask(question);

        /// <summary>
        /// The known coins stay as they are, since the next booking is the difference from them.
        /// </summary>
        public void BeginAnew()
        {
            (HasStarted, Result, TakenBack, ledger, score, isTimedOut, hasGoneHome) = (false, null, 0, null, 0, false, false);
            bookings.Clear();
        }

        public void Find(int number) => Duelist.Do(() =>
        {
            // The pattern lets only a list with words through, so the remainder never divides by
            // zero. Number 57 with 12 open words picks index 9.
            if (!IsPaused && MatchPlay.IsBoardOpen && MatchPlay.OpenWords is [_, ..] open) Duelist.Game.Flick(open[number % open.Count]);
        });

        public void Pause(double until)
        {
            // A shorter pause that comes during a longer one doesn't end it early.
            pausedUntil = Math.Max(pausedUntil, until);
            Duelist.Game.Run.Pause(true);
        }

        public void ResumeAt(double time)
        {
            if (time >= pausedUntil) Duelist.Game.Run.Pause(false);
            if (time >= advertUntil && Duelist.Game.Ad() is { } advert) KeepSeat(advert.OnCloseButtonPressed);
        }

        /// <summary>Absences that follow closely are one.</summary>
        public void NoteAbsence(double time, double seconds)
        {
            // A gap of up to a second joins two absences. Away from 100 to 110 and again from
            // 110.5 to 126.5 makes 26.5 seconds, which passes ShortAbsence though neither part
            // does.
            if (time > awayUntil + 1) awaySince = time;
            awayUntil = Math.Max(awayUntil, time + seconds);
            longestAbsence = Math.Max(longestAbsence, awayUntil - awaySince);
        }

        /// <summary>True once for each result screen.</summary>
        public bool SeesNewResult()
        {
            var sees = seesNewResult;
            seesNewResult = false;
            return sees;
        }

        public void ShowAdvert(double until)
        {
            advertUntil = until;
            KeepSeat(() => AdPlayer.Play(HouseCard.All[0], AdType.InterstitialAd, _ => { }));
        }

        /// <summary>An advert is no absence, so neither its begin nor its end may cost the rematch.</summary>
        void KeepSeat(Action change) => Duelist.Do(() =>
        {
            // Compared both ways: a player who had no connection must not have gained one either.
            var hasSeat = ConnectionManager.instance.IsConnected;
            change();
            Demand(hasSeat == ConnectionManager.instance.IsConnected, "An advert has cost a player the seat.");
        });

        public void GoHome() => Duelist.Do(() =>
        {
            // Without an open board, or while paused, nothing is pressed and hasGoneHome stays
            // false, so a match isn't excused by a departure that didn't happen.
            if (IsPaused || !MatchPlay.IsBoardOpen) return;
            hasGoneHome = true;
            GamePlayData.instance!.OnHomeButtonPressed();
        });

        public void PressRematch() => Duelist.Do(() =>
        {
            if (!IsPaused && Duelist.Game.TryGet("rematchButton") is { } button) button.Get<Button>()!.Press();
        });

        public void CheckBooks()
        {
            var bet = Ask(() => MatchStakes.Bet);
            // With a bet of 100, a win books -100 and 200, a tie -100 and 100, and a loss or a
            // missing result only -100. The order counts too.
            int[] due = !HasStarted ? [] : Result?.Winner switch { 1 => [-bet, 2 * bet], 0 => [-bet, bet], _ => [-bet] };
            Demand(bookings.SequenceEqual(due), $"Booked {string.Join(", ", bookings)} for {Result}.");
            Demand(!isTimedOut || Result is null && Duelist.State == States.OnHomeScreen, "A player who was timed out has a result.");
            Demand(Finds.DistinctBy(find => (find.GridNumber, find.Word.Text)).Count() == Finds.Count, "A word has two owners.");
            // Each find is worth one point to one player: 7 and 5 need 12 finds.
            Demand(Result is null || Result.Own + Result.Other == Finds.Count, "The scores are not the words that were found.");
        }

        void OnStateChanged(States left, States entered)
        {
            HasStarted |= entered == States.GamePlayCountDownStarted;
            seesNewResult |= entered == States.OnWinnerScreenShown;
            // Taken when play begins, so Finds reads the ledger of this match.
            if (entered == States.IsPlaying) ledger = RoomManager.instance.Ledger;
            if (entered == States.ResultsCalculated)
                Result = new(GamePlayer_Manager.I_mWinner, GamePlayer_Manager.LocalPlayer.score, GamePlayer_Manager.GetOpponent_Vs2Player.score);
        }

        void OnWalletChanged(GameDataType kind, int total)
        {
            // Other kinds and updates that change nothing are passed over. A fall from 500 to 400
            // is booked as -100.
            if (kind != GameDataType.Coin || total == coins) return;
            bookings.Add(total - coins);
            coins = total;
        }

        void OnScoreChanged(string player, int now)
        {
            if (player != GamePlayer_Manager.localPlayerId) return;
            // A falling score means that a word was taken away again. BeginAnew sets the old score
            // to 0, so a new match that starts from 0 is no fall.
            if (now < score) TakenBack++;
            score = now;
        }
    }
}
