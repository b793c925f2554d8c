namespace Brightwin.Desktop;

/// <summary>Plays a script with every frame drawn, and tells which of its steps have long ones. There shows what a first use costs.</summary>
static class StepCosts
{
    public static object Measure(DriveRun run, string[] script)
    {
        run.UseDisplay();
        var frames = new FrameCosts();
        run.Host.Stepped += () =>
        {
            var began = ThreadClock.Now;
            Screen.Draw();
            Screen.Display!.Present();
            frames.Add(new(run.Host.FrameWork, ThreadClock.Now - began, 0, 0));
        };

        var steps = new List<object>();
        foreach (var line in script)
        {
            frames = new();
            run.Play([line]);
            if (frames.Count > 0 && frames.TooLong > 0) steps.Add(new { line, frames = frames.Count, above4Ms = frames.TooLong, worstMs = Math.Round(frames.Worst, 1) });
        }
        return run.Failures.Count == 0 ? new { steps } : throw new InvalidDataException(string.Join('\n', run.Failures));
    }
}
