namespace Brightwin;

/// <summary>Shows the player's credits. The number runs up to a higher balance with light and sparks, and jumps to a lower one.</summary>
public sealed class CurrencyStatView : Component
{
    /// <summary>Marks the display that belongs to the scene.</summary>
    public const string Tag = "PlayerCreditsStatView";

    const int SparksPerStep = 2;

    /// <summary>The number; empty = the one on or below the object.</summary>
    public TickUpLabel? tickLabel;

    /// <summary>Follows the balance by itself.</summary>
    public bool updateByMessage = true;

    /// <summary>Where coins fly to; empty = the display itself.</summary>
    public SceneObject? coinsFlyPos;

    /// <summary>Play while the number runs up.</summary>
    public TweenAlpha[] highlights = [];
    public ParticleSystem? particleFlash;

    bool bottomUIHidden, resume;

    /// <summary>While true the display keeps its number, whatever the balance does.</summary>
    public bool holdDisplayValue { get; private set; }

    public SceneObject CoinsTarget => coinsFlyPos == null ? Object : coinsFlyPos;

    public TickUpLabel tickUpLabel
    {
        get
        {
            if (tickLabel == null) tickLabel = Object.GetBelow<TickUpLabel>(withInactive: true) ?? Object.Add<TickUpLabel>();
            return tickLabel;
        }
    }

    /// <summary>Planned seconds of the count in progress; 0 when none runs.</summary>
    public float GetTickTimeLeft() => tickUpLabel.GetCountUpTimeLeft();

    public void RefreshLabel(TickOptions options) => tickUpLabel.TickTo(App.Player.credits, Game.numberFormatInt, options);

    public void ForceUpdate() => RefreshLabel(TickOptions.Instant);

    /// <summary>Shows this number, whatever the balance is.</summary>
    public void ForceValue(decimal value) => tickUpLabel.TickTo(value, Game.numberFormatInt, TickOptions.Instant);

    /// <summary>Holds the number, or lets it catch up with the balance.</summary>
    public void HoldDisplayValue(bool hold)
    {
        holdDisplayValue = hold;
        if (!hold) Follow();
    }

    public void StopAllLights()
    {
        if (particleFlash != null) particleFlash.Stop();
        foreach (var light in highlights) light.Reset();
    }

    protected override void OnCreate()
    {
        tickUpLabel.onTickUp += PlayAllLigts;
        NotificationCenter.Observe(this, "UpdatePlayerStats", "OnServerDataReceived", "OnHideBottomStatusBar", "OnShowBottomStatusBar");
    }

    protected override void OnEnable()
    {
        if (!holdDisplayValue && !resume) ForceUpdate();
        resume = false;
    }

    protected override void OnDisable() => resume = true;

    protected override void OnDestroy() => tickUpLabel.onTickUp -= PlayAllLigts;

    void UpdatePlayerStats() => Follow();

    void OnServerDataReceived() => Follow();

    void OnHideBottomStatusBar()
    {
        StopAllLights();
        bottomUIHidden = true;
    }

    void OnShowBottomStatusBar() => bottomUIHidden = false;

    void Follow()
    {
        if (updateByMessage && !holdDisplayValue) RefreshLabel(TickOptions.TickUpOnly);
    }

    void PlayAllLigts()
    {
        if (bottomUIHidden) return;
        foreach (var light in highlights)
        {
            if (light.Factor >= 1) light.Reset();
            light.PlayForward();
        }
        if (particleFlash != null) particleFlash.Emit(SparksPerStep);
    }
}
