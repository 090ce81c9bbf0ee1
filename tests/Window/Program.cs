using Gridlume.WindowTest;

// The game in real windows, played with a real mouse: all stories, or those that are named. Pictures are left in out/window.
Story[] stories = [new("evening", FirstEvening.Play), .. EveryMode.Stories, new("spending", Spending.Play), new("match", TwoWindows.Play)];
var chosen = stories.Where(story => args is [] || args.Contains(story.Name)).ToList();
return chosen.Count > 0 && chosen.All(story => story.Passes()) ? 0 : 1;
