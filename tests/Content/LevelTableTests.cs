using static GamePlayLogic.WordDirection;

namespace Gridlume.Tests;

public class LevelTableTests
{
    [Fact]
    public void A_level_that_cant_be_played_costs_itself_alone()
    {
        List<string> refused = [];
        var table = ClassicXMLData.Read("""
            <Resources>
              <Classic Mode="Easy">
                <Level Id="1" MartixSize="5X7" TotalWords="2" Slot="0,0,2" Directions="0,1" TimerSlot="2" />
                <Level Id="x" MartixSize="5x7" TotalWords="2" Slot="0,0,2" Directions="0,1" />
                <Level Id="2" MartixSize="5y7" TotalWords="2" Slot="0,0,2" Directions="0,1" />
                <Level Id="3" MartixSize="5x7" TotalWords="2" Slot="none" Directions="0,1" />
                <Level Id="4" MartixSize="6x6" TotalWords="2" Slot="0,0,2" Directions="7" />
              </Classic>
              <Special Mode="Easy"><Level Id="1" MartixSize="5x7" Slot="0,0,2" Directions="0" ExtraMode="2" /></Special>
            </Resources>
            """, refused.Add);

        Assert.Equal([1, 4], table.Ordinary(ModesForLevel.Easy).Select(level => level.Id));
        Assert.Equal(["5", "7"], table.Ordinary(ModesForLevel.Easy)[0].Size);
        Assert.Equal(2, table.Special(ModesForLevel.Easy)[0].ExtraModeId);
        Assert.Empty(table.Ordinary(ModesForLevel.Hard));
        Assert.Equal(3, refused.Count);

        ClassicXMLData.Read("<Resources><Classic", refused.Add);
        Assert.Equal(4, refused.Count);
    }

    [Fact]
    public void Reads_word_counts_and_directions_as_far_as_they_make_sense()
    {
        Assert.Equal([0, 0, 0, 3, 0, 0, 2, 0, 0, 0, 0], Level.ReadSlot("0,3,,x,2,-1,0,0,0,9"));
        Assert.Equal([Left_to_Right, Top_to_Bottom, Bottom_to_Top], Level.Getdirections("0,1,1,-1,x,3,8"));
    }

    [Theory]
    [InlineData(500, 500)]
    [InlineData(501, 451)]
    [InlineData(549, 499)]
    [InlineData(550, 450)]
    [InlineData(12345, 495)]
    public void After_the_last_level_the_latest_come_again(int level, int played)
    {
        var lines = Enumerable.Range(1, 500).Select(id => $"{id},Easy,5x5");
        Assert.Equal(played, new CasualLevelScriptable("Level No,Difficulty,Grid\n" + string.Join('\n', lines), 50)[level]!.Id);
    }

    [Fact]
    public void A_missing_level_is_played_like_the_one_before()
    {
        List<string> refused = [];
        var list = new CasualLevelScriptable("1,Easy,5x5\n\n2,Sily,5x5\n0,Easy,5x5\n3,Easy,6x6\n3,Hard,7x7", 50, refused.Add);

        Assert.Equal(new(1, ModesForLevel.Easy, "5x5"), list[2]);
        Assert.Equal(new(3, ModesForLevel.Hard, "7x7"), list[3]);
        Assert.Equal(["2,Sily,5x5", "0,Easy,5x5"], refused);
        Assert.Null(new CasualLevelScriptable("", 50)[1]);
    }
}
