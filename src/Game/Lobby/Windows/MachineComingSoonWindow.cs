namespace Brightwin;

/// <summary>Tells when an announced machine can be played.</summary>
public sealed class MachineComingSoonWindow : FrameSkipper, HasSample
{
    public Label timerLabel;

    DateTime time = DateTime.MaxValue;

    public void InitTimer(DateTime release)
    {
        time = release;
        UpdateLogic();
    }

    protected override void UpdateLogic() => timerLabel.text = ReleaseClock.TimeLeft(time) ?? Localization.Localize("READY", "Ready").ToLowerInvariant();

    public void FillWithSample() => InitTimer(DateTimeCheat.UtcNow.AddHours(31));
}
