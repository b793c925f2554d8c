namespace Brightwin;

/// <summary>
/// Shows what a round of free spins has won. With "continue" the player's balance takes it in; a player who has the perk
/// can give the winnings back and play the round once more.
/// </summary>
public sealed class FreeSpinResults : Component
{
    public Label spinsResultsLabel;
    public Label amount;
    public Button continueButton;
    public ParticleSystem? continueEffect;
    public Waveform? particleSound;

    /// <summary>Shown only when the round has won something.</summary>
    public SceneObject? celebration;

    /// <summary>Plays the round once more; without it that is never offered.</summary>
    public Button? respinButton;

    /// <summary>Lays out the two buttons.</summary>
    public UIGrid? buttonsGrid;

    /// <summary>Marks that the player has the perk.</summary>
    public SceneObject? respinLTOIndicator;

    /// <summary>The round was replayed from this window.</summary>
    bool respinedThisSet;

    /// <summary>The winnings were taken back for a replay that hasn't begun.</summary>
    public bool deductedForRespin { get; private set; }

    static SlotMachine Machine => SlotsEngine.Instance.machine;

    static FreeSpinUI Round => FreeSpinUI.Instance!;

    static bool HasPerk => TimedSalesHandler.Instance.IsTimedSaleActive(SaleType.TimedSale4_Respin);

    bool AbleToRespin => respinButton != null && !respinedThisSet && Machine.freespinRetryCount < 1
        && ReelsManager.Instance is { currentmachineReelsHandler.OffersReplay: true } && TimedSalesHandler.Instance.IsFeatureEnabled;

    public void SetAmount(decimal won)
    {
        amount.text = won.ToString(Game.numberFormatInt);
        celebration?.SetActive(won > 0);
    }

    protected override void OnCreate()
    {
        continueButton.OnClick.Add(OnContinueClick);
        if (respinButton != null) respinButton.OnClick.Add(OnRespinClick);
    }

    protected override void OnEnable()
    {
        if (respinButton != null) respinButton.Object.SetActive(AbleToRespin);
        continueButton.Object.SetActive(true);
        continueButton.interactable = true;
        if (buttonsGrid != null) buttonsGrid.Reposition();
    }

    protected override void OnUpdate()
    {
        if (respinLTOIndicator != null) respinLTOIndicator.SetActive(HasPerk);
    }

    void OnContinueClick()
    {
        TryRestoreFreeSpin();
        Round.SetFreeSpinStatus(FreeSpinStatus.Disabled);
        FreeSpinUI.ShowControls();
        Round.HoldBalance(false);
        NotificationCenter.Post("UpdatePlayerStats", this);
        respinedThisSet = false;

        var won = Machine.totalFreespinPayout;
        WinValueDisplay.Instance?.UpdateWinLabel(WinValueDisplay.E_LABEL_TYPE.PRIMARY, won, "", "");
        if (won > 0 && continueEffect != null) continueEffect.Play();
        continueButton.interactable = false;
        NotificationCenter.Post("FreeSpinContinueClick", this);
        SlotsSoundManager.PlaySound(particleSound, "UI", false);
    }

    void OnRespinClick()
    {
        if (!HasPerk) return;
        deductedForRespin = true;
        Machine.DeductFreeSpinPayout();
        Replay();
    }

    void Replay()
    {
        respinedThisSet = true;
        Round.HoldBalance(false);
        deductedForRespin = false;
        Round.SetFreeSpinStatus(FreeSpinStatus.Disabled);
        PlayerScore.Instance?.UpdateCreditsDisplays();
        Machine.RetryFreespins();
        SlotsEngine.Instance.CancelSpinInvoke();
        ReelsManager.Instance?.ClearUIForRespin();
        Object.SetActive(false);
        Round.ShowFreeSpinWindow();
    }

    /// <summary>A purchase has failed. Only one that was to pay for the replay ends it.</summary>
    public void OnPurchaseFailed() => TryRestoreFreeSpin();

    /// <summary>Gives back what was taken for a replay.</summary>
    void TryRestoreFreeSpin()
    {
        if (!deductedForRespin) return;
        Machine.RestoreFreeSpinPayout();
        Round.SetFreeSpinStatus(FreeSpinStatus.Disabled);
        deductedForRespin = false;
    }
}
