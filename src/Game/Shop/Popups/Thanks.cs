namespace Gridlume;

/// <summary>What the player is thanked for.</summary>
public enum Thanks { VideoCoins = 1, PowerShopVideoCoins, VideoKeys, BoughtCoins, BoughtKeys, NoAds, FreeCoins, AlreadyClaimed }
