using System.Globalization;

namespace Brightwin;

/// <summary>Lets the player choose one of the game's languages.</summary>
public class LanguageRadioButtons : Component
{
    const float SecondsAfterTween = 0.1f;

    public Template<Toggle> buttonPrefab;

    /// <summary>Goes when the player has chosen.</summary>
    public SceneObject? windowRoot;

    /// <summary>Brings the window in, and takes it away.</summary>
    public WidgetTween? closeTween;

    protected override void OnStart() => UpdateLanguages();

    protected override void OnEnable() => closeTween?.Replay();

    /// <summary>Makes a button for each language.</summary>
    public void UpdateLanguages()
    {
        if (Localization.instance is not { } table) return;
        foreach (var language in table.languages)
        {
            var button = buttonPrefab.Copy(Object);
            button.Object.Name = language;
            button.radioGroup = Object;
            button.isOn = language == table.currentLanguage;
            if (button.Object.GetBelow<Label>(withInactive: true) is { } label) label.text = OwnName(language);
            else Log.Error("Could not find label on " + button.Object.Path);
            ClickListener.Of(button.Object).OnClick.Add(() => onLanguageClicked(button.Object));
        }
        if (Get<UIGrid>() is { } grid) grid.Reposition();
    }

    public void onLanguageClicked(SceneObject sender)
    {
        if (Localization.instance is not { } table) return;
        Prefs.SetString("Language", sender.Name);
        table.currentLanguage = table.startingLanguage = sender.Name;
        table.setLocalizedCurrency(GameCurrencyTheme.Current.MainCurrencyPrettyName);
    }

    public void TweenAndClose()
    {
        closeTween?.PlayBackward();
        CancelCalls();
        CallLater(nameof(Close), (closeTween?.duration ?? 0) + SecondsAfterTween);
    }

    public void Close() => windowRoot?.SetActive(false);

    /// <summary>As its speakers write it, with a capital: "Deutsch", "Português (Brasil)".</summary>
    static string OwnName(string language)
    {
        // the program for Linux has no tables of cultures
        if (language == "en") return "English";
        try
        {
            var culture = CultureInfo.GetCultureInfo(language);
            return culture.TextInfo.ToUpper(culture.NativeName[0]) + culture.NativeName[1..];
        }
        catch (CultureNotFoundException)
        {
            return language;
        }
    }
}
