using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>A package that a vault is sold as.</summary>
public sealed record VaultPackage(string id, float price);

/// <summary>One vault from its beginning until it is bought or ends, as it is stored.</summary>
public sealed class VaultPack : JsonSerializable<VaultPack>
{
    const string PREFS_PACK_INFO = "vault_pack_info";

    public VaultPackage pack_info_from_packagesmanager = new("", 0);
    public int PricePointIndex = -1;

    /// <summary>What it began with, and what was added since.</summary>
    public decimal DefaultPrizeAmount, AdditionalPrizeAmount;

    /// <summary>All that was added to this vault and to those before it.</summary>
    public decimal AddedEver;

    public DateTime ExpirationDate = DateTime.MaxValue;

    /// <summary>Of the economy that made it.</summary>
    public int version;

    [JsonIgnore] public string Id => pack_info_from_packagesmanager.id;

    [JsonIgnore] public float Price => pack_info_from_packagesmanager.price;

    /// <summary>Without what an offer adds.</summary>
    [JsonIgnore] public decimal CurrentPrizeAmount => DefaultPrizeAmount + AdditionalPrizeAmount;

    /// <summary>The stored vault; null when there is none that this version of the economy can go on with.</summary>
    public static VaultPack? LoadSavedVaultPack(int version)
    {
        var text = Prefs.GetString(PREFS_PACK_INFO, "{}");
        try
        {
            return Deserialize(text) is { DefaultPrizeAmount: > 0, pack_info_from_packagesmanager.price: > 0 } read && read.version == version ? read : null;
        }
        catch (FormatException e)
        {
            Log.Error($"VaultEconomy.LoadSavedVaultPack() :: Parse Failure: {e.Message}, data: {text}");
            return null;
        }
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
