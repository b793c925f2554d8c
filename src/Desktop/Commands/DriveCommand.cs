/*
 * Plays a script against the game off screen and reports how it ended. Run reads the options and
 * the script, settles which data folder to use, builds the host's setup with a silent speaker, and
 * lets DriveRun play the lines. With --sound a recording is attached to the speaker and to the
 * run's events.
 */
namespace Brightwin.Desktop;

/// <summary>Plays the game, or one scene, off screen.</summary>
public static class DriveCommand
{
    [Command(
        "drive SCRIPT [--data DIR] [--seed N] [--variant NAME] [--scene NAME] [--size 1280x720] [--staff] [--journal FILE] [--paintings DIR] [--sound FILE.wav]",
        "plays the game without a display, one step a line; --paintings keeps the painted pictures there, --sound writes what it would sound like")]
    public static CommandResult Run(Arguments arguments)
    {
        var folder = arguments.Option("data", "");
        var seed = arguments.Option("seed", 1UL);
        var variant = arguments.Variant();
        var staff = arguments.Flag("staff");
        var journal = arguments.Option("journal", "") is { Length: > 0 } file ? File.ReadAllLines(file) : null;
        var sound = arguments.Option("sound", "");
        var begin = Beginning.Of(arguments.Option("scene", ""));
        var paintings = arguments.Option("paintings", Folders.Paintings);
        var (width, height) = arguments.Size();
        var script = arguments.Word("The script");
        arguments.End();
        if (!File.Exists(script)) throw new ArgumentException($"There is no script {script}.");

        var lines = File.ReadAllLines(script);
        // The result is dropped, and Play gets the same lines again below. Whatever this throws
        // comes before a folder is claimed or made.
        DriveScript.Read(lines);
        // Either the given folder is claimed or a temporary one is made, never both: own is null
        // just when --data is given.
        using var claim = folder == "" ? null : Folders.Claim(folder);
        var own = folder == "" ? Directory.CreateTempSubdirectory("brightwin-drive-") : null;
        try
        {
            using var recording = sound == "" ? null : new SoundRecording(sound);
            var setup = new HostSetup
            {
                DataFolder = own?.FullName ?? folder, Seed = seed, Variant = variant, Staff = staff, Painter = new(paintings),
                Speaker = Speaker.Silent(recording),
            };
            // The usings inside the try end in reverse order, events before run and run before
            // recording, and all of them before the finally deletes the folder the run has worked
            // in.
            using var run = new DriveRun(setup, begin, width, height, journal);
            using var events = recording is null ? null : new SoundEvents(run, recording);
            run.Failed += Console.Error.WriteLine;
            run.Play(lines);
            // Failures that the run has collected don't throw here: they are printed as they
            // happen and counted, and one is enough for the exit code of a failure.
            return new(new { steps = run.Steps, failed = run.Failures.Count, credits = run.Credits, level = run.Level, spins = run.Spins, balance = run.Balance }, run.Failures.Count == 0);
        }
        finally
        {
            // Deletes the temporary folder alone. A folder given with --data stays.
            own?.Delete(recursive: true);
        }
    }
}
