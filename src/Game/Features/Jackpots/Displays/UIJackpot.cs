using System.Numerics;

namespace Brightwin;

/// <summary>Shows what one of the three main pots would pay.</summary>
public class UIJackpot : FrameSkipper
{
    const float ShowSeconds = 0.3f, HideSeconds = 0.01f;

    static readonly Vector3 hiddenScale = new(0.01f, 0.01f, 1);

    public JACKPOT_TIER tier;
    public Label jackpotLabel;

    /// <summary>Seconds before it grows into sight.</summary>
    public float showDelay = 1.5f;

    /// <summary>The scale at which it shows; zero = the one that it has at first.</summary>
    public Vector3 originalScale;

    bool initialized;
    string? written;

    /// <summary>It has grown into sight, or is about to.</summary>
    protected bool shown { get; private set; }

    public enum JACKPOT_TIER { STANDARD, MEGA, EPIC }

    /// <summary>The sprite that names a pot.</summary>
    public static string TitleOf(JACKPOT_TIER tier) => "jackpot_title_" + tier.ToString().ToLowerInvariant();

    protected override void OnCreate() => NotificationCenter.Observe(this, HideMainUIWhenEnabled.JackpotsToggled);

    // while it was hidden the pot has grown, or been won
    protected override void OnEnable()
    {
        if (initialized) forcedUIUpdate();
    }

    void OnJackpotDisplaysToggled(Notification news) => Show(news.Get<bool>("show"), 0);

    public void Init()
    {
        if (initialized) return;
        initialized = true;
        forcedUIUpdate();
        Show(true, showDelay);
    }

    public void forcedUIUpdate()
    {
        var text = TextOf(ProgressiveJackpot.Jackpots[(int)tier]);
        if (text != written) jackpotLabel.text = "$" + (written = text);
    }

    protected virtual string TextOf(ProgressiveJackpot pot) => pot.TotalText;

    /// <summary>Grows into sight after the delay, or vanishes at once.</summary>
    public virtual void Show(bool state, float delay)
    {
        if (shown == state) return;
        shown = state;
        if (originalScale == Vector3.Zero) originalScale = Object.LocalScale;

        var tween = TweenScale.Begin(Object, state ? ShowSeconds : HideSeconds, state ? originalScale : hiddenScale);
        (tween.delay, tween.method) = (state ? delay : 0, Ease.QuadOut);
    }

    /// <summary>All displays write in the same frames, or one pot would stand on the screen with several amounts.</summary>
    protected override void OnUpdate()
    {
        if (!disableSkip && (!initialized || Time.Frame % framesToSkip == 0)) UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        if (initialized) forcedUIUpdate();
        else Init();
    }
}

/// <summary>Shows the three main pots in turn, each under its title.</summary>
public class UIJackpotTierDisplay : UIJackpot
{
    public LightEffects? lightEffects;
    public Sprite headerSprite;

    /// <summary>Seconds for each pot.</summary>
    public float changeInterval = 8;

    float lastChanged;
    bool areLightsOn;

    protected override void OnEnable()
    {
        base.OnEnable();
        lastChanged = Time.RealNow;
    }

    // the lights have gone out by themselves
    protected override void OnDisable() => areLightsOn = false;

    protected override void UpdateLogic()
    {
        base.UpdateLogic();
        SwitchLights();
        SwitchJackpotTier();
    }

    void SwitchLights()
    {
        if (lightEffects is null || areLightsOn == shown) return;
        areLightsOn = shown;
        if (shown) lightEffects.SetLightAnimation();
        else lightEffects.ForceStopAllAnimations();
    }

    void SwitchJackpotTier()
    {
        if (Time.RealNow - lastChanged <= changeInterval) return;
        lastChanged = Time.RealNow;
        tier = tier == JACKPOT_TIER.EPIC ? JACKPOT_TIER.STANDARD : tier + 1;
        headerSprite.sprite = TitleOf(tier);
        forcedUIUpdate();
    }
}
