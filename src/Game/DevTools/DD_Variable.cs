namespace Gridlume;

/// <summary>Shows the values that the dynamic difficulty works with, and changes them for as long as the game runs.</summary>
public sealed class DD_Variable : Component
{
    delegate ref int Tuned(RemoteConfig config);

    static readonly (string Key, Tuned Of)[] Values =
    [
        ("dd_enable", config => ref config.dd_enable),
        ("dd_start_minlevels", config => ref config.dd_start_minlevels),
        ("dd_calculate_levels", config => ref config.dd_calculate_levels),
        ("dd_word_easy_time", config => ref config.dd_word_easy_time),
        ("dd_word_medium_time", config => ref config.dd_word_medium_time),
        ("dd_word_hard_time", config => ref config.dd_word_hard_time),
        ("dd_word_extreme_time", config => ref config.dd_word_extreme_time),
        ("dd_inc_sec_magnify", config => ref config.dd_inc_sec_magnify),
        ("dd_inc_sec_hint", config => ref config.dd_inc_sec_hint),
        ("dd_inc_sec_combo", config => ref config.dd_inc_sec_combo),
        ("dd_intermediate_range", config => ref config.dd_intermediate_range),
        ("dd_expert_range", config => ref config.dd_expert_range),
    ];

    /// <summary>One for each value, in their order.</summary>
    public required IReadOnlyList<TextField> Inputs { get; init; }

    public static Node Layout()
    {
        DD_Variable screen = null!;
        var root = new Node("DD_Variable");
        var sheet = root.AddToolPanel("txtTesterDifficulty", 812, () => screen.OnCloseButtonPressed()).Sheet;
        List<TextField> inputs = [];
        foreach (var (index, value) in Values.Index())
        {
            var input = sheet.AddNumberField($"txtInput{index}", 32 + index % 2 * 248, 60 + index / 2 * TesterParts.Pitch, 232, value.Key);
            input.Finished += _ => screen.PlayWithThisLevel(index);
            inputs.LastOrDefault()?.Next = input;
            inputs.Add(input);
        }
        screen = root.Add(new DD_Variable { Inputs = inputs });
        return root;
    }

    /// <summary>Takes over what stands in an input. A blank one changes nothing, and what is no whole number counts as 1.</summary>
    public void PlayWithThisLevel(int inputType)
    {
        if (Inputs.ElementAtOrDefault(inputType)?.Value.Trim() is not { Length: > 0 } text) return;
        Values[inputType].Of(RemoteConfig.instance) = int.TryParse(text, out var number) ? number : 1;
        Show(inputType);
    }

    public void OnCloseButtonPressed() => this.Press(OnCloseButton, Tap.Close);

    public void OnCloseButton() => this.GoBack();

    protected override void OnEnable()
    {
        for (var index = 0; index < Values.Length; index++) Show(index);
    }

    void Show(int index) => Inputs[index].Value = $"{Values[index].Of(RemoteConfig.instance)}";
}
