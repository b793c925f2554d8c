namespace Brightwin.Desktop;

/// <summary>drive SCRIPT [--data DIR] [--seed N]: plays the game off screen, one step a line.</summary>
public static class DriveCommand
{
    public static CommandResult Run(Arguments arguments)
    {
        var folder = arguments.Option("data", "");
        var seed = arguments.Option("seed", 1UL);
        var script = arguments.Word("The script");
        arguments.End();
        if (!File.Exists(script)) throw new ArgumentException($"There is no script {script}.");

        var lines = File.ReadAllLines(script);
        DriveScript.Read(lines);
        using var run = new DriveRun(new() { DataFolder = folder, Seed = seed }, Beginning.OfGame);
        run.Play(lines);
        foreach (var failure in run.Failures) Console.Error.WriteLine(failure);
        return new(new { steps = run.Steps, failed = run.Failures.Count, credits = run.Credits, level = run.Level }, run.Failures.Count == 0);
    }
}
