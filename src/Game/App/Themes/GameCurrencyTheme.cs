namespace Brightwin;

public enum StoreCurrencySprites { Credits, Coins, Chips, Cash, GoldChips }

/// <summary>What the game's main currency is called and looks like.</summary>
public sealed class GameCurrencyTheme
{
    public string NumberFormat = "#,##0.00";
    public StoreCurrencySprites mainCurrencyType = StoreCurrencySprites.Coins;

    /// <summary>Empty = the name of the kind.</summary>
    public string mainCurrencyPrettyName = "";

    /// <summary>One coin of a stack.</summary>
    public Template<Sprite>? currencyFlatPrefab;

    public Material? currencyParticleMaterial2D;
    public Material? currencyParticleMaterial3D;
    public Material? ticketParticleMaterial2D;
    public Mesh? currencyParticleMesh;

    /// <summary>Pictures of amounts, the smallest first.</summary>
    public string[] currencyTextures = [];

    /// <summary>Name of the sprite for an amount of size {0}.</summary>
    public string atlasSpriteNameFormat = "sprite_store_credits_{0}_something";

    /// <summary>The theme in use.</summary>
    public static GameCurrencyTheme Current => App.Configuration?.storeConfig.CurrencyTheme ?? new();

    public string MainCurrencyPrettyName => mainCurrencyPrettyName != "" ? mainCurrencyPrettyName : mainCurrencyPrettyName = mainCurrencyType.ToString();

    /// <summary>Picture for a size from 1; sizes beyond the ends take the nearest.</summary>
    public string? GetCurrencyTexture(int size)
    {
        if (currencyTextures.Length > 0) return currencyTextures[Math.Clamp(size - 1, 0, currencyTextures.Length - 1)];
        Log.Error("No Currency Textures defined - check GameCurrencyTheme");
        return null;
    }

    /// <summary>The coin that stacks are built of; null, with a complaint, when the theme has none.</summary>
    public Template<Sprite>? GetCurrencyStackPrefab()
    {
        if (currencyFlatPrefab is null) Log.Error("No coin for stacks defined - check GameCurrencyTheme");
        return currencyFlatPrefab;
    }

    public string GetCurrencySpriteName(int size) => string.Format(atlasSpriteNameFormat, size);

    /// <summary>End of the names of the icons that exist for each currency.</summary>
    public string GetCurrencySpriteSuffix() => mainCurrencyType switch
    {
        StoreCurrencySprites.Coins => "_gold",
        StoreCurrencySprites.Chips => "_chips",
        StoreCurrencySprites.Cash => "_cash",
        StoreCurrencySprites.GoldChips => "_goldChips",
        _ => "",
    };
}
