namespace Brightwin.Platform;

/// <summary>The two word filters for what players write: one masks words in messages, the other turns down names.</summary>
public sealed class Censor : ServerFeature
{
    MaskedWords CensoredWords => field ??= new(Lines("data/blacklist_words"));

    string[] Objectionables => field ??= Lines("data/objectionables");

    public string CensorText(string text) => CensoredWords.Mask(text);

    /// <summary>False when anything objectionable occurs in the text, also inside a word.</summary>
    public bool Valid(string words) => !Array.Exists(Objectionables, words.ToLowerInvariant().Contains);

    /// <summary>The message of a request as others get to read it.</summary>
    internal string MessageIn(ServerRequest request, int longest)
    {
        var text = string.Concat(request.Text("message", longest).Where(letter => !char.IsControl(letter))).Trim();
        return text == "" ? throw new Refusal("\"message\" is empty.") : CensorText(text);
    }

    string[] Lines(string list)
    {
        if ((Server.Content ?? ContentFolder.Own).File(list, ".txt") is { } file) return [.. File.ReadLines(file).Where(line => line != "")];
        Log.Error($"censoredWords dic not found: {list}");
        return [];
    }
}
