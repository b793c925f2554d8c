using System.Globalization;

namespace Brightwin;

/// <summary>What a link asks for. It is read whole before any of it is done, so a faulty link does nothing.</summary>
public sealed class DeeplinkPayload
{
    public const float UsualPromoPrice = 1.99f;

    const int UsualPerkMinutes = 60;
    const string WallPostType = "1001";

    /// <summary>Whoever writes a link may write an amount as "$1,000".</summary>
    static readonly NumberFormatInfo numbers = new() { CurrencySymbol = "$" };

    readonly JsonDictionary fields;

    /// <exception cref="FormatException">The text is no object, or a field is none of its kind.</exception>
    public DeeplinkPayload(string json)
    {
        fields = new(Json.DeserializeExactly(json) as Dictionary<string, object?> ?? throw new FormatException("Expected a JSON object."));
        Expires = Number("expires", long.MinValue, long.MaxValue);
        Promo = (SaleType?)Whole("promo", 0);
        PromoPrice = (float?)Number("promo_price", 0, int.MaxValue) ?? UsualPromoPrice;
        Perk = Whole("perk", -1) is { } perk and not -1 ? (SaleType)perk : null;
        PerkDuration = Whole("perk_duration", 0) ?? UsualPerkMinutes;
        AddReward(Consumable.credits, Number("credits", 0, Bounds.MostGiven));
        AddReward(Consumable.credits, Whole("tickets", 0));
        AddReward(Consumable.powerups, Whole("powerups", 0));
        if (OpenUrl is not null && !Browser.Accepts(OpenUrl)) throw new FormatException($"Expected a web address in \"url\", found \"{OpenUrl}\".");
    }

    /// <summary>The link works only the first time that this device sees this key. An empty one is none.</summary>
    public string? OneTimeKey => Text("onetimekey") is { Length: > 0 } key ? key : null;

    /// <summary>In seconds since 1970.</summary>
    public decimal? Expires { get; }

    public string? Referal => Text("ref");

    public SaleType? Promo { get; }

    public float PromoPrice { get; }

    public SaleType? Perk { get; }

    /// <summary>In minutes; 0 for as long as such a perk usually lasts.</summary>
    public int PerkDuration { get; }

    /// <summary>A machine, by its name in the catalogue.</summary>
    public string? Scene => Text("scene");

    public string? NotificationType => Text("notification_type") ?? Text("rpn");

    public bool IsRemotePush => fields.Contains("rpn");

    public bool AsksForWall => Text("notification_type") == WallPostType;

    public string? OpenUrl => Text("url");

    /// <summary>A window, by its class.</summary>
    public string? Monolith => Text("monolith");

    public List<ConsumableAmountPair> Rewards { get; } = [];

    public string? Text(string key) => fields.getString(key, null);

    void AddReward(Consumable kind, decimal? amount)
    {
        if (amount is > 0 and var given) Rewards.Add(new(kind, given, ReceiptType: ReceiptType.GIFT));
    }

    int? Whole(string key, int least) => Number(key, least, Bounds.MostPieces) switch
    {
        null => null,
        { } number when decimal.IsInteger(number) => (int)number,
        _ => throw new FormatException($"Expected a whole number in \"{key}\", found \"{Text(key)}\"."),
    };

    decimal? Number(string key, decimal least, decimal most)
    {
        if (Text(key) is not { } text) return null;
        return decimal.TryParse(text, NumberStyles.Any, numbers, out var number) && number >= least && number <= most
            ? number
            : throw new FormatException($"Expected a number from {least} to {most} in \"{key}\", found \"{text}\".");
    }
}
