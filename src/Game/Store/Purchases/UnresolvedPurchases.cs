namespace Brightwin;

/// <summary>The records of purchases that were begun and not granted, on the disk: what was offered outlives the program.</summary>
public sealed class UnresolvedPurchases
{
    const string PURCHASE_PREF_KEY = "iap_unresolved";

    /// <summary>Stores the purchase that begins, and waits for the disk: the service may sell before the next save.</summary>
    public void Begin(PurchaseModel purchase)
    {
        Prefs.SetString(PURCHASE_PREF_KEY, purchase.Serialize(indented: true));
        Prefs.Save();
    }

    /// <summary>Files a record under its token, where later purchases don't overwrite it.</summary>
    public void Keep(NativePurchase native, PurchaseModel purchase)
    {
        if (Prefs.HasKey(KeyOf(native))) return;
        Prefs.SetString(KeyOf(native), purchase.Serialize());
        if (Read(PURCHASE_PREF_KEY, native) is not null) Prefs.SetString(PURCHASE_PREF_KEY, "");
        PrefsSerializationManager.SavePlayerPrefs();
    }

    public bool IsKept(NativePurchase native) => Prefs.HasKey(KeyOf(native));

    /// <summary>The record under that token, else the one begun last if it is of that package.</summary>
    public PurchaseModel? Recover(NativePurchase native) => Read(KeyOf(native), native) ?? Read(PURCHASE_PREF_KEY, native);

    public void Forget(NativePurchase native) => Prefs.DeleteKey(KeyOf(native));

    static string KeyOf(NativePurchase native) => $"{PURCHASE_PREF_KEY}_{native.Token}";

    static PurchaseModel? Read(string key, NativePurchase native)
    {
        var text = Prefs.GetString(key);
        try
        {
            return text != "" && PurchaseModel.Deserialize(text) is { rewards: not null } read && read.Sku == native.Sku ? read : null;
        }
        catch (FormatException)
        {
            Log.Warn($"InAppPurchasesManager: failed to deserialize '{text}'");
            return null;
        }
    }
}
