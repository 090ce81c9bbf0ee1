using Gridlume.WindowTest;

// The game in real windows, played with a real mouse: all stories, or those that are named. Pictures are left in out/window.
Story[] stories =
[
    new("evening", FirstEvening.Play), .. EveryMode.Stories, new("spending", Spending.Play), new("break", ShortBreak.Play),
    new("night", LeftOpen.Play), new("unheard", Unheard.Play), new("match", TwoWindows.Play),
];
var names = stories.Select(story => story.Name).ToList();
if (args.Except(names).Any())
{
    Console.Error.WriteLine($"The stories are: {string.Join(' ', names)}");
    return 2;
}
return stories.Where(story => args is [] || args.Contains(story.Name)).All(story => story.Passes()) ? 0 : 1;
