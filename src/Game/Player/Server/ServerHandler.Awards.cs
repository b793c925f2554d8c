/*
 * Keeps the awards that wait to be cashed and turns each kind into what the player gets. Awards
 * come in through AddAward, through LoadAwards at the start and, out of a server reply, through
 * ProcessAwards, where TakeAward applies some kinds at once and lets the rest wait. CashOutAward
 * takes one off the list and pays it by way of GrantOf. The per-game list is the working copy;
 * StoreAwards writes it to Prefs and saves the player, so code that changes the list or grants
 * something has to end there.
 */
namespace Brightwin;

public sealed partial class ServerHandler
{
    const string awardKey = "awards_available";

    /// <summary>What features give for an award.</summary>
    internal static readonly KindTable<string, Action<decimal>> gifts = new("awards of the server");

    static readonly PerGame<List<Award>> currentAwards = new(() => []);

    /// <summary>What waits to be cashed.</summary>
    public static IReadOnlyList<Award> Awards => currentAwards.Value;

    public static void AddAward(Award award)
    {
        currentAwards.Value.Add(award);
        StoreAwards();
    }

    /// <summary>Grants the first waiting award of that id; an unknown id grants nothing.</summary>
    public static void CashOutAward(string id)
    {
        var at = currentAwards.Value.FindIndex(award => award.id == id);
        if (at < 0) return;
        using var write = Prefs.InOneWrite();
        var award = currentAwards.Value[at];
        // Taken out before it is paid: should the grant itself store the list, this award is no
        // longer in it, and a grant that throws leaves nothing behind to cash again.
        currentAwards.Value.RemoveAt(at);
        try
        {
            CashAward(award);
        }
        catch (Exception e)
        {
            // it would fail again at every start
            Log.Exception(e, $"{award} can't be cashed and is dropped");
        }
        StoreAwards();
    }

    /// <summary>Adds spins of the bonus wheel.</summary>
    public static void CashInChancesAward(int amount)
    {
        // A configuration that is missing or names no collect type counts as the bonus wheel. With
        // another type the chances are lost, as the callers don't keep them.
        if (App.Configuration?.appConfig.bonusCollectType is null or BonusCollectType.BonusWheel) gifts.Of("chances")(amount);
        else Log.Error("Attempting to award chances to a game that doesn't know what to do with chances. Nothing happening.");
    }

    public static void IncreaseVaultAward(decimal amount) =>
        NotificationCenter.Post(News.IncreaseVaultPrize, null, new() { ["amount"] = Bounds.Given(amount), ["isSpin"] = false, ["isAward"] = true });

    /// <summary>Whether an award of that kind gives the player anything. Nobody gives eggs any more, and no event takes tickets.</summary>
    public static bool Grants(string kind) => kind != EGGS && !kind.Contains("ticket") && GrantOf(kind) is not null;

    static void CashAward(Award award)
    {
        // an award takes nothing away: no receipt could tell the player
        if (award.amount > 0) GrantOf(award.kind)?.Invoke(award.amount);
    }

    /// <summary>
    /// Null for an unknown kind, which CashAward then passes over. The kind is parsed only when the
    /// grant runs, so Grants can ask without paying. All three ticket kinds share the gift
    /// "tickets".
    /// </summary>
    static Action<decimal>? GrantOf(string kind) => kind switch
    {
        CREDITS or KEYS or POWERUPS or EGGS => amount => RewardPlayer(EnumUtil.ParseEnum<Consumable>(kind), amount, "Award"),
        "chances" => static amount => CashInChancesAward(Bounds.Pieces(amount)),
        "vault" => IncreaseVaultAward,
        "tickets" or "special_ticket_01" or "special_ticket_02" => static amount => gifts.Of("tickets")(Bounds.Pieces(amount)),
        _ => null,
    };

    /// <summary>
    /// Chances don't wait over a restart: from a stored 500 credits and 3 chances, the credits go
    /// back on the list and the 3 chances are granted here.
    /// </summary>
    static void LoadAwards()
    {
        using var write = Prefs.InOneWrite();
        var granted = false;
        currentAwards.Value.Clear();
        foreach (var stored in StoredList(awardKey))
        {
            var read = new JsonDictionary(stored);
            var award = new Award(read.getString("id")!, read.getString("kind")!, read.getDecimal("amount"));
            if (!award.kind.Contains("chances"))
            {
                currentAwards.Value.Add(award);
                continue;
            }
            CashInChancesAward(Bounds.Pieces(award.amount));
            granted = true;
        }
        // Without this the stored chances would be granted again at the next load.
        if (granted) StoreAwards();
    }

    static void ProcessAwards(List<Dictionary<string, object?>> awards)
    {
        if (awards.Count == 0) return;
        using var write = Prefs.InOneWrite();
        foreach (var award in awards)
        {
            var read = new ServerRecord(award);
            // Commands come first because their "amount" is the command's text, not a number. A
            // "no_ads" without a readable amount still counts, as its amount is never used.
            if (read.TryText("kind", out var kind) && kind == "command") ServerCommands.Run(read.TryText("amount", out var command) ? command : "");
            else if (read.TryDecimal("amount", out var amount)) TakeAward(kind, amount);
            else if (kind == "no_ads") App.Player.no_ads = 2;
            else Log.Warn($"An award of the server can't be read and is left out: {Json.Serialize(award)}");
        }
        StoreAwards();
    }

    static void TakeAward(string kind, decimal amount)
    {
        var player = App.Player;
        switch (kind)
        {
            case "vault": IncreaseVaultAward(amount); break;
            case "chances": CashInChancesAward(Bounds.Pieces(amount)); break;
            case "no_ads": player.no_ads = 2; break;
            case "double_up" or "respin": gifts.Of(kind)(amount); break;
            // Only ever raises the points: a player with 500 who is sent 300 keeps 500.
            case "vip_points": player.VipPonts = Math.Max(player.VipPonts, Bounds.Whole(amount)); break;
            // The amount is in hundredths, so 1999 becomes 19.99. Unlike "vip_points" this
            // replaces the points, even by fewer, and works them out from the total just set; zero
            // or less clears both.
            case "total_purchase":
                player.TotalPurchase = Bounds.Real((float)Math.Max(amount, 0) / 100);
                player.VipPonts = amount <= 0 ? 0 : VipPrices.CalculateTotalVipPointsFromPrice(player.TotalPurchase);
                NotificationCenter.Post(News.UpdatePlayerVIPBar);
                NotificationCenter.Post(News.UpdateStore);
                break;
            // Added to the list directly, since ProcessAwards stores once after the whole batch.
            default: currentAwards.Value.Add(new(NewAwardId(), kind, amount)); break;
        }
    }

    internal static string NewAwardId()
    {
        var now = DateTimeCheat.UtcNow.ToLocalTime();
        return $"{now:yyyy-MM-dd}_{now.Millisecond}-{Chance.Range(0, 999_999_999)}";
    }

    /// <summary>Stores what still waits together with what was granted, so that neither is lost or comes twice.</summary>
    static void StoreAwards()
    {
        // LoadAwards reads these same three keys; a renamed one would lose what players have
        // stored.
        var list = currentAwards.Value.ConvertAll(award => new Dictionary<string, string>
        {
            ["id"] = award.id, ["amount"] = StoredText.Of(award.amount), ["kind"] = award.kind,
        });
        Prefs.SetString(awardKey, Json.Serialize(list));
        App.Player.SaveState(true);
    }

    static IEnumerable<Dictionary<string, object?>> StoredList(string key) =>
        (Json.Deserialize(Prefs.GetString(key, "[]")) as List<object?> ?? []).OfType<Dictionary<string, object?>>();

    /// <summary>The deliveries of a kind that have not come before.</summary>
    static List<Dictionary<string, object?>> Fresh(Dictionary<string, object?> user, string kind) =>
        (user.GetValueOrDefault(kind) as List<object?> ?? []).OfType<Dictionary<string, object?>>().Where(SentOnce.IsNew).ToList();
}
