/*
 * Notes the events of a run in its sound recording from two sources: log lines that tell of taps,
 * and the names that the game posts. When a spin ends, a line on its outcome follows the posted
 * name.
 */
namespace Brightwin.Desktop;

/// <summary>Puts what happens in a run between the sounds of its recording: taps, wins and whatever the game posts.</summary>
sealed class SoundEvents : IDisposable
{
    readonly IDisposable watch;

    public SoundEvents(DriveRun run, SoundRecording recording)
    {
        watch = Log.Watch(line =>
        {
            // Relies on the wording that tapping code logs, "tap " and then the target's path.
            if (line.Text.StartsWith("tap ", StringComparison.Ordinal)) recording.Tell(line.Text);
        });
        run.Heard.Posted += name =>
        {
            recording.Tell("told " + name);
            if (name != News.OnSlotsEngine_SpinEnded) return;
            var machine = SlotMachine.Current;
            // A payout comes first, whatever the spin type. A normal spin counts as lost only if
            // no further spin follows it.
            if (machine.finalCreditPayout > 0) recording.Tell(FormattableString.Invariant($"wins {machine.finalCreditPayout}"));
            else if (machine.spinType == SpinType.RESPIN) recording.Tell("loses respin");
            else if (machine.spinType == SpinType.NORMAL && machine.NextToken() == SpinType.NONE) recording.Tell("loses");
        };
    }

    public void Dispose() => watch.Dispose();
}
