namespace Brightwin;

/// <summary>The bonus wheel in the lobby's dock: counts down to the free spin, and shows how many spins wait.</summary>
public sealed class BonusWheelButton : FrameSkipper
{
    public FeatureButtonFace face;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var left = BonusWheelManager.GetTimeUntilNextBonusWheelSpin();
        face.caption!.text = left > TimeSpan.Zero ? TimeTool.FormatTimeRemainingHour(left) : Localization.Localize("bonus_wheel_free_spin");
        face.ShowBadge(BonusWheelManager.NumberOfSpins);
        face.Pulse(BonusWheelManager.NumberOfSpins > 0);
    }

    void OnClick() => ConnectionlessPopupManager.EnableWindow<BonusWheelWindowV2>();
}
