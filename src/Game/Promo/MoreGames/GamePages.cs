namespace Gridlume;

/// <summary>The icons of one tab, on pages that lie side by side behind a window, with a dot for each page.</summary>
public sealed class GamePages(PageForm form, Node strip, Node dots) : Component
{
    const float DotPitch = 24;

    public PageForm Form => form;

    /// <summary>Holds "Previous" and "Next"; none where pages are only swiped.</summary>
    public Node? Navigation { get; init; }

    public int Count => strip.Children.Count;

    public int Current { get; private set; }

    /// <summary>Lays the games out in their order. One without a picture leaves its place empty.</summary>
    /// <returns>The icons, each named by its game's id.</returns>
    public List<Node> Build(IReadOnlyList<SpotAdDetails> games, Func<SpotAdDetails, Artwork?> iconOf, Action<Node> pressed)
    {
        var icons = new List<Node>();
        foreach (var (number, onPage) in games.Chunk(form.Capacity).Index())
        {
            // Asleep until it is known to be in view, or it would begin to read its pictures.
            var page = new Node($"Content{number}").Place(number * form.Window.Width, 0, form.Window.Width, form.Window.Height);
            foreach (var (line, inRow) in onPage.Chunk(form.Columns).Index())
            {
                var row = page.AddArea(form.Rows[line], 0, form.Top(line), form.Window.Width, form.Pitch.Height);
                foreach (var (column, game) in inRow.Index())
                    if (iconOf(game) is { } art) icons.Add(AddIcon(row, column, game, art, pressed));
            }
            SetInView(page, number == Current);
            strip.Add(page);
        }
        GeneratePage();
        PageSelection();
        return icons;
    }

    /// <summary>The pages follow a finger; beyond the first and the last, reluctantly.</summary>
    public void Pull(float by)
    {
        var neighbour = Current - Math.Sign(by);
        Run.Tweens.Kill(strip);
        strip.X = -Current * form.Window.Width + by * (Has(neighbour) ? 1 : .25f);
        if (Has(neighbour)) SetInView(strip.Children[neighbour], true);
    }

    /// <summary>Slides to a page, or back to the current one if there is no such page.</summary>
    public Tween TurnTo(int page, float seconds)
    {
        if (!Has(page)) page = Current;
        for (var passed = Math.Min(page, Current); passed <= Math.Max(page, Current) && Has(passed); passed++) SetInView(strip.Children[passed], true);
        Current = page;
        Run.Tweens.Kill(strip);
        return strip.MoveX(-page * form.Window.Width, seconds, Ease.OutCubic).OnEnd(PageSelection);
    }

    static void SetInView(Node page, bool isInView)
    {
        foreach (var icon in page.GetAllBelow<RawImage>()) icon.IsInView = isInView;
    }

    bool Has(int page) => page >= 0 && page < Count;

    Node AddIcon(Node row, int column, SpotAdDetails game, Artwork art, Action<Node> pressed)
    {
        var icon = row.AddGameIcon(game.GameId, form.Left(column), 0, form.Side, art, pressed).Node;
        icon.Add<GameSelection>();
        var nameWidth = form.Pitch.Width - 4;
        if (form.HasNames)
            icon.AddText(game.GameName, (form.Side - nameWidth) / 2, icon.Height + 6, nameWidth, 22, Label.Plain(game.GameName, 14, Palette.QuietOnDusk));
        return icon;
    }

    void GeneratePage()
    {
        Navigation?.Active = Count > 1;
        if (Count == 1 && !form.MarksOnlyPage) return;
        for (var page = 0; page < Count; page++)
        {
            var x = (dots.Width - Count * DotPitch) / 2 + page * DotPitch + 4;
            dots.AddArea($"Page{page}", x, 0, 16, 16).Add(new WindowRow(1, 16, 0) { Unlit = Palette.Ink.Fade(.7f) });
        }
    }

    void PageSelection()
    {
        foreach (var (number, page) in strip.Children.Index()) SetInView(page, number == Current);
        foreach (var (number, dot) in dots.Children.Index()) dot.Get<WindowRow>()!.Lit = number == Current ? 1 : 0;
        ShowArrow("Next", Has(Current + 1));
        ShowArrow("Previous", Has(Current - 1));
    }

    /// <summary>An arrow that leads nowhere looks so, but can still be pressed.</summary>
    void ShowArrow(string name, bool leadsOn) => Navigation?.Find(name)!.Get<SlabSkin>()!.Tone = leadsOn ? Tone.Dusk : Tone.Disabled;
}
