using static Brightwin.Machines.VedozoVivivovSlotMachine;

namespace Brightwin.Machines;

/// <summary>The panel that sells enhanced spins, counts them, and keeps auto-spin going until they are used up.</summary>
public sealed class VedozoVivivovSpins : FrameSkipper
{
    const float SecondsToAutoSpin = 1, SecondsToLookAgain = 0.3f, FlightSeconds = 0.6f, SinkSeconds = 0.4f, FirstIconScale = 0.3f;

    public Button activateBtn;
    public Label btnText, contentCoinsLabel, contentSpinRemainslabel;

    public SceneObject contentCoins, contentSpinRemains, coinGo, flyIconsRoot;

    /// <summary>One for each reel.</summary>
    public SceneObject[] flyIcons;

    VedozoVivivovSlotMachine machine;

    /// <summary>From a purchase, or the return to a package, until it is used up.</summary>
    bool onVedozoVivivovSpins;

    bool inSpinOrFreeSpin;

    static SlotsEngine Engine => SlotsEngine.Instance;

    bool HasSpinsLeft => machine.enhancedSpinsRemaining > 0;

    bool IsSpinning => inSpinOrFreeSpin || Engine.HasState(SlotsEngine.State.SPINNING);

    /// <summary>The last of a package is counted off as it starts, and still one of the ten until it ends.</summary>
    bool IsInPackage => HasSpinsLeft || (IsSpinning && machine.isEnhanced);

    // a spin that is paid already has its bet, which need not be the one that a package would be priced by
    bool CanSell => !IsSpinning && !SpinTournament.tournamentMode
        && machine.NextToken() is SpinType.NONE or SpinType.BONUS && machine.canBuyEnhancedSpins;

    protected override void OnStart()
    {
        if (Engine.machine is not VedozoVivivovSlotMachine current)
        {
            Object.SetActive(false);
            return;
        }
        machine = current;
        NotificationCenter.Observe(this, News.OnBetSelectionChange, News.OnSpinStarted, News.OnSpinEnded, News.OnFreeSpinsEnd, News.OnReelsInitialized, News.OnAutoSpinEnd);
        onVedozoVivivovSpins = HasSpinsLeft;
        UpdateStatus();
    }

    protected override void UpdateLogic() => UpdateStatus();

    public void OnActivateBtnClicked()
    {
        var hadSpins = HasSpinsLeft;
        if (CanSell) machine.PurchaseEnhancedSpins();
        UpdateStatus();
        if (hadSpins || !HasSpinsLeft) return;

        onVedozoVivivovSpins = true;
        NotificationCenter.Post(News.BetLockRefresh);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("VedozoVivivovSpinActivate"));
        FlyIcons();
        coinGo.SetActive(false);
        coinGo.SetActive(true);
        CallLater(nameof(KeepSpinning), SecondsToAutoSpin);
    }

    void FlyIcons()
    {
        flyIconsRoot.SetActive(true);
        foreach (var (reel, icon) in flyIcons.Index())
        {
            icon.LeaveCells();
            (icon.LocalPosition, icon.LocalScale) = (default, new(FirstIconScale));
            var middle = (BoardSpace.Over(reel, 1, icon) + BoardSpace.Over(reel, 2, icon)) / 2;
            icon.MoveTo(middle, FlightSeconds).Ease(Ease.QuadOut).Then(() => icon.StayOverBlock(new(reel, 1), new(reel, 2)));
            icon.ScaleTo(1, FlightSeconds).Then(() => icon.ScaleTo(0, SinkSeconds).Ease(Ease.BackIn).Then(() => flyIconsRoot.SetActive(false)));
        }
    }

    // a round of free spins goes on by itself, and a package waits for a player who goes home
    void KeepSpinning()
    {
        CancelCalls(nameof(KeepSpinning));
        if (!HasSpinsLeft || SpinTournament.tournamentMode || Engine.machine != machine || machine.NextToken() == SpinType.FREESPIN) return;
        if (Find.All<ButtonBackToMenu>().Any(button => button.wantsToLeave) || Engine.HasState(SlotsEngine.State.AUTOSPIN)) return;
        // under the pay table the tap that closes it would only end auto-spin
        if (ButtonAutoSpin.IsCovered)
        {
            CallLater(nameof(KeepSpinning), SecondsToLookAgain);
            return;
        }
        Game.StartAutoSpin();
        // who has given his last credits for the package is told so, as by a tap on SPIN
        var isJustBought = isVedozoVivivovSpinsClicked && machine.enhancedSpinsRemaining == SpinsOfPackage;
        if (isJustBought && !Engine.HasState(SlotsEngine.State.AUTOSPIN)) ReelsManager.Instance?.SpinButtonPressed();
    }

    void UpdateStatus()
    {
        contentSpinRemainslabel.text = Localization.Localize("spin_x_of_y", "SPIN {0} of 10")
            .Replace("{0}", (SpinsOfPackage - machine.enhancedSpinsRemaining).ToString())
            .Replace("{1}", SpinsOfPackage.ToString());
        SetCoinLabel();
        contentSpinRemains.SetActive(IsInPackage);
        contentCoins.SetActive(!IsInPackage);
        activateBtn.interactable = CanSell;
        btnText.text = IsInPackage ? Localization.Localize("ltp_active", "ACTIVE") : Localization.Localize("activate_upper", "ACTIVATE");

        if (HasSpinsLeft || IsSpinning || !onVedozoVivivovSpins) return;
        onVedozoVivivovSpins = false;
        Game.StopAutoSpin();
    }

    void SetCoinLabel() => contentCoinsLabel.text = MetricSystem.Abbreviate(machine.enhancedSpinsPrice, maxValueWithoutAbbr: 1000);

    void OnReelsInitialized()
    {
        NotificationCenter.Post(News.BetLockRefresh);
        CallLater(nameof(KeepSpinning), SecondsToAutoSpin);
    }

    void OnBetSelectionChange() => SetCoinLabel();

    void OnSpinStarted()
    {
        inSpinOrFreeSpin = true;
        UpdateStatus();
    }

    void OnSpinEnded()
    {
        inSpinOrFreeSpin = machine.NextToken() == SpinType.FREESPIN;
        UpdateStatus();
        KeepSpinning();
    }

    void OnFreeSpinsEnd() => inSpinOrFreeSpin = false;

    // whatever opens between two spins has ended it, and no spin's end would begin it again; who can't pay would only be told so once more
    void OnAutoSpinEnd()
    {
        if (!inSpinOrFreeSpin && machine.currentPlayPrice <= App.Player.credits) CallLater(nameof(KeepSpinning), SecondsToAutoSpin);
    }
}
