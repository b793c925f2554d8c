namespace Brightwin;

/// <summary>Says by how much wins are multiplied.</summary>
public sealed class FreeSpinsMultiplierLabel : Component
{
    /// <summary>Whether it follows the machine at every start of a spin.</summary>
    public bool refreshOnSpinStart = true;

    /// <summary>The label that is written; without one that of its own object.</summary>
    public Label? label;

    /// <summary>Hidden while wins count only once.</summary>
    public SceneObject? plate;

    decimal? multToShow;

    protected override void OnCreate()
    {
        if (label == null) label = Get<Label>();
        NotificationCenter.Observe(this, "OnSpinStarted", "RefreshMultiplier");
    }

    protected override void OnEnable() => RefreshLabel();

    void OnSpinStarted()
    {
        if (refreshOnSpinStart) RefreshLabel();
    }

    void RefreshMultiplier(Notification post)
    {
        multToShow = post.data?.GetValueOrDefault("mult") as decimal?;
        RefreshLabel();
    }

    void RefreshLabel()
    {
        var factor = multToShow ?? SlotsEngine.Instance.machine.shownMultiplier;
        if (label != null) label.text = "×" + factor.ToString("0.##");
        plate?.SetActive(factor > 1);
        multToShow = null;
    }
}

/// <summary>Shows after each spin whether wilds or other symbols are held.</summary>
public sealed class FreeSpinLockedSymbols : Component
{
    public SceneObject unlockedWild, unlockedHigh;
    public Label lockedIn;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinEnded");

    protected override void OnEnable() => Show(false, false);

    void OnSpinEnded()
    {
        var machine = SlotsEngine.Instance.machine;
        var held = ReelsManager.CellsOf(machine.symbolsLocked).Select(cell => machine.GetSymbol(cell.column, cell.row)).ToList();
        Show(held.Contains(SlotMachine.SYMBOL_WILD), held.Exists(static symbol => symbol != SlotMachine.SYMBOL_WILD));
    }

    void Show(bool wild, bool high)
    {
        unlockedWild.SetActive(wild);
        unlockedHigh.SetActive(high);
        lockedIn.Object.SetActive(wild || high);
    }
}

/// <summary>Holds the stars that fly during free spins, and knows a point that they pass.</summary>
public sealed class FreeSpinFlyingStarsPanel : Component
{
    public SceneObject flyingStarMidPoint;
}

/// <summary>Changes the background during free spins.</summary>
public sealed class FreeSpinBgDarker : BaseMachineAnimationEffects
{
    /// <summary>Lies over the background.</summary>
    public SceneObject BG;

    /// <summary>What else shows only during the round.</summary>
    public SceneObject[] GOInFreespin = [];

    protected override void Init() => SetFeeGoStatus(false);

    protected override void StartFreeSpin(Notification notification) => SetFeeGoStatus(true);

    protected override void OnCloseFreeSpinResults(Notification notification) => SetFeeGoStatus(false);

    void SetFeeGoStatus(bool on)
    {
        if (Find.Tagged("ReelBG") is { } scenery && scenery.Get<SetTextureBasedOnLevel>() is not { hasFeatureBackground: true })
            scenery.Get<Texture>()!.color = on ? Dusk(LevelManager.CurrentLevel.reelsBG) : Color.White;
        BG.SetActive(on);
        foreach (var also in GOInFreespin) also.SetActive(on);
    }

    // light of the reels' colour keeps the scenery's contrasts, which paint over it would veil
    static Color Dusk(Color reels)
    {
        const float paleness = 0.5f, brightness = 0.85f;
        var strongest = Math.Max(0.01f, Math.Max(reels.R, Math.Max(reels.G, reels.B)));
        return Color.Lerp(new Color(reels.R / strongest, reels.G / strongest, reels.B / strongest), Color.White, paleness) * new Color(brightness, brightness, brightness);
    }
}
