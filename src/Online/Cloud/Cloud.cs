namespace Gridlume.Online;

/// <summary>The cloud's rules, the same on this device and on a server, and on either database.</summary>
public sealed class Cloud(IDatabase database, Operator @operator)
{
    const int MaxBytesPerPlayerAndTable = 512 * 1024;
    const string ErasureDue = "Delete_Time";
    const string ErasureWanted = "delete_request_status";

    /// <summary>Whether boards have three rows of the computer, for a player who would else be alone.</summary>
    public bool HasComputerPlayers { get; init; }

    /// <summary>Answers a request as it travels, so that the limits are the same wherever the cloud is.</summary>
    public Task<Answer> Handle(ReadOnlyMemory<byte> json, DateTime now) =>
        json.Length <= Request.MaxBytes && CloudJson.ReadRequest(json) is { } request
            ? Handle(request, now)
            : Task.FromResult(new Answer(Outcome.Invalid) { Time = now });

    public async Task<Answer> Handle(Request request, DateTime now) => await Decide(request, now) with { Time = now };

    /// <summary>Deletes every row of the players whose erasure is due, and says how many players those were. Who stops it leaves the rest for the next time.</summary>
    public async Task<int> EraseDue(DateTime now, CancellationToken stop = default)
    {
        var erased = 0;
        foreach (var owner in await database.Read(records => records.OwnersUpTo(Tables.Erasures, HourOf(now))))
        {
            if (stop.IsCancellationRequested)
                break;

            await database.Write(async records =>
            {
                // The player may have thought better of it since the list was read.
                var place = new Place(owner, Tables.Erasures, "");
                if (await records.Lock(place) is not { } erasure || DueTime(erasure) is not { } due)
                    return Outcome.Missing;

                if (due <= now)
                {
                    await records.DeleteAllOf(owner);
                    erased++;
                }
                else
                {
                    // It is due later in this hour, or an older server has noted none.
                    await records.Store(place, erasure, HourOf(due));
                }
                return Outcome.Ok;
            });
        }
        if (erased > 0)
            await database.Scrub();
        return erased;
    }

    async Task<Answer> Decide(Request request, DateTime now)
    {
        if (!request.IsWithinLimits)
            return Outcome.Invalid;
        if (request.Op == Op.Time)
            return Outcome.Ok;
        if (request.Op == Op.Object)
            return @operator.Object(request.Key, now) is { } bytes ? new Answer(Outcome.Ok) { Bytes = bytes } : Outcome.Missing;
        if (Tables.Rights(request.Table) is not { } rights)
            return Outcome.Invalid;
        if (!rights.Contains(request.Op))
            return Outcome.Forbidden;

        var place = new Place(request.Code.Id.ToString(), request.Table, Tables.HasOneRowPerPlayer(request.Table) ? "" : request.Key);
        if (request.Table == Tables.Slots)
            return await new Slots(database, place, request.Region, now).Handle(request, @operator, HasComputerPlayers);

        return request.Op switch
        {
            Op.Scan => Answer.Of(await Scan(request.Table, now)),
            Op.Read => await database.Read(records => records.Find(place)) is { } row ? Answer.Of(row) : Answer.Of(),
            Op.Delete => await database.Write(records => Delete(records, place)),
            _ => await database.Write(records => Change(records, place, request)),
        };
    }

    async Task<IEnumerable<Row>> Scan(string table, DateTime now) => table switch
    {
        Tables.Constants => @operator.Constants(),
        Tables.SaleStamps => @operator.SaleStamps(now),
        Tables.Tournaments => [await WithPlayers(@operator.TournamentAt(now))],
        _ => [],
    };

    async Task<Row> WithPlayers(Tournament tournament) => tournament.ToRow(await database.Read(records => records.Count(tournament.Id)));

    static async Task<Answer> Delete(Records records, Place place)
    {
        await records.Delete(place);
        return Outcome.Ok;
    }

    static async Task<Answer> Change(Records records, Place place, Request request)
    {
        var before = await records.Lock(place) ?? [];
        if (place.Table == Tables.Profile && WalletNumber.IsLate(request.Values, before))
            return Outcome.TooLate;

        var after = request.Op switch
        {
            Op.Put => request.Values,
            Op.Set => before.With(request.Values),
            _ => Sum(before, request.Values),
        };
        if (after is null || SlotOf(place.Table, after) is not { } slot)
            return Outcome.Invalid;

        await records.Store(place, after, slot);
        if (await records.Bytes(place.Owner, place.Table) > MaxBytesPerPlayerAndTable)
            return Outcome.Full;

        // In the same step: a player who was told that the erasure is off must not lose their rows to a second request that failed.
        if (request is { Op: Op.Set, Table: Tables.Profile } && request.Values.Find(ErasureWanted)?.Flag == false)
            await records.Delete(place with { Table = Tables.Erasures });
        return Outcome.Ok;
    }

    /// <summary>An erasure lies in the slot of its hour, and is found by that when it is due: to read them all would take too long. Null if it has no date.</summary>
    static int? SlotOf(string table, Row row) =>
        table != Tables.Erasures ? 0 : DueTime(row) is { } due ? HourOf(due) : null;

    static DateTime? DueTime(Row? erasure) => CloudTime.Read(erasure?.Find(ErasureDue)?.Text);

    static int HourOf(DateTime time) => (int)(time - DateTime.UnixEpoch).TotalHours;

    /// <summary>Null unless every amount is a count: whole, and not below zero.</summary>
    static Row? Sum(Row counters, Row amounts)
    {
        var sums = new Row(counters);
        foreach (var (name, amount) in amounts)
        {
            if (amount.Whole is not (>= 0 and var count))
                return null;
            sums[name] = (counters.Find(name)?.Number ?? 0) + count;
        }
        return sums;
    }
}
