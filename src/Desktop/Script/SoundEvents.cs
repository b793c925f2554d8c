namespace Brightwin.Desktop;

/// <summary>Puts what happens in a run between the sounds of its recording: taps, wins and whatever the game posts.</summary>
sealed class SoundEvents : IDisposable
{
    readonly IDisposable watch;

    public SoundEvents(DriveRun run, SoundRecording recording)
    {
        watch = Log.Watch(line =>
        {
            if (line.Text.StartsWith("tap ", StringComparison.Ordinal)) recording.Tell(line.Text);
        });
        run.Heard.Posted += name =>
        {
            recording.Tell("told " + name);
            if (name == News.OnSlotsEngine_SpinEnded && SlotMachine.Current.finalCreditPayout is > 0 and var win) recording.Tell(FormattableString.Invariant($"wins {win}"));
        };
    }

    public void Dispose() => watch.Dispose();
}
