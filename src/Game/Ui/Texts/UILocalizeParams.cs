namespace Brightwin;

/// <summary>Shows the text of a key with values that code sets; without a translation it fills the text of the file.</summary>
public class UILocalizeParams : Component
{
    public string Key = "";
    public List<string> Params = [];

    /// <summary>Empty = what the label shows at first.</summary>
    public string defaultString = "";

    string? mLanguage;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnLocalize);

    protected override void OnEnable() => OnLocalize();

    void OnLocalize()
    {
        if (Localization.isActive && mLanguage != Localization.instance?.currentLanguage) refreshLabel();
    }

    /// <summary>Writes the text anew, after a change of the values.</summary>
    public void refreshLabel()
    {
        if (Get<Label>() is not { } label)
        {
            Log.Error($"{Object.Path}: UILocalizeParams finds no label.");
            return;
        }
        if (defaultString == "") defaultString = label.text;
        label.text = FormatText.Fill(Localization.Localize(Key, defaultString), Params);
        mLanguage = Localization.instance?.currentLanguage;
    }
}
