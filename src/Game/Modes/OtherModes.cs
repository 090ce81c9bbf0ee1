using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>Leads from the end of a level to another mode.</summary>
static class OtherModes
{
    static readonly GameMode[] Offered = [GameMode.UpWord_NoTimer, GameMode.RushMode, GameMode.ExtraMode];

    /// <summary>Draws by the shares that the makers set; matches have what is left of a hundred.</summary>
    public static GameMode Draw()
    {
        var shares = RemoteConfig.instance.lc_othermode_button_probabilty.Split('_');
        var drawn = Run.Current.Random.Next(1, 101);
        var sum = 0;
        for (var i = 0; i < Offered.Length; i++)
        {
            sum += i < shares.Length && int.TryParse(shares[i], out var share) ? share : 25;
            if (drawn <= sum)
                return Offered[i];
        }
        return GameMode.Multiplayer;
    }

    /// <param name="modeNo">Names the mode by the number of its card, from 1: match, rush, extra modes, rising rows.</param>
    public static void Open(GameMode mode, int modeNo)
    {
        var stack = StackManager.Instance;
        switch (mode, modeNo)
        {
            case (GameMode.Multiplayer, _) or (_, 1):
                MatchEntry.Open();
                return;
            case (GameMode.RushMode, _) or (_, 2):
                UserProfile.CurrentGameMode = GameMode.RushMode;
                break;
            case (GameMode.ExtraMode, _) or (_, 3):
                UserProfile.CurrentGameMode = GameMode.ExtraMode;
                break;
            case (GameMode.UpWord_Timer, _) or (_, 4):
                UserProfile.CurrentGameMode = GameMode.Other;
                UserProfile.category = "ZiZedu";
                break;
            case (GameMode.Other or GameMode.UpWord_NoTimer, _):
                UserProfile.CurrentGameMode = mode;
                break;
            default:
                return;
        }
        stack.OnBackButtonPressed(true);
    }
}
