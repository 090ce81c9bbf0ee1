namespace Gridlume;

/// <summary>The buttons of a screen on which no press counts yet. They are dim until then.</summary>
sealed class WaitingButtons(IReadOnlyList<Node> buttons)
{
    const float Dimmed = .25f, Apart = .04f;

    public static WaitingButtons Dim(Node screen)
    {
        // The player's rank stays bright: his points fly into it meanwhile.
        Node[] buttons =
        [
            .. screen.GetAllBelow<Button>(inactiveToo: true).Select(button => button.Node).Where(node => node.GetAbove<TournamentBadge>() is null),
        ];
        foreach (var button in buttons) button.Opacity = Dimmed;
        return new(buttons);
    }

    public void Light()
    {
        foreach (var (i, button) in buttons.Index()) button.FadeTo(1, .2f).After(i * Apart);
    }
}
