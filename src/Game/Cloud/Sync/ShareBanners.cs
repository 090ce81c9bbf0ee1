namespace Gridlume;

/// <summary>Fetches the operator's pictures for shared messages, from where it stopped the last time. Nothing starts it at present.</summary>
public sealed class ShareBanners : Singleton<ShareBanners>
{
    const string SetKey = "NativeShareBannerFlag", CompleteKey = "IsBannerImageDownloaded", CountKey = "CurrentlyDownloadedNativeShareBanner";

    static Preferences Stored => Run.Current.Preferences;

    /// <summary>The operator numbers each set of pictures. Another number means that all are fetched again.</summary>
    public static void UseSet(int number)
    {
        if (number == Stored.GetInt(SetKey)) return;
        Stored.SetInt(SetKey, number);
        Stored.SetInt(CompleteKey, 0);
        Stored.SetInt(CountKey, 0);
    }

    public IEnumerator<Wait> GetConstantVariableForNativeShareBanner()
    {
        yield return Wait.Until(() => DataBaseManager.Instance.isNativeShareBannerConstantFetched);
        yield return Wait.Until(Start(DownLoadNativeShareBanners()));
        UserDataManager.instance.GetNativeShareBannerImagesFromStorePath();
    }

    IEnumerator<Wait> DownLoadNativeShareBanners()
    {
        for (var count = Stored.GetInt(CountKey); Stored.GetInt(CompleteKey) == 0; count++)
        {
            var name = $"Banner_{count + 1}.jpg";
            var download = AWSManager.Instance.DownLoadDataFromS3(GDPRController.GameName, "NativeShareBanners", name);
            yield return download.Answered;
            if (download.Bytes is not { } bytes || !bannerImageTextureMaking(bytes, name)) break;
            Stored.SetInt(CountKey, count + 1);
            if (count + 1 >= UserDataManager.numberOfBannerImagesNeedToDownload) Stored.SetInt(CompleteKey, 1);
        }
    }

    /// <summary>Stores a picture, if it is one.</summary>
    bool bannerImageTextureMaking(byte[] bytes, string name)
    {
        if (Photo.Decode(bytes, UserDataManager.LongestBannerSide)?.ToJpeg() is not { } jpeg) return false;
        Array.Reverse(jpeg);
        return Run.Cache.Write(UserDataManager.nativeShareBannerImagesStoragePath + name, jpeg);
    }
}
