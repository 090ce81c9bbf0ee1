/*
 * Tests how long a Holds counts as held. Take ties a hold to an owner, and the hold ends when it
 * is disposed, when its owner is destroyed, or when a routine that has it in a using block is
 * stopped. After Destroy a frame has to run before the test asks again.
 */
using System.Runtime.CompilerServices;

namespace Gridlume.Tests;

public class HoldTests
{
    sealed class Owner : Component;

    readonly Holds holds = new();

    static Session Start() => new(start: options => new Run(options));

    static Owner NewOwner(Session session) => session.Run.Root.Add("Owner").Add<Owner>();

    [Fact]
    public void What_two_owners_hold_is_free_when_both_have_let_go_or_are_gone()
    {
        using var session = Start();
        var (first, second) = (NewOwner(session), NewOwner(session));
        var hold = holds.Take(first);
        holds.Take(second);

        hold.Dispose();
        // The second Dispose must not use up the hold of the other owner.
        hold.Dispose();
        Assert.True(holds.IsHeld);

        second.Node.Destroy();
        session.Frame();
        Assert.False(holds.IsHeld);
    }

    [Fact]
    public void Ended_holds_do_not_pile_up_where_nobody_asks()
    {
        using var session = Start();
        var owner = NewOwner(session);
        var ended = TakeAndLetGo();
        holds.Take(owner);

        GC.Collect();
        Assert.False(ended.IsAlive);

        // Without inlining, the local hold stays out of the caller's stack frame, so only a
        // reference kept by Holds could keep it alive through the collection.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference TakeAndLetGo()
        {
            using var hold = holds.Take(owner);
            return new(hold);
        }
    }

    [Fact]
    public void A_routine_that_is_stopped_gives_its_hold_back()
    {
        using var session = Start();
        var owner = NewOwner(session);
        var routine = owner.Start(HoldLong());
        Assert.True(holds.IsHeld);

        routine.Stop();
        Assert.False(holds.IsHeld);

        IEnumerator<Wait> HoldLong()
        {
            using var hold = holds.Take(owner);
            yield return Wait.Seconds(100);
        }
    }
}
