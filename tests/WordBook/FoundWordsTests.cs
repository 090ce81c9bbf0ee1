using Quillmoor.Controllers;

namespace Gridlume.Tests;

public class FoundWordsTests
{
    static UserDataManager Store => UserDataManager.instance;

    [Fact]
    public void The_word_book_counts_every_find_and_lists_each_word_once()
    {
        using var folder = new TemporaryFolder();
        using (new Session(folder.Path))
        {
            Store.FoundWords.Add("EN", "Animals", ["cat", "DOG"]);
            Store.FoundWords.Add("ES", "Animals", ["gato"]);
        }
        using (new Session(folder.Path))
        {
            Store.FoundWords.Add("EN", "Food", ["bean"]);
            Store.FoundWords.Add("EN", "Animals", ["DOG"]);
            Assert.Equal(["DOG", "CAT"], Store.FoundWords.In("EN", "Animals"));
            Assert.Equal(["BEAN"], Store.FoundWords.In("EN", "Food"));
            Assert.Equal((4, 1), (Store.FoundWords.Count("EN"), Store.FoundWords.Count("ES")));
        }
    }
}
