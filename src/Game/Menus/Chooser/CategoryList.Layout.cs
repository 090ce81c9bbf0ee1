namespace Gridlume;

public sealed partial class CategoryList
{
    /// <summary>A list of themes from a height of the canvas down to the window's lower edge.</summary>
    /// <param name="sky">It fades into this at its ends.</param>
    public static CategoryList Add(Node page, float top, bool isTimed, Backdrop sky)
    {
        const float width = Stage.Width + 2 * Page.Margin;
        var stars = AddStars(page);
        var view = page.Add("Categories");
        (view.Pivot, view.Clips) = (new(.5f, 1), true);
        view.Place(-Page.Margin, top, width, Stage.Height - top);
        var content = view.Add("Category_Child");
        content.Pivot = new(0, 1);
        content.Place(0, 0, width, 0);
        var glints = content.AddSpray(Spray.Glints with { Count = 1, Seconds = 2.4f }, 0, 0, Tile.Width, 12);
        glints.Node.Add(new ParticleColorChangeHandler(glints));
        var list = view.Add(new CategoryList(top, isTimed)
        {
            View = view.Add(new ScrollHandler { Content = content }),
            Strip = LevelStrip.Add(content, isTimed),
            Glints = glints.Node,
        });
        view.Add(new ParallexScrolling(list.View, stars));
        page.AddArea("Veil", -Page.Margin, top, width, 20).Add(new SkyVeil(sky));
        var foot = view.Add("Foot");
        new Placement { AnchorMin = new(.5f, 0), AnchorMax = new(.5f, 0), Pivot = new(.5f, 0), Size = new(width, Below) }.Apply(foot);
        foot.Add(new SkyVeil(sky) { IsAtFoot = true });
        // All tiles are there from the start, so that their pictures can be made before anyone sees them.
        list.setCategoryData();
        list.Show(isTimed ? DifficultyType.WithTimer : DifficultyType.Easy);
        return list;
    }

    /// <summary>Between the columns and beside them, where the tiles leave the sky free.</summary>
    static Node AddStars(Node page)
    {
        var stars = page.Add("Stars").Fill();
        foreach (var (x, y) in new[] { (12, 380), (218, 520), (422, 430), (628, 640), (12, 810), (422, 760), (218, 930), (628, 980) })
            stars.AddPicture("Star", x, y, new Mote(6, Palette.Cream));
        return stars;
    }
}
