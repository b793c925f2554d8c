using System.Text;
using System.Text.Json.Serialization;

namespace Brightwin.Machines;

public enum PlaySpeed { TACH_25, TACH_50, AUTO, TURBO, FREESPINS }

/// <summary>How fast the player spins, by the spins of the last forty seconds; the older one is, the less it weighs.</summary>
public sealed class SpinTachometer
{
    const float SPIN_TIME_HISTORY_FULL = 20, SPIN_TIME_HISTORY_DROP = 40, FULL_START = 1.3f, FULL_END = 0.7f;
    const float ShareOfBand = 0.25f;

    /// <summary>The weighted spins a minute at which the four bands begin and end.</summary>
    static readonly float[] SPIN_SPEED_THRESHOLDS = [3, 7, 13, 20, 28];

    /// <summary>Ages in seconds, the oldest first.</summary>
    [JsonInclude] List<float> recentSpinTimes = [];

    /// <summary>From 0 to 1, a quarter for each band.</summary>
    public float Reading { get; private set; }

    public PlaySpeed Speed { get; private set; }

    public void CountSpin() => recentSpinTimes.Add(0);

    public void Advance(float seconds)
    {
        var sum = 0f;
        for (var spin = 0; spin < recentSpinTimes.Count; spin++) recentSpinTimes[spin] += seconds;
        recentSpinTimes.RemoveAll(static age => age >= SPIN_TIME_HISTORY_DROP);
        foreach (var age in recentSpinTimes) sum += WeightAt(age);

        var marks = SPIN_SPEED_THRESHOLDS;
        var rate = Math.Clamp(sum / SPIN_TIME_HISTORY_FULL * 60, marks[0], marks[^1]);
        var band = 0;
        while (band < (int)PlaySpeed.TURBO && rate >= marks[band + 1]) band++;
        Pin((PlaySpeed)band, (band + (rate - marks[band]) / (marks[band + 1] - marks[band])) * ShareOfBand);
    }

    /// <summary>Overrules what was measured, until the next <see cref="Advance"/>.</summary>
    public void Pin(PlaySpeed speed, float reading) => (Speed, Reading) = (speed, reading);

    static float WeightAt(float age) => age < SPIN_TIME_HISTORY_FULL
        ? FULL_END + (1 - age / SPIN_TIME_HISTORY_FULL) * (FULL_START - FULL_END)
        : FULL_END * (1 - (age - SPIN_TIME_HISTORY_FULL) / (SPIN_TIME_HISTORY_DROP - SPIN_TIME_HISTORY_FULL));

    /// <summary>The reading as a bar of letters, and the age of each spin.</summary>
    public override string ToString()
    {
        var text = new StringBuilder("[");
        for (var place = 0; place < 100; place++) text.Append(place is 25 or 50 or 75 ? '|' : place <= Reading * 100 ? 'I' : ' ');
        text.Append("]\n");
        foreach (var age in recentSpinTimes) text.Append(TimeSpan.FromSeconds(age)).Append('\n');
        return text.ToString();
    }
}
