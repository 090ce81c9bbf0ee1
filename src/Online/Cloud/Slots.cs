/*
 * Carries out one player's request on their own tournament row: Put joins, Set changes looks,
 * score or claim, Board lists the slot, and anything else reads the row. Join and Change run
 * inside database.Write and lock the own row before they decide anything. Rows leave only through
 * Shown, which adds the public id and takes out the claim id.
 */
using System.Text;

namespace Gridlume.Online;

/// <summary>What one player does in one tournament at one moment: join it, score, see the board, claim the result.</summary>
sealed class Slots(IDatabase database, Place own, string region, DateTime now)
{
    const int MaxNameLength = 24;
    const int MaxScore = 1_000_000;

    const string Name = "UserName";
    const string Avatar = "AvtarId";
    const string Score = "Score";
    const string Claimed = "IsClaim";
    const string SlotNo = "SlotNo";

    /// <summary>Made up by the device that claims. If the answer is lost, that device alone may ask again and is granted again.</summary>
    const string ClaimId = "ClaimId";

    public async Task<Answer> Handle(Request request, Operator @operator, bool withComputers) => request.Op switch
    {
        Op.Put => await Join(@operator.TournamentAt(now), request.Values),
        Op.Set => await database.Write(records => Change(records, request.Values)),
        Op.Board => await Board(withComputers),
        _ => await database.Read(records => records.Find(own)) is { } row ? Shown(row) : Answer.Of(),
    };

    Task<Answer> Join(Tournament running, Row values) => database.Write(async records =>
    {
        // Checked before the tournament and the count, so a repeated join gets the existing row
        // back, even after the end, and takes no second place.
        if (await records.Lock(own) is { } joined)
            return Shown(joined);
        if (own.Key != running.Id)
            return Outcome.TooLate;

        var players = await records.CountOneMore(running.Id);
        if (players > running.UserLimit)
            return Outcome.Full;

        // Players count from 1 and so do slots. With a SlotLimit of 50, player 50 gets 49 / 50 + 1
        // = 1 and player 51 gets 50 / 50 + 1 = 2.
        var slot = (players - 1) / running.SlotLimit + 1;
        // Looks passes on only name and avatar, so a score or claim sent with the join has no
        // effect.
        var row = new Row
        {
            ["Tournament_Id"] = running.Id,
            ["StartTime"] = CloudTime.Write(running.Start),
            ["EndTime"] = CloudTime.Write(running.End),
            [SlotNo] = slot,
            [Score] = 0,
            [Claimed] = 0,
            [Name] = "",
            [Avatar] = 1,
        }.With(Looks(values));
        await records.Store(own, row, slot);
        return Shown(row);
    });

    async Task<Answer> Change(Records records, Row values)
    {
        if (await records.Lock(own) is not { } before)
            return Outcome.Missing;
        // One other name refuses the whole request, which keeps a player from changing their slot
        // or the end time.
        if (!values.Keys.All(name => name is Name or Avatar or Score or Claimed or ClaimId))
            return Outcome.Forbidden;

        // With makes a copy, and Raise and Claim work on that. If either refuses, nothing is
        // stored, not even a new name. A score and a claim never succeed together, as one needs a
        // running tournament and the other an ended one.
        var row = before.With(Looks(values));
        var outcome = values.Find(Score) is { } score ? Raise(row, score) : Outcome.Ok;
        if (outcome == Outcome.Ok && values.Find(Claimed) is { } claim)
            outcome = Claim(row, claim, values.Find(ClaimId)?.Text);
        if (outcome != Outcome.Ok)
            return outcome;

        await records.Store(own, row, row.Find(SlotNo)?.Whole ?? 0);
        return Shown(row);
    }

    /// <summary>A lower score is no error: it comes from the player's other machine, which learns the higher one from the answer.</summary>
    Outcome Raise(Row row, Value score)
    {
        if (score.Whole is not (>= 0 and <= MaxScore and var points))
            return Outcome.Invalid;
        if (HasEnded(row))
            return Outcome.TooLate;

        // With 300 stored, a sent 250 leaves 300 and still answers Ok.
        row[Score] = Math.Max(points, row.Find(Score)?.Whole ?? 0);
        return Outcome.Ok;
    }

    Outcome Claim(Row row, Value claim, string? id)
    {
        if (claim.Whole != 1 || id?.Length > Request.MaxKeyLength)
            return Outcome.Invalid;
        if (!HasEnded(row))
            return Outcome.TooEarly;
        // A repeat with the same id is Ok and changes nothing. A claim made without an id can't be
        // repeated.
        if (row.Find(Claimed)?.Whole == 1)
            return id is not null && row.Find(ClaimId)?.Text == id ? Outcome.Ok : Outcome.AlreadyClaimed;

        row[Claimed] = 1;
        if (id is not null)
            row[ClaimId] = id;
        return Outcome.Ok;
    }

    async Task<Answer> Board(bool withComputers)
    {
        var people = await database.Read(records => records.InSlotOf(own));
        var rows = people.Select(player => Shown(player.Row, player.Owner));
        // The first person's row is the template that gives the computer rows their tournament and
        // times, so an empty slot gets none. It goes through Shown first, or its claim id would be
        // copied into them.
        if (withComputers && people.Count > 0)
            rows = rows.Concat(ComputerPlayers.Beside(Shown(people[0].Row, people[0].Owner), now));
        return Answer.Of(rows);
    }

    /// <summary>
    /// The end itself counts as ended. Comparing with null is false, so a row without a readable
    /// end time counts as ended too.
    /// </summary>
    bool HasEnded(Row row) => !(now < CloudTime.Read(row.Find("EndTime")?.Text));

    /// <summary>Name and avatar, made fit for others to see. They are mended and not refused, or a long name would cost a score.</summary>
    static Row Looks(Row values)
    {
        // Holds only what was sent, so that With leaves the rest as it was. The name is cut by
        // runes, not chars, so no surrogate pair is split, and control characters don't use up the
        // 24.
        var looks = new Row();
        if (values.Find(Name)?.Text is { } name)
            looks[Name] = string.Concat(name.EnumerateRunes().Where(letter => !Rune.IsControl(letter)).Take(MaxNameLength));
        if (values.Find(Avatar)?.Whole is { } avatar)
            looks[Avatar] = avatar;
        return looks;
    }

    Answer Shown(Row row) => Answer.Of(Shown(row, own.Owner));

    Row Shown(Row row, string owner)
    {
        var shown = new Row { ["Unique_Id"] = $"{region}:{owner}" }.With(row);
        shown.Remove(ClaimId);
        return shown;
    }
}
