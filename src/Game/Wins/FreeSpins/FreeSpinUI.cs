namespace Brightwin;

/// <summary>
/// Leads the player through a round of free spins: the prize and the start window, the count of spins and winnings, and
/// the results. The machine has drawn everything before; this only shows it and holds the spin controller back meanwhile.
/// </summary>
public sealed partial class FreeSpinUI : MonoSingleton<FreeSpinUI>
{
    const string EndingOverlay = "FreeSpinUI.EndFreeSpinDelayed";

    /// <summary>What a machine type without a definition of its own gets.</summary>
    public MachineTypeDefinition? fallbackMachineTypeDefinition;

    public FreeSpinStartBar? freeSpinStartBar;
    public FreeSpinStatusBar? freeSpinStatusBar;
    public FreeSpinStatusUI? freeSpinStatusUI;
    public FreeSpinResults? freeSpinResults;

    /// <summary>Announces spins that were won in addition.</summary>
    public WinMessage? additionalSpinsMessage;
    public BonusStarsBar? bonusStarsBar;
    public FreeSpinFlyingStarsPanel? flyingStarParent;
    public ChestPickerUI? chestPicker;
    public FreeSpinLockedSymbolsIndicator? respinLockedSymbolsIndicator;

    CurrencyStatView? playerCurrencyStatView;

    public FreeSpinStatus status { get; set; }

    static SlotsEngine slotsEngine => SlotsEngine.Instance;

    static SlotMachine Machine => slotsEngine.machine;

    /// <summary>Changes the state of the round. The end of a round lets the spin controller go on.</summary>
    public void SetFreeSpinStatus(FreeSpinStatus to)
    {
        status = to;
        if (to == FreeSpinStatus.Disabled) slotsEngine.RemoveOverlay(EndingOverlay);
    }

    protected override void InitMonoSingleton()
    {
        CreateWindows();
        NotificationCenter.Observe(this, "OnSpinStarted");
        freeSpinStartBar ??= GetFreeSpinWindow<FreeSpinStartBar>();
        freeSpinStatusBar ??= GetFreeSpinWindow<FreeSpinStatusBar>();
        freeSpinStatusUI ??= GetFreeSpinWindow<FreeSpinStatusUI>();
        freeSpinResults ??= GetFreeSpinWindow<FreeSpinResults>();
        additionalSpinsMessage ??= GetFreeSpinWindow<WinMessage>();
        bonusStarsBar ??= GetFreeSpinWindow<BonusStarsBar>();
        flyingStarParent ??= GetFreeSpinWindow<FreeSpinFlyingStarsPanel>();
        chestPicker ??= GetFreeSpinWindow<ChestPickerUI>();
        respinLockedSymbolsIndicator ??= GetFreeSpinWindow<FreeSpinLockedSymbolsIndicator>();
    }

    void CreateWindows()
    {
        var definition = MachineTypeDefinition.Current;
        if (definition is null)
        {
            Log.Error($"{Machine.type} MachineTypeDefinition not found, add one to Resources/prefabs/MachineTypeDefinitions when you get a chance! Falling back to creating all possible FreeSpinUIs...");
            definition = fallbackMachineTypeDefinition;
        }
        if (definition is null) return;

        foreach (var template in definition.freeSpinUIPrefabs) Create(template);
        if (definition.freeSpinStatusUI is { } second) freeSpinStatusUI = Create(second).Get<FreeSpinStatusUI>();
    }

    SceneObject Create(Template template)
    {
        var original = template.Original;
        var made = template.Copy(Object);
        (made.LocalPosition, made.LocalRotation, made.LocalScale) = (original.LocalPosition, original.LocalRotation, original.LocalScale);
        made.SetLayer(Object.Parent == null ? Object.Layer : Object.Parent.Layer);
        made.Name = template.Name;
        return made;
    }

    /// <summary>The last component of that kind on this object or below it.</summary>
    T? GetFreeSpinWindow<T>() where T : Component => Object.GetAllBelow<T>(withInactive: true).LastOrDefault();

    protected override void OnStart()
    {
        freeSpinStatusBar?.Object.SetActive(false);
        playerCurrencyStatView = Find.Tagged("PlayerCreditsStatView")?.Get<CurrencyStatView>();
        if (playerCurrencyStatView == null)
            Log.Error("Didn't find object with tag 'PlayerCreditsStatView', please tag the main player's currency stat view with this tag. Have a nice day.");
        CallLater(nameof(ShowElementsOfMachine), 0);
    }

    void ShowElementsOfMachine()
    {
        foreach (var element in Object.GetAllBelow<FreeSpinUIElement>(withInactive: true)) element.Object.SetActive(element.BelongsHere);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        isStarting = false;
    }

    void OnSpinStarted()
    {
        pickedPrizeThisSpin = false;
        if (status == FreeSpinStatus.WaitingForUserToStartFreespins) status = FreeSpinStatus.InProgress;
    }

    static void HideControls()
    {
        if (GameControlUI.Instance is not { } controls) return;
        controls.HideAllControls();
        controls.LockAllStatusBars(true);
    }

    /// <summary>Brings back the bars around the reels.</summary>
    internal static void ShowControls()
    {
        if (GameControlUI.Instance is not { } controls) return;
        controls.LockAllStatusBars(false);
        controls.ShowAllControls();
    }

    /// <summary>Keeps the balance still, or lets it catch up with what was won.</summary>
    internal void HoldBalance(bool hold)
    {
        if (playerCurrencyStatView != null) playerCurrencyStatView.HoldDisplayValue(hold);
    }
}
