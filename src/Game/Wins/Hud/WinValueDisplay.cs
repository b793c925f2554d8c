namespace Brightwin;

/// <summary>The win field of the control bar: the last win, or the total of a series, and beside it what was just added.</summary>
public sealed class WinValueDisplay : MonoSingleton<WinValueDisplay>
{
    /// <summary>Until what was added has dropped into the sum.</summary>
    const float SecondsToLand = 1.4f;

    public LastWinLabel mainWinLabel;
    public LastWinLabel incrementWinLabel;

    /// <summary>Its clip "Fly" carries what was added from the reels into the sum; "Stand" shows it in a field that has none yet, and "Inside" in place of the sum while a sign stands in the way.</summary>
    public Animator? addition;

    /// <summary>The sum with what is still on its way to it.</summary>
    string? comingSum;

    float landsAt;

    public enum E_LABEL_TYPE { PRIMARY, SECONDARY }

    public bool IsAddingUp => comingSum is not null;

    /// <summary>Until the field names the whole sum.</summary>
    public float SecondsLeft => IsAddingUp ? Math.Max(0, landsAt - Time.Now) : 0;

    /// <summary>Shows what a spin has added to the sum of its series, which has it as soon as it lands there.</summary>
    public void Add(decimal added, decimal sum)
    {
        // a celebration has emptied the field, and told the whole sum
        if (!mainWinLabel.showingWin) UpdateWinLabel(E_LABEL_TYPE.PRIMARY, sum, "", "");
        else
        {
            UpdateWinLabel(E_LABEL_TYPE.SECONDARY, added, "+", "");
            (comingSum, landsAt) = (sum.InFull(), Time.Now + SecondsToLand);
        }
    }

    public void UpdateWinLabel(E_LABEL_TYPE type, decimal credits, string prefix, string suffix)
    {
        comingSum = null;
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
        var isOnItsWay = Time.Now < landsAt && mainWinLabel.showingWin && addition is { CurrentState: "Fly" };
        if (IsAddingUp && !isOnItsWay) (mainWinLabel.lastWinLabel!.text, comingSum) = (comingSum!, null);
    }

    /// <summary>Shows a text in place of an amount.</summary>
    public void UpdateWinLabelText(E_LABEL_TYPE type, string text, LastWinLabel.TextAlignment alignment = LastWinLabel.TextAlignment.Right) =>
        GetAppropriateLabel(type).UpdateLastWinText(text, alignment, hideDescLabel: false);

    public LastWinLabel GetAppropriateLabel(E_LABEL_TYPE type) => type == E_LABEL_TYPE.SECONDARY ? incrementWinLabel : mainWinLabel;
}
