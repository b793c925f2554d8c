using System.Globalization;

namespace Brightwin;

/// <summary>The texts of the present language, with the game's word for its currency put in.</summary>
public sealed class Localization : Component
{
    const string LanguageKey = "Language";

    static readonly PerGame<Localization?> mInstance = new((Localization?)null);

    readonly HashSet<string> missed = [];
    IReadOnlyDictionary<string, string> mDictionary = new Dictionary<string, string>();
    string mLanguage = "", currencyKey = "";

    /// <summary>Taken when the player's settings name no language.</summary>
    public string startingLanguage = "en";

    /// <summary>The languages that the device and the player choose from. Left out, all that have texts.</summary>
    public List<string> languages = [];

    /// <summary>Other texts for single games that share the language files.</summary>
    public LocalizationPerGameExceptions? localizationExceptions;

    public string Currency { get; set; } = "";

    public string CurrencySingular { get; set; } = "";

    public string CurrencyLowerCase { get; set; } = "";

    public string CurrencyUpperCase { get; set; } = "";

    /// <summary>The living table, made when there is none; nothing only while the game quits.</summary>
    public static Localization? instance
    {
        get
        {
            if (mInstance.Value != null || Quitting.HasBegun) return mInstance.Value;
            return Find.One<Localization>() is { } found ? mInstance.Value = found : new SceneObject("_Localization").Add<Localization>();
        }
    }

    public static bool isActive => mInstance.Value != null;

    /// <summary>The loaded language. One without texts empties the table, and every text falls back to its default.</summary>
    public string currentLanguage
    {
        get => mLanguage;
        set
        {
            if (value == mLanguage && mDictionary.Count > 0) return;
            startingLanguage = value;
            if (value != "" && TextTable.Of(value) is { Count: > 0 } texts)
            {
                Take(texts, value);
                return;
            }
            mDictionary = new Dictionary<string, string>();
            Prefs.DeleteKey(LanguageKey);
        }
    }

    /// <summary>The text of a key; without one the default text, or where there is none the key, which is logged as an error.</summary>
    public static string Localize(string key, string defaultValue = "", bool useSingularKey = false) =>
        instance is { } table ? table.Get(key.Trim(), defaultValue, useSingularKey) : key;

    /// <summary>The text of a key with these values in it, numbers in the invariant culture.</summary>
    public static string Format(string key, params object?[] values) => string.Format(CultureInfo.InvariantCulture, Localize(key), values);

    /// <summary>The text of a key that need not have one.</summary>
    public static string? TextOrNone(string key) => Localize(key, key) is var text && text == key ? null : text;

    /// <summary>Takes the texts as they stand in their files now.</summary>
    public void ReadAnew()
    {
        if (mLanguage != "") Take(TextTable.Of(mLanguage), mLanguage);
    }

    /// <summary>Replaces the table by the texts of a language file and tells all screens.</summary>
    public void Load(string asset, string startingLan) => Take(TextTable.Read(asset), startingLan);

    void Take(IReadOnlyDictionary<string, string> texts, string language)
    {
        D.LogF(DFilters.dev.NA, DFilters.g.LOCALIZATION, D.vLog, "{0} texts in {1}", null, texts.Count, language);
        mLanguage = language;
        Prefs.SetString(LanguageKey, language);
        mDictionary = texts;
        Texts.Translate = key => mDictionary.ContainsKey(key) ? Get(key) : null;
        // screens that redraw their texts now need the words of this language
        if (currencyKey != "") setLocalizedCurrency(currencyKey);
        foreach (var root in Find.All<UIRoot>()) root.Object.SendDown("OnLocalize", this);
        NotificationCenter.Post(News.OnLocalize, this);
    }

    public string Get(string key, string defaultValue = "", bool useSingularKey = false)
    {
        if (mDictionary.TryGetValue(key + " Mobile", out var mobile)) return mobile;
        if (useSingularKey) key += "_singular";
        key = localizationExceptions?.KeyFor(key) ?? key;
        if (!mDictionary.TryGetValue(key, out var text)) text = defaultValue == "" ? Miss(key) : defaultValue;
        return text.Contains("#currency", StringComparison.Ordinal) ? WithCurrency(text) : text;
    }

    /// <summary>The player sees the bare key; a language without any texts lacks none in particular.</summary>
    string Miss(string key)
    {
        if (key != "" && mDictionary.Count > 0 && missed.Add(key)) Log.Error($"There is no text \"{key}\".");
        return key;
    }

    /// <summary>Takes the words for the currency from the texts.</summary>
    public void setLocalizedCurrency(string key)
    {
        currencyKey = key;
        Currency = Get(key, key);
        CurrencySingular = Get(key + "_singular", Currency);
        CurrencyLowerCase = Currency.ToLowerInvariant();
        CurrencyUpperCase = Currency.ToUpperInvariant();
    }

    protected override void OnCreate()
    {
        if (mInstance.Value != null && mInstance.Value != this)
        {
            // the object may carry other managers
            Destroy();
            return;
        }
        mInstance.Value = this;
        Object.Keep();
        if (languages.Count == 0) languages = TextTable.Languages();
        currentLanguage = Prefs.GetString(LanguageKey, startingLanguage);
        if (mLanguage == "" && languages.Count > 0) currentLanguage = languages[0];
    }

    protected override void OnDestroy()
    {
        if (ReferenceEquals(mInstance.Value, this)) mInstance.Value = null;
    }

    /// <summary>A text has at most one of the last three marks.</summary>
    string WithCurrency(string text)
    {
        text = text.Replace("#currency_s", CurrencySingular);
        if (text.Contains("#currency_l")) return text.Replace("#currency_l", CurrencyLowerCase);
        if (text.Contains("#currency_u")) return text.Replace("#currency_u", CurrencyUpperCase);
        return text.Replace("#currency", Currency);
    }
}
