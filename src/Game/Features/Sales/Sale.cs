using System.Globalization;
using System.Text.Json.Serialization;
using static Brightwin.SaleType;

namespace Brightwin;

/// <summary>One offer: its kind, the package that it is built on, when it ends and whether the player has seen it.</summary>
public class Sale
{
    const float MIN_PRICE_POINT = 1.99f;
    const int LegacyMinutes = 15;

    /// <summary>Names the purchase that was started from it.</summary>
    public string purchaseIntentId = "";

    public DateTime expirationTime;
    [JsonInclude] bool _seen;
    public DateTime lastSeen;
    public decimal amount;
    public SaleType saleType;
    public SaleWindowType saleWindowType = SaleWindowType.KSG_default_salewindow;

    /// <summary>No time at all.</summary>
    public readonly TimeSpan ZreroTimeSPan = TimeSpan.Zero;

    /// <summary>In dollars.</summary>
    public float pricePoint;

    /// <summary>The place of its credit pack in the catalogue; for the waterfall sale, the stage.</summary>
    public int packageIndex;

    /// <summary>For the offer of a VIP machine, that machine's name; for a second chance in the card gamble, the lost stake.</summary>
    public string? extraInfo;

    /// <summary>What it sells beside its pack, if that can be had only once.</summary>
    [JsonIgnore] public string good = "";

    /// <summary>The price that its window opened with.</summary>
    public float originalPrice;

    [JsonIgnore]
    public bool seen
    {
        get => _seen;
        set
        {
            _seen = value;
            if (value) lastSeen = DateTimeCheat.UtcNow;
        }
    }

    /// <summary>What the sales buttons count down, whatever is on sale.</summary>
    [JsonIgnore] public TimeSpan RemainingTimeSaleBtn => expirationTime - DateTimeCheat.UtcNow;

    /// <summary>The league's sale goes by the clock of its power play, which stands at zero while none runs.</summary>
    [JsonIgnore]
    public TimeSpan RemainingTime =>
        !IsLeagueSale ? RemainingTimeSaleBtn
        : LeaguesPowerPlay.enabled ? TimeSpan.FromSeconds(LeaguesManager.Instance?.PowerPlayRemainningTime ?? 0) : ZreroTimeSPan;

    /// <summary>It may be the current sale now.</summary>
    [JsonIgnore]
    public bool Valid => (saleType != game_of_the_week || GameOfTheWeek.Instance is { isAvailable: true })
        && !IsDeprecatedSale(saleType)
        && RemainingTimeSaleBtn > ZreroTimeSPan;

    [JsonIgnore] public bool IsTimedSale => saleType >= TimedSale1_Jackpot;

    /// <summary>One of the first ten perks; <see cref="IsPerkByType"/> knows them all.</summary>
    [JsonIgnore] public bool IsPerk => saleType is >= TimedSale1_Jackpot and <= TimedSale10_2xTournamentWinning;

    [JsonIgnore] public bool IsSeasonalSale => IsSeasonal(saleType);

    /// <summary>Invites to the store for the bonus on a first purchase, and sells nothing itself.</summary>
    [JsonIgnore] public bool IsInvitation => saleType == non_purchasers_reminder && packageIndex == 0;

    [JsonIgnore] public bool IsReminder => saleType is non_purchasers_reminder or vip_reminder;

    public bool IsLeagueSale => saleType == TimedSale19_LeaguePowerPlay;

    public static bool IsSeasonal(SaleType type) => type is >= SeasonalSale_ThanksGiving and < TimedSale1_Jackpot;

    public static bool IsDeprecatedSale(SaleType type) =>
        type is normal_sale or TimedSale2_Tournament or TimedSale5_UnlockMachines
            or (>= TimedSale11_2xClubChallengeContributions and <= TourneyJackpot_2nd_Chance);

    public static bool IsPerkByType(SaleType type) =>
        type is (>= TimedSale1_Jackpot and <= TimedSale10_2xTournamentWinning)
            or (>= TimedSale13_VipStatusBoost and <= TimedSale16_2hourPower)
            or TimedSale18_2xLevelBoost or TimedSale19_LeaguePowerPlay;

    /// <summary>Reads the older stored form, in which every value may be a text.</summary>
    public static Sale Decode(JsonDictionary stored)
    {
        DateTime DateOr(string key, DateTime otherwise) => StoredText.TryDate(stored.getString(key), out var date) ? date : otherwise;
        var sale = new Sale
        {
            purchaseIntentId = stored.getString("purchaseIntentId")!,
            amount = stored.getDecimal("amount"),
            saleType = (SaleType)stored.getInt("saleType"),
            seen = stored.getBool("seen"),
            pricePoint = Math.Max(stored.getFloat("minimumPriceToPurchase"), MIN_PRICE_POINT),
            packageIndex = stored.getInt("packageIndex"),
            saleWindowType = (SaleWindowType)stored.getInt("saleWindowType", (int)SaleWindowType.KSG_default_salewindow),
            extraInfo = stored.getString("extraInfo", null),
        };
        if (stored.Contains("expirationTime")) sale.expirationTime = DateOr("expirationTime", Time.UtcNow.AddMinutes(LegacyMinutes));
        if (stored.Contains("lastSeen")) sale.lastSeen = DateOr("lastSeen", Time.UtcNow);
        return sale;
    }

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"saleType: {saleType}, expirationTime: {expirationTime.ToLocalTime()}, purchaseIntentId: {purchaseIntentId}, amount: {amount} pricePoint {pricePoint} packageIndex {packageIndex}");

    /// <summary>This offer on the credit pack of another price.</summary>
    public Sale At(float price)
    {
        var copy = (Sale)MemberwiseClone();
        copy.pricePoint = price;
        copy.packageIndex = SalePrices.GetPackageIndexForSale(price);
        return copy;
    }
}
