namespace Gridlume;

/// <summary>Somebody whom the player knows on the social network.</summary>
/// <param name="Url">Of their picture.</param>
public abstract record Friend(string Id, string Name, string Url)
{
    public Photo? ProfilePicture { get; set; }

    public bool HasImage => ProfilePicture is not null;
}

/// <summary>A friend who plays the game. Coins can be sent to them, and asked of them, once a day.</summary>
public sealed record PlayingFriendsData(string Id, string Name, string Url = "", int ProfileRank = 0) : Friend(Id, Name, Url)
{
    public bool CanSendCoins { get; set; }

    public bool CanRequestCoins { get; set; }
}

/// <param name="Is_Silhouette">The picture is the network's placeholder.</param>
public sealed record InvitableFriendsData(string Id, string Name, bool Is_Silhouette, string Url) : Friend(Id, Name, Url);

/// <summary>What a friend has sent or asked for.</summary>
public sealed record AppRequestsData(string request_id, string sender_uid, string data, string senderName, string requestType, string dataValue);

/// <summary>A friend's picture that is still to be fetched.</summary>
public sealed record ImageUrlDownload(string Uid, string Url);
