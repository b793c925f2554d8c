namespace Brightwin.Engine;

/// <summary>What "@key" means in content files. The default is English; the game may put its own language behind it.</summary>
public static class Texts
{
    static readonly PerGame<Func<string, string?>?> translate = new((Func<string, string?>?)null);
    static readonly PerGame<IReadOnlyDictionary<string, string>?> table = new((IReadOnlyDictionary<string, string>?)null);

    // Each key gives a string object of its own. Wherever that very object still stands, no code has put another text
    // there, and the next language may replace it.
    static readonly PerGame<Dictionary<string, string>> textsGiven = new(() => []);
    static readonly PerGame<Dictionary<string, string>> keysOfTexts = new(() => new(ReferenceEqualityComparer.Instance));

    /// <summary>Finds the text of a key in the present language. Setting it changes what content files have put into the scene, and what they will.</summary>
    public static Func<string, string?>? Translate
    {
        get => translate.Value;
        set
        {
            translate.Value = value;
            Resources.ForgetTemplates();
            foreach (var root in World.Current.Roots.ToArray())
                foreach (var component in root.GetAllBelow<Component>(withInactive: true)) Renew(component);
        }
    }

    static IReadOnlyDictionary<string, string> Table => table.Value ??= TextTable.Of("en");

    /// <summary>All keys of the table that every language follows.</summary>
    public static IEnumerable<string> Keys => Table.Keys;

    internal static void ReadAnew() => table.Value = null;

    internal static string? Find(string key)
    {
        var text = Translate?.Invoke(key) ?? Table.GetValueOrDefault(key);
        if (string.IsNullOrEmpty(text)) return text;
        if (textsGiven.Value.TryGetValue(key, out var given) && given == text) return given;

        given = new string(text);
        keysOfTexts.Value[given] = key;
        return textsGiven.Value[key] = given;
    }

    static void Renew(Component component)
    {
        foreach (var slot in Shape.Of(component.GetType()).Slots.Values)
        {
            if (slot.Type != typeof(string) || slot.Get(component) is not string text) continue;
            if (keysOfTexts.Value.TryGetValue(text, out var key) && Find(key) is { } renewed) slot.Set(component, renewed);
        }
    }
}
