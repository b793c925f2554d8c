namespace Brightwin;

/// <summary>The win field of the control bar: the last win, or the total of a series, and beside it what was just added.</summary>
public sealed class WinValueDisplay : MonoSingleton<WinValueDisplay>
{
    public LastWinLabel mainWinLabel;
    public LastWinLabel incrementWinLabel;

    /// <summary>Its clip "Fly" carries what was added from the reels into the sum.</summary>
    public Animator? addition;

    public enum E_LABEL_TYPE { PRIMARY, SECONDARY }

    /// <summary>What stands in the sum's place has come after the spin: the catch of a pick, a gamble, a multiplied win.</summary>
    public bool showsLaterWin { get; private set; }

    public void ShowLaterWin(decimal credits)
    {
        UpdateWinLabel(E_LABEL_TYPE.PRIMARY, credits, "", "");
        showsLaterWin = true;
    }

    public void UpdateWinLabel(E_LABEL_TYPE type, decimal credits, string prefix, string suffix)
    {
        if (type == E_LABEL_TYPE.PRIMARY) showsLaterWin = false;
        GetAppropriateLabel(type).UpdateLastWin(credits, prefix, suffix);
        if (type == E_LABEL_TYPE.SECONDARY && credits > 0) addition?.Play("Fly");
    }

    /// <summary>Shows a text in place of an amount.</summary>
    public void UpdateWinLabelText(E_LABEL_TYPE type, string text, LastWinLabel.TextAlignment alignment = LastWinLabel.TextAlignment.Right) =>
        GetAppropriateLabel(type).UpdateLastWinText(text, alignment, hideDescLabel: false);

    public LastWinLabel GetAppropriateLabel(E_LABEL_TYPE type) => type == E_LABEL_TYPE.SECONDARY ? incrementWinLabel : mainWinLabel;
}
