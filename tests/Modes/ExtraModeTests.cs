using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class ExtraModeTests
{
    [Theory]
    [InlineData(SubExtraMode.UpperLower)]
    [InlineData(SubExtraMode.FillInTheBlanks)]
    [InlineData(SubExtraMode.FindTheWord)]
    public void A_won_level_shows_all_its_words_and_its_theme_and_leads_to_the_next(SubExtraMode twist)
    {
        using var session = new Session();
        session.Wait(1);
        session.OpenExtraLevel(twist, level: 7);
        session.FindWords();
        var shown = session.Texts.Select(WordList.Letters).ToList();
        Assert.All(PuzzlePlay.Grid.filledWords, word => Assert.Contains(word.Text, shown));

        session.WaitFor("result", () => StackManager.Instance.PeekScreenName() == "LevelComplete");
        Assert.True(session.Sees("Ocean"));
        Assert.Equal(8, session.Run.Preferences.GetInt($"Ext_Mode_{twist}"));

        session.Choose("btnNextLevel", "GamePlay");
        session.WaitFor("next level", () => !UserProfile.Instance.isLevelComplete);
        Assert.Equal((8, false), (UserProfile.CurrentLevel, UserProfile.category == "Ocean"));

        var theme = UserProfile.category;
        session.FindWords();
        Assert.NotEqual(theme, UserProfile.category);
    }

    [Fact]
    public void Each_word_has_letters_of_both_kinds_where_they_are_mixed()
    {
        using var session = new Session();
        session.Wait(1);
        session.OpenExtraLevel(SubExtraMode.UpperLower);
        var board = GamePlayData.instance!.Board;
        Assert.All(PuzzlePlay.Grid.filledWords, word => Assert.Contains(word.Cells, cell => char.IsLower(board[cell].Letter)));
        Assert.Contains(board.Letters, letter => char.IsUpper(letter.Letter));
    }

    [Theory]
    [InlineData("OX", "OX")]
    [InlineData("FROG", "F_OG FR_G")]
    [InlineData("SEA SLUG", "S_A _LUG SE_ S_UG SEA _L_G")]
    [InlineData("BUTTERFLY", "BUTTERFLY")]
    public void Blanks_fall_on_inner_letters_by_the_length_of_the_word(string word, string forms)
    {
        var random = new Random(1);
        for (var i = 0; i < 30; i++)
            Assert.Contains(FillInTheBlanksTwist.WithBlanks(word, random), forms);
    }

    [Fact]
    public void The_moment_in_which_hidden_words_are_shown_is_not_spent_under_another_screen()
    {
        using var session = new Session();
        session.Wait(1);
        session.OpenExtraLevel(SubExtraMode.FindTheWord);
        var boxes = session.Get("Boxes").Get<LetterBoxes>()!;
        session.Back();
        session.Wait(5);
        Assert.True(boxes.IsLit);

        session.Back();
        session.Wait(2.1);
        Assert.False(boxes.IsLit);
    }
}
