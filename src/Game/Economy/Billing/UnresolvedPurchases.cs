namespace Brightwin;

/// <summary>The records of purchases that were begun and not granted, on the disk: what was offered outlives the program.</summary>
public sealed class UnresolvedPurchases
{
    const string PURCHASE_PREF_KEY = "iap_unresolved";

    /// <summary>
    /// Stores the purchase that is to begin, and waits for the disk: the service may sell before the next save. When it can't be
    /// stored the answer is false, and it must not begin: what was offered would be lost with the game, and what was paid not.
    /// </summary>
    public bool TryBegin(PurchaseModel purchase)
    {
        Write([.. Unanswered(), purchase]);
        if (Prefs.SaveSecurely()) return true;
        Drop(purchase);
        return false;
    }

    /// <summary>Files a record under its token, where it waits for its payment.</summary>
    public void Keep(NativePurchase native, PurchaseModel purchase)
    {
        if (Prefs.HasKey(KeyOf(native))) return;
        Prefs.SetString(KeyOf(native), purchase.Serialize());
        Drop(purchase);
    }

    /// <summary>Forgets a purchase that was begun and came to nothing.</summary>
    public void Drop(PurchaseModel purchase)
    {
        Write(Unanswered().FindAll(begun => !begun.IsSameAs(purchase)));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>The record under that token, else the last one of its package that was begun before the order.</summary>
    public PurchaseModel? Recover(NativePurchase native)
    {
        if (Read<PurchaseModel>(KeyOf(native)) is { } kept && IsOf(native, kept)) return kept;
        var begun = Unanswered().FindAll(purchase => IsOf(native, purchase));
        // the service's clock may be another
        return begun.FindLast(purchase => purchase.BegunAt <= native.OrderedAt) ?? begun.LastOrDefault();
    }

    public void Forget(NativePurchase native) => Prefs.DeleteKey(KeyOf(native));

    static bool IsOf(NativePurchase native, PurchaseModel read) => read.rewards is not null && read.Sku == native.Sku;

    static string KeyOf(NativePurchase native) => $"{PURCHASE_PREF_KEY}_{native.Token}";

    /// <summary>The purchases whose outcome isn't known, the oldest first. An older version stored only one.</summary>
    static List<PurchaseModel> Unanswered() =>
        Prefs.GetString(PURCHASE_PREF_KEY).StartsWith('{') ? Read<PurchaseModel>(PURCHASE_PREF_KEY) is { } one ? [one] : [] : Read<List<PurchaseModel>>(PURCHASE_PREF_KEY) ?? [];

    static void Write(List<PurchaseModel> unanswered) => Prefs.SetString(PURCHASE_PREF_KEY, RecordJson.Write(unanswered));

    static T? Read<T>(string key) where T : class
    {
        var text = Prefs.GetString(key);
        if (text == "") return null;
        try
        {
            return RecordJson.Read<T>(text);
        }
        catch (FormatException)
        {
            Log.Warn($"InAppPurchasesManager: failed to deserialize '{text}'");
            return null;
        }
    }
}
