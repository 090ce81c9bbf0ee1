/*
 * Builds the popup in one pass: Layout makes the screen and its sheet, then has one helper fill in
 * the player's standing and another the row of stars. Both read the profile as it is at that
 * moment, so the texts and the lit stars don't follow a later change of rank.
 */
namespace Gridlume;

/// <summary>Explains the leagues: the points from which each begins, and where the player stands.</summary>
public sealed class LeagueInfoPopup : Component
{
    /// <summary>
    /// Five places of 92 and a margin of 10 on both sides make up the well's width of 480.
    /// </summary>
    const int Columns = 5;

    public static Node Layout()
    {
        var screen = new Node("LeagueInfoPopup");
        var popup = screen.Add<LeagueInfoPopup>();
        var sheet = screen.AddPopup(290, 556).Sheet;
        sheet.AddTitle("txtLeagues");
        sheet.AddClose("btnClose", popup.OnCloseButtonPressed);
        AddStanding(sheet.AddSurface("Standing", 32, 68, 480, 112, (w, h) => Field.Warm(w, h)).Node);
        AddStars(sheet.AddSurface("starContent", 32, 196, 480, 236, (w, h) => new Well(w, h) { OnPaper = true }).Node);
        sheet.AddText("Info", 32, 446, 480, 76, Label.Reading("txtLeaguesInfo", Palette.QuietOnPaper));
        return screen;
    }

    public void OnCloseButtonPressed() => this.Press(this.GoBack, Tap.Close);

    static void AddStanding(Node field)
    {
        var profile = UserProfile.Instance;
        var (star, ring) = field.AddLeague("League", 72, 56, 88, 1, 0);
        // isWinnerScreen stays false here, so star and ring show the present standing at once,
        // with no change played.
        ring.Node.Add(new setPlayerLeague { starimg = star, BlueRing = ring });
        field.AddText("Title", 136, 16, 328, 46, new("txtLeagueNumber", 36, Palette.WarmInk) { Align = Align.Start }).Fill(profile.GetUserLeague(false));
        var points = field.AddText("Points", 136, 62, 328, 30, new("txtLeaguePoints", 21, 0xFF8A4A12, Fonts.Reading) { Align = Align.Start });
        points.Fill(profile.GetUserRank(false));
    }

    static void AddStars(Node well)
    {
        var reached = UserProfile.Instance.GetUserLeague(false);
        for (var league = 1; league <= Leagues.Top; league++)
        {
            // Leagues count from 1, places from 0: league 7 gives 6, so row 1 and column 1, at
            // 102, 122.
            var (row, column) = Math.DivRem(league - 1, Columns);
            var place = well.AddArea($"League{league}", 10 + column * 92, 14 + row * 108, 92, 100);
            if (league == reached) place.AddPicture("Light", 46, 36, new Lamp(72, .9f));
            place.AddPicture("Star", 46, 36, new LeagueStar(league, 64)).Opacity = league <= reached ? 1 : .4f;
            // Shows 0 for a league that the list of thresholds doesn't reach.
            place.AddText("From", 0, 72, 92, 26, new($"{Leagues.FirstRank(league)}", 21, league <= reached ? Palette.Cream : Palette.Haze));
        }
    }
}
