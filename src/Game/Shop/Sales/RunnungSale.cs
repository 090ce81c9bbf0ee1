namespace Gridlume;

/// <summary>Kinds of sale. Their names stand in the sale sheet, and begin the names of titles and screens.</summary>
public enum RunnungSale
{
    None, Blackfriday, CyberMonday, Spring, Ultimate, SingleDay, CountDown, LunarSale, SpringSale, DealsUnlocked, eventoffer,
    Valentine, Shocktober, festivalsale, FreeToPlay, ThemeSale, Christmas, Easter, Holloween, StPatrick, USIndependenceDay, CommonSale,
}
