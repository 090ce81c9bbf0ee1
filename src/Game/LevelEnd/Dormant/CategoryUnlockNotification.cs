/*
 * Shows a toast with the theme's picture and its name, which for category 7 is the text under
 * "Category_Name_7".
 */
namespace Gridlume;

/// <summary>Says that a theme has been opened.</summary>
public sealed class CategoryUnlockNotification : Toast
{
    public static CategoryUnlockNotification? Instance => Find<CategoryUnlockNotification>();

    public static void Show(int category) =>
        Show<CategoryUnlockNotification>(
            nameof(CategoryUnlockNotification), new CategoryPicture(category, 74), "txtThemeUnlocked", $"Category_Name_{category}");
}
