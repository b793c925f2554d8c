/*
 * Compares closing the game with killing it at many points of scripted plays. Run gathers the
 * scripts, asks CutPlay for the lines at which each play can be cut, and has the differences at
 * those moments found in parallel. It prints the moments that differ, and the command fails if
 * there is one.
 */
using Brightwin.Painting;

namespace Brightwin.Desktop;

/// <summary>Finds what a kill takes that closing the game would have left to the player.</summary>
public static class CutsCommand
{
    [Command("cuts SCRIPT|FOLDER... [--jobs 2]", "cuts each play after each of its lines, closes the game there and kills it there, and tells what the next start leaves different")]
    public static CommandResult Run(Arguments arguments)
    {
        var jobs = arguments.Option("jobs", 2);
        // The option has to be taken before this, as Word refuses a word that starts with "--".
        // The loop then uses up the words until none is left, which makes a call of End needless.
        List<string> plays = [.. Scripts(arguments.Word("The script or folder"))];
        while (arguments.Word("", "") is { Length: > 0 } further) plays.AddRange(Scripts(further));

        var painter = new Painter(Folders.Paintings);
        var (cuts, differ) = (0, 0);
        foreach (var play in plays)
        {
            var moments = CutPlay.Moments(play, painter);
            // One slot for each moment: the parallel runs write to their own index, so they need
            // no lock, and the output keeps the order of the script whichever run ends first.
            var found = new string[moments.Count][];
            Parallel.For(0, moments.Count, new() { MaxDegreeOfParallelism = jobs }, i => found[i] = [.. CutPlay.Differences(play, moments[i], painter)]);
            cuts += moments.Count;
            foreach (var (line, differences) in moments.Zip(found).Where(one => one.Second.Length > 0))
            {
                differ++;
                Console.WriteLine($"{play}:{line}: closed | killed");
                foreach (var difference in differences) Console.WriteLine("    " + difference);
            }
        }
        return new(new { plays = plays.Count, cuts, differ }, differ == 0);
    }

    /// <summary>
    /// A folder is searched with its subfolders. The ordinal order makes the list the same whatever
    /// the file system returns and whichever culture is set.
    /// </summary>
    static string[] Scripts(string name) =>
        Directory.Exists(name) ? [.. Directory.GetFiles(name, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal)]
        : File.Exists(name) ? [name]
        : throw new ArgumentException($"There is no script or folder {name}.");
}
