namespace Brightwin;

/// <summary>The win field of the control bar: the last win, or the total of a series, and beside it what was just added.</summary>
public sealed class WinValueDisplay : MonoSingleton<WinValueDisplay>
{
    public LastWinLabel mainWinLabel;
    public LastWinLabel incrementWinLabel;

    /// <summary>Its clip "Fly" carries what was added from the reels into the sum; "Stand" shows it in a field that has none yet, and "Inside" in place of the sum while a sign stands in the way.</summary>
    public Animator? addition;

    public enum E_LABEL_TYPE { PRIMARY, SECONDARY }

    public void UpdateWinLabel(E_LABEL_TYPE type, decimal credits, string prefix, string suffix)
    {
        GetAppropriateLabel(type).UpdateLastWin(credits, prefix, suffix);
        if (credits <= 0 || addition is null) return;
        if (type == E_LABEL_TYPE.SECONDARY) addition.Play(mainWinLabel.showingWin ? "Fly" : "Stand");
        // the sum comes to the same place
        else if (addition is { IsPlaying: true, CurrentState: "Stand" or "Inside" }) addition.Play("Hidden");
    }

    // the sign may come later than what was added
    protected override void OnUpdate()
    {
        if (addition is { IsPlaying: true, CurrentState: "Fly" } && SignPlace.IsBeamTaken) addition.Play("Inside");
    }

    /// <summary>Shows a text in place of an amount.</summary>
    public void UpdateWinLabelText(E_LABEL_TYPE type, string text, LastWinLabel.TextAlignment alignment = LastWinLabel.TextAlignment.Right) =>
        GetAppropriateLabel(type).UpdateLastWinText(text, alignment, hideDescLabel: false);

    public LastWinLabel GetAppropriateLabel(E_LABEL_TYPE type) => type == E_LABEL_TYPE.SECONDARY ? incrementWinLabel : mainWinLabel;
}
