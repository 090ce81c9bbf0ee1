using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>
/// For an entry of the word list whose touch lets the magnifier find a word, for nothing. It answers only on a node named
/// <see cref="Tag"/>. No list has such entries at present.
/// </summary>
public class selected_word_hint : Component, ITouch
{
    public const string Tag = "anstag";

    sealed class Touched
    {
        public Node? Entry;
    }

    /// <summary>The entry that was touched last.</summary>
    public static Node? selected_word => Run.Current.State<Touched>().Entry.Live();

    void ITouch.TouchDown(Pointer pointer)
    {
        if (Node.Name != Tag || !InputController.CanInput) return;
        Run.Log.Debug("<b>this one is call</b>");
        Run.State<Touched>().Entry = Node;
        GamePlayData.instance?.OnSelectTargetwordMousedown(fromHelp: false);
    }
}

/// <summary>The same under its other name.</summary>
public sealed class ans_temp : selected_word_hint;
