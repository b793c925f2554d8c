using System.Text;
using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>Owns the one sale that the player is offered at any moment: stores it, hands it out, and has the next one made when it ends.</summary>
public sealed class SalesHandler : DefaultHandler<SalesHandler>
{
    const string Key = "player_current_sale_v2", LegacyKey = "player_current_sale";

    readonly StringBuilder saleLogicLog = new("NEW SALE LOGIC LOG");
    Sale? currentSale, askedFor;
    DateTime lastLook;

    /// <summary>For staff: sales last a minute; sales come one kind after the other, and this is the place reached.</summary>
    public bool hackedTime, hackedProgression;
    public int hackedSale;

    public static bool IsEnabled => Perks.AreSold;

    /// <summary>The perks that this player can be offered today. Each has its line in <see cref="PerkLook"/>.</summary>
    public static IReadOnlyList<SaleType> GameTimedSalesPerks => [.. SaleMaker.Perks.Where(SaleMaker.IsOnOffer)];

    /// <summary>The perks on offer without the second chance in the card gamble, which is offered there.</summary>
    public static IReadOnlyList<SaleType> GameTimeSalesWithoutDoubleUp => [.. GameTimedSalesPerks.Where(perk => perk != TimedSale3_DoubleUp)];

    public static bool GameAllowsSale(SaleType type) => SaleMaker.IsOnOffer(type);

    /// <summary>A player who never bought has the reminder before him, or buys from it.</summary>
    public bool IsNonPurchaseSaleActive =>
        SalePrices.NonBuyer && (currentSale is { saleType: non_purchasers_reminder } || PurchaseIntentSale is { saleType: non_purchasers_reminder });

    /// <summary>The sale that the purchase in progress buys, or that was current as it began.</summary>
    public Sale? PurchaseIntentSale { get; private set; }

    /// <summary>The minutes that a sale lasts.</summary>
    public int GetExpirationTime => hackedTime ? 1 : SaleKnobs.SaleMinutes;

    public string GetSaleLogicLog => saleLogicLog.ToString();

    /// <summary>Null for a player who is too new for sales, and when there is nothing to offer.</summary>
    public Sale? GetCurrentSale()
    {
        if (!IsEnabled) return null;
        FollowClock();
        if (Holds(currentSale)) return currentSale;

        if (currentSale is { Valid: false }) LogSaleLogic("Current sale is invalid!");
        LogSaleLogic("Creating new sale instead of using:\n" + PrintSale(currentSale));
        CreateNewSale();
        return currentSale;
    }

    /// <summary>Drops the current sale; whoever asks next gets a new one.</summary>
    public void Clean() => currentSale = null;

    /// <summary>Drops the current sale for a new one. If that is the same again, it is no news to who has seen it.</summary>
    public void Reset()
    {
        var before = currentSale;
        Clean();
        if (GetCurrentSale() is { } sale && before is { seen: true, Valid: true } && (sale.saleType, sale.pricePoint) == (before.saleType, before.pricePoint)) NoteSeen(sale);
    }

    /// <summary>From now on the sale comes to the player only when he asks for it.</summary>
    public void NoteSeen(Sale sale)
    {
        sale.seen = true;
        if (sale.IsSeasonalSale) SeasonalSaleHandler.Of(sale.saleType).IsSeen = true;
        PersistCurrent();
    }

    /// <summary>For staff: an empty sale of that kind, which has ended already.</summary>
    public void CleanAndCreateNew(SaleType type) => currentSale = new() { saleType = type };

    /// <summary>Makes a sale of this kind the current one, if the player can have it; else the one that he has starts its time anew.</summary>
    /// <param name="pricePoint">One of the store's prices; any other leaves the choice to the usual rule.</param>
    public void ForceSpecificSale(SaleType type, float pricePoint = 0)
    {
        if (GetCurrentSale() is not { } present) return;

        var price = SalePrices.IsPricePoint(pricePoint) ? pricePoint : 0;
        // the jackpot offer goes back to its own price when it is next asked for
        if (price > 0 && present.IsSeasonalSale && present.saleType == type) SeasonalSaleHandler.PutAt(present, price);
        if (present.saleType == type && (pricePoint == 0 || pricePoint == present.pricePoint))
        {
            askedFor = present;
            PersistCurrent();
            return;
        }

        var sale = askedFor = SaleMaker.OfKind(type, price) ?? present;
        // a season keeps its own end
        if (!sale.IsSeasonalSale) sale.expirationTime = DateTimeCheat.UtcNow.AddMinutes(GetExpirationTime);
        MakeCurrent(sale, "FORCED SPECIFIC SALE:");
    }

    public void PersistCurrent()
    {
        if (currentSale is null) return;
        Prefs.DeleteKey(LegacyKey);
        Prefs.SetString(Key, RecordJson.Write(currentSale, indent: true));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Begins the purchase of a sale, which needn't be the current one any more.</summary>
    internal void Buy(Sale sale)
    {
        if (SalePrices.GetPurchaseIdBySale(sale) is { } id && PurchaseSale(id, sale)) PurchaseIntentSale = sale;
    }

    static bool PurchaseSale(string packageId, Sale sale)
    {
        var purchase = new PurchaseModel
        {
            InternalId = packageId,
            SaleType = sale.saleType,
            TargetSalePrice = sale.originalPrice,
            ExtraInfo = sale.extraInfo ?? "",
            Good = sale.good,
        };
        purchase.AddInstruction(PurchaseCommands.Process_Sale);
        // offers are tagged with a blank after each
        if (sale.IsLeagueSale) purchase.LTOModifier = "TimedSale19_LeaguePowerPlay ";
        return PurchaseProxy.Purchase(purchase);
    }

    /// <summary>A reminder has done its work with any purchase, also with one that comes late.</summary>
    internal static void PostProcessPurchase(PurchasesHandler handler, PurchaseModel purchase)
    {
        if ((Instance.PurchaseIntentSale ?? Instance.currentSale) is { IsReminder: true }) Instance.Reset();
    }

    internal static void ForgetIntent(PurchasesHandler handler, PurchaseModel purchase)
    {
        // a late purchase may arrive while another one waits for its answer
        if (!InAppPurchasesManager.inPurchaseIntent) Instance.PurchaseIntentSale = null;
    }

    protected override void AwakeLogic()
    {
        Object.Keep();
        currentSale = ParseCurrentSale();
        if (currentSale is { IsSeasonalSale: false }) currentSale.expirationTime = Moments.Mend(currentSale.expirationTime, SaleKnobs.LongestSale);
        NotificationCenter.Observe(this, nameof(OnPurchaseIntent), News.TrustingServerData, ServerHandler.ONSERVERIMPORTRESPONDED);
    }

    void OnPurchaseIntent() => PurchaseIntentSale = GetCurrentSale();

    void TrustingServerData() => Reset();

    void OnServerImportResponded() => Reset();

    /// <summary>When the clock is put back, a sale keeps the time that it had left.</summary>
    void FollowClock()
    {
        var now = DateTimeCheat.UtcNow;
        if (now < lastLook && currentSale is { IsSeasonalSale: false }) currentSale.expirationTime -= lastLook - now;
        lastLook = now;
    }

    bool Holds(Sale? sale)
    {
        if (sale is not { Valid: true } || !SaleMaker.Suits(sale)) return false;
        // the game of the week comes first, but takes nothing away that the player has just asked for
        if (sale != askedFor && sale.saleType != game_of_the_week && GameOfTheWeek.Instance is { isAvailableAndMustShow: true }) return false;
        return !sale.IsSeasonalSale || SeasonalSaleHandler.Of(sale.saleType).ProcessCurrentSale(sale);
    }

    void CreateNewSale()
    {
        var sale = hackedProgression ? SaleMaker.InStaffCycle(hackedSale++) : SaleMaker.Next();
        if (sale.expirationTime == default) sale.expirationTime = DateTimeCheat.UtcNow.AddMinutes(GetExpirationTime);
        MakeCurrent(sale, "New sale created:");
    }

    void MakeCurrent(Sale sale, string reason)
    {
        currentSale = sale;
        LogSaleLogic($"{reason}\n{PrintSale(sale)}");
        PersistCurrent();
    }

    void LogSaleLogic(string text) => saleLogicLog.Append('\n').Append((int)World.Current.RealNow).Append(": ").Append(text);

    static string PrintSale(Sale? sale) => sale is null ? "null" : $"{sale.saleType}\n{RecordJson.Write(sale, indent: true)}";

    static Sale? ParseCurrentSale()
    {
        try
        {
            if (Prefs.HasKey(LegacyKey)) return Sale.Decode(new(Json.Deserialize(Prefs.GetString(LegacyKey)) as Dictionary<string, object?>));
            return Prefs.HasKey(Key) ? RecordJson.Read<Sale>(Prefs.GetString(Key)) : null;
        }
        catch (FormatException e)
        {
            Log.Warn($"The stored sale can't be read and gives way to a new one. {e.Message}");
            return null;
        }
    }
}
