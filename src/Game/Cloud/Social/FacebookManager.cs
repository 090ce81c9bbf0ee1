using System.Globalization;
using System.Xml.Linq;

namespace Gridlume;

/// <summary>
/// The social layer. No network stands behind it, so nobody is ever signed in and its lists stay empty; screens ask it all the same.
/// </summary>
public sealed class FacebookManager : Singleton<FacebookManager>, IOutsideService
{
    /// <summary>The id of a player without an account.</summary>
    public const string defaultId = "1";

    const string FbData_XML_Name = "FacebookData.xml";
    const int LongestPictureSide = 512;

    sealed class Listeners
    {
        public Action<bool>? SignedIn;
        public Action<string>? PictureArrived;
        public Action<List<AppRequestsData>>? Requests;
    }

    public static event Action<bool>? OnLoginResponse { add => Events.SignedIn += value; remove => Events.SignedIn -= value; }

    /// <summary>Raised with the friend's id.</summary>
    public static event Action<string>? OnImageDownloadCompleted { add => Events.PictureArrived += value; remove => Events.PictureArrived -= value; }

    public static event Action<List<AppRequestsData>>? OnApprequestListReceived { add => Events.Requests += value; remove => Events.Requests -= value; }

    public string meId => Run.Preferences.GetString("FacebookId", defaultId);

    public List<PlayingFriendsData> lstPlayingFriendsData { get; } = [];
    public List<InvitableFriendsData> lstInvitableFriendsData { get; } = [];
    public List<AppRequestsData> lstAppRequestsData { get; } = [];
    public List<ImageUrlDownload> lstPlayingFriendsImage { get; } = [];
    public List<ImageUrlDownload> lstInvitableFriendsImage { get; } = [];

    float IOutsideService.StartsAfter => .9f;

    static Listeners Events => Run.Current.State<Listeners>();

    /// <summary>When each friend was last sent coins, or asked for some.</summary>
    XDocument Stamps { get => field ??= XMLParser.Read(FbData_XML_Name, isEncrypted: false, stored => stored) ?? Template; set; }

    static XDocument Template => XMLParser.ParseXML("DataFiles/FacebookData", XMLParser.FileLocation.ApplicationResource, isEncrypted: false)!;

    DateTime Now => Run.Clock.Now.LocalDateTime;

    // These four would go to the network.

    public void InitFacebook() { }
    public void Login() { }
    public void Logout() { }
    public void ChangeAutoLogAppEventStatus(bool status) { }

    public bool IsUserLoggedIn() => false;

    public void GetAppRequestData()
    {
        if (!NativeConnectivity.IsInternetAvailable()) Events.Requests.Raise(lstAppRequestsData);
    }

    public void DeleteAppRequestData()
    {
        Stamps = Template;
        CommitFacebookDataXML();
    }

    public void CommitFacebookDataXML() => XMLParser.SaveXML(Stamps, FbData_XML_Name, doEncrypt: false);

    /// <summary>Now when there is no stamp; the earliest date when it can't be read.</summary>
    public DateTime Get_RequestTimeStamp(string meId, string fbId, string data) =>
        FindStamp(meId, fbId, data) is not { } stamp ? Now
        : DateTime.TryParse((string?)stamp.Attribute("TimeStamp"), CultureInfo.InvariantCulture, out var time) ? time
        : DateTime.MinValue;

    public void Remove_FBAppRequestNode(string meId, string fbId, string data)
    {
        FindStamp(meId, fbId, data)?.Remove();
        CommitFacebookDataXML();
    }

    /// <summary>Works out whom the player may send coins, or ask for some, today.</summary>
    public void UpdateRequest()
    {
        foreach (var friend in lstPlayingFriendsData.Where(friend => friend.Id != meId))
            (friend.CanSendCoins, friend.CanRequestCoins) = (IsAllowed(friend, "send_coins"), IsAllowed(friend, "ask_coins"));
    }

    /// <summary>The very same second counts as another day: that is how a missing stamp reads.</summary>
    public static bool IsDayChanged(DateTime currentTime, DateTime previousTime) =>
        previousTime.Year < currentTime.Year || previousTime.Month < currentTime.Month || previousTime.Day < currentTime.Day
        || $"{currentTime:s}" == $"{previousTime:s}";

    public void ClearUserAllData()
    {
        lstPlayingFriendsData.Clear();
        lstInvitableFriendsData.Clear();
        lstAppRequestsData.Clear();
        lstPlayingFriendsImage.Clear();
        lstInvitableFriendsImage.Clear();
    }

    /// <summary>Fetches the pictures of friends who play. Those still without one are queued again, with the network's own address.</summary>
    public IEnumerator<Wait> FetchServerImageAtUrl()
    {
        yield return Wait.Until(Start(FetchPictures(lstPlayingFriendsImage, lstPlayingFriendsData, id => Events.PictureArrived.Raise(id))));
        foreach (var friend in lstPlayingFriendsData.Where(friend => !friend.HasImage))
            lstPlayingFriendsImage.Add(new(friend.Id, $"{Settings.Get("socialGraph")}/{Uri.EscapeDataString(friend.Id)}/picture?type=large"));
    }

    public IEnumerator<Wait> FetchInviteImageAtUrl() => FetchPictures(lstInvitableFriendsImage, lstInvitableFriendsData, arrived: null);

    void IOutsideService.StartService()
    {
        if (Constants.isFacebookAvaiable) InitFacebook();
    }

    protected override void OnEnable() => OnLoginResponse += OnSignedIn;

    protected override void OnDisable() => OnLoginResponse -= OnSignedIn;

    static void OnSignedIn(bool success) => GDPRController.CheckFacebookLogoutStatus();

    static IEnumerator<Wait> FetchPictures(List<ImageUrlDownload> queue, IEnumerable<Friend> friends, Action<string>? arrived)
    {
        foreach (var wanted in queue.ToList())
        {
            var answer = new WebRequest(wanted.Url).Send();
            yield return Wait.Until(answer);
            if (answer.Result.Error is not null || friends.FirstOrDefault(friend => friend.Id == wanted.Uid) is not { } friend) continue;
            friend.ProfilePicture = Photo.Decode(answer.Result.Body, LongestPictureSide);
            if (friend.HasImage) arrived?.Invoke(friend.Id);
        }
        queue.Clear();
    }

    bool IsAllowed(Friend friend, string kind)
    {
        var isAllowed = IsDayChanged(Now, Get_RequestTimeStamp(meId, friend.Id, kind));
        if (isAllowed) Remove_FBAppRequestNode(meId, friend.Id, kind);
        return isAllowed;
    }

    XElement? FindStamp(string me, string friend, string kind) => Stamps.Descendants("FBReqData").FirstOrDefault(stamp =>
        (string?)stamp.Attribute("MeId") == me && (string?)stamp.Attribute("FbId") == friend && (string?)stamp.Attribute("Data") == kind);
}
