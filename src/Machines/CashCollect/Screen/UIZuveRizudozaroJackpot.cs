using System.Collections;

namespace Brightwin.Machines;

public enum ZuveRizudozaroJackpotShowType { GRAND, MAJOR, MINOR, MINI }

/// <summary>Shows the four prizes of the ladder in turn, each with what it would pay now.</summary>
public sealed class UIZuveRizudozaroJackpot : FrameSkipper
{
    const float GrowSeconds = 0.3f, FadeSeconds = 0.15f, HiddenScale = 0.01f;

    public Label numberLabel;

    /// <summary>Grows in and shrinks away with the amount.</summary>
    public SceneObject sign;

    /// <summary>Plate and title of each prize, from the Grand down.</summary>
    public Panel[] backgrounds = [];

    /// <summary>Seconds for which each prize stays.</summary>
    public float ShowGap = 5;

    /// <summary>Seconds until the sign grows in.</summary>
    public float showDelay = 1.5f;

    /// <summary>Begins as soon as it is enabled, and hides itself when there are no pots; else it begins with its first logic.</summary>
    public bool selfInitForCurrentLevel;

    /// <summary>The prize on show; the first is the one after that of the file.</summary>
    public ZuveRizudozaroJackpotShowType JackpotType;

    /// <summary>Of all prizes, in their order.</summary>
    string[] amounts = [];

    float originalScale;
    bool initialized, shown;

    /// <summary>Between the last reel's stop and the star that brings the prize to the total. A pot that was won has started anew by then.</summary>
    static bool IsWinBeingTold =>
        ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle, ReelsSpinning: 0 } || SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY);

    protected override void OnCreate()
    {
        originalScale = sign.LocalScale.X;
        sign.LocalScale = new(HiddenScale, HiddenScale, 1);
    }

    protected override void OnEnable()
    {
        if (selfInitForCurrentLevel) StartRoutine(InitOrHide());
    }

    protected override void OnDisable()
    {
        StopAllRoutines();
        initialized = false;
    }

    /// <summary>Lets the sign grow in, or takes it away at once.</summary>
    public void Show(bool state, float delay)
    {
        if (state == shown) return;
        shown = state;
        if (state) sign.ScaleTo(new(originalScale, originalScale, 1), GrowSeconds).Delay(delay).Ease(Ease.QuadOut);
        else sign.LocalScale = new(HiddenScale, HiddenScale, 1);
    }

    protected override void UpdateLogic()
    {
        if (initialized) updateJackpotLabel();
        else Init();
    }

    IEnumerator InitOrHide()
    {
        if (Init()) yield break;
        yield return Wait.Seconds(showDelay);
        if (!Init()) Object.SetActive(false);
    }

    bool Init()
    {
        if (initialized || !ProgressiveJackpot.IsInitialized()) return initialized;
        initialized = true;
        Show(true, showDelay);
        StartRoutine(UpdateJackpotType());
        return true;
    }

    void updateJackpotLabel()
    {
        if (amounts.Length == 0 || !IsWinBeingTold)
            amounts = [ZuveRizudozaroSlotMachine.grandJackpotText, ZuveRizudozaroSlotMachine.majorJackpotText, ZuveRizudozaroSlotMachine.minorBonusText, ZuveRizudozaroSlotMachine.miniBonusText];
        numberLabel.text = "$" + amounts[(int)JackpotType];
    }

    IEnumerator UpdateJackpotType()
    {
        while (true)
        {
            // its name goes before the next amount comes
            yield return FadePlate(0);
            JackpotType = (ZuveRizudozaroJackpotShowType)(((int)JackpotType + 1) % backgrounds.Length);
            updateJackpotLabel();
            FadePlate(1);
            yield return Wait.Seconds(ShowGap);
        }
    }

    Tween FadePlate(float to)
    {
        var plate = backgrounds[(int)JackpotType];
        return Tweens.Value(plate.alpha, to, FadeSeconds, alpha => plate.alpha = alpha).For(this);
    }
}
