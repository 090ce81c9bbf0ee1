using Gridlume;
using SkiaSharp;

namespace MULTI_PLAYER;

/// <summary>What a player shows the other one, under the keys that it travels by. What comes from the other side is checked here.</summary>
public static class PlayerCard
{
    public const string Rank = "UserRank", League = "UserLeauge", Name = "UserName", NickName = "UserNickName", Picture = "PlayerDP";

    const int PictureSide = 192, LargestPictureSide = 512, LargestPicture = 64 * 1024, LongestName = 32;

    public static Dictionary<string, object> Make(int rank, int league, string name, string nickName, Figure face) => new()
    {
        [Rank] = rank,
        [League] = league,
        [Name] = name,
        [NickName] = nickName,
        [Picture] = new Scene(face with { Width = PictureSide * .94f }, PictureSide, PictureSide) { Corner = 0 }.ToPng(),
    };

    /// <summary>The nickname if there is one, else the name; on one line and of a sensible length.</summary>
    public static string NameIn(IReadOnlyDictionary<string, object> card)
    {
        foreach (var key in (ReadOnlySpan<string>)[NickName, Name])
        {
            var name = string.Concat((card.GetValueOrDefault(key) as string ?? "").Where(IsLegible).Take(LongestName)).Trim();
            if (name is not ("" or UserProfileData.Unset)) return name;
        }
        return new GamePlayer().nikName;
    }

    /// <summary>A stranger's face stands in for a picture that is missing, damaged or too large.</summary>
    public static Figure FaceOf(GamePlayer player) =>
        player.GetProperty<byte[]>(Picture) is { Length: <= LargestPicture } bytes && Photo.Decode(bytes, LargestPictureSide) is { } photo
            ? new PhotoFace(photo, PictureSide)
            : new Avatar(Avatar.Stranger, PictureSide);

    static bool IsLegible(char sign) => !char.IsControl(sign) && !char.IsSurrogate(sign);

    /// <summary>Reaches a little beyond its box, so that it fills any frame that a drawn face stands in.</summary>
    sealed record PhotoFace(Photo Photo, float Width) : Figure(Width)
    {
        protected override float Box => 94;

        protected override void Paint(SKCanvas canvas) => Photo.Sized(100, 100).Draw(canvas);
    }
}
