namespace Gridlume;

/// <summary>A player's picture, framed in paper or in the player's colour.</summary>
public sealed class Portrait : Component
{
    readonly float side, rim, corner;
    readonly Image picture;

    internal Portrait(Node node, float side, Tone tone)
    {
        this.side = side;
        rim = side > 96 ? 8 : side > 60 ? 5 : 4;
        corner = side > 120 ? 32 : side > 72 ? 24 : 18;
        node.Add(new SlabSkin(tone, corner, Depth(side)));
        picture = node.AddArea("Picture", rim, rim, side - 2 * rim, side - 2 * rim).Add(new Image());
    }

    public void Show(Figure face) =>
        picture.Picture = new Scene(face, side - 2 * rim, side - 2 * rim) { Corner = corner - rim };

    /// <summary>A player's face, of whatever size it has.</summary>
    public void ShowFace(Figure face) => Show(face with { Width = (side - 2 * rim) * 1.02f });

    /// <param name="avatar">Id of the customisation catalogue.</param>
    public void Show(int avatar) => ShowFace(new Avatar(avatar, side));

    internal static float Depth(float side) => side > 96 ? 8 : side > 64 ? 6 : 4;
}

public static partial class Parts
{
    /// <summary>58 in lists, 76 in a match, 128 at its end. The frame's edge adds 4 to 8 below.</summary>
    public static Portrait AddPortrait(this Node parent, string name, float x, float y, float side, int avatar, Tone? tone = null)
    {
        var node = parent.AddArea(name, x, y, side, side + Portrait.Depth(side));
        var portrait = node.Add(new Portrait(node, side, tone ?? Tone.Paper));
        portrait.Show(avatar);
        return portrait;
    }
}
