namespace Brightwin;

/// <summary>Texts in the player's language.</summary>
public static class Localization
{
    /// <summary>The text of a key; without a translation the default text, or the key where there is none.</summary>
    public static string Localize(string key, string defaultText = "", bool singular = false) =>
        defaultText == "" ? key : defaultText;
}
