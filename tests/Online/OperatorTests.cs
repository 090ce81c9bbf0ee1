using System.Text;

namespace Gridlume.Tests;

public sealed class OperatorTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly Operator @operator;

    public OperatorTests()
    {
        Directory.CreateDirectory(folder.File("objects"));
        @operator = new(folder.Path);
    }

    public void Dispose() => folder.Dispose();

    [Theory]
    [InlineData("2026-06-01 00:00:00", "2026-06-01 00:00:00", "2026-06-08 00:00:00")]
    [InlineData("2026-06-07 23:59:59", "2026-06-01 00:00:00", "2026-06-08 00:00:00")]
    [InlineData("2027-01-01 12:00:00", "2026-12-28 00:00:00", "2027-01-04 00:00:00")]
    public void A_tournament_runs_from_Monday_to_Monday(string now, string start, string end)
    {
        var tournament = @operator.TournamentAt(At(now));
        Assert.Equal((At(start), At(end)), (tournament.Start, tournament.End));
    }

    [Theory]
    [InlineData("2026-06-03 10:00:00", "2026-06-06-00-00-00", "2026-06-08-00-00-00")]
    [InlineData("2026-06-08 11:59:59", "2026-06-06-00-00-00", "2026-06-08-00-00-00")]
    [InlineData("2026-06-08 12:00:00", "2026-06-13-00-00-00", "2026-06-15-00-00-00")]
    public void The_sale_sheet_names_a_weekend_until_that_has_ended_everywhere(string now, string start, string end)
    {
        var cells = Encoding.UTF8.GetString(@operator.Object(Operator.SaleSheet, At(now))!).Split('\n')[1].Split(',');
        Assert.Equal((51, start, end), (cells.Length, cells[4], cells[5]));
    }

    [Fact]
    public void Both_sale_stamps_change_with_the_sheet_and_only_then()
    {
        string[] Stamps(string now) => [.. @operator.SaleStamps(At(now)).Select(row => row["Value"].Text!)];

        var first = Stamps("2026-06-02 00:00:00");
        Assert.Equal(first, Stamps("2026-06-08 11:00:00"));
        Assert.Empty(first.Intersect(Stamps("2026-06-08 12:00:00")));
        File.WriteAllText(folder.File($"objects/{Operator.SaleTitles}"), "edited");
        Assert.Empty(first.Intersect(Stamps("2026-06-02 00:00:00")));
    }

    [Fact]
    public void A_folder_overrides_file_by_file_and_no_name_leads_out_of_its_objects()
    {
        File.WriteAllText(folder.File("constants.json"), "{\r\n\"Google_Update_Version\": \"2.0\"\r\n}", Encoding.UTF8);
        File.WriteAllText(folder.File("objects/Banner_1.jpg"), "picture");
        File.WriteAllText(folder.File("objects/.secret"), "secret");

        Assert.Equal<Value>(["Google_Update_Version", "2.0"], Assert.Single(@operator.Constants()).Values);
        Assert.Equal("picture"u8.ToArray(), @operator.Object("Banner_1.jpg", default));
        string[] noObjects = ["../constants.json", "..\\constants.json", folder.File("constants.json"), ".secret", "..", "", "none.png"];
        Assert.All(noObjects, name => Assert.Null(@operator.Object(name, default)));
    }

    static DateTime At(string time) => CloudTime.Read(time)!.Value;
}
