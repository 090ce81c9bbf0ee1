using System.Diagnostics.CodeAnalysis;
using GamePlayLogic;
using Gridlume;

namespace AI2P;

/// <summary>Which word the computer finds: any that is still open.</summary>
public static class AIBehaviour_2P
{
    public static bool IsFoundAnyWord([NotNullWhen(true)] out WORD? word)
    {
        var open = MatchMode.instance?.Grid.filledWords.FindAll(word => !word.isCompleted) ?? [];
        word = open.Count > 0 ? open[Run.Current.Random.Next(open.Count)] : null;
        return word is not null;
    }
}
