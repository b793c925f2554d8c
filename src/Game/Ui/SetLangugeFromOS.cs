using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Chooses the game's language by the device's, until the player takes another.</summary>
public sealed partial class SetLangugeFromOS : Component
{
    const string DeviceLanguageKey = "DeviceLanguage";

    string previousLanguage = "";

    public Localization? localization;

    /// <summary>Names of languages that go with a region.</summary>
    public List<string> complexLanguagePatterns = ["[a-z]{2}-[A-Z]{2}[A-Z]?"];

    /// <summary>Leaves the language to the device alone.</summary>
    public bool disableLanguageSelection;

    /// <summary>The player has languages to choose from.</summary>
    public static bool CanSelect => Find.One<SetLangugeFromOS>() is { disableLanguageSelection: false } && Localization.instance is { languages.Count: > 1 };

    /// <summary>The language last applied.</summary>
    public string Language { get; private set; } = "en";

    /// <summary>Applies the device's language when it has changed; what the player chose since holds until then.</summary>
    public void SetupLanguage()
    {
        if (localization == null) localization = Localization.instance;
        var language = checkIfLanguageExists(DeviceProperties.LocaleFromDevice) ?? "en";
        if (language == previousLanguage) return;
        previousLanguage = language;
        var hasChanged = Prefs.GetString(DeviceLanguageKey) != language;
        Prefs.SetString(DeviceLanguageKey, language);
        SetLanguage(hasChanged || localization?.currentLanguage is null or "" ? language : localization.currentLanguage);
    }

    public void SetLanguage(string lang)
    {
        if (localization == null) return;
        Prefs.SetString("Language", lang);
        localization.startingLanguage = lang;
        localization.currentLanguage = lang;
        localization.setLocalizedCurrency(GameCurrencyTheme.Current.MainCurrencyPrettyName);
        Language = lang;
    }

    /// <summary>The last of the offered languages that fits a locale such as "pt-BR": with its region, or without any.</summary>
    public string? checkIfLanguageExists(string locale)
    {
        var match = complexLanguageIndex(locale) < 0 ? Match.Empty : Regional().Match(locale);
        var language = match.Success ? match.Groups[1].Value : locale;
        return localization?.languages.FindLast(name => name == (complexLanguageIndex(name) < 0 ? language : match.Value));
    }

    /// <summary>The first pattern that a language's name matches, or -1.</summary>
    public int complexLanguageIndex(string name) => complexLanguagePatterns.FindIndex(pattern => Regex.IsMatch(name, pattern));

    protected override void OnPause(bool paused)
    {
        if (!paused) SetupLanguage();
    }

    [GeneratedRegex("([a-z]{2})-[A-Z]{2}[A-Z]?")]
    private static partial Regex Regional();
}
