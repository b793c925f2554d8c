using System.Text.RegularExpressions;

namespace Brightwin;

/// <summary>Chooses the game's language by the device's.</summary>
public sealed partial class SetLangugeFromOS : Component
{
    string previousLanguage = "";

    public Localization? localization;

    /// <summary>The language last applied.</summary>
    public string Language { get; private set; } = "en";

    /// <summary>Applies the device's language when it has changed.</summary>
    public void SetupLanguage()
    {
        if (localization == null) localization = Localization.instance;
        var language = checkIfLanguageExists(DeviceProperties.LocaleFromDevice) ?? "en";
        if (language == previousLanguage) return;
        previousLanguage = language;
        SetLanguage(language);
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
        var match = Regional().Match(locale);
        var language = match.Success ? match.Groups[1].Value : locale;
        return localization?.languages.FindLast(name => name == (Regional().IsMatch(name) ? match.Value : language));
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) SetupLanguage();
    }

    [GeneratedRegex("([a-z]{2})-[A-Z]{2}[A-Z]?")]
    private static partial Regex Regional();
}
