namespace Gridlume;

/// <summary>Shows its child "content" to the makers' own users only.</summary>
public sealed class _languagChangeHandlerParent : Component
{
    public void FatchIpAddress() => Node.Find("content")!.Active = IpAddressManager.Instance.gameUserType == GameUser.Local;

    protected override void OnEnable()
    {
        IpAddressManager.OnIpAddressFetched += FatchIpAddress;
        FatchIpAddress();
    }

    protected override void OnDisable() => IpAddressManager.OnIpAddressFetched -= FatchIpAddress;
}
