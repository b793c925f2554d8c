/*
 * Plays each named script or machine three times and counts what ends up out of place. The first
 * two runs keep one window size throughout, the usual and the other; the third starts in the usual
 * one and switches between them. The third run's standing is compared with both steady ones, and
 * each difference is printed as a stray. Failures from all three runs share one count, and the
 * command succeeds only without strays or failures.
 */
namespace Brightwin.Desktop;

/// <summary>Finds what a change of the window's shape leaves in the wrong place.</summary>
public static class ReshapeCommand
{
    static readonly (int Width, int Height) usual = (1280, 720);

    [Command(
        "reshape SCRIPT|MACHINE... [--size 700x1100] [--every 4] [--for 4]",
        "plays each in the usual window, in one of that size, and in one that takes that size every so many seconds for so long; tells what then stands elsewhere than in the others, or only there")]
    public static CommandResult Run(Arguments arguments)
    {
        var other = arguments.Size("700x1100");
        var every = arguments.Option("every", 4f);
        var lasts = arguments.Option("for", every);
        List<string> all = [arguments.Word("The script or machine")];
        while (arguments.Word("", "") is { Length: > 0 } further) all.Add(further);
        // a wrong name is told before anything is played
        foreach (var machine in all.Where(what => !File.Exists(what))) MachineNames.Kind(machine);

        var (strays, failed) = (0, 0);
        foreach (var what in all)
        {
            Standing[] steady = [Play(what, usual), Play(what, other)];
            foreach (var stray in Play(what, usual, TakeTurns).Strays(steady))
            {
                strays++;
                Console.WriteLine($"{Path.GetFileNameWithoutExtension(what)}\t{stray}");
            }
        }
        return new(new { played = all.Count, strays, failed }, strays + failed == 0);

        Standing Play(string what, (int Width, int Height) size, Action<DriveRun>? begin = null)
        {
            // a script may open the game again
            var data = Directory.CreateTempSubdirectory("brightwin-reshape-");
            try
            {
                // Declared inside the try, so the run is disposed before the finally block deletes
                // its data folder. The standing is created before anything is played, and is still
                // read after the run has ended.
                using var run = new DriveRun(new() { Seed = 1, DataFolder = data.FullName }, Beginning.OfGame, size.Width, size.Height);
                run.Failed += failure => Fail(what, failure);
                var standing = new Standing(run);
                begin?.Invoke(run);
                if (File.Exists(what)) run.Play(File.ReadAllLines(what));
                else PlayFeatures(run, what);
                return standing;
            }
            finally
            {
                data.Delete(recursive: true);
            }
        }

        void PlayFeatures(DriveRun run, string machine)
        {
            run.Play(["rest", Photographer.Experienced, "enter " + machine, "rest"]);
            // Puts "win" first; Distinct then drops a second "win" if the list of features has
            // one.
            foreach (var feature in Tour.Features.Prepend("win").Distinct())
                if (new Tour(run, feature, Tour.Manner.Watching).Play() is { } failure) Fail(machine, $"{feature}: {failure}");
        }

        void Fail(string what, string failure)
        {
            failed++;
            Console.Error.WriteLine($"{what}: {failure}");
        }

        void TakeTurns(DriveRun run)
        {
            var due = run.Host.Played + every;
            run.Host.Stepped += () =>
            {
                // a tap under way is meant for the place that it was aimed at, and without its coins a win is over sooner
                if (run.Host.Played < due || !run.Host.World.Input.IsEmpty || CoinStackManager.Instance is { CoinsShown: > 0 }) return;
                var isUsual = (Screen.Width, Screen.Height) == usual;
                // Counts on from the moment that was due, not from now, so a delayed switch
                // shortens the stay that follows. With --every 4 --for 2 the switches fall due at
                // 4, 6 and 10 seconds; if a tap holds the first until 5, the other size lasts one
                // second.
                due += isUsual ? lasts : every;
                var (width, height) = isUsual ? other : usual;
                run.Resize(width, height);
            };
        }
    }
}
