namespace Brightwin;

/// <summary>Chooses the key of its object's text by the game that runs.</summary>
public class UILocalizeBasedOnGame : Component
{
    public List<GameText> texts = [];

    protected override void OnEnable()
    {
        if (texts.Find(text => text.game == App.game) is not { key: not "" } own || Get<UILocalize>() is not { } localize) return;

        var values = own.keyParams == "" ? [] : own.keyParams.Split('|').ToList();
        if (own.defaultText != "") UILocalize.updateLabel(Get<Label>(), Get<Sprite>(), FormatText.Fill(own.defaultText, values));
        (localize.key, localize.keyParams) = (own.key, values);
        localize.Localize();
    }
}

/// <summary>The text that one game shows.</summary>
public sealed class GameText
{
    public GlobalGameNames.GameNames game;
    public string key = "";

    /// <summary>Shown while the key has no translation.</summary>
    public string defaultText = "";

    /// <summary>Several values are parted by "|".</summary>
    public string keyParams = "";
}
