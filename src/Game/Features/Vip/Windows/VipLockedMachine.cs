/*
 * Explains a machine that is locked by VIP level and offers ways to get there. AnswerTap opens the
 * window and passes the machine's name to Init, which fills in the texts and leaves the count of
 * missing points to UpdateLogic. The click handlers lead on to an offer, the store or the help,
 * and each closes this window.
 */
namespace Brightwin;

/// <summary>Says which VIP level opens a machine and how far the player is from it.</summary>
public sealed class VipLockedMachine : FrameSkipper, HasSample, HasEnd
{
    string machineName = "";

    public Texture tile;
    public Label nameLabel, vipLevelLabel, missingLabel;

    /// <summary>A late payment may open the machine.</summary>
    public bool IsOver => LevelManager.getLevelDefinition(machineName, false) is { IsVipLocked: false };

    internal static bool AnswerTap(MachineButton button)
    {
        // False leaves the tap to the caller. True claims it, even when no window came up to be
        // filled.
        if (button.machineRoot.currentState != MachineStateManager_03.MachineButtonState.lockedVipLevel) return false;
        ConnectionlessPopupManager.EnableWindow<VipLockedMachine>()?.Init(button.machineName);
        return true;
    }

    public void FillWithSample() => Init(LevelManager.GetRandomVipLockedMachineName()!);

    public void Init(string machineName)
    {
        if (LevelManager.getLevelDefinition(machineName, true) is not { } machine) return;

        // Must be set before UpdateLogic runs below, as that looks the machine up by this field.
        this.machineName = machineName;
        tile.picture = machineName + "_tile";
        nameLabel.text = Localization.Format("vip_machine_opens_at", machine.displayName);
        vipLevelLabel.text = VipTexts.Level(machine.vipReqLevel);
        UpdateLogic();
    }

    /// <summary>A late payment may bring points towards it.</summary>
    protected override void UpdateLogic()
    {
        if (LevelManager.getLevelDefinition(machineName, false) is not { } machine) return;
        // With 500 points required and 499 held, 1 is missing and the singular text is used; with
        // 400 held it is 100 and the plural.
        var missing = VipHandler.BenefitsOf(machine.vipReqLevel).req_points - VipHandler.TotalPlayerPoints;
        missingLabel.text = Localization.Format(missing == 1 ? "vip_machine_points_missing_singular" : "vip_machine_points_missing", missing);
    }

    void OnUnlockClicked()
    {
        SaleWindowManager.Instance?.ShowVipMachineOffer(machineName);
        Object.SetActive(false);
    }

    void OnEarnPointsClicked()
    {
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.VipTier_Lobby_Button;
        Object.SetActive(false);
        StoreController.ShowBuyWindow();
    }

    void OnHelpClicked()
    {
        ConnectionlessPopupManager.EnableWindow<VipHelpWindow>();
        Object.SetActive(false);
    }
}
