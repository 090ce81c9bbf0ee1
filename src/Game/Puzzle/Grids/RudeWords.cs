namespace GamePlayLogic;

/// <summary>What chance must not spell on a board that a family looks at. Longer words begin with these or contain them.</summary>
static class RudeWords
{
    public static readonly string[] All =
    [
        "ARSE", "ASS", "BITCH", "BOOB", "COCK", "COON", "CUM", "CUNT", "DICK", "DYKE", "FAG", "FUCK", "KIKE", "KKK", "NAZI", "NIGG",
        "PENIS", "PISS", "PORN", "PUSSY", "RAPE", "SEX", "SHIT", "SLUT", "SPIC", "TIT", "TURD", "TWAT", "WANK", "WHORE",
    ];
}
