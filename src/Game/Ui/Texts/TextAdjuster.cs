using System.Collections;

namespace Brightwin;

/// <summary>Changes its object's label at the end of each frame in which a text may have been put into it.</summary>
public abstract class TextAdjuster : Component
{
    protected Label? Label => Get<Label>();

    protected override void OnEnable() => OnLocalize();

    void OnLocalize() => StartRoutine(AdjustLater());

    IEnumerator AdjustLater()
    {
        yield return Wait.FrameEnd;
        if (Label is { } label) Adjust(label);
    }

    protected abstract void Adjust(Label label);
}

/// <summary>A size that counts in one language.</summary>
public sealed class LanguageMaxWidth
{
    public string Key = "";
    public int Value;

    /// <summary>The last one for the present language counts; without one the default.</summary>
    public static float For(List<LanguageMaxWidth> languages, float otherwise) =>
        languages.FindLast(one => one.Key == Localization.instance?.currentLanguage)?.Value ?? otherwise;
}

/// <summary>Gives its label a smaller font in languages that need it.</summary>
public class OnLocalizeChangeMaxFontSize : TextAdjuster
{
    public List<LanguageMaxWidth> languages = [];

    int defaultMaxFontSize;

    protected override void OnCreate() => defaultMaxFontSize = Label?.maxFontSize ?? 0;

    protected override void Adjust(Label label) => label.maxFontSize = (int)LanguageMaxWidth.For(languages, defaultMaxFontSize);
}

/// <summary>Gives its label wider or narrower lines in languages that need it.</summary>
public class OnLocalizeChangeMaxWidth : TextAdjuster
{
    public List<LanguageMaxWidth> languages = [];

    float defaultMaxWidth;

    protected override void OnCreate() => defaultMaxWidth = Label?.lineWidth ?? 0;

    protected override void Adjust(Label label) => label.lineWidth = LanguageMaxWidth.For(languages, defaultMaxWidth);
}

/// <summary>Shows the text in capitals or small letters.</summary>
public class OnLocalizeChangeTextCase : TextAdjuster
{
    public enum CaseTypes { Lower, Upper, Title }

    public CaseTypes changeCaseTo;

    protected override void Adjust(Label label)
    {
        var text = label.text;
        label.text = changeCaseTo switch
        {
            CaseTypes.Lower => text.ToLower(),
            CaseTypes.Upper => text.ToUpper(),
            _ => text == "" ? "" : char.ToUpper(text[0]) + text[1..],
        };
    }
}

/// <summary>Replaces a word or a sign wherever it stands in the text.</summary>
public class OnLocalizeReplaceStringAll : TextAdjuster
{
    /// <summary>"(newline)", "(space)", "(credits)" and "(CREDITS)" stand for what they say.</summary>
    public string oldValue = "(newline)";

    public string newValue = "(space)";

    protected override void Adjust(Label label)
    {
        if (Meaning(oldValue) is { Length: > 0 } old) label.text = label.text.Replace(old, Meaning(newValue));
    }

    static string Meaning(string value) => value switch
    {
        "(newline)" => "\n",
        "(space)" => " ",
        "(credits)" => GameCurrencyTheme.Current.MainCurrencyPrettyName,
        "(CREDITS)" => GameCurrencyTheme.Current.MainCurrencyPrettyName.ToUpper(),
        _ => value,
    };
}
