/*
 * Supplies the two captions of the house banner for a language key. StaticBannerAdsController asks
 * for them in OnLocaleChanged, which also runs before a banner is shown, so the words are set by
 * the time the panel appears.
 */
namespace Gridlume;

/// <summary>The house banner is shared by all of the makers' games, so it brings its own words, in more languages than this one has.</summary>
public static class BannerLabels
{
    /// <summary>
    /// Keys are compared exactly, including case: "DE" finds the German words, while "de" gets the
    /// English pair at the end, as does a key that isn't listed. A new language therefore needs the
    /// same spelling as languageLocale.
    /// </summary>
    public static (string Play, string RemoveAds) In(string language) => language switch
    {
        "ZHsi" => ("马上游戏", "去除广告"),
        "ZHtr" => ("立即遊戲 ", "去除廣告"),
        "EL" => ("ΠΑΊΞΕ ΤΏΡΑ", "Αφαίρεση διαφημίσεων"),
        "KO" => ("지금 플레이", "광고 삭제"),
        "PL" => ("GRAJ TERAZ", "Usuń reklamy"),
        "ES" => ("JUGAR AHORA", "Elimina anuncios"),
        "TR" => ("ŞIMDI OYNA", "Reklamsız"),
        "MS" => ("MAIN SEKARANG", "Buang Iklan"),
        "DA" => ("SPIL NU", "Fjern reklamer"),
        "DE" => ("JETZT SPIELEN", "Werbung entfernen"),
        "PT" => ("JOGUE AGORA", "Remova Anúncios"),
        "NL" => ("NU SPELEN", "Reclame verwijderen"),
        "NO" => ("SPILL NÅ", "Fjerne Reklame"),
        "JA" => ("今すぐプレイ", "広告を削除"),
        "VI" => ("CHƠI NGAY", "Gỡ Quảng cáo"),
        "SK" => ("PLAY NOW", "Odstránenie reklám"),
        "IN" => ("MAIN SEKARANG", "Hapus Iklan"),
        "CS" => ("HRAJTE NYNÍ", "Odebrat reklamy"),
        "IT" => ("GIOCA ORA", "Rimuovi pubblicità"),
        "RU" => ("ИГРАТЬ", "Без рекламы"),
        "SV" => ("SPELA NU", "Slipp annonser"),
        "HU" => ("JÁTSSZ MOST", "Hirdetések eltávolítása"),
        "FR" => ("JOUER", "Supprimer les pubs"),
        "FI" => ("PELAA NYT", "Poista mainokset"),
        "RO" => ("JUCAȚI ACUM", "Eliminați reclamele"),
        _ => ("PLAY NOW", "Remove Ads"),
    };
}
