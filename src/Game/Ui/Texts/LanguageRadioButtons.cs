namespace Brightwin;

/// <summary>Lets the player choose one of the game's languages.</summary>
public class LanguageRadioButtons : Component
{
    public Template<Toggle> buttonPrefab;

    protected override void OnStart() => UpdateLanguages();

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
            if (button.Object.GetBelow<Label>(withInactive: true) is { } label) label.text = language;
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
}
