namespace Brightwin;

/// <summary>Lets its button rest for a moment after it has appeared, so that a tap meant for something else does nothing.</summary>
public sealed class ButtonEnableAfterDelay : Component
{
    public Button button;
    public float delay = 0.4f;

    /// <summary>Rests again when the player comes back to the game.</summary>
    public bool runOnResume;

    public float onResumeSeconds = 0.5f;

    public void EnableButton() => button.interactable = true;

    protected override void OnEnable() => Rest(delay);

    protected override void OnPause(bool paused)
    {
        if (!paused && runOnResume) Rest(onResumeSeconds);
    }

    void Rest(float seconds)
    {
        button.interactable = false;
        CancelCalls();
        CallLater(nameof(EnableButton), seconds);
    }
}

/// <summary>Shows another picture while the pointer lies on its button or holds it.</summary>
public sealed class UIButtonSwitch : Component
{
    const float SecondsOfBoth = 0.1f;

    public SceneObject normal, highlight;

    /// <summary>The highlight takes the place of the normal picture instead of lying over it.</summary>
    public bool closeNormal;

    bool lit;

    public void SetHightLight(bool on)
    {
        lit = on;
        (on ? highlight : normal).SetActive(true);
        CancelCalls();
        if (closeNormal && Running) CallLater(nameof(HideOther), SecondsOfBoth);
        else if (!on) HideOther();
    }

    protected override void OnEnable() => SetHightLight(false);

    protected override void OnDisable() => SetHightLight(false);

    void OnPress(bool isHeld) => SetHightLight(isHeld);

    void OnHover(bool isOver) => SetHightLight(isOver);

    void HideOther() => (lit ? normal : highlight).SetActive(false);
}

/// <summary>Lets the game run fast or slowly while it is held below the pointer, or stops it until the next press.</summary>
public sealed class UIButtonEventSpeedUpTIme : Component
{
    const float pauseTimeScale = 0, SecondsToReset = 0.01f;

    static readonly PerGame<float> fast = new(8), slow = new(0.2f);

    public TimeEffect timeEffect;

    bool held;
    float setScale;

    public enum TimeEffect { SpeedUp, SlowDown, Pause }

    public static ref float fastTimeScale => ref fast.Value;
    public static ref float slowTimeScale => ref slow.Value;

    public void ResetTimeScale() => Time.Scale = 1;

    protected override void OnDisable()
    {
        if (held || IsCallWaiting()) LetGo();
        held = false;
    }

    void OnPress(bool isHeld)
    {
        held = isHeld;
        CancelCalls();
        // in the game's own time, which stands still during a pause
        if (!isHeld) CallLater(nameof(LetGo), SecondsToReset);
        else if (Time.Scale == pauseTimeScale) ResetTimeScale();
        else Time.Scale = setScale = timeEffect switch { TimeEffect.SpeedUp => fastTimeScale, TimeEffect.SlowDown => slowTimeScale, _ => pauseTimeScale };
    }

    // a pause may have been ended by the choice of another speed, which stays
    void LetGo()
    {
        if (Time.Scale == setScale) ResetTimeScale();
    }

    void OnHover(bool isOver)
    {
        if (!isOver && held) OnPress(false);
    }
}

/// <summary>Colours a label by the state of its check box.</summary>
public sealed class OnToggleChangeTextColor : Component
{
    public Toggle toggle;
    public Label labelColor;
    public Color enabledTextColor = Color.White, disabledTextColor = Color.White;

    public void changeTextColorOnToggle() => labelColor.color = toggle.isOn ? enabledTextColor : disabledTextColor;

    protected override void OnCreate()
    {
        toggle.OnChange.Add(changeTextColorOnToggle);
        changeTextColorOnToggle();
    }
}
