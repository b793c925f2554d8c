namespace Brightwin;

/// <summary>The player's tier and level in the dock, with a badge for the gifts and perks that wait behind it.</summary>
public sealed class VipLobbyButton : FrameSkipper
{
    int shownLevel;

    public FeatureButtonFace face;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var waiting = VipGifts.Current.WaitingCount + VipTierPerks.Current.Waiting;
        face.ShowBadge(waiting);
        face.Pulse(waiting > 0);

        var level = VipHandler.GetVIPLevel();
        if (level == shownLevel) return;

        // a boost opens machines as it begins, and closes them as it ends
        if (shownLevel != 0) MachineStateManager_03.Instance?.OnCheckMachineButtonStates();
        shownLevel = level;
        face.medal.sprite = VipTiersSprite.NameOf(VipTiers.GetTierNameFromVipLevel(level));
        face.caption?.text = VipTexts.Level(level);
    }
}

/// <summary>The time left of a status boost, in the lobby's top menu.</summary>
public sealed class VipStatusBoostLobbyButton : TimedTopMenuButton
{
    public Label timerLabel;

    protected override void UpdateLogic()
    {
        // the boost of a weekend has its own button
        var runs = VipHandler.IsStatusBoostLTOActive && !Perks.IsOn(BenefitType.StatusBoost);
        SetActiveStateAndHanldeGrid(runs);
        if (runs) timerLabel.text = VipTexts.BoostTimeLeft;
    }
}

/// <summary>Lets its label count down to the end of the status boost.</summary>
public sealed class VipStatusBoostTimer : FrameSkipper
{
    public bool withDays;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic() => Get<Label>()!.text = withDays ? VipTexts.BoostDaysLeft : VipTexts.BoostTimeLeft;
}

/// <summary>Marks a machine of the lobby that belongs to a VIP level: with a lock and that level, or with the medal once it is open.</summary>
public sealed class MachineVipBadge : MachineDisplay
{
    public SceneObject c_vipLeftLockSquare, c_vipBadge;
    public Label vipLevelValueLabel;

    public override void onUpdate(MachineStateManager_03.MachineButtonState state)
    {
        c_vipLeftLockSquare.SetActive(state == MachineStateManager_03.MachineButtonState.lockedVipLevel);
        c_vipBadge.SetActive(state is MachineStateManager_03.MachineButtonState.vipLevelAvailable or MachineStateManager_03.MachineButtonState.vipAvailable);
        if (LevelManager.getLevelDefinition(machineName, false) is { } level) vipLevelValueLabel.text = VipTexts.Level(level.vipReqLevel);
    }
}
