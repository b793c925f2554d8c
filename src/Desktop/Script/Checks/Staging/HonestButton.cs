/*
 * Watches taps on the spin button: a press while its face is bright stores a snapshot of the game,
 * and if that snapshot still holds too long after the pointer was let go, the tap is told as one
 * without an answer.
 */
namespace Brightwin.Desktop;

/// <summary>The spin button shines only when it answers.</summary>
sealed class HonestButton(Action<string> tell)
{
    const double LongestAnswer = 0.8;
    const float Bright = 0.8f;

    object? before;
    double pressedAt = double.MinValue;
    string says = "";

    static object State => (ReelsManager.Instance?.spinState, ReelsManager.Instance?.spinCancelled, ReelsManager.Instance?.GetReelsSpinning(), Situation.IsAutoSpinning,
        App.Player.LifetimePlays, SlotsEngine.Instance.state, Situation.Window, GameControlUI.IsAnswerComing);

    public void Look(double now)
    {
        // The snapshot is a boxed tuple, so Equals compares its values, and a single one that
        // differs counts as an answer.
        if (before is not null && !before.Equals(State)) before = null;
        // held for auto-spin
        if (Pointer.IsHeld) pressedAt = now;
        if (before is not null && now - pressedAt > LongestAnswer)
        {
            before = null;
            tell($"the button shines and says {says}, but a tap on it does nothing");
        }
        if (!Pointer.WasPressed || ButtonAutoSpin.Instance is not { } button || Pointer.Over != button.Object) return;
        if (Find.One<SpinButtonFace>() is not { Running: true } look || look.face.color.G < Bright) return;
        (before, pressedAt, says) = (State, now, button.spinLabel?.text ?? "");
    }
}
