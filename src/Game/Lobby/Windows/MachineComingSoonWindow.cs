/*
 * Keeps a release date and turns the time left until then into the two labels in UpdateLogic.
 */
namespace Brightwin;

/// <summary>Tells when an announced machine can be played.</summary>
public sealed class MachineComingSoonWindow : FrameSkipper, HasSample
{
    public Label opensInLabel, timerLabel;

    DateTime time = DateTime.MaxValue;

    public void InitTimer(DateTime release)
    {
        time = release;
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        var left = ReleaseClock.TimeLeft(time);
        opensInLabel.Object.SetActive(left is not null);
        // Only the fallback word is lowercased; a time left is shown as it comes.
        timerLabel.text = left ?? Localization.Localize("READY", "Ready").ToLowerInvariant();
    }

    public void FillWithSample() => InitTimer(DateTimeCheat.UtcNow.AddHours(31));
}
