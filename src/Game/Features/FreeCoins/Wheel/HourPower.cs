namespace Brightwin;

/// <summary>What shortens the wait for the wheel's free spin: three hours for three days after a purchase, two with the perk.</summary>
public static class HourPower
{
    const int POWER_UP_DURATION = 259_200, POWER_UP_PERIODIC_INTERVAL = 10_800, TWO_HOUR_PWR_UP_INTERVAL = 7_200;

    /// <summary>The record of a player who never bought has a date of purchase, too.</summary>
    public static bool IsPowerUpActivated => App.Player.NumPurchase > 0 && PowerTimeRemaining > TimeSpan.Zero;

    /// <summary>Negative once it is over.</summary>
    public static TimeSpan PowerTimeRemaining => App.Player.last_purchase.AddSeconds(POWER_UP_DURATION) - DateTimeCheat.UtcNow;

    public static bool Is2HourPowerLTOActive => TimedSalesHandler.Instance.IsTimedSaleActive(SaleType.TimedSale16_2hourPower);

    public static int periodicIntervalSeconds =>
        Is2HourPowerLTOActive ? TWO_HOUR_PWR_UP_INTERVAL : IsPowerUpActivated ? POWER_UP_PERIODIC_INTERVAL : Economy.periodicIntervalSeconds;
}

/// <summary>Shows which power runs and how long it has left, or that none does.</summary>
public sealed class HourPowerDisplay : FrameSkipper
{
    public SceneObject powerGroup;
    public Label? powerLabel, timerLabel;

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        powerGroup.SetActive(HourPower.IsPowerUpActivated || HourPower.Is2HourPowerLTOActive);
        powerLabel?.text = Localization.Localize(HourPower.Is2HourPowerLTOActive ? "power_2hr" : "power_3hr");
        timerLabel?.text = TimeTool.FormatTimeRemainingHour(HourPower.Is2HourPowerLTOActive
            ? TimedSalesHandler.Instance.GetRemainingTimeForLTO(SaleType.TimedSale16_2hourPower)
            : HourPower.PowerTimeRemaining);
    }
}

/// <summary>The power that a purchase has brought, on its receipt.</summary>
public sealed class RecieptSection3hrPwr : ReceiptSection
{
    public override bool ShowReceipt(PurchaseModel purchased) => HourPower.IsPowerUpActivated;
}

/// <summary>Explains the power of a purchase.</summary>
public sealed class ThreeHourPowerWindow : Component, HasSample
{
    public void FillWithSample() => (App.Player.NumPurchase, App.Player.last_purchase) = (1, DateTimeCheat.UtcNow.AddHours(-9));
}
