namespace Brightwin;

/// <summary>Under auto-spin it counts down and then presses a button of its window, unless the player touches the screen.</summary>
public sealed class AutoClose : Component
{
    public SceneObject closeButton;

    /// <summary>Shown while it counts, and while it doesn't.</summary>
    public SceneObject? group, groupCancelAuto;

    /// <summary>A filled sprite that runs empty.</summary>
    public Sprite? progressSprite;

    public Label? countDownLabel;
    public float countdownTime = 5;

    /// <summary>The time shown runs fast at first and slowly at the end.</summary>
    public bool useTween;

    float timeLeft;
    int lastTouchCount;

    public bool countingDown { get; private set; }

    /// <summary>Counts from the start, whether auto-spin runs or not.</summary>
    public void StartTimer()
    {
        (timeLeft, lastTouchCount) = (countdownTime, Pointer.TouchCount);
        SetCounting(true);
        ShowTime();
    }

    /// <summary>The window stays until the player closes it.</summary>
    public void CancelTimer() => SetCounting(false);

    protected override void OnEnable()
    {
        if (ButtonAutoSpin.Instance is { autoSpinActive: true }) StartTimer();
        else CancelTimer();
    }

    protected override void OnUpdate()
    {
        if (Pointer.TouchCount > lastTouchCount) CancelTimer();
        lastTouchCount = Pointer.TouchCount;
        if (!countingDown) return;

        timeLeft = Math.Max(timeLeft - Time.Delta, 0);
        ShowTime();
        if (timeLeft > 0) return;
        countingDown = false;
        closeButton.Send("OnClick");
    }

    void SetCounting(bool counting)
    {
        countingDown = counting;
        if (group != null) group.SetActive(counting);
        if (groupCancelAuto != null) groupCancelAuto.SetActive(!counting);
    }

    void ShowTime()
    {
        var left = timeLeft / countdownTime;
        if (useTween) left = 1 - Ease.QuadOut.At(1 - left);
        if (progressSprite != null) progressSprite.fill = left;
        if (countDownLabel != null) countDownLabel.ShowAmount((int)MathF.Ceiling(left * countdownTime), "0");
    }
}
