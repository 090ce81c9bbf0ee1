/*
 * Registers the word book's screens by path, passing each Layout as a method, so no screen is
 * built until one of them is called.
 */
namespace Gridlume;

static class WordBookScreens
{
    public static void AddTo(Resources resources)
    {
        resources.Add("UIScreen/WordDictionary", WordDictionary.Layout);
        resources.Add("UIScreen/WordDictionaryItem", WordContainerItem.Layout);
        resources.Add("UIScreen/LockedWordBook", LockedWordBook.Layout);
        resources.Add("UIScreen/NotFindWordBook", NotFindWordBook.Layout);
        resources.Add("UIScreen/WordDefinition", DisplayDictionaryWordApi.Layout);
    }
}
