using System.Text;
using System.Xml.Linq;

namespace Gridlume.Tests;

/// <summary>What a player has bought and won outlives edited files and those of other versions.</summary>
public sealed class CategoryFileTests : IDisposable
{
    const string Timed = "CategoryDetails_WithTimer.xml";
    const int Bought = 8;

    readonly TemporaryFolder folder = new();

    public CategoryFileTests()
    {
        using var game = new Session(folder.Path);
        CategoryLocks.Open(Bought);
        List[Bought - 1].categoryLastUnlockedLevels = 7;
        UserDataManager.instance.TimedCategories.Save();
        UserProfile.Instance.UpdateTotalKey(-7, KeyType.spentKeys);
    }

    static List<CategoryDetails_WithTimer> List => UserProfile.Instance.CatDetailsList_WithTimer;

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("cId", "0"), InlineData("cId", "2147483647"), InlineData("totalLevels", "-1"), InlineData("collectedKeys", ""), InlineData("name", "Nowhere")]
    public void One_wrong_value_costs_nothing_else_even_in_both_copies(string attribute, string value)
    {
        Edit(root => root.Elements().First().SetAttributeValue(attribute, value));
        using var game = new Session(folder.Path);
        game.Run.Preferences.SetInt("LastPlayedCategory", int.MaxValue);
        game.Wait(2);
        game.Tap("btnClassic");
        game.WaitFor("chooser", () => EpisodeScreen.Instance is not null);
        Assert.Equal((true, 7, 40), (CategoryLocks.IsOpen(Bought), List[Bought - 1].categoryLastUnlockedLevels, List[0].categoryTotalLevels));
        Assert.Equal(CSVManager.Instance.AllFilesData[0].Name, List[0].categoryName);
    }

    [Fact]
    public void A_list_without_categories_begins_anew()
    {
        Edit(root => root.RemoveNodes());
        using var game = new Session(folder.Path);
        Assert.Equal(CSVManager.Instance.AllFilesData.Count, List.Count);
    }

    [Theory]
    [InlineData(true, 60, 0), InlineData(false, 50, 3)]
    public void Keys_become_coins_once_and_only_for_a_file_from_before(bool isOld, int coins, int keys)
    {
        Edit(root =>
        {
            root.ReplaceNodes(new XElement("List", root.Elements()));
            if (isOld) root.Name = "Categories";
        }, forget: "ConvertedKeysToCoins2021");
        for (var start = 0; start < 2; start++)
        {
            using var game = new Session(folder.Path);
            Assert.Equal((coins, keys, true), (UserProfile.Instance.GetTotalCoin(), UserProfile.Instance.GetTotalKey(), CategoryLocks.IsOpen(Bought)));
        }
    }

    [Fact]
    public void A_list_from_before_the_new_order_takes_it_and_keeps_its_first_categories()
    {
        Edit(root => root.Elements().Skip(40).Remove(), forget: "CategoryReordered2020");
        using var game = new Session(folder.Path);
        Assert.All(List.Take(40).Where(category => category.categoryName is "Food" or "RoadTrip" or "Christmas"), category => Assert.True(category.isCategoryUnlocked));
        Assert.Equal(Enumerable.Range(1, List.Count), List.Select(category => category.orderId).Order());
        Assert.Equal(1, game.Run.Preferences.GetInt("CategoryReordered2020"));
    }

    [Fact]
    public void A_season_brings_its_category_to_the_top_and_takes_it_back()
    {
        using var game = new Session(folder.Path);
        static CategoryDetails Halloween(string seasons) =>
            CategoryFile<CategoryDetails_WithoutTimer>.Open(anew: false, seasons).Categories.Single(category => category.categoryName == "Halloween");

        Assert.True(Halloween("Halloween_Night") is { orderId: 1, isCategoryUnlocked: true });
        Assert.True(Halloween("Regular ThanksGiving") is { orderId: 49, isCategoryUnlocked: true });
        Assert.All(["isHalloweenChangeDoneWOT", "isThanksGivingChangeDoneWT", "isThanksGivingCatChangeDoneWOT"], key => Assert.Equal(1, game.Run.Preferences.GetInt(key)));
    }

    /// <summary>Changes the file and its spare alike.</summary>
    void Edit(Action<XElement> change, string forget = "")
    {
        using var run = new Run(new() { DataFolder = folder.Path, Content = typeof(Launch).Assembly });
        var root = XElement.Parse(DataEncryptor.Decrypt(Encoding.UTF8.GetString(run.Files.Read(Timed)!)));
        change(root);
        run.Files.Write(Timed, Encoding.UTF8.GetBytes(root.ToString()));
        run.Preferences.Delete(forget);
    }
}
