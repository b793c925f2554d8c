/*
 * Moves the simulated clock through DateTimeCheat and sets the pace through Time.Scale. The two
 * are independent: a shift leaves the pace alone, and Reset Date leaves the scale as it is.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>Shifts the game's clock, and lets the game run faster or slower.</summary>
public sealed class SROptions_DateTime : BrightwinSROptionsParent<SROptions_DateTime>
{
    const string Day = "Date Day", Scale = "TimeScale";

    public override string Title => "Date / Time";

    [Option(Day, "Simulated", -1)] public DateTime SimulatedDate => DateTimeCheat.GetSimulatedDateTime();

    /// <summary>
    /// Turns the shift from seconds into days with at most two decimals and a sign: 129,600 gives
    /// "+1.5 Days" and -43,200 gives "-0.5 Days". The invariant culture keeps the decimal point the
    /// same on all devices.
    /// </summary>
    [Option(Day, "Shift", -1)]
    public string Shift => DateTimeCheat.AdjustedSeconds == 0 ? "(Off)" : string.Create(CultureInfo.InvariantCulture, $"{DateTimeCheat.AdjustedSeconds / 86_400f:+0.##;-0.##} Days");

    [Option(Day, "+21", With = [21]), Option(Day, "+14", With = [14]), Option(Day, "+1", With = [1])]
    [Option(Day, "-21", With = [-21]), Option(Day, "-14", With = [-14]), Option(Day, "-1", With = [-1])]
    public void AddDays(int days)
    {
        // The clock moves first, so that the sales and the lobby are renewed under the new date.
        DateTimeCheat.AddDaysStatic(days, notify: true);
        SalesHandler.Instance.Reset();
        RefreshLobby();
    }

    [Option(Day, "Reset Date", 99)] public void ResetDate() => DateTimeCheat.ResetDateStatic();

    /// <summary>
    /// The three groups share one method, so their steps are given in seconds: an hour is 3600 and
    /// ten minutes are 600.
    /// </summary>
    [Option("Date Hour", "+1 hour", With = [3600]), Option("Date Hour", "-1 hour", With = [-3600])]
    [Option("Date Min", "+10 min", With = [600]), Option("Date Min", "-10 min", With = [-600])]
    [Option("Date Sec", "+15 sec", With = [15]), Option("Date Sec", "-15 sec", With = [-15])]
    public void AddSeconds(int seconds) => DateTimeCheat.AddSecondsStatic(seconds, notify: true);

    [Option(Scale, "Current")] public float CurrentTimeScale => Time.Scale;

    [Option(Scale, ".25", With = [0.25f]), Option(Scale, ".5", With = [0.5f]), Option(Scale, ".75", With = [0.75f])]
    [Option(Scale, "1", With = [1f]), Option(Scale, "1.5", With = [1.5f]), Option(Scale, "2", With = [2f])]
    public void SetTimeScale(float scale) => Time.Scale = scale;
}
