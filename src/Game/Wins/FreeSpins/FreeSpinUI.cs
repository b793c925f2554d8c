using System.Collections;

namespace Brightwin;

/// <summary>
/// Leads the player through a round of free spins: the prize and the start window, the count of spins and winnings, and
/// the results. The machine has drawn everything before; this only shows it and holds the spin controller back meanwhile.
/// What a single machine does differently is up to its <see cref="MachineReelsHandler"/>.
/// </summary>
public sealed partial class FreeSpinUI : MonoSingleton<FreeSpinUI>
{
    /// <summary>The windows of every machine type that brings none of that kind.</summary>
    public Template<FreeSpinStartBar>? standardStartBar;
    public Template<FreeSpinStatusBar>? standardStatusBar;
    public Template<FreeSpinResults>? standardResults;
    public Template<WinMessage>? standardExtraSpins;

    public FreeSpinStartBar? freeSpinStartBar;
    public FreeSpinStatusBar? freeSpinStatusBar;
    public FreeSpinResults? freeSpinResults;

    /// <summary>Announces spins that were won in addition.</summary>
    public WinMessage? additionalSpinsMessage;
    public FreeSpinFlyingStarsPanel? flyingStarParent;
    public ChestPickerUI? chestPicker;
    public FreeSpinLockedSymbolsIndicator? respinLockedSymbolsIndicator;

    /// <summary>A second display, for machine types whose definition names one.</summary>
    public FreeSpinStatusUI? freeSpinStatusUI;

    /// <summary>Serves types without a definition, where they need one.</summary>
    public MachineTypeDefinition? fallbackMachineTypeDefinition;

    /// <summary>What shows only on certain machine types.</summary>
    List<FreeSpinUIElement> freeSpinUIElements = [];

    CurrencyStatView? playerCurrencyStatView;

    public FreeSpinStatus status { get; set; }

    static SlotsEngine slotsEngine => SlotsEngine.Instance;

    static MachineReelsHandler Handler => ReelsManager.Instance!.currentmachineReelsHandler;

    /// <summary>Changes the state of the round. The end of a round lets the spin controller go on.</summary>
    public void SetFreeSpinStatus(FreeSpinStatus to)
    {
        status = to;
        if (to == FreeSpinStatus.Disabled) ending?.Dispose();
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnSpinStarted, News.OnSpinEnded);
        var definition = FindDefinition();
        foreach (var template in definition?.freeSpinUIPrefabs ?? []) Create(template);
        if (definition?.freeSpinStatusUI is { } second) freeSpinStatusUI = Create(second).Get<FreeSpinStatusUI>();

        freeSpinStatusBar ??= OwnOr(standardStatusBar);
        freeSpinStartBar ??= OwnOr(standardStartBar);
        freeSpinResults ??= OwnOr(standardResults);
        additionalSpinsMessage ??= OwnOr(standardExtraSpins);
        flyingStarParent ??= GetFreeSpinWindow<FreeSpinFlyingStarsPanel>();
        chestPicker ??= GetFreeSpinWindow<ChestPickerUI>();
        respinLockedSymbolsIndicator ??= GetFreeSpinWindow<FreeSpinLockedSymbolsIndicator>();
    }

    MachineTypeDefinition? FindDefinition()
    {
        if (MachineTypeDefinition.Current is { } own) return own;
        if (fallbackMachineTypeDefinition is not null)
            Log.Error($"{SlotMachine.Current.type} MachineTypeDefinition not found, add one to Resources/prefabs/MachineTypeDefinitions when you get a chance! Falling back to creating all possible FreeSpinUIs...");
        return fallbackMachineTypeDefinition;
    }

    T? OwnOr<T>(Template<T>? standard) where T : Component => GetFreeSpinWindow<T>() ?? (standard is null ? null : Create(standard).Get<T>());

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
    public T? GetFreeSpinWindow<T>() where T : Component => Object.GetAllBelow<T>(withInactive: true).LastOrDefault();

    /// <summary>The nearest hidden object above another one, or null.</summary>
    public static SceneObject? FindInactiveParent(SceneObject below)
    {
        var above = below.Parent;
        while (above is { ActiveSelf: true }) above = above.Parent;
        return above;
    }

    protected override void OnStart()
    {
        freeSpinStatusBar?.Object.SetActive(false);
        playerCurrencyStatView = Find.Tagged("PlayerCreditsStatView")?.Get<CurrencyStatView>();
        if (playerCurrencyStatView == null)
            Log.Error("Didn't find object with tag 'PlayerCreditsStatView', please tag the main player's currency stat view with this tag. Have a nice day.");
        StartRoutine(SortElements());
    }

    IEnumerator SortElements()
    {
        yield return null;
        freeSpinUIElements = Object.GetAllBelow<FreeSpinUIElement>(withInactive: true);
        foreach (var element in freeSpinUIElements) element.Object.SetActive(element.IsOfThisMachine);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        isStarting = false;
        Screen.KeepAwake(this, false);
    }

    void OnSpinStarted()
    {
        pickedPrizeThisSpin = false;
        if (status == FreeSpinStatus.WaitingForUserToStartFreespins) status = FreeSpinStatus.InProgress;
        freeSpinStatusBar?.SetSpinWinLabel(0);
        RefreshStarsInBar();
        Handler.SpinStarted();
    }

    void OnSpinEnded()
    {
        var wasRespin = SlotMachine.Current.spinType == SpinType.RESPIN;
        var respinFollows = SlotMachine.Current.NextToken() == SpinType.RESPIN;
        Handler.SpinEnded();
        TellOfAddedSpins();
        if (respinFollows && !wasRespin) Handler.RespinsBegan();
        if (wasRespin && !respinFollows) Handler.RespinsEnded();
    }

    /// <summary>Takes away the bars around the reels until <see cref="ShowControls"/>.</summary>
    public static void HideControls()
    {
        if (GameControlUI.Instance is not { } controls) return;
        controls.HideAllControls();
        controls.LockAllStatusBars(true);
    }

    /// <summary>Brings back the bars around the reels.</summary>
    public static void ShowControls()
    {
        if (GameControlUI.Instance is not { } controls) return;
        controls.LockAllStatusBars(false);
        controls.ShowAllControls();
    }

    /// <summary>The balance stands still, mostly out of sight with its bar, until what was won has been told.</summary>
    public static bool HoldsBalance => Instance is { playerCurrencyStatView.holdDisplayValue: true };

    /// <summary>What the balance shows or is counting up to while a spin is told. Later it lacks only what a receipt or a reward's own display tells.</summary>
    internal static decimal? BalanceInSight(SlotsEngine engine) => WaitForWin.AreTurning || WinTelling.IsSpinWinUntold ? Instance?.playerCurrencyStatView?.tickUpLabel.targetValue : null;

    /// <summary>Keeps the balance still, or lets it catch up with what was won.</summary>
    public void HoldBalance(bool hold)
    {
        if (playerCurrencyStatView != null) playerCurrencyStatView.HoldDisplayValue(hold);
    }

    /// <summary>
    /// The bar with the balance has been away for a series of respins and is back. The balance counts in sight: together with the coins
    /// of a win that is still being told, or at once.
    /// </summary>
    public void ResumeBalance()
    {
        if (WinTelling.Instance is not ({ isComing: true } or { KeepsSeries: true })) ReleaseBalance(SlotMachine.Current.totalRespinPayout);
        else if (playerCurrencyStatView != null) playerCurrencyStatView.SetHoldDisplayValue(false);
    }

    /// <summary>
    /// Lets a balance that was held count up to what has been won as soon as the results have gone, for they cover it. Nobody else
    /// speaks meanwhile, and auto-spin lets the sum stand for a moment.
    /// </summary>
    public void ReleaseBalance(decimal won) => StartRoutine(CountInSight(won));

    IEnumerator CountInSight(decimal won)
    {
        using var telling = slotsEngine.HoldSpin("FreeSpinUI.CountInSight");
        if (won > 0) WinTelling.Instance?.AwaitBalance();
        while (freeSpinResults is { Running: true }) yield return null;

        if (won > 0) WinTelling.Instance?.TellBalance();
        HoldBalance(false);
        Wallet.ShowBalance();
        if (won > 0 && slotsEngine.HasState(SlotsEngine.State.AUTOSPIN | SlotsEngine.State.TURBOSPIN)) yield return Wait.Seconds(ReelsManager.SecondsOfSum);
    }
}
