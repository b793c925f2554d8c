namespace Brightwin;

/// <summary>Counts down to the machine's release on its button.</summary>
public sealed class MachineComingSoonDisplay : MachineDisplay
{
    public Label timerLabel;

    protected override void OnEnable()
    {
        CancelCalls();
        CallLater(nameof(UpdateTimer), 0, 1);
    }

    protected override void OnDisable() => CancelCalls();

    void UpdateTimer()
    {
        if (LevelManager.getLevelDefinition(machineName, false) is { } level) timerLabel.text = ReleaseClock.TimeLeft(level.releaseDateTime) ?? Localization.Localize("READY", "Ready");
    }
}

/// <summary>Writes the time until a machine's release.</summary>
static class ReleaseClock
{
    /// <summary>Hours, as many as there are, minutes and seconds; null when the time has come.</summary>
    public static string? TimeLeft(DateTime release)
    {
        var left = release - DateTimeCheat.UtcNow;
        return left > TimeSpan.Zero ? TimeTool.FormatClock(left) : null;
    }
}
