/*
 * Takes a completed purchase through a fixed chain of reports. ProcessPurchase lets each token
 * through once, adds to the player's purchased credits and runs the steps of events in order:
 * revenue, the "Transaction" event, events by place, then milestones. TrackTransaction in turn
 * runs parts, whose steps write into one shared dictionary, so a later step can replace a key set
 * by an earlier one. The steps read both the purchase and the player, and several sums hold only
 * if the player's balance and totals already include this purchase.
 */
using System.Globalization;
using static Brightwin.TrackerPurchasePoints;
using Facts = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Reports each purchase once: its revenue, all that is known of it, and the milestones that it passes.</summary>
public static class TrackingHandler
{
    /// <summary>What "Transaction" tells; ReportParts has the list.</summary>
    internal static readonly StepTable<PurchaseModel, Facts> parts = new("a purchase is reported");

    /// <summary>The events of a purchase.</summary>
    static readonly StepTable<PurchaseModel, NativePurchase> events = new("the events of a purchase", TrackCharge, TrackTransaction, TrackSpecificGameLogic, TrackAdjustPurchaseEvents);

    /// <summary>Dollars spent in all.</summary>
    static readonly IReadOnlyList<int> thresholds = [50, 100, 500, 1000];

    /// <summary>
    /// AddOffer uses this to choose which purchases carry details of an offer. Points that carry
    /// only some of them are named there and not here.
    /// </summary>
    public static bool IsSale(TrackerPurchasePoints point) => point is Sale_Lobby or Sale_Game or Respin_Freespin or Perk_Banner
        or Auto_Sale_Popup_Lobby or Auto_Sale_Popup_Game or Sale_Club or Renew_Perk or Perk_Banner_Renew or VIPStatusTier_Status_Boost;

    internal static void ProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        // A pending purchase leaves before its token is stored, so a later call can still report
        // it once it is complete.
        if (handler.currentNativePurchase is not { IsPending: false } native || App.Purchases.IsTracked(native.Token)) return;

        // Stored before anything is sent, so a step that fails cannot lead to a second report. It
        // also comes before the check of reporting: a purchase handled while reporting is off is
        // turned away by later calls too.
        App.Purchases.AddTracked(native.Token);
        if (!App.Tracker.IsReporting) return;

        App.Player.Properties.CreditsPurchased += Collected(purchase);
        events.Run(purchase, native);
    }

    /// <summary>
    /// Leaves out the rebuy bonus, which AddGoods subtracts by itself when it works out the earlier
    /// balance.
    /// </summary>
    static decimal Collected(PurchaseModel purchase) => purchase.Credits + purchase.VipAddedCredits;

    static void TrackCharge(PurchaseModel purchase, NativePurchase native)
    {
        // Without the invariant culture, "/" would become the date separator of the device's own
        // culture.
        App.Tracker.superProperty(Events.MOST_RECENT_PURCHASE, DateTimeCheat.UtcNow.ToString("MM/dd/yyyy", CultureInfo.InvariantCulture));
        var price = Json.TextOf(purchase.SalePrice);
        App.Tracker.increment(Events.LIFETIME_REVENUE, price);
        App.Tracker.peopleIncrement(Events.LIFETIME_REVENUE, price);
        App.Tracker.trackCharge(purchase.SalePrice, native);
    }

    static void TrackTransaction(PurchaseModel purchase, NativePurchase native)
    {
        var facts = new Facts();
        parts.Run(purchase, facts);
        App.Tracker.track(Events.TRANSACTION, facts);
    }

    /// <summary>
    /// The place is part of the event's name, so each machine has its own pair of events; with no
    /// last level the name ends in "Lobby".
    /// </summary>
    static void TrackSpecificGameLogic(PurchaseModel purchase, NativePurchase native)
    {
        var place = LevelManager.LastLevel?.levelName ?? "Lobby";
        // Rounded up to whole dollars: 4.99 is reported as 5. The purchase event below keeps the
        // exact price.
        App.Tracker.track("Location Purchase Cash Spent " + place, new() { ["Amount"] = (int)MathF.Ceiling(purchase.SalePrice) });
        App.Tracker.track("Location Purchase Count " + place, new() { ["Amount"] = 1 });
        App.Tracker.track(Events.PURCHASE_CREDITS, new() { ["Item Purchased"] = purchase.Sku, ["Dollars Spent"] = purchase.SalePrice, ["Quantity"] = purchase.Credits });
    }

    /// <summary>
    /// NumPurchase and TotalPurchase must already count this purchase: the first one is recognised
    /// by a count of 1, and the total before it is found by subtracting the price.
    /// </summary>
    static void TrackAdjustPurchaseEvents(PurchaseModel purchase, NativePurchase native)
    {
        var (player, price) = (App.Player, purchase.SalePrice);
        if (player.NumPurchase == 1) App.Tracker.track(Events.FIRST_PURCHASE);
        if (player.NumPurchase == 2) App.Tracker.track(Events.REPEAT_PURCHASER);

        // The price is matched by its digits alone, so the text 4.99 looks for "purchase_499". A
        // price without a registered name is only logged.
        var code = Json.TextOf(price).Replace(".", "");
        if (TrackedNames.ForAttribution.Contains("purchase_" + code)) App.Tracker.track("purchase_" + code);
        else Log.Info("No adjust purchase event found containing purchase price of " + code);
        // One purchase may pass several thresholds. A total of 120 after a price of 80 was 40
        // before, so both 50 and 100 are reported.
        foreach (var threshold in thresholds)
            if (player.TotalPurchase > threshold && player.TotalPurchase - price < threshold) App.Tracker.track($"total_purchase_threshold_{threshold}");
    }

    internal static void AddGoods(PurchaseModel purchase, Facts facts)
    {
        facts["Price"] = purchase.SalePrice;
        facts["Amount"] = purchase.Credits;
        facts["Credit Amount from VIP"] = purchase.VipAddedCredits;
        facts["Total Credits Collected"] = Collected(purchase);
        facts["VIP Points Earned"] = purchase.VipContribution;
        facts["VIP Points Gifted"] = purchase.VipFriendsGiftAmount;
        facts["Total VIP Points"] = App.Player.VipPonts;
        facts["Scratch Card Win"] = purchase.ScratchCardAmount > 0;
        facts["Package"] = purchase.Sku;
        facts["200_pct_bonus"] = purchase.ContainsInstruction(PurchaseCommands.Track_200_Percent_Sale);
        // Uses the totals stored before the purchase, as the player's own may have moved since.
        facts["1st_purchase"] = purchase.PrePurchaseUserInfo.total_purchase == 0;
        facts["Timestamp"] = StoredText.Of(DateTimeCheat.UtcNow);
        facts["Type"] = purchase.PurchaseType.ToString();
        facts["Roro Vazezor"] = purchase.ContainsInstruction(PurchaseCommands.RoroVazezorChallenge_More_Time);
        // Worked back from the present balance: 1500 credits now, less 300 collected and a rebuy
        // bonus of 200, gives 1000. The next fact is the balance stored beforehand, so the two can
        // be compared.
        facts["Previous Balance"] = App.Player.credits - Collected(purchase) - purchase.RebuyBonus;
        facts["Cached Previous Balance"] = purchase.PrePurchaseUserInfo.total_credits;
        facts["Client Version"] = DeviceIdPlugin.GetClientVersion();
    }

    internal static void AddLuck(PurchaseModel purchase, Facts facts)
    {
        // a large pack makes its buyer too rich for help
        var inBoostedRNG = (SlotsRNGGod.hasBoostedSpins || SlotsRNGGod.isInFTUX()) && SlotsRNGGod.isActiveAt(purchase.PrePurchaseUserInfo.total_credits);
        facts["In RNG"] = inBoostedRNG;
        // This key and "Lucky Day RNG" are present only when true, while the other facts here are
        // always written.
        if (inBoostedRNG && LevelManager.wasNewMachineBonus) facts["New Machine RNG"] = true;
        facts["Long Session"] = LongSessions.longSessionGained;
        if (LuckyDay.isLuckyDay) facts["Lucky Day RNG"] = true;
        facts["In RNG on Return"] = PlayerEngagement.earlySessionDesireSpins > 0;
    }

    internal static void AddEntryPoint(PurchaseModel purchase, Facts facts)
    {
        // The number of the enum member is sent, so renumbering the members would change what the
        // reports say.
        facts["Entry Point"] = (int)purchase.TrackerPurchasePoint;
        facts["Rebuy Bonus"] = purchase.ContainsInstruction(PurchaseCommands.Do_Rebuy_Bonus);
        facts["Rebuy Bonus Amt"] = purchase.RebuyBonus;
    }

    internal static void AddVipStatus(PurchaseModel purchase, Facts facts)
    {
        facts["VIP Status Natural"] = VipTiers.GetTierNameFromVipLevel(VipHandler.EarnedLevel).ToString();
        facts["VIP Status Boosted"] = VipTiers.GetTierNameFromVipLevel(VipHandler.GetVIPLevel()).ToString();
    }

    internal static void AddMachine(PurchaseModel purchase, Facts facts)
    {
        // Outside a machine the facts are left out altogether, and SlotMachine.Current is not
        // touched.
        if (!GameLevelLoadLogic.InGame) return;
        facts["Machine"] = LevelManager.currentLevelName;
        facts["Machine Type"] = SlotMachine.Current.MathTypeName;
        facts["machine placement"] = LevelManager.Instance?.IndexOfMachineWithName(LevelManager.currentLevelName) ?? -1;
    }

    internal static void AddOffer(PurchaseModel purchase, Facts facts)
    {
        var point = purchase.TrackerPurchasePoint;
        // Changes the purchase itself, not just the facts, so whatever reads the modifier
        // afterwards sees the new name.
        if (point == Tournament_Jackpot_2nd_Chance && purchase.LTOModifier == "ksg_default") purchase.LTOModifier = "TourneyJackpot_2nd_Chance";
        if (IsSale(point) || point is Tournament_Jackpot_2nd_Chance or power_play_upsell)
        {
            // An empty modifier or the default sale type adds no key.
            if (purchase.LTOModifier != "") facts["LTO Modifier"] = purchase.LTOModifier;
            if (purchase.SaleType != SaleType.KSG_default_saletype) facts["Sale Type"] = purchase.SaleType.ToString();
        }
        if (IsSale(point) && purchase is { SaleType: SaleType.TimedSaleSS_VipLockedMachine, ExtraInfo: not "" }) facts["Vip Machine Purchased"] = purchase.ExtraInfo;
    }

    internal static void AddPrices(PurchaseModel purchase, Facts facts)
    {
        var point = purchase.TrackerPurchasePoint;
        if (purchase.TargetSalePrice > 0)
        {
            facts["LTO Initial Price"] = purchase.TargetSalePrice;
            facts["LTO Final Price"] = purchase.SalePrice;
        }
        // Shares its key with AddOffer, so whichever of the two steps runs later decides the sale
        // type. The order in parts matters here.
        if (purchase.ContainsInstruction(PurchaseCommands.CashBack_LastChance_Purchased)) facts["Sale Type"] = "CashBack_LastChance_Sale";
        // True for a renewal, false for the other membership points, and absent for any other
        // purchase.
        if (IsProMembership(point)) facts["Pro Membership Renew"] = point == Leagues_ProMembership_Renew;
    }

    internal static void AddPolicies(PurchaseModel purchase, Facts facts)
    {
        facts["NRNG High Balance"] = NonPayerPolicy.nrngRecentActive;
        facts["NRNG Non-Payer"] = NonPayerPolicy.npnrngRecentInEffect;
        // Missing knobs count as the old store.
        facts["New Store"] = App.Knobs?.useNewStore == true;
    }

    static bool IsProMembership(TrackerPurchasePoints point) => point is Leagues_ProMembership_Renew or Leagues_ProMembership_Bonus_Menu
        or Leagues_ProMembership_Score_Card or Leagues_ProMembership_My_Member or Leagues_ProMembership_Other_Member;
}
