namespace Brightwin;

public enum StoreCurrencySprites { Credits, Coins, Chips, Cash, GoldChips }

/// <summary>What the game's main currency is called and looks like.</summary>
public sealed class GameCurrencyTheme
{
    public StoreCurrencySprites mainCurrencyType = StoreCurrencySprites.Coins;

    /// <summary>Empty = the name of the kind.</summary>
    public string mainCurrencyPrettyName = "";

    /// <summary>One coin of a stack.</summary>
    public Template<Sprite>? currencyFlatPrefab;

    public Material? currencyParticleMaterial2D;

    /// <summary>The theme in use.</summary>
    public static GameCurrencyTheme Current => App.Configuration?.storeConfig.CurrencyTheme ?? new();

    public string MainCurrencyPrettyName => mainCurrencyPrettyName != "" ? mainCurrencyPrettyName : mainCurrencyPrettyName = mainCurrencyType.ToString();

    /// <summary>The coin that stacks are built of; null, with a complaint, when the theme has none.</summary>
    public Template<Sprite>? GetCurrencyStackPrefab()
    {
        if (currencyFlatPrefab is null) Log.Error("No coin for stacks defined - check GameCurrencyTheme");
        return currencyFlatPrefab;
    }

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
