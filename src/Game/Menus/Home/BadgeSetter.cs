namespace Gridlume;

/// <summary>A "new" badge, which stays until the player has seen what it marks.</summary>
/// <param name="str_prefs_tocheck">The preference that is 1 from then on.</param>
public sealed record BadgeSetter(Node badge_obj, string str_prefs_tocheck)
{
    public void Apply() => badge_obj.Active = badge_obj.Run.Preferences.GetInt(str_prefs_tocheck) != 1;
}
