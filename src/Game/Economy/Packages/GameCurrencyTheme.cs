using System.Globalization;

namespace Brightwin;

public enum StoreCurrencySprites { Credits, Coins, Chips, Cash, GoldChips }

/// <summary>What the game's main currency is called and looks like.</summary>
public sealed class GameCurrencyTheme
{
    /// <summary>How prices in the currency are written.</summary>
    public string NumberFormat = "#,##0.00";

    public StoreCurrencySprites mainCurrencyType = StoreCurrencySprites.Coins;

    /// <summary>Empty = the name of the kind.</summary>
    public string mainCurrencyPrettyName = "";

    /// <summary>One coin of a stack.</summary>
    public Template<Sprite>? currencyFlatPrefab;

    /// <summary>How coins that fly are drawn, flat or in space, and tickets.</summary>
    public Material? currencyParticleMaterial2D, currencyParticleMaterial3D, ticketParticleMaterial2D;

    /// <summary>The body of a coin that flies in space.</summary>
    public Template? currencyParticleMesh;

    public Color currencyColor = Color.White;

    /// <summary>Ever larger amounts, the smallest first.</summary>
    public List<Picture> currencyTextures = [];

    public Atlas? atlas;

    /// <summary>Name of the sprite for an amount; {0} is its size.</summary>
    public string atlasSpriteNameFormat = "sprite_store_credits_{0}_something";

    /// <summary>The theme in use.</summary>
    public static GameCurrencyTheme Current => App.Configuration?.storeConfig.CurrencyTheme ?? new();

    public string MainCurrencyPrettyName => mainCurrencyPrettyName != "" ? mainCurrencyPrettyName : mainCurrencyPrettyName = mainCurrencyType.ToString();

    /// <summary>The coin that stacks are built of; null, with a complaint, when the theme has none.</summary>
    public Template<Sprite>? GetCurrencyStackPrefab() => Found(currencyFlatPrefab, $"Did not find {Kind} Prefab defined in GameCurrencyTheme");

    public Material? GetParticleMaterial2D() => Found(currencyParticleMaterial2D, $"No currency 2D material found for {Kind} - check the GameCurrencyTheme");

    public Material? GetParticleMaterial3D() => Found(currencyParticleMaterial3D, $"No currency 3D material found for {Kind} - check the GameCurrencyTheme");

    public Template? GetParticleMesh() => Found(currencyParticleMesh, $"No currency mesh found for {Kind} - check the GameCurrencyTheme");

    public Material? GetTicketMaterial2D() => Found(ticketParticleMaterial2D, "No currency 2D material found for ticketParticleMaterial2D");

    public Color GetCurrencyColor() => currencyColor;

    public string GetNumberFormat() => NumberFormat;

    /// <summary>The picture of an amount; beyond the largest size, that one.</summary>
    /// <param name="size">From 1.</param>
    public Picture? GetCurrencyTexture(int size)
    {
        if (currencyTextures.Count > 0) return currencyTextures[Math.Clamp(size - 1, 0, currencyTextures.Count - 1)];
        Log.Error("No Currency Textures defined - check GameCurrencyTheme");
        return null;
    }

    public string GetCurrencySpriteName(int size) => string.Format(CultureInfo.InvariantCulture, atlasSpriteNameFormat, size);

    /// <summary>End of the names of the icons that exist for each currency.</summary>
    public string GetCurrencySpriteSuffix() => mainCurrencyType switch
    {
        StoreCurrencySprites.Coins => "_gold",
        StoreCurrencySprites.Chips => "_chips",
        StoreCurrencySprites.Cash => "_cash",
        StoreCurrencySprites.GoldChips => "_goldChips",
        _ => "",
    };

    static StoreCurrencySprites Kind => Current.mainCurrencyType;

    static T? Found<T>(T? asset, string complaint) where T : class
    {
        if (asset is null) Log.Error(complaint);
        return asset;
    }
}
