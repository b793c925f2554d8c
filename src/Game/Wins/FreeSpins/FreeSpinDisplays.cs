namespace Brightwin;

/// <summary>A second display of the round, which a machine type may bring beside the common bar.</summary>
public abstract class FreeSpinStatusUI : Component
{
    /// <summary>Where the coins of a win fly during the round; none for the common place.</summary>
    public virtual SceneObject? freeSpinCoinDestination => null;

    /// <summary>Slides the display out forwards and in backwards. One without is shown and ended at once.</summary>
    public virtual TweenPosition? spinHUDTween => null;

    public abstract void Show();

    public abstract void EndFreeSpin();

    public abstract void SetSpinsRemainingLabel(int count);

    public abstract void SetTotalWinLabel(decimal credits);
}

/// <summary>Marks what the round makes for itself from a template.</summary>
public sealed class FreeSpinPrefab : Component;

/// <summary>Shows its object only on certain machine types.</summary>
public sealed class FreeSpinUIElement : Component
{
    public List<MachineType> machineType = [MachineType.ReelsOne];

    public bool IsOfThisMachine => machineType.Contains(SlotMachine.Current.type);

    protected override void OnEnable()
    {
        if (!IsOfThisMachine) Object.SetActive(false);
    }
}

/// <summary>For staff: a tap on the count of free spins leaves only the last of them.</summary>
public sealed class FreeSpinsZeroCheat : Component
{
    protected override void OnStart() => Get<BoxCollider>()!.Enabled = CompanyDevices.CompanyDevice;

    void OnClick()
    {
        var machine = SlotMachine.Current;
        while (machine.NextToken() == SpinType.FREESPIN && machine.GetTokenCount(SpinType.FREESPIN) > 1) machine.DropToken();
        FreeSpinUI.Instance?.UpdateFreeSpinsRemaining();
    }
}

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
        NotificationCenter.Observe(this, News.OnSpinStarted, News.RefreshMultiplier);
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
        var factor = multToShow ?? ReelsManager.Instance?.currentmachineReelsHandler?.MultiplierOfWins ?? 1;
        if (label != null) label.text = factor.ToString("0.##") + "X";
        plate?.SetActive(factor > 1);
        multToShow = null;
    }
}

/// <summary>Shows after each spin whether wilds or other symbols are held.</summary>
public sealed class FreeSpinLockedSymbols : Component
{
    public SceneObject unlockedWild, unlockedHigh;
    public Label lockedIn;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinEnded);

    protected override void OnEnable() => Show(false, false);

    void OnSpinEnded()
    {
        var machine = SlotMachine.Current;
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

/// <summary>Gives the background another light during free spins.</summary>
public sealed class FreeSpinBgDarker : BaseMachineAnimationEffects
{
    /// <summary>Lies over the background.</summary>
    public SceneObject BG;

    /// <summary>What else shows only during the round.</summary>
    public SceneObject[] GOInFreespin = [];

    /// <summary>What the layer over the background is drawn with; none leaves it as its file says.</summary>
    public Material? BgMat;

    protected override void Init()
    {
        if (BgMat is not null && BG.Get<Texture>() is { } layer) layer.SharedMaterial = BgMat;
        SetFeeGoStatus(false);
    }

    protected override void StartFreeSpin(Notification notification) => SetFeeGoStatus(true);

    protected override void OnCloseFreeSpinResults(Notification notification) => SetFeeGoStatus(false);

    void SetFeeGoStatus(bool on)
    {
        BG.SetActive(on);
        foreach (var also in GOInFreespin) also.SetActive(on);
    }
}
