namespace Brightwin;

/// <summary>Shows the text of a key in the label of its object, or in its sprite's name, and keeps it in the player's language.</summary>
public class UILocalize : Component
{
    /// <summary>Empty = what the label shows at first.</summary>
    public string key = "";

    /// <summary>What stands for {0}, {1} ... in the text.</summary>
    public List<string> keyParams = [];

    /// <summary>The parameters are keys themselves.</summary>
    public bool localizeKeyParams;

    string? mLanguage;
    bool mStarted;

    protected override void OnStart()
    {
        mStarted = true;
        if (Localization.isActive) Localize();
    }

    protected override void OnEnable()
    {
        if (mStarted && Localization.isActive) Localize();
    }

    void OnLocalize()
    {
        if (mLanguage != Localization.instance?.currentLanguage) Localize();
    }

    public void Localize()
    {
        var (label, sprite) = (Get<Label>(), Get<Sprite>());
        mLanguage = Localization.instance?.currentLanguage ?? "";
        if (mLanguage == "" && key == "" && label is not null) key = label.text;

        var text = returnKey();
        if (text == "") text = FormatText.Fill(sprite?.sprite ?? label?.text ?? "", keyParams);
        if (text != "") updateLabel(label, sprite, text);
    }

    /// <summary>Writes a text where it belongs; a label that lies in an input field shows it while the field is empty.</summary>
    public static void updateLabel(Label? lbl, Sprite? sp, string val)
    {
        if (lbl != null)
        {
            if (lbl.Object.GetAbove<InputField>() is { } field && field.label == lbl) field.defaultText = val;
            else lbl.text = val;
        }
        else if (sp != null)
        {
            sp.sprite = val;
            sp.MakePixelPerfect();
        }
    }

    /// <summary>The text with its parameters, or nothing for a key without translation.</summary>
    string returnKey()
    {
        var text = Localization.Localize(key);
        if (text == key.Trim()) return "";
        return FormatText.Fill(text, localizeKeyParams ? keyParams.ConvertAll(param => Localization.Localize(param, param)) : keyParams);
    }
}

/// <summary>Fills texts that hold {0}, {1} ...</summary>
static class FormatText
{
    /// <summary>A text that asks for more than there is stays as it is.</summary>
    public static string Fill(string text, IReadOnlyCollection<string> values)
    {
        if (values.Count == 0) return text;
        try
        {
            return string.Format(text, [.. values]);
        }
        catch (FormatException)
        {
            Log.Warn($"\"{text}\" has places for other than {values.Count} values.");
            return text;
        }
    }
}
