namespace Gridlume;

/// <summary>A game of a list that comes with its screen: nothing of it is downloaded.</summary>
/// <param name="googleUrl">Its package id in the store.</param>
public sealed record MoreAppsDetails(string appName, Artwork icon, Artwork Banner, string googleUrl, string iosUrl = "", string altUrl = "")
{
    public static List<MoreAppsDetails> Samples(bool forKids, int count) =>
        [
            .. SampleGame.All.Where(game => game.IsForKids == forKids).Take(count)
                .Select(game => new MoreAppsDetails(game.Name, game.Icon, game.Banner, game.PackageName)),
        ];
}
