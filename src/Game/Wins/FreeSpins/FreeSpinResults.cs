namespace Brightwin;

/// <summary>
/// Shows what a round of free spins has won. With "continue" the player's balance takes it in; a player who has the perk
/// can give the winnings back and play the round once more.
/// </summary>
public sealed class FreeSpinResults : Component
{
    const float ScaleForSale = 0.72f;

    /// <summary>What "continue" sets off; WinSteps has the lists.</summary>
    internal static readonly StepTable<FreeSpinResults, SlotMachine> continueSteps = new("free spins are collected");

    /// <summary>What has been given away of the winnings comes back before they are taken: the balance may be less than they are.</summary>
    internal static readonly StepTable<FreeSpinResults, SlotMachine> replayChosen = new("a replay is chosen");

    /// <summary>What a replay sets off once the winnings are taken back.</summary>
    internal static readonly StepTable<FreeSpinResults, SlotMachine> replaySteps = new("free spins are replayed");

    public Label spinsResultsLabel;
    public Label amount;
    public Button continueButton;
    public ParticleSystem? continueEffect;
    public Waveform? particleSound;

    /// <summary>Shown only when the round has won something.</summary>
    public SceneObject? celebration, coinPile;

    /// <summary>Plays the round once more, or offers the perk to a player who hasn't got it.</summary>
    public Button? respinButton;

    /// <summary>Lays out the two buttons.</summary>
    public UIGrid? buttonsGrid;

    /// <summary>Marks that the player has the perk.</summary>
    public SceneObject? respinLTOIndicator;

    /// <summary>Holds the button of the replay, which is smaller and has a price tag while it must be bought.</summary>
    public SceneObject? respinPlace, respinPriceTag;

    /// <summary>Says what the replay costs: the winnings, or a purchase before.</summary>
    public Label? respinNote;

    /// <summary>The round was replayed from this window.</summary>
    bool respinedThisSet;

    string giveUpText = "", buyText = "";

    /// <summary>The winnings were taken back for a replay that hasn't begun.</summary>
    public bool deductedForRespin { get; private set; }

    static FreeSpinUI Round => FreeSpinUI.Instance!;

    static bool HasPerk => Perks.IsOn(SaleType.TimedSale4_Respin);

    bool AbleToRespin => respinButton != null && !respinedThisSet && SlotMachine.Current.freespinRetryCount < 1
        && ReelsManager.Instance is { currentmachineReelsHandler.OffersReplay: true } && Perks.AreSold;

    public void SetAmount(decimal won)
    {
        amount.text = won.InFull();
        // a streak's total also counts the paid spin before it, whose win stays the player's
        var givenUp = SlotMachine.Current.roundWinnings;
        giveUpText = Localization.Localize(givenUp > 0 ? "replay_round_give_up" : "replay_round_for_nothing").Replace("{0}", givenUp.InFull());
        buyText = Localization.Localize("replay_round_buy");
        celebration?.SetActive(won > 0);
        coinPile?.SetActive(won > 0);
        if (won > 0) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinSound, SoundCaps.Win);
    }

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, nameof(OnPurchaseCompleted), nameof(OnPurchaseFailed));
        continueButton.OnClick.Add(OnContinueClick);
        if (respinButton != null) respinButton.OnClick.Add(OnRespinClick);
    }

    protected override void OnEnable()
    {
        if (respinButton != null) respinButton.Object.SetActive(AbleToRespin);
        continueButton.Object.SetActive(true);
        EnableButtons(true);
        if (buttonsGrid != null) buttonsGrid.Reposition();
    }

    void EnableButtons(bool work)
    {
        continueButton.interactable = work;
        respinButton?.interactable = work;
    }

    protected override void OnUpdate() => ShowPerk();

    void ShowPerk()
    {
        var isOwned = HasPerk;
        if (respinLTOIndicator != null) respinLTOIndicator.SetActive(isOwned);
        if (respinPriceTag != null) respinPriceTag.SetActive(!isOwned);
        if (respinPlace != null) respinPlace.LocalScale = new(isOwned ? 1 : ScaleForSale);
        if (respinNote != null) respinNote.text = isOwned ? giveUpText : buyText;
    }

    public void Collect() => continueSteps.Run(this, SlotMachine.Current);

    void OnContinueClick() => Collect();

    void OnRespinClick()
    {
        if (!HasPerk)
        {
            ShowSalesWindow();
            return;
        }
        // killed over it, the player has either the winnings or the round
        using var write = Prefs.InOneWrite();
        deductedForRespin = true;
        var machine = SlotMachine.Current;
        replayChosen.Run(this, machine);
        machine.DeductFreeSpinPayout();
        replaySteps.Run(this, machine);
    }

    static void ShowSalesWindow()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Respin_Freespin.OrInAdventure();
        SaleOffers.Show(SaleMoment.Replay);
    }

    /// <summary>The replay waits for another press: the player may have bought something else.</summary>
    public void OnPurchaseCompleted() => ShowPerk();

    /// <summary>A purchase has failed. Only one that was to pay for the replay ends it.</summary>
    public void OnPurchaseFailed() => TryRestoreFreeSpin();

    /// <summary>Gives back what was taken for a replay.</summary>
    void TryRestoreFreeSpin()
    {
        if (!deductedForRespin) return;
        SlotMachine.Current.RestoreFreeSpinPayout();
        Round.SetFreeSpinStatus(FreeSpinStatus.Disabled);
        deductedForRespin = false;
    }

    internal static void RestoreWinnings(FreeSpinResults results, SlotMachine machine) => results.TryRestoreFreeSpin();

    internal static void EndRound(FreeSpinResults results, SlotMachine machine) => Round.SetFreeSpinStatus(FreeSpinStatus.Disabled);

    internal static void ShowControls(FreeSpinResults results, SlotMachine machine) => FreeSpinUI.ShowControls();

    internal static void ReleaseBalance(FreeSpinResults results, SlotMachine machine) => Round.ReleaseBalance(machine.totalFreespinPayout);

    /// <summary>The winnings are given up. A streak goes on without the bars: the balance takes what it began with together with its replay.</summary>
    internal static void ReleaseBalanceForReplay(FreeSpinResults results, SlotMachine machine)
    {
        if (!machine.playsStreaks) Round.ReleaseBalance(0);
    }

    internal static void AllowNextReplay(FreeSpinResults results, SlotMachine machine) => results.respinedThisSet = false;

    internal static void TakeRound(FreeSpinResults results, SlotMachine machine) => RoundTotal.Take(machine, machine.roundWinnings);

    internal static void ShowRoundTotal(FreeSpinResults results, SlotMachine machine) =>
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, machine.totalFreespinPayout, "", "");

    internal static void PlayContinueEffect(FreeSpinResults results, SlotMachine machine)
    {
        if (machine.totalFreespinPayout > 0 && results.continueEffect != null) results.continueEffect.Play();
    }

    /// <summary>The window stays for a moment after "continue", and by then the round is collected.</summary>
    internal static void DisableButtons(FreeSpinResults results, SlotMachine machine) => results.EnableButtons(false);

    internal static void TellContinue(FreeSpinResults results, SlotMachine machine) => NotificationCenter.Post(News.FreeSpinContinueClick, results);

    /// <summary>A coin rings only where there are credits.</summary>
    internal static void PlayContinueSound(FreeSpinResults results, SlotMachine machine)
    {
        if (machine.totalFreespinPayout > 0) SlotsSoundManager.PlaySound(results.particleSound, SoundCaps.Feature, false);
    }

    internal static void NoteReplay(FreeSpinResults results, SlotMachine machine)
    {
        results.respinedThisSet = true;
        results.deductedForRespin = false;
        SlotsGameSessionEventTracker.CreditsEarnedDeduct(machine.roundWinnings);
    }

    internal static void QueueRoundAgain(FreeSpinResults results, SlotMachine machine)
    {
        machine.RetryFreespins();
        ReplayedRound.Current.givenUp = 0;
        ReplayedRound.Current.Save();
        machine.StoreState();
    }

    internal static void CancelNextSpin(FreeSpinResults results, SlotMachine machine) => SlotsEngine.Instance.CancelSpinInvoke();

    internal static void ClearReels(FreeSpinResults results, SlotMachine machine) => ReelsManager.Instance?.ClearUIForRespin();

    internal static void CloseResults(FreeSpinResults results, SlotMachine machine) => results.Object.SetActive(false);

    internal static void OpenRound(FreeSpinResults results, SlotMachine machine) => Round.ShowFreeSpinWindow();
}
