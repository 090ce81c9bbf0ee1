namespace Gridlume;

/// <summary>The id by which ad networks would know the device. A computer has none.</summary>
public sealed class AdvertIdController : Singleton<AdvertIdController>
{
    public string AdvertisingId { get; private set; } = "";

    public void GetAdIdFunction() => AdvertisingId = "NA";
}
