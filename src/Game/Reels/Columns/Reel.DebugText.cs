/*
 * Formats the reel's state, its remaining seconds and the anticipation from Modifier as one string
 * of coloured lines, with the colours written into the text as hex tags.
 */
using System.Globalization;

namespace Brightwin;

/// <summary>What the staff's overlay says about the reel.</summary>
public sealed partial class Reel
{
    public string GetDebugText()
    {
        var (state, bar) = currentReelState switch
        {
            ReelState.spinning => (new Color(0.15f, 1, 0.15f), "████"),
            ReelState.stopping => (new Color(1, 0.15f, 0.15f), "████████"),
            _ => (new Color(0.85f, 0.85f, 1), "██"),
        };
        var grey = new Color(0.33f, 0.33f, 0.33f);
        // White only while the reel moves and has time left. FEATURE borrows this colour below, so
        // it turns grey with the time.
        var timeColor = currentReelState != ReelState.idle && spinTimeRemaining > 0 ? Color.White : grey;
        var time = spinTimeRemaining < 0 ? "-" : "T-" + Two(spinTimeRemaining);
        // One block for each quarter second begun: 1.3 s gives 5.2, so 6 blocks. The clamp keeps
        // the count from going negative, which the string constructor rejects, and holds the
        // endless time of LeaveTurning at 20.
        var blocks = (int)MathF.Ceiling(Math.Clamp(spinTimeRemaining * 4, 0, 20));

        var promised = Modifier;
        var effectColor = promised.effect switch
        {
            ReelSpinEffect.LINE_ANTICIPATE => new Color(0, 1, 1),
            ReelSpinEffect.JACKPOT => new Color(1, 0, 1),
            ReelSpinEffect.FEATURE => timeColor,
            _ => grey,
        };
        var ends = promised.stopAfterReel < SlotMachine.Current.numberOfReels ? "[-]stopAfterReel: " + promised.stopAfterReel : "";

        return $"[{MetricSystem.ColorToHex(state)}]-{currentReelState}-\n{bar}\n[-]\n"
            + $"[{MetricSystem.ColorToHex(timeColor)}]{time}\n{new string('█', blocks)}\n\n[-]"
            + $"[BBDDBB]Anticipation:[-]\n[{MetricSystem.ColorToHex(effectColor)}]{promised.effect}\n{promised.effectTiming}\n{ends}\nx{Two(promised.timeMultiplier)}\n";
    }

    /// <summary>
    /// The invariant culture keeps the decimal point in every language: 1.5 gives "1.50".
    /// </summary>
    static string Two(float value) => value.ToString("F2", CultureInfo.InvariantCulture);
}
