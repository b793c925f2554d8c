using System.Collections.Concurrent;
using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>Finds what a kill takes that closing the game would have left to the player.</summary>
public static class CutsCommand
{
    [Command("cuts SCRIPT|FOLDER... [--jobs 2]", "cuts each play after each of its lines, closes the game there and kills it there, and tells where the next start finds something else")]
    public static CommandResult Run(Arguments arguments)
    {
        var jobs = arguments.Option("jobs", 2);
        List<string> all = [arguments.Word("The script or folder")];
        while (arguments.Word("", "") is { Length: > 0 } further) all.Add(further);
        var scripts = all.SelectMany(Scripts).ToList();

        var painter = new Painter(Folders.Paintings);
        var (moments, differences) = (0, 0);
        foreach (var (script, line, difference) in SideBySide(
            SideBySide(scripts, script => CutPlay.Moments(script, painter).Select(line => (script, line)), jobs).SelectMany(cuts => cuts).ToList(),
            cut => (cut.script, cut.line, new CutPlay(cut.script, cut.line, painter).Difference()), jobs))
        {
            moments++;
            if (difference == "") continue;
            differences++;
            Console.WriteLine($"{script}:{line} {difference}");
        }
        return new(new { plays = scripts.Count, moments, differences }, differences == 0);
    }

    static IEnumerable<string> Scripts(string name) =>
        Directory.Exists(name) ? Directory.GetFiles(name, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)
        : File.Exists(name) ? [name]
        : throw new ArgumentException($"There is no script or folder {name}.");

    /// <summary>In their order, each as soon as it and those before it are there.</summary>
    static ParallelQuery<TResult> SideBySide<T, TResult>(IEnumerable<T> all, Func<T, TResult> work, int jobs) =>
        Partitioner.Create(all, EnumerablePartitionerOptions.NoBuffering).AsParallel().AsOrdered()
            .WithDegreeOfParallelism(jobs).WithMergeOptions(ParallelMergeOptions.NotBuffered).Select(work);
}
