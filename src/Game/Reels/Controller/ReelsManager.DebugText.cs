/*
 * Keeps no flag of its own: whether the overlay shows is read from the effect itself, and its text
 * is built from the present spin state at each call.
 */
namespace Brightwin;

/// <summary>What the staff's overlay says about the spin.</summary>
public sealed partial class ReelsManager
{
    /// <summary>Whether the overlay shows. It exists on the staff's devices only.</summary>
    public bool debugReelDisplay
    {
        // Reads false without reelFX or the effect, even just after being set to true.
        get => reelFX?.GetReelFX<ReelFXTypeDebugReelsManager>(0) is { isPlaying: true };
        set
        {
            if (value) reelFX?.Play<ReelFXTypeDebugReelsManager>(0);
            else reelFX?.Stop<ReelFXTypeDebugReelsManager>(0);
        }
    }

    public string GetDebugText()
    {
        // A state not listed, such as Nudging, gets white and no bar.
        var (color, bar) = spinState switch
        {
            SpinState.Idle => ("D9D9FF", "|"),
            SpinState.Windup => ("26FFFF", "███"),
            SpinState.Spin => ("26FF26", "███████"),
            SpinState.EndOfSpin => ("FFFF80", "███████████"),
            _ => ("FFFFFF", ""),
        };
        var moving = ReelsSpinning > 0 ? ReelsSpinning.ToString() : " - ";
        return $"[{color}]{spinState}\n{bar}[-]\n{SlotMachine.Current.spinType}\nSpinning: {moving}";
    }
}
