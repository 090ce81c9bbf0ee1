namespace Gridlume;

public static class Amounts
{
    /// <summary>With its thousands marked as the language does it: to a Brazilian, "1,240" is little more than one.</summary>
    public static string Grouped(this int amount) => $"{amount:N0}".Replace(",", LocaleManager.Instance.GetTextFromID("txtThousands"));
}
