namespace Brightwin;

/// <summary>The window that announces a round of free spins and waits for the player to start it.</summary>
public class FreeSpinStartBar : Component
{
    const float SecondsAfterFade = 0.05f;

    /// <summary>Says what was won.</summary>
    public Label? spinsStartLabel;

    /// <summary>Names the multiplier that came with the round; its parent is hidden when there is none.</summary>
    public Label? multiplierLabel;

    /// <summary>Takes the taps on the start button.</summary>
    public BoxCollider? buttonCollider;

    /// <summary>They fade the window out; without any it closes in another way.</summary>
    public TweenAlpha[] tweenAlphas = [];

    /// <summary>Takes the window away with its clip "close", which ends with a call of "Close".</summary>
    public Animator? curtain;

    protected override void OnEnable()
    {
        if (buttonCollider != null) buttonCollider.Enabled = true;
        foreach (var fade in tweenAlphas) fade.Replay();
        ShowMultiplier();
    }

    void ShowMultiplier()
    {
        if (multiplierLabel == null) return;
        var factor = SlotMachine.Current.freespinPrizeMult;
        multiplierLabel.text = factor + "X";
        multiplierLabel.Object.Parent?.SetActive(factor > 1);
    }

    public void SetSpinsStartLabel(string text)
    {
        if (spinsStartLabel != null) spinsStartLabel.text = text;
    }

    public void CloseAnimation()
    {
        if (buttonCollider != null) buttonCollider.Enabled = false;
        curtain?.SetTrigger("close");
        if (tweenAlphas.Length == 0) return;
        foreach (var fade in tweenAlphas) fade.PlayBackward();
        CallLater(nameof(ShutOff), tweenAlphas[0].delay + tweenAlphas[0].duration + SecondsAfterFade);
    }

    void Close() => ShutOff();

    void ShutOff() => Object.SetActive(false);
}

/// <summary>The button that starts a round of free spins, as soon as the spin that won it is over.</summary>
public sealed class FreeSpinSpinEmButton : Component
{
    Routine? press;

    void OnClick()
    {
        press?.Stop();
        press = StartRoutine(FreeSpinUI.StartWhenFree());
    }
}
