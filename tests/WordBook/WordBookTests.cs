using Quillmoor.Controllers;

namespace Gridlume.Tests;

public sealed class WordBookTests : IDisposable
{
    readonly Session session = new();

    public WordBookTests() => session.Wait(1);

    static Word_Dictionary Found => UserDataManager.instance.FoundWords;
    static string Top => StackManager.Instance.PeekScreenName();
    IEnumerable<WordBookTile> Tiles => session.Get("WordDictionary").GetAllBelow<WordBookTile>();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Words_are_listed_once_and_as_they_are_spelled_but_counted_each_time()
    {
        var theme = UserProfile.Instance.CatDetailsList_WithTimer.First(theme => theme.isCategoryUnlocked).categoryName;
        var spelled = CSVManager.Instance.Find(theme)!.Words.All.First(word => word.Contains(' ')).ToUpperInvariant();
        Found.Add("EN", theme, [WordList.Letters(spelled), "CAT", "CAT"]);
        UserProfile.category = "Ocean";
        Press(session.Get("btnDictionary"));
        Assert.True(session.Sees(">3<"));

        Press(Tiles.Single(tile => tile.Theme.categoryName == theme).Node);
        Assert.True(session.Sees(spelled) && session.Sees(">2<"));
        Assert.Null(session.Get(spelled).Get<Button>());
        Assert.Equal("Ocean", UserProfile.category);
    }

    [Fact]
    public void A_long_list_can_be_read_to_its_end()
    {
        var theme = UserProfile.Instance.CatDetailsList_WithTimer.First(theme => theme.isCategoryUnlocked).categoryName;
        Found.Add("EN", theme, Enumerable.Range(0, 400).Select(i => $"W{i}W"));
        Press(session.Get("btnDictionary"));
        Press(Tiles.Single(tile => tile.Theme.categoryName == theme).Node);
        var last = Found.In("EN", theme)[^1];
        Assert.False(session.Sees(last));

        session.Get("WordDictionaryItem").GetBelow<ScrollView>()!.ScrollTo(new(0, 1e6f));
        session.Wait(.1);
        Assert.True(session.Sees(last));
    }

    [Theory]
    [InlineData(true, "NotFindWordBook")]
    [InlineData(false, "LockedWordBook")]
    public void A_theme_without_words_says_why(bool isOpen, string notice)
    {
        Press(session.Get("btnDictionary"));
        Press(Tiles.First(tile => tile.Theme.isCategoryUnlocked == isOpen).Node);
        Assert.Equal(notice, Top);
    }

    [Fact]
    public void Two_presses_around_a_long_frame_open_one_page()
    {
        Press(session.Get("btnDictionary"));
        session.Tap(Tiles.First().Node);
        session.Run.Frame(1);
        Press(Tiles.First().Node);
        Assert.Single(StackManager.Instance.GameWindowStack, screen => screen.Name == "NotFindWordBook");
    }

    [Fact]
    public void A_theme_that_is_switched_off_has_a_tile_only_for_its_words()
    {
        CSVManager.Instance.UpdateDisableCategories(["Ocean", "Space"]);
        Found.Add("EN", "Space", ["MOON"]);
        Press(session.Get("btnDictionary"));
        Assert.Equal(["Space"], Tiles.Select(tile => tile.Theme.categoryName).Where(name => name is "Ocean" or "Space"));
    }

    void Press(Node button)
    {
        session.Tap(button);
        session.Wait(1.5);
    }
}
