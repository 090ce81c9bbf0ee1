namespace Gridlume.Tests;

public class WordListTests
{
    readonly Random random = new(1);

    [Fact]
    public void Reads_each_word_once_and_refuses_what_is_none()
    {
        List<string> refused = [];
        var list = WordList.Read("cat, dog ,cat,a,,ice cream\r\n b,DOG,hippopotamus,c4t,don't", refused.Add);

        Assert.Equal(["cat", "dog", "don't", "ice cream"], list.All);
        Assert.Equal(["a", "b", "hippopotamus", "c4t"], refused);
        Assert.Equal(["ice cream"], list.Draw(8, 5, WordsFor.Players, random));
        Assert.Equal(["don't"], list.Draw(4, 5, WordsFor.Players, random));
    }

    [Theory]
    [InlineData(WordsFor.Beginners, 4, "first")]
    [InlineData(WordsFor.Beginners, 6, "first common")]
    [InlineData(WordsFor.Anyone, 6, "first common")]
    [InlineData(WordsFor.Players, 9, "first common uncommon")]
    public void Draws_by_kind_and_lends_from_the_next(WordsFor whom, int count, string kinds)
    {
        var list = WordList.Read("# first\nfaaa,fbbb,fccc,fddd\n# common\ncaaa,cbbb\n# uncommon\nuaaa,ubbb,uccc");
        var drawn = list.Draw(4, count, whom, random);

        Assert.Equal(count, drawn.Distinct().Count());
        Assert.Equal(kinds.Split(' ').Select(kind => kind[0]), drawn.Select(word => word[0]).Distinct().Order().OrderBy("fcu".IndexOf));
    }

    [Fact]
    public void Two_of_five_are_common_words()
    {
        var list = WordList.Read("# common\ncaaa,cbbb,cddd,ceee,cfff\n# uncommon\nuaaa,ubbb,uccc,uddd,ueee,ufff,uggg,uhhh");
        Assert.Equal(2, list.Draw(4, 5, WordsFor.Players, random).Count(word => word[0] == 'c'));
    }

    [Fact]
    public void A_word_comes_back_only_when_the_others_have_been_played()
    {
        var list = WordList.Read("aaaa,bbbb,cccc,dddd,eeee,ffff,gggg,hhhh");
        var played = Enumerable.Range(0, 40).SelectMany(_ => list.Draw(4, 2, WordsFor.Anyone, random)).ToList();

        Assert.Equal(8, played.Take(8).Distinct().Count());
        for (var i = 4; i < played.Count; i++)
            Assert.DoesNotContain(played[i], played[(i - 4)..i]);
    }

    [Fact]
    public void A_kind_with_few_words_takes_turns_with_the_plainer_ones()
    {
        var list = WordList.Read("# first\nfaaa,fbbb,fccc,fddd,feee,fggg,fhhh,fiii,fjjj,fkkk\n# common\ncaaa,cbbb\n# uncommon\nuaaa");
        var played = Enumerable.Range(0, 20).SelectMany(_ => list.Draw(4, 2, WordsFor.Players, random));
        Assert.InRange(played.CountBy(word => word).Max(word => word.Value), 4, 5);
    }

    [Theory]
    [InlineData("plant", "ant", true)]
    [InlineData("ant", "PLANT", true)]
    [InlineData("sonar", "ran", true)]
    [InlineData("sea star", "east", true)]
    [InlineData("cat", "cart", false)]
    public void Knows_words_that_hide_in_others(string word, string other, bool overlap) =>
        Assert.Equal(overlap, WordList.Overlap(word, other));

    [Fact]
    public void A_level_gets_words_of_other_lengths_rather_than_too_few()
    {
        var list = WordList.Read("ant,plant,tnalx,cart,door,house,garden,window");
        var words = list.DrawLevel("0,1,1,1,0,2", 6, WordsFor.Anyone, random);

        Assert.Equal(5, words.Count);
        Assert.All(words, word => Assert.DoesNotContain(words, other => other != word && WordList.Overlap(word, other)));
        Assert.Equal(words.OrderBy(word => word.Length), words);
    }
}
