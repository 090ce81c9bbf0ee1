namespace Gridlume.Tests;

public sealed class CustomiseTests : ShopTest
{
    [Fact]
    public void What_is_bought_shows_on_the_open_board_and_stays()
    {
        Game.Sync();
        SetCoins(300);
        Game.OpenLevel(GameMode.Classic_WithoutTimer);
        Game.FindWords(1);
        OpenShop(Origin.GamePlay);
        Buy("patternItem_4", "From now on, found words are marked like this.");
        Press("Font");
        Buy("fontItem_3", "The board has your new letters from now on.");
        Press("Color");
        Buy("colorItem_10", "Your new color joins the others on the board.");
        for (var id = 0; id < 8; id++) Press($"colorItem_{id}");
        Press("colorItem_10");
        Press("btnClose");
        Game.FindWords(1);

        var puzzle = GamePlayData.instance!;
        Assert.Equal((0, 3), (Player.GetTotalCoin(), Feat.Find(FeatIds.LooksBought)!.Progress));
        Assert.All(puzzle.Board.Letters, letter => Assert.Same(LetterStyle.All[3].Font, letter.Font));
        var marks = puzzle.Node.GetAllBelow<Image>().Select(image => image.Picture).OfType<WordLine>().ToArray();
        Assert.Equal([LinePattern.Stars, LinePattern.Stars], marks.Select(mark => mark.Pattern));
        Assert.Equal(Player.customiseData.ColorDataList[10].Colour, marks[1].Color);

        Restart();
        Assert.Equal((LinePattern.Stars, LetterStyle.All[3], marks[1].Color), (Player.linePattern, Player.letterStyle, Player.lineColors.Single()));
    }

    [Fact]
    public void A_pattern_takes_the_place_of_the_last_and_is_not_switched_off()
    {
        Lesson.Pattern.Forget();
        OpenShop(Origin.none);
        Press("patternItem_2");
        Press("patternItem_2");
        Assert.Equal(["patternItem_2"], Game.Get("Tiles").Children.Where(tile => tile.Find("checkOn")!.Active).Select(tile => tile.Name));
        Assert.Equal((LinePattern.Dots, 2), (Player.linePattern, Stored.GetInt("SetSelectLinePatternHelp")));
    }

    [Fact]
    public void A_pattern_that_arrives_from_the_other_machine_while_its_price_is_pressed_costs_nothing()
    {
        SetCoins(300);
        OpenShop(Origin.none);
        Game.Tap(Game.Get("patternItem_4").Find("coin")!);
        Player.UserProfileData_.AddToEnabledPatterns(4);
        Game.Wait(1);
        Assert.Equal((300, LinePattern.Stars), (Player.GetTotalCoin(), Player.linePattern));
    }

    [Fact]
    public void A_new_avatar_stands_behind_the_players_own_until_it_is_bought()
    {
        OpenShop(Origin.profile);
        SetCoins(250);
        var (own, offered) = (Game.Get("avatarItem_0"), Game.Get("avatarItem_31"));
        Assert.True(offered.X == own.X && offered.Y < own.Y && offered.Find("newTag")!.Active);
        Buy("avatarItem_31", "This is how others see you now.");
        Assert.False(offered.Find("newTag")!.Active);
        Press("btnClose");
        Assert.Equal(31, ((Avatar)MainScreen.instance!.Face.Picture!).Id);

        OpenShop(Origin.profile);
        Assert.Equal(own.Position, Game.Get("avatarItem_31").Position);
    }

    [Fact]
    public void Who_had_no_coins_for_an_avatar_finds_it_again_on_the_way_back_from_the_coin_shop()
    {
        SetCoins(0);
        OpenShop(Origin.profile);
        Game.Get("avatarContentObject").GetBelow<ScrollView>()!.ScrollTo(new(0, 1390));
        Press("avatarItem_20", "coin");
        Assert.Equal("P_CoinPurchase1", Top);
        SetCoins(300);
        Press("btnClose");
        Press("avatarItem_20", "coin");
        Assert.Equal("P_CustomisePurchase", Top);
    }

    [Theory]
    [InlineData(Origin.none, false, true, "colorItem_0")]
    [InlineData(Origin.customiseFontPurchase, false, true, "fontItem_0")]
    [InlineData(Origin.profile, false, true, "avatarItem_0")]
    [InlineData(Origin.profile, false, false, "avatarItem_0")]
    [InlineData(Origin.profile, true, true, "patternItem_0")]
    public void The_first_tab_suits_where_the_player_comes_from(Origin origin, bool isHelped, bool hasMatches, string tile)
    {
        Stored.SetInt("LastOpenedCustomiseTab", 3);
        Stored.SetInt("is_multiplayer_enabled_New", hasMatches ? 1 : 0);
        Lesson.Pattern.Forget();
        Player.isHelpLineAndFontClicked = isHelped;
        OpenShop(origin);
        Assert.NotNull(Game.TryGet(tile));
    }

    [Fact]
    public void Without_matches_only_the_profile_opens_the_avatars()
    {
        Stored.SetInt("is_multiplayer_enabled_New", 0);
        OpenShop(Origin.profile);
        Press("btnClose");
        OpenShop(Origin.none);
        Assert.NotNull(Game.TryGet("patternItem_0"));
    }

    [Fact]
    public void A_colour_that_a_match_has_borrowed_goes_off_again()
    {
        Stored.SetString("statusColor5EnabledForMultiplayer", "1");
        OpenShop(Origin.none);
        Assert.Equal((true, false), (ItemKind.Color.IsOn(0), ItemKind.Color.IsOn(5)));
    }

    [Fact]
    public void The_tiles_take_the_place_of_the_row_that_removes_the_ads()
    {
        OpenShop(Origin.profile);
        Press("removeAdBtn");
        Press("btnBuy");
        Game.PayInStore();
        Press("btnOk");

        Assert.Equal(Stage.Height - 160, Game.Get("Scroll View").Height);
        // Also below the canvas, in a tall window.
        Game.Run.Stage.Resize(640, 1436);
        Game.Frame();
        Assert.Equal(Stage.Height - 160 + 150, Game.Get("Scroll View").Height);
    }

    [Fact]
    public void A_tab_is_marked_as_new_until_the_player_has_looked_at_it()
    {
        OpenShop(Origin.none);
        Press("Font");
        Press("Color");
        Press("btnClose");
        OpenShop(Origin.none);
        Assert.Equal([false, true], new[] { "Font", "Avatar" }.Select(tab => Game.Get(tab).Find("Badge")!.Active));
    }

    [Fact]
    public void The_line_picker_keeps_its_last_tick()
    {
        Open("LineSelection");
        foreach (var line in new[] { "Dots", "Dots", "Waves", "Dots", "Waves" }) Game.Tap(line);
        Assert.Equal([LinePattern.Waves], Player.LineMaterial);
    }

    void OpenShop(Origin origin)
    {
        SS_Customise.Open(origin);
        Game.Wait(1);
    }

    /// <summary>The picture may be looked at: only the price is a purchase.</summary>
    void Buy(string tile, string news)
    {
        Press(tile);
        Assert.Equal("P_Customise", Top);
        Press(tile, "coin");
        Assert.Equal(("P_CustomisePurchase", true), (Top, Game.Sees(news)));
        Press("btnOk");
    }
}
