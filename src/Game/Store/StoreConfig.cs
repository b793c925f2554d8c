namespace Brightwin;

/// <summary>How the store of this game looks and what it sells.</summary>
public sealed class StoreConfig
{
    public GameCurrencyTheme CurrencyTheme;
}
