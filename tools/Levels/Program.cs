using System.Text;
using Gridlume;
using Gridlume.Tools;

// Writes all levels from the curve. Run it in the repository after a change to the curve, and commit what it writes.

var content = args.FirstOrDefault() ?? "content";
// Not created: elsewhere than in the repository, there is nothing to renew.
var folder = Path.Combine(content, "levels");

for (var player = 1; player <= Curve.StairsByPlayer.Length; player++)
{
    var stairs = Curve.StairsByPlayer[player - 1];
    Write($"classic-{player}.xml", Table(
        Curve.Classic.Select(mode => ("Classic", mode.Mode, Climb(mode.Levels, mode.Stairs[..stairs]))),
        Curve.ClassicSpecial.Select(mode => ("Special", mode.Mode, mode.Levels.Select(level => (level.Stair, level.Twist))))));
}

foreach (var size in Curve.Boards.Concat(Curve.TwistedBoards).GroupBy(list => list.Stairs[0].Size).Select(group => group.Key))
{
    Write($"{size}.xml", Table(
        Curve.Boards.Where(list => list.Stairs[0].Size == size).Select(list => ("Classic", list.Mode, list.Stairs.Select(Untwisted))),
        Curve.TwistedBoards.Where(list => list.Stairs[0].Size == size).Select(list => ("Special", list.Mode, list.Stairs.Select(Untwisted)))));
}

foreach (var (file, levels, wave, sizes) in Curve.Roads)
{
    var text = new StringBuilder("Level No,Difficulty,Grid\n");
    for (var level = 1; level <= levels; level++)
    {
        var (mode, size) = sizes[SizeAt(level, wave, sizes.Length)];
        text.Append($"{level},{mode},{size}\n");
    }
    Write($"{file}.csv", text.ToString());
}

Write("match.csv", string.Concat(Curve.Matches.Select(boards =>
    string.Join(',', boards.Select(board => $"{board.Mode} {board.Size}")) + '\n')));

Starters.Write(content);

void Write(string file, string text) => File.WriteAllText(Path.Combine(folder, file), text);

static (Stair, int Twist) Untwisted(Stair stair) => (stair, 0);

// Waves of five levels: up a stair with each, then back, but never further down than before.
static IEnumerable<(Stair, int Twist)> Climb(int levels, Stair[] stairs)
{
    const int wave = 5;
    var lastWave = levels / wave - 1;
    for (var level = 0; level < levels; level++)
    {
        var start = (int)Math.Round((stairs.Length - wave) * (level / wave) / (double)lastWave);
        yield return Untwisted(stairs[start + level % wave]);
    }
}

static int SizeAt(int level, string wave, int sizes)
{
    var top = sizes - 1;
    var reached = (sizes + 3) / 4 + (level - 1) / wave.Length;
    if (reached > top)
    {
        var ebb = top - sizes / 2;
        var phase = (reached - top) % Math.Max(2 * ebb, 1);
        reached = top - Math.Min(phase, 2 * ebb - phase);
    }
    return Math.Max(0, reached - 2 + (wave[(level - 1) % wave.Length] - '0'));
}

static string Table(params IEnumerable<(string Kind, ModesForLevel Mode, IEnumerable<(Stair Stair, int Twist)> Levels)>[] groups)
{
    var text = new StringBuilder("<Resources>\n");
    foreach (var (kind, mode, levels) in groups.SelectMany(group => group))
    {
        text.Append($"  <{kind} Mode=\"{mode}\">\n");
        foreach (var (i, (stair, twist)) in levels.Index())
        {
            var lengths = stair.Words.Split(' ').Select(int.Parse).ToList();
            var slot = Enumerable.Range(WordList.Shortest, lengths.Max() - 1).Select(length => lengths.Count(l => l == length));
            var directions = stair.Directions.Select(arrow => Curve.All.IndexOf(arrow)).Order();
            text.Append($"    <Level Id=\"{i + 1}\" MartixSize=\"{stair.Size}\" TotalWords=\"{lengths.Count}\" Slot=\"{string.Join(',', slot)}\"")
                .Append($" Swap=\"{stair.Swap}\" BeforeAfter=\"{stair.Cut}\" CrossWords=\"{stair.Cross}\"")
                .Append($" Directions=\"{string.Join(',', directions)}\" TimerSlot=\"{stair.Time}\"")
                .Append(kind == "Special" ? $" ExtraMode=\"{twist}\"" : "").Append(" />\n");
        }
        text.Append($"  </{kind}>\n");
    }
    return text.Append("</Resources>\n").ToString();
}
