namespace Brightwin;

/// <summary>Shows by the look of the spin button what a tap will do: spin, stop the reels, end auto-spin, or nothing yet.</summary>
public sealed class SpinButtonFace : Component
{
    public Sprite face;

    /// <summary>Tells how to start auto-spin while there is nothing to stop, and that holding the button counts.</summary>
    public Label hint;

    /// <summary>Says that auto-spin is on, or how many spins it has left where they are counted.</summary>
    public Label autoLabel;

    Color rest;
    bool isDark, isHeld, isOutOfSpins, saysStop;

    static bool IsTurning => ReelsManager.Instance is { CanBeStopped: true };

    /// <summary>Whether a tap does nothing yet: the next spin can't begin, as while a feature pays, or the reels turn for a respin that others follow.</summary>
    bool IsTapInVain => ReelsManager.Instance is { IsInitialized: true } reels && (saysStop ? SlotMachine.Current.HasWonSpins : reels.spinState switch
    {
        ReelsManager.SpinState.Idle => !SlotsEngine.Instance.IsIdle || SlotsEngine.Instance.IsHeldBack || GameControlUI.IsAnswerComing || SlotMachine.Current.NextToken() is SpinType.RESPIN,
        _ => true,
    });

    protected override void OnStart()
    {
        rest = face.color;
        if (Get<Button>() is { } button) button.disabledColor = rest.Shade(0.5f);
        NotificationCenter.Observe(this, News.OnSpinStateChanged, News.OnAutoSpinStart, News.OnAutoSpinEnd);
    }

    protected override void OnUpdate()
    {
        var (held, outOfSpins) = (ButtonAutoSpin.Instance is { IsHeld: true }, SlotMachine.Current.heldSpins is 0);
        if ((held, outOfSpins) != (isHeld, isOutOfSpins))
        {
            (isHeld, isOutOfSpins) = (held, outOfSpins);
            ShowHint();
        }

        Shade();
    }

    void Shade()
    {
        if (Get<Button>() is not { } button) return;
        if (isDark == (ButtonAutoSpin.Instance is { } spin && (spin.autoSpinActive ? !FreeSpinUI.IsRoundAtRest : IsTapInVain))) return;

        isDark = !isDark;
        button.defaultColor = isDark ? button.disabledColor : rest;
        button.UpdateColor(button.interactable, immediate: isDark);
    }

    void OnSpinStateChanged() => Show(ButtonAutoSpin.Instance is { autoSpinActive: true });

    void OnAutoSpinStart() => Show(true);

    void OnAutoSpinEnd() => Show(false);

    void Show(bool auto)
    {
        // as long as the button's text says so
        saysStop = IsTurning;
        if (auto && SlotMachine.Current.heldSpins is { } spins) autoLabel.text = Localization.Format("spins_colon_upper", spins);
        face.sprite = auto ? "button_spin_auto" : saysStop ? "button_spin_stop" : "button_spin";
        ShowHint();
        Shade();
    }

    void ShowHint()
    {
        hint.Object.SetActive(isHeld || !(IsTurning || isOutOfSpins));
        hint.text = Localization.Localize(isHeld ? "keep_holding" : "hold_for_auto");
    }
}
