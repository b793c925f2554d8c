/*
 * Hooks into the host's Stepped event, draws after each step of the world and books both costs
 * under the script step then present. The display and the handler must be in place before Play,
 * and a failed script throws instead of giving figures.
 */
namespace Brightwin.Desktop;

/// <summary>Plays a script with every frame drawn, and tells which of its steps have long ones. There shows what a first use costs.</summary>
static class StepCosts
{
    public static object Measure(DriveRun run, string[] script)
    {
        run.UseDisplay();
        run.Host.MeasuresWork = true;
        var steps = new List<(DriveStep? Step, FrameCosts Frames)>();
        run.Host.Stepped += () =>
        {
            var began = ThreadClock.Now;
            Screen.Draw();
            Screen.Display!.Present();
            // Only the latest entry is compared, so a new one opens whenever the present step
            // changes; it may be null.
            if (steps.Count == 0 || steps[^1].Step != run.Present) steps.Add((run.Present, new()));
            // Bytes aren't measured here and stay 0.
            steps[^1].Frames.Add(new(run.Host.FrameWork, ThreadClock.Now - began, 0, 0));
        };
        run.Play(script);
        if (run.Failures.Count > 0) throw new InvalidDataException(string.Join('\n', run.Failures));

        return new
        {
            frames = steps.Sum(one => one.Frames.Count),
            above4Ms = steps.Sum(one => one.Frames.TooLong),
            steps = from one in steps
                    where one.Frames.TooLong > 0
                    select new { step = $"{one.Step}", above4Ms = one.Frames.TooLong, worstMs = Math.Round(one.Frames.Worst, 1), worstDrawMs = Math.Round(one.Frames.WorstDraw, 1) },
        };
    }
}
