/*
 * Brings a session to a named state, looked up by its key in All: a word half dragged, the start,
 * or the kit.
 */
namespace Gridlume.Gallery;

/// <summary>Each shot plays a new game up to a picture worth seeing.</summary>
static class Shots
{
    public static readonly IReadOnlyDictionary<string, Action<Session>> All = new Dictionary<string, Action<Session>>
    {
        ["puzzle"] = session =>
        {
            session.Wait(1);
            session.OpenLevel(GameMode.Classic_WithoutTimer, "Ocean", 3);
            for (var i = 0; i < 3; i++)
            {
                session.DragWord(i);
                session.Wait(.6);
            }
            var word = PuzzlePlay.Grid.filledWords[3];
            session.Touch(TouchKind.Down, PuzzlePlay.Middle(word.First));
            // Length - 2 is the last cell but one: a word of five letters stops at its fourth. No
            // Up follows, so the drag is still open.
            session.Touch(TouchKind.Move, PuzzlePlay.Middle(word.Cells.ElementAt(word.Text.Length - 2)));
            session.Wait(.5);
        },
        ["start"] = session => session.Wait(1),
        ["kit"] = Kit.Show,
    };
}
