namespace Brightwin;

/// <summary>What shortens the wait for the wheel's free spin: three hours for three days after a purchase, two with the perk.</summary>
public static class HourPower
{
    const int POWER_UP_PERIODIC_INTERVAL = 10_800, TWO_HOUR_PWR_UP_INTERVAL = 7_200;

    static readonly TimeSpan duration = TimeSpan.FromDays(3);

    /// <summary>The record of a player who never bought has a date of purchase, too.</summary>
    public static bool IsPowerUpActivated => App.Player.NumPurchase > 0 && PowerTimeRemaining > TimeSpan.Zero;

    /// <summary>Negative once it is over.</summary>
    public static TimeSpan PowerTimeRemaining => PurchaseTimes.Left(duration, PurchaseTimes.Current.wheelPower);

    public static bool Is2HourPowerLTOActive => Perks.IsOn(SaleType.TimedSale16_2hourPower);

    public static int periodicIntervalSeconds =>
        Is2HourPowerLTOActive ? TWO_HOUR_PWR_UP_INTERVAL : IsPowerUpActivated ? POWER_UP_PERIODIC_INTERVAL : Economy.getPeriodicIntervalSeconds();
}

/// <summary>Shows the hours between free spins while either power shortens them.</summary>
public sealed class HourPowerBadge : FrameSkipper
{
    public SceneObject powerGroup;
    public Label hoursLabel;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        powerGroup.SetActive(HourPower.IsPowerUpActivated || HourPower.Is2HourPowerLTOActive);
        hoursLabel.text = Localization.Localize(HourPower.Is2HourPowerLTOActive ? "power_2hr_short" : "power_3hr_short");
    }

    /// <summary>A purchase's power is explained in the store, the perk among the perks.</summary>
    void Explain()
    {
        if (HourPower.Is2HourPowerLTOActive) ConnectionlessPopupManager.EnableWindow<LimitedTimePerksWindow>(queue: false);
        else Object.GetBelow<OpenStore>()!.Execute();
    }
}

/// <summary>Shows how long the power of a purchase has left, while it runs. The perk's time stands among the perks.</summary>
public sealed class HourPowerDisplay : FrameSkipper
{
    public SceneObject powerGroup;
    public Label timerLabel;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        powerGroup.SetActive(HourPower.IsPowerUpActivated);
        if (HourPower.IsPowerUpActivated) timerLabel.text = TimeTool.FormatTimeRemainingHour(HourPower.PowerTimeRemaining);
    }
}

/// <summary>The power that runs after a purchase, on its receipt; the perk comes first.</summary>
public sealed class RecieptSection3hrPwr : ReceiptSection
{
    public Label powerLabel, timerLabel;

    static bool IsOn => HourPower.IsPowerUpActivated || HourPower.Is2HourPowerLTOActive;

    public override bool ShowReceipt(PurchaseModel purchased) => IsOn;

    protected override void OnEnable() => CallLater(nameof(UpdateTimer), 0, 1);

    protected override void OnDisable() => CancelCalls();

    void UpdateTimer()
    {
        if (!IsOn)
        {
            Object.SetActive(false);
            if (Object.Parent?.Get<UIGrid>() is { } sections) sections.repositionNow = true;
            return;
        }
        var (name, left) = HourPower.Is2HourPowerLTOActive
            ? ("receipt_power_2hr", TimedSalesHandler.Instance.GetRemainingTimeForLTO(SaleType.TimedSale16_2hourPower))
            : ("receipt_power_3hr", HourPower.PowerTimeRemaining);
        powerLabel.text = Localization.Localize(name);
        timerLabel.text = TimeTool.FormatClock(left);
    }
}
