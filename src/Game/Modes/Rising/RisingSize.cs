namespace Gridlume;

/// <summary>All that goes by the size of the rising board.</summary>
/// <param name="Place">Among the sizes, from 0: the item of each tuned list.</param>
/// <param name="Speed">Of the rows, in world units a second, before the level's pace.</param>
/// <param name="LabelSize">Of the letters in the strip. The more rows are seen, the more words it has to hold.</param>
/// <param name="Words">How many words of 3, 4, ... letters a level draws.</param>
public sealed record RisingSize(int Place, int Columns, int Rows, float Speed, float LabelSize, int TimedGoal, int[] Words)
{
    static readonly RisingSize[] All =
    [
        new(0, 5, 7, .3f, 36, 20, [25, 70, 70]),
        new(1, 7, 9, .25f, 25, 35, [25, 70, 70, 70, 50]),
        new(2, 9, 11, .18f, 25, 30, [25, 70, 70, 50, 50, 50]),
    ];

    public string Name => $"{Columns}X{Rows}";

    public int Seconds => RemoteConfig.instance.upword_withtimer_timer_value.Item(Place, 60 + 30 * Place);

    /// <summary>How many times its speed everything has when a level begins.</summary>
    public float Pace => RemoteConfig.instance.upword_gameboard_scroll_speed.Item(Place, Place == 0 ? 2.9f : 3.6f);

    /// <summary>The smallest for a name that none has.</summary>
    public static RisingSize Named(string? name) => Array.Find(All, size => size.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? All[0];

    /// <param name="id">From 1.</param>
    public static RisingSize Numbered(int id) => All.ElementAtOrDefault(id - 1) ?? All[0];
}
