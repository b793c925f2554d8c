using System.Collections;

namespace Brightwin;

/// <summary>Covers the words that nobody should read before a message leaves the device; the server does the same with what arrives.</summary>
public sealed class TextCensor : MonoSingletonSelfGenerating<TextCensor>
{
    public const string OnCensorTextComplete = "OnCensorTextComplete";

    const string List = "data/blacklist_words";

    static readonly PerGame<MaskedWords?> censoredWords = new((MaskedWords?)null);

    /// <summary>Reads the list anew.</summary>
    public static void InitCensor()
    {
        var file = Resources.Folder.File(List, ".txt");
        if (file is null) Log.Error("censoredWords dic not found");
        censoredWords.Value = new(file is null ? [] : File.ReadLines(file).Where(word => word != ""));
    }

    public static string CensorText(string text)
    {
        if (censoredWords.Value is null) InitCensor();
        return censoredWords.Value!.Mask(text);
    }

    /// <summary>Announces the masked "text" in the next frame.</summary>
    public static IEnumerator CensorText_Async(string text)
    {
        var masked = CensorText(text);
        yield return null;
        NotificationCenter.Post(OnCensorTextComplete, null, new() { ["text"] = masked });
    }

    protected override void OnCreate() => Object.Keep();
}
