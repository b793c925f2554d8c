namespace Brightwin;

/// <summary>Keys that one game of the maker reads elsewhere in the shared language files.</summary>
public sealed class LocalizationPerGameExceptions
{
    public List<LocalizationException> exceptions = [];

    /// <summary>The key that this game reads instead, or null.</summary>
    public string? KeyFor(string key) => exceptions.Find(one => one.originalKey == key && one.game == GlobalGameNames.currentGame)?.exceptionKey;
}

/// <summary>One key and what a game reads instead.</summary>
public sealed class LocalizationException
{
    public GlobalGameNames.GameNames game;
    public string originalKey = "";
    public string exceptionKey = "";
}
