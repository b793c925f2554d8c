/*
 * Collects the common sounds and those of each machine as names with functions that make them,
 * then makes and writes the wanted ones in parallel. Each sound is measured while it is in memory,
 * and the levels go into one table once all are written.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>Writes the game's sounds as files, to be heard and measured.</summary>
public static class SoundsCommand
{
    [Command("sounds DIR [--only A,B]", "writes every sound as DIR/NAME.wav or DIR/MACHINE/NAME.wav, and their levels into DIR/levels.txt; --only takes those with a part of such a name")]
    public static CommandResult Run(Arguments arguments)
    {
        var only = arguments.Option("only", "").Split(',');
        var folder = arguments.Word("The folder");
        arguments.End();

        // Machine sounds are named LEVEL/NAME, so a level name in --only takes all sounds of that
        // machine. Without --only the one empty word matches every name.
        var wanted = All().Where(sound => only.Any(word => sound.Name.Contains(word, StringComparison.OrdinalIgnoreCase))).ToList();
        if (wanted.Count == 0) throw new ArgumentException("--only leaves nothing to write.");
        // Filled from several threads at once and in no fixed order; hence the concurrent
        // dictionary, and the sorting by name before the table is written.
        var levels = new ConcurrentDictionary<string, string>();
        Parallel.ForEach(wanted, sound =>
        {
            using var made = sound.Make();
            using var file = new WaveFile(Path.Combine(folder, sound.Name + ".wav"), made.Rate);
            file.Write(made.Samples);
            levels[sound.Name] = Describe(made);
        });
        File.WriteAllLines(
            Path.Combine(folder, "levels.txt"), [$"{"LUFS",6} {"in 0.4 s",9} {"peak dB",8} {"seconds",8}", .. levels.OrderBy(level => level.Key, StringComparer.Ordinal).Select(level => $"{level.Value}  {level.Key}")]);
        return new(new { folder, sounds = wanted.Count });
    }

    static List<(string Name, Func<PaintedSound> Make)> All()
    {
        // Needed while the machines and their art are looked up. It is gone when the sounds are
        // made, so the functions keep only the music and the name.
        using var world = new World();
        var found = SoundBook.Common.Select(name => (name, (Func<PaintedSound>)(() => SoundBook.Make(name)))).ToList();
        foreach (var level in LevelManager.Instance!.AllMachines)
            if (Resources.Load<MachineArt>("art/" + level.levelName) is { music: var music })
                found.AddRange(SoundBook.OfMachines.Select(name => ($"{level.levelName}/{name}", (Func<PaintedSound>)(() => SoundBook.Make(music, name)))));
        return found;
    }

    static string Describe(PaintedSound sound)
    {
        var loudness = Loudness.Of(sound);
        // Full scale is 32768: a peak of 16384 gives -6.0 dB, and silence gives negative infinity.
        // Widening to int first lets Math.Abs take -32768, which has no positive counterpart in 16
        // bits.
        var peak = 20 * Math.Log10(sound.Samples.ToArray().Max(sample => Math.Abs((int)sample)) / 32768.0);
        return string.Create(CultureInfo.InvariantCulture, $"{loudness.Whole,6:0.0} {loudness.Loudest,9:0.0} {peak,8:0.0} {sound.Seconds,8:0.00}");
    }
}
