namespace Gridlume;

/// <summary>A text that has nothing but its id.</summary>
public sealed class LocaleText_uGUI(string txtID) : LocalizeText(txtID);
