using System.Runtime.InteropServices;

namespace Gridlume;

/// <summary>Hands the player a message and a picture to pass on, and says where they are.</summary>
public sealed class NativeShareController : Singleton<NativeShareController>
{
    /// <summary>The picture is made beside the game. After this long the game waits for it.</summary>
    const float Patience = .5f;

    const float UntilDone = 3.5f;

    /// <summary>In letters; the notice has two lines for it.</summary>
    const int LongestPath = 80;

    /// <param name="message">The words themselves. The game's page in the store follows them, where there is one.</param>
    public Routine ShareWithImage(string message, bool isLeaderboard = false) => Start(Share(message, ChooseBanner(isLeaderboard)));

    public void NativeShareDone() => UserProfile.Instance.isNativePopupOpens = false;

    IEnumerator<Wait> Share(string message, Picture banner)
    {
        var texts = LocaleManager.Instance;
        var subject = texts.GetTextFromID("txt_gamename");
        var file = subject.Replace(" ", "") + ".png";
        var cache = Run.Cache;
        var saving = Task.Run(() => cache.Write(file, banner.ToJpeg()));
        var latest = Run.Clock.Time + Patience;
        yield return Wait.Until(() => saving.IsCompleted || Run.Clock.Time >= latest);

        var text = StorePage.Exists ? $"{message}\n{StorePage.Address}" : message;
        if (saving.Result)
        {
            var place = Run.Platform.Share(cache.PathOf(file), subject, texts.GetTextFromID("txtNativeShareVia"), text);
            Tell("txtSharedPicture", Shorten(place));
        }
        else
        {
            Run.Platform.Copy(text);
            Tell("txtSharedNoPicture");
        }
        After(UntilDone, NativeShareDone);
    }

    Picture ChooseBanner(bool isLeaderboard)
    {
        var store = UserDataManager.instance;
        if (isLeaderboard) return store.LeaderBoardShareBanner;
        if (store.nativeShareBannerImages is not [_, ..] downloaded) return store.defaultNativeShareBanner;
        Run.Ambience.Shuffle(CollectionsMarshal.AsSpan(downloaded));
        return downloaded[0].Picture;
    }

    static void Tell(string text, string? place = null) => Toast.Show(new GlyphTile(GlyphKind.Share, Palette.Random), "txtShared", text, place);

    /// <summary>The player knows where his own folder is. Of a path that is too long for the notice, the last folders tell the most.</summary>
    static string Shorten(string path)
    {
        if (Environment.GetFolderPath(Environment.SpecialFolder.UserProfile) is { Length: > 1 } home && path.StartsWith(home + Path.DirectorySeparatorChar))
            path = "~" + path[home.Length..];
        if (path.Length <= LongestPath) return path;
        var rest = path.IndexOf(Path.DirectorySeparatorChar, path.Length - LongestPath);
        return rest < 0 ? Path.GetFileName(path) : "…" + path[rest..];
    }
}
