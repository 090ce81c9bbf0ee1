namespace Gridlume.Sounds;

/// <summary>Measures the finished clips as the game hears them.</summary>
static class Check
{
    /// <summary>Prints a table; false when a clip breaks a rule.</summary>
    public static bool Run(string folder)
    {
        Console.WriteLine($"{"clip",-34}{"s",7}{"peak",7}{"LUFS",7}{"head ms",9}{"end dB",8}{"DC dB",7}{"seam",7}{"laptop",8}");
        var breaches = new List<string>();
        foreach (var recipe in Recipe.All)
        {
            var path = Path.Combine(folder, recipe.Name + ".opus");
            var sound = Read(path);
            var peak = Decibels(Samples(sound).Max(Math.Abs));
            var loudness = recipe.Measure(sound);
            var head = FirstHeard(sound) * 1000;
            var end = Decibels(Samples(Last(sound, 0.002)).Max(Math.Abs));
            var dc = Decibels(Math.Max(Math.Abs(sound.Left.Average()), Math.Abs(sound.Right.Average())));
            var seam = recipe.Loop ? Seam(sound) : 0;
            // How much quieter it is on speakers that play nothing below 400 Hz.
            var onLaptop = recipe.Measure(sound.HighPass(400).HighPass(400)) - loudness;
            Console.WriteLine($"{recipe.Name,-34}{sound.Seconds,7:0.00}{peak,7:0.0}{loudness,7:0.0}{head,9:0.0}{end,8:0}{dc,7:0}{(recipe.Loop ? $"{seam:0.00}" : ""),7}{onLaptop,8:0.0}");

            void Rule(bool holds, string what)
            {
                if (!holds)
                    breaches.Add($"{recipe.Name}: {what}");
            }
            Rule(peak < -1, "clips");
            Rule(Math.Abs(loudness - recipe.Loudness) < 1, "is not as loud as its recipe says");
            Rule(dc < -60, "is off centre");
            Rule(recipe.Loop || head < 10, "begins with silence");
            Rule(recipe.Loop || end < -55, "breaks off");
            Rule(seam < 1, "has a seam");
            Rule(!recipe.IsMusic || sound.Seconds >= 60, "is too short for music");
        }
        var size = Directory.GetFiles(folder).Sum(file => new FileInfo(file).Length) / 1e6;
        Console.WriteLine($"{Recipe.All.Count()} clips, {size:0.0} MB");
        if (size >= 12)
            breaches.Add("all together: more than 12 MB");
        foreach (var file in Directory.GetFiles(folder).Where(file => Recipe.All.All(recipe => recipe.Name != Path.GetFileNameWithoutExtension(file))))
            breaches.Add($"{Path.GetFileName(file)}: has no recipe");
        breaches.ForEach(Console.WriteLine);
        return breaches.Count == 0;
    }

    static Sound Read(string path)
    {
        Stream Open() => File.OpenRead(path);
        var samples = OggOpus.Decode(Open).SelectMany(block => block).ToArray();
        var sound = new Sound(samples.Length / 2);
        for (var i = 0; i < sound.Frames; i++)
        {
            sound.Left[i] = samples[2 * i] / 32768f;
            sound.Right[i] = samples[2 * i + 1] / 32768f;
        }
        return sound;
    }

    /// <summary>
    /// The jump from the last sample to the first, beside the largest one within the ten milliseconds around them: below 1,
    /// nobody can tell where the loop begins.
    /// </summary>
    static double Seam(Sound sound) => new[] { sound.Left, sound.Right }.Max(side =>
    {
        float[] around = [.. side[^240..], .. side[..240]];
        var jumps = around.Zip(around[1..], (a, b) => Math.Abs(a - b)).ToArray();
        double usual = jumps.Where((_, i) => i != 239).Max();
        return jumps[239] / (usual + 1e-4);
    });

    static double FirstHeard(Sound sound)
    {
        double peak = Samples(sound).Max(Math.Abs);
        var first = 0;
        while (Math.Max(Math.Abs(sound.Left[first]), Math.Abs(sound.Right[first])) < peak * 0.01)
            first++;
        return (double)first / Sound.Rate;
    }

    static IEnumerable<float> Samples(Sound sound) => sound.Left.Concat(sound.Right);

    static Sound Last(Sound sound, double seconds)
    {
        var frames = Sound.FramesIn(seconds);
        return new(sound.Left[^frames..], sound.Right[^frames..]);
    }

    static double Decibels(double level) => 20 * Math.Log10(level + 1e-9);
}
