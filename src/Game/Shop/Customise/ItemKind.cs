namespace Gridlume;

/// <summary>One tab of the customisation shop: its items, and which of them the player owns and uses.</summary>
/// <param name="Number">Of its tab, from 1.</param>
/// <param name="Name">As it stands in preferences and the names of tiles.</param>
public sealed record ItemKind(int Number, string Name, string Tab, string Message, Origin Origin)
{
    public static readonly ItemKind Pattern = new(1, "Pattern", "txtTabPatterns", "txtPurchasePattern", Origin.customisePatternPurchase);
    public static readonly ItemKind Font = new(2, "Font", "txtTabFonts", "txtPurchaseFontStyle", Origin.customiseFontPurchase);
    public static readonly ItemKind Color = new(3, "Color", "txtTabColors", "txtPurchaseColor", Origin.customiseColorPurchase);
    public static readonly ItemKind Avatar = new(4, "Avatar", "txtTabAvatars", "txtPurchaseAvatar", Origin.customiseAvatarPurchase);

    public static readonly IReadOnlyList<ItemKind> All = [Pattern, Font, Color, Avatar];

    public string LowerName => Name.ToLowerInvariant();

    public IReadOnlyList<CustomiseItem> Items => Number switch
    {
        1 => Catalogue.PatternDataList,
        2 => Catalogue.FontDataList,
        3 => Catalogue.ColorDataList,
        _ => Catalogue.AvatarDataList,
    };

    /// <summary>The player has looked at this tab.</summary>
    public bool IsSeen
    {
        get => Stored.GetInt($"{LowerName}Seen") == 1;
        set => Stored.SetInt($"{LowerName}Seen", value ? 1 : 0);
    }

    static CustomiseData_Scriptable Catalogue => UserProfile.Instance.customiseData;

    static UserProfileData Wallet => UserProfile.Instance.UserProfileData_;

    static Preferences Stored => Run.Current.Preferences;

    (List<string> Ids, Action<int> Add) Owned => Number switch
    {
        1 => (Wallet.EnablePattern, Wallet.AddToEnabledPatterns),
        2 => (Wallet.EnableFont, Wallet.AddToEnabledFonts),
        3 => (Wallet.EnableColor, Wallet.AddToEnabledColors),
        _ => (Wallet.EnableAvatar, Wallet.AddToEnabledAvatars),
    };

    public bool Owns(int id) => Owned.Ids.Contains($"{id}");

    public bool IsOn(int id) => Owns(id) && Stored.GetString($"status{Name}{id}", "0") != "0";

    /// <summary>A free item that has come into the catalogue since the player began is theirs when they first see it.</summary>
    public void TakeIfFree(CustomiseItem item)
    {
        if (Owns(item.Id) || item.productType is not (ProductType.DefaultOn or ProductType.DefaultOff)) return;
        Owned.Add(item.Id);
        Switch(item.Id, item.productType == ProductType.DefaultOn);
    }

    /// <summary>Makes an item the player's and puts it to use: a colour beside the others, anything else in their place.</summary>
    public void SwitchOn(int id)
    {
        if (this != Color)
            foreach (var other in Items.Where(item => IsOn(item.Id))) Switch(other.Id, false);
        Owned.Add(id);
        Switch(id, true);
    }

    /// <summary>Only colours can be, and not the last one.</summary>
    public bool SwitchOff(int id)
    {
        var isSpare = this == Color && Items.Count(item => IsOn(item.Id)) > 1;
        if (isSpare) Switch(id, false);
        return isSpare;
    }

    void Switch(int id, bool on) => Stored.SetString($"status{Name}{id}", on ? "1" : "0");
}
