using Quillmoor.Controllers;

namespace Gridlume;

/// <summary>For an entry of the word list whose touch lets the magnifier find a word, for nothing. No list has such entries at present.</summary>
public sealed class selected_word_hint : Component, ITouch
{
    void ITouch.TouchDown(Pointer pointer)
    {
        if (InputController.CanInput) GamePlayData.instance?.OnSelectTargetwordMousedown(fromHelp: false);
    }
}
