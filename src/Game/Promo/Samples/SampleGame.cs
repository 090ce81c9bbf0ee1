/*
 * Holds the fixed list of invented games and derives from each its package id, ink, icon and
 * banner. A game is described by a world, a sky and two figures, from which SampleIcon and
 * SampleBanner draw it. Pictures are handed out as Artwork, so nothing is drawn until its Read is
 * called.
 */
using SkiaSharp;

namespace Gridlume;

/// <summary>Where a sample game plays.</summary>
public enum SampleWorld { Hills, Sea, Night, Fair, Road, Snow }

/// <summary>
/// A game that doesn't exist: it shows what promotion looks like until a server brings a real list. The lists and pictures in
/// content/ are made from these by the gallery's "sample-games".
/// </summary>
public sealed record SampleGame(string Name, SampleWorld World, Hue Sky, Figure Hero, Figure Prop, bool IsForKids = false)
{
    /// <summary>
    /// Must stay above All: static fields are set in the order of the text, and the list would
    /// otherwise take these two before they have their values.
    /// </summary>
    static readonly Hue Midnight = new("#6A56C0", "#41308F", "#241457"), Honey = new("#FFE9A8", "#FFC25E", "#FF9A3D");

    /// <summary>
    /// The order counts, as callers take the first few: with a count of 9 and kids left out,
    /// MoreAppsDetails.Samples ends at Tootlelane. Names must differ, because games and their icons
    /// are found by name.
    /// </summary>
    public static readonly IReadOnlyList<SampleGame> All =
    [
        new("Pemberloon", SampleWorld.Hills, Hue.Sky, Theme(23), Theme(40)),
        new("Floewaddle", SampleWorld.Snow, Honey, Folk(4), Theme(36)),
        new("Orbinook", SampleWorld.Night, Hue.Indigo, Theme(12), Folk(36)),
        new("Sprinklewick", SampleWorld.Fair, Hue.Mint, Theme(19), Theme(51)),
        new("Skiffwhistle", SampleWorld.Sea, Honey, Theme(48), Theme(5)),
        new("Kettlewhim", SampleWorld.Fair, Hue.Pink, Theme(13), Theme(50)),
        new("Croakminster", SampleWorld.Fair, Hue.Violet, Theme(42), Theme(47)),
        new("Moonmosey", SampleWorld.Night, Midnight, Folk(17), Theme(52)),
        new("Tootlelane", SampleWorld.Road, Hue.Orange, Theme(31), Theme(6)),
        new("Wagglesby", SampleWorld.Hills, Hue.Blue, Folk(10), Theme(9)),
        new("Petalquill", SampleWorld.Hills, Hue.Teal, Theme(14), Theme(43)),
        new("Fizzlebeaker", SampleWorld.Fair, Hue.Rose, Theme(45), Folk(34)),
        new("Tentlebury", SampleWorld.Hills, Hue.Violet, Theme(25), Theme(2)),
        new("Trillowick", SampleWorld.Fair, Honey, Theme(8), Theme(10)),
        new("Gourdlewink", SampleWorld.Night, Midnight, Theme(38), Folk(35)),
        new("Twirlimere", SampleWorld.Hills, Hue.Pink, Theme(46), Theme(33)),
        new("Bubblenib", SampleWorld.Sea, Hue.Pink, Theme(7), Folk(37), IsForKids: true),
        new("Ringaloom", SampleWorld.Fair, Hue.Sky, Theme(26), Folk(7), IsForKids: true),
        new("Daubletot", SampleWorld.Fair, Hue.Violet, Theme(32), Theme(43), IsForKids: true),
        new("Moolibarn", SampleWorld.Hills, Honey, Folk(13), Theme(20), IsForKids: true),
    ];

    /// <summary>
    /// Pemberloon becomes pemberloon whatever the device's language, as the invariant culture does
    /// the lowering.
    /// </summary>
    public string PackageName => $"com.quillmoor.sample.{Name.ToLowerInvariant()}";

    /// <summary>Dark enough to stand around white letters.</summary>
    public SKColor Ink => Sky == Honey || Sky == Hue.Sky ? 0xFFC2305A : Sky.Deep.Dim(.5f);

    public Artwork Icon => Artwork.Of(new SampleIcon(this));

    /// <summary>
    /// Uses the default size of 576 by 240, the same as the banner areas of the more-games cards.
    /// </summary>
    public Artwork Banner => Artwork.Of(new SampleBanner(this));

    public static SampleGame? Find(string name) => All.FirstOrDefault(game => game.Name == name);

    static CategoryPicture Theme(int id) => new(id, 1);

    static Avatar Folk(int id) => new(id, 1);
}
