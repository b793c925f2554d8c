namespace Brightwin.Engine;

/// <summary>The parameters that stand behind "{name}" at one place of a file.</summary>
sealed class Scope(Scope? outer = null, PartUse? use = null)
{
    readonly Dictionary<string, string> values = [];

    /// <summary>The use of the part whose file this is, or null outside parts.</summary>
    public PartUse? Use { get; } = use ?? outer?.Use;

    public string this[string name]
    {
        set => values[name] = value;
    }

    public bool Has(string name) => values.ContainsKey(name);

    public IEnumerable<string> Names => outer is null ? values.Keys : values.Keys.Concat(outer.Names);

    string? Find(string name) => values.TryGetValue(name, out var value) ? value : outer?.Find(name);

    /// <summary>Puts the parameters into a value. Braces around anything but a word stay, as in "{0:N0}".</summary>
    public string Expand(string text, ContentPlace place, Faults faults)
    {
        var open = text.IndexOf('{');
        while (open >= 0)
        {
            var close = text.IndexOf('}', open);
            if (close < 0) break;
            var name = text[(open + 1)..close];
            var value = name.Length > 0 && char.IsLetter(name[0]) ? Find(name) : "{" + name + "}";
            if (value is null)
            {
                faults.Add(place, $"there is no parameter {{{name}}} here{Faults.Near(name, Names)}");
                value = "";
            }
            text = text[..open] + value + text[(close + 1)..];
            open = text.IndexOf('{', open + value.Length);
        }
        return text;
    }

    /// <summary>Reads the condition of an "if": nothing, "false" and "0" mean no; "!" turns the answer round.</summary>
    public static bool IsTrue(string value) => value.StartsWith('!') ? !IsTrue(value[1..]) : value is not ("" or "false" or "0");

    /// <summary>The turns of an "each": "0..5" counts, else every word is one.</summary>
    public static IEnumerable<string> Turns(string value)
    {
        var dots = value.IndexOf("..", StringComparison.Ordinal);
        if (dots > 0 && int.TryParse(value[..dots], out var from) && int.TryParse(value[(dots + 2)..], out var to))
            return Enumerable.Range(from, Math.Max(0, to - from + 1)).Select(i => i.ToString());
        return value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
    }

    /// <summary>The scope of one turn: {i} counts from 0, {it} is the word, and {it1}, {it2} what follows its colons.</summary>
    public Scope ForTurn(int index, string word)
    {
        var inner = new Scope(this) { ["i"] = index.ToString() };
        var pieces = word.Split(':');
        for (var k = 0; k < pieces.Length; k++) inner[k == 0 ? "it" : "it" + k] = pieces[k];
        return inner;
    }
}

/// <summary>One use of a part: what it was given beside its parameters.</summary>
sealed class PartUse(ContentNode node, Scope outer)
{
    readonly Dictionary<string, List<ContentAttribute>> changes = [];
    readonly HashSet<string> met = [];

    /// <summary>The element that uses the part; its children replace the part's "Content".</summary>
    public ContentNode Node => node;

    /// <summary>The scope around that element.</summary>
    public Scope Outer => outer;

    public bool HasContentPlace { get; set; }

    /// <summary>Keeps "Title.size" for the inner piece named Title.</summary>
    public void Change(ContentAttribute attribute, int dot)
    {
        var piece = attribute.Name[..dot];
        if (!changes.TryGetValue(piece, out var all)) changes[piece] = all = [];
        all.Add(attribute with { Name = attribute.Name[(dot + 1)..] });
    }

    /// <summary>The element of the part as this use wants it.</summary>
    public ContentNode Adapt(ContentNode inner, string name)
    {
        if (!changes.TryGetValue(name, out var wanted)) return inner;
        met.Add(name);
        return inner.With(wanted);
    }

    public IEnumerable<string> UnknownPieces => changes.Keys.Where(name => !met.Contains(name));
}
