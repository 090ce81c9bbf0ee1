/*
 * Carries out a written walk through the game. StepsOf cuts the text into steps, and Take runs one
 * at a time, told apart by its first character or by a = or * inside it; a step without such a
 * mark is a button to press. World.Start must have run before the first step, since Visitor and
 * Game are null until then.
 */
namespace Gridlume;

/// <summary>Takes the steps of a walk, as the <see cref="Route"/> writes them. One that leads nowhere times out, or finds its button out of reach.</summary>
public sealed class Walker
{
    readonly World world;

    /// <summary>To be made before the game is first started.</summary>
    public Walker(World world)
    {
        this.world = world;
        // Each launch makes a new Session, so its visitor is replaced too. World raises this
        // before it waits for the loading to end.
        world.Launched += game => Visitor = new(game);
    }

    public Visitor Visitor { get; private set; } = null!;

    /// <summary>
    /// Read anew at each use, because a + step puts another session into the world.
    /// </summary>
    Session Game => world.Game;

    /// <summary>
    /// Empty pieces must go, as Take reads step[0] and would throw on them.
    /// </summary>
    public static string[] StepsOf(string walk) => walk.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    public void Take(string step)
    {
        switch (step[0], step[1..])
        {
            case ('>', var screen):
                Visitor.Reach(screen);
                break;
            case ('?', var node):
                Game.WaitFor(node, () => Game.TryGet(node) is not null, atMost: 60);
                break;
            case ('+', var days):
                world.Start(world.Now.AddDays(int.Parse(days)));
                break;
            case (':', var deed):
                Do(deed);
                break;
            // Splits at the first = only: "a=b=c" changes a to "b=c".
            case var _ when step.Split('=', 2) is [var name, var value]:
                world.Change(name, value);
                break;
            // Needs exactly one star; with two, the whole step is pressed as a button.
            case var _ when step.Split('*') is [var button, var screen]:
                Visitor.PressUntil(button, screen);
                break;
            default:
                Visitor.Press(step);
                break;
        }
    }

    void Do(string deed)
    {
        switch (deed)
        {
            case "back": Game.Back(); break;
            case "home": Visitor.GoHome(); break;
            case "word": Visitor.Find(words: 1); break;
            case "win": Visitor.Find(words: 100); break;
            case "lose": Visitor.RunOutOfTime(); break;
            case "watch": Game.WatchVideo(); break;
            case "wait": Game.Wait(8); break;
            case "cancel": Game.CancelInStore(); break;
            case "pay": Game.PayInStore(); break;
            case "board": Game.WaitForMatchBoard(); break;
            case "match": Game.FindInMatch(); break;
            case "server": world.OpenServer(); break;
            case "rival": world.MeetRival(); break;
            case "alone": world.PartFromRival(); break;
            case "code": Visitor.Write(world.CodeOfOtherMachine()); break;
            case "promotion": Game.AwaitPromotion(); break;
            case "second":
                if (!world.OpenSecondWindow()) throw new TimeoutException("The second window stays open.");
                break;
            default: throw new ArgumentException($"A walk can't \"{deed}\".");
        }
    }
}
