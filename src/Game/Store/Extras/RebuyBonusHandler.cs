namespace Brightwin;

/// <summary>A purchase that soon follows another brings a quarter more.</summary>
public static class RebuyBonusHandler
{
    public const decimal REBUY_BONUS_MULT = 0.25m;
    public const int Hours = 25, Percent = (int)(100 * REBUY_BONUS_MULT);

    /// <summary>What a tapped reminder calls itself.</summary>
    public const string ReminderType = "18";

    const int expireTimeNotificationHours = 23;

    public static bool IsOpen => GetRebuyTimeRemaining() > TimeSpan.Zero;

    /// <summary>The time left as hours, minutes and seconds.</summary>
    public static string TimerText => TimeTool.FormatClock(GetRebuyTimeRemaining());

    public static TimeSpan GetRebuyTimeRemaining()
    {
        // the record of a player who has never bought may hold a recent date all the same
        if (App.Player.NumPurchase == 0 || App.Player.last_purchase > DateTimeCheat.UtcNow) return TimeSpan.Zero;
        var left = PurchaseTimes.Left(TimeSpan.FromHours(Hours), PurchaseTimes.Current.rebuyBonus);
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    /// <summary>Comes before the purchase is registered, which opens the next hours.</summary>
    public static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if (!(IsOpen || purchase.RebuyOffered) || purchase.Credits <= 0) return;

        purchase.RebuyBonus = Math.Round((purchase.Credits + purchase.VipAddedCredits) * REBUY_BONUS_MULT, MidpointRounding.AwayFromZero);
        purchase.AddInstruction(PurchaseCommands.Do_Rebuy_Bonus);
        Wallet.Pay(purchase.RebuyBonus, PurchasesHandler.Source, showIn: Wallet.ShownByCaller);
    }

    public static void ScheduleNotificationReminder(PurchasesHandler handler, PurchaseModel purchase) => LocalNotificationsPlugin.PostNotification(
        NotificationType.REBUY_BONUS,
        DateTimeCheat.UtcNow.AddHours(expireTimeNotificationHours),
        Localization.Localize("NM_DAILY_18"),
        new() { ["notification_type"] = ReminderType, ["expires"] = JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow.AddHours(Hours)) },
        officeHours: false);
}
