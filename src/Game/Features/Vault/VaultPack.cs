using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>A package that a vault is sold as. All of it is stored with the vault.</summary>
public sealed record VaultPackage(string id, float price)
{
    /// <summary>What a weekly vault begins with, in first credit packs.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingDefault)] public decimal mult_prize { get; init; }

    /// <summary>The weekly vault's shares and bounds by package. Its tiers have taken their place.</summary>
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? contri_spin_low { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? contri_spin_high { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? contri_purchase { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? prize_range_min { get; init; }
    [JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)] public float? prize_range_max { get; init; }
}

/// <summary>One vault from its beginning until it is bought or ends, as it is stored.</summary>
public sealed class VaultPack : JsonSerializable<VaultPack>
{
    const string PREFS_PACK_INFO = "vault_pack_info";

    static readonly TimeSpan longestLife = TimeSpan.FromDays(8);

    public VaultPackage pack_info_from_packagesmanager = new("", 0);
    public int PricePointIndex = -1;

    /// <summary>What it began with, and what was added since.</summary>
    public decimal DefaultPrizeAmount, AdditionalPrizeAmount;

    /// <summary>All that was added to this vault and to those before it.</summary>
    public decimal AddedEver;

    public DateTime ExpirationDate = DateTime.MaxValue;

    public DateTime? seenAhead;

    /// <summary>Of the economy that made it.</summary>
    public int version;

    [JsonIgnore] public string Id => pack_info_from_packagesmanager.id;

    [JsonIgnore] public float Price => pack_info_from_packagesmanager.price;

    /// <summary>Without what an offer adds.</summary>
    [JsonIgnore] public decimal CurrentPrizeAmount => DefaultPrizeAmount + AdditionalPrizeAmount;

    [JsonIgnore] public TimeSpan TimeLeft => Moments.End(ExpirationDate.ToUniversalTime(), longestLife, ref seenAhead) - DateTimeCheat.UtcNow;

    /// <summary>The stored vault; null when there is none that this version of the economy can go on with.</summary>
    public static VaultPack? LoadSavedVaultPack(int version)
    {
        var text = Prefs.GetString(PREFS_PACK_INFO, "{}");
        try
        {
            if (Deserialize(text) is not { DefaultPrizeAmount: > 0, pack_info_from_packagesmanager: { price: > 0 } package } read || read.version != version) return null;
            read.pack_info_from_packagesmanager = package with { id = TransformOldPackageName(package.id) };
            read.AdditionalPrizeAmount = Math.Max(read.AdditionalPrizeAmount, -read.DefaultPrizeAmount);
            return TheVaultPurchaseHandler.IsVault(read.Id) ? read : null;
        }
        catch (FormatException e)
        {
            Log.Error($"VaultEconomy.LoadSavedVaultPack() :: Parse Failure: {e.Message}, data: {text}");
            return null;
        }
    }

    /// <summary>Early versions named a package by its sku; any other id stays.</summary>
    public static string TransformOldPackageName(string id)
    {
        var store = StoreConfig.Current;
        if (store.GetOldStandardPackagePrefix() is not { Length: > 0 } prefix || !id.Contains(prefix)) return id;
        if (store.GetId(id) is not { } known)
        {
            Log.Error("Failed to transform old package name " + id);
            return id;
        }
        Log.Warn("... to " + known);
        return known;
    }

    public void SaveToPlayerPrefs()
    {
        Prefs.SetString(PREFS_PACK_INFO, Serialize(indented: true));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>Only a dearer package changes the prize.</summary>
    public void UpdatePricePoint(int index, VaultPackage package, decimal newDefault)
    {
        if (Price < package.price)
        {
            if (CurrentPrizeAmount < newDefault) AdditionalPrizeAmount = 0;
            DefaultPrizeAmount = newDefault;
        }
        (PricePointIndex, pack_info_from_packagesmanager) = (index, package);
        SaveToPlayerPrefs();
    }
}
