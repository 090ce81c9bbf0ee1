using GamePlayLogic;

namespace Gridlume;

/// <summary>What the rest of the game sees of the running puzzle.</summary>
public abstract class GamePlayData : Component
{
    sealed class Running
    {
        public GamePlay? Screen;
        public LevelDetail? Level;
        public Action<WORD>? WordComplete;
        public bool WithCreator;
    }

    /// <summary>The puzzle screen, while there is one.</summary>
    public static GamePlay? instance
    {
        get => State.Screen.Live();
        protected set => State.Screen = value;
    }

    /// <summary>What the level that is played was made from.</summary>
    public static LevelDetail? thisLevelData { get => State.Level; set => State.Level = value; }

    /// <summary>A tester plays, and has the tools for it.</summary>
    public static bool withCreator { get => State.WithCreator; set => State.WithCreator = value; }

    /// <summary>The player has found a word.</summary>
    public static event Action<WORD>? On_Word_Complete
    {
        add => State.WordComplete += value;
        remove => State.WordComplete -= value;
    }

    static Running State => Engine.Run.Current.State<Running>();

    internal static void RaiseWordComplete(WORD word) => State.WordComplete.Raise(word);
}
