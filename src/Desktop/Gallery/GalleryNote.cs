using System.Collections;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Brightwin.Desktop;

/// <summary>Names the classes at work in an exhibit, and says what each does: the first sentence of its own description.</summary>
public sealed partial class GalleryNote : Component
{
    const float SecondsEach = 3;

    static readonly Lazy<Dictionary<string, string>> descriptions = new(Read);

    /// <summary>The classes, shown one after another.</summary>
    [Names("class")]
    public string[] of = [];

    /// <summary>What the visitor can do, or which variety it is.</summary>
    public string hint = "";

    public Label heading, says;

    protected override void OnEnable() => StartRoutine(Tell());

    IEnumerator Tell()
    {
        for (var i = 0; ; i = (i + 1) % of.Length)
        {
            heading.text = hint == "" ? of[i] : $"{of[i]}: {hint}";
            says.text = descriptions.Value.GetValueOrDefault(of[i], "");
            if (of.Length == 1) yield break;
            yield return Wait.Seconds(SecondsEach);
        }
    }

    // the compiler writes them beside each program file
    static Dictionary<string, string> Read()
    {
        var found = new Dictionary<string, string>();
        foreach (var file in Directory.GetFiles(AppContext.BaseDirectory, "Brightwin*.xml"))
            foreach (var member in XDocument.Load(file).Descendants("member"))
                if ((string?)member.Attribute("name") is ['T', ':', .. var name] && member.Element("summary") is { } summary)
                    found.TryAdd(name[(name.LastIndexOf('.') + 1)..], FirstSentence(summary));
        return found;
    }

    static string FirstSentence(XElement summary)
    {
        var text = string.Concat(summary.Nodes().Select(node => node is XElement link ? ((string?)link.Attribute("cref"))?.Split('.')[^1] : node.ToString()));
        return Sentence().Match(Spaces().Replace(text, " ").Trim()).Value;
    }

    [GeneratedRegex(@"\s+")]
    private static partial Regex Spaces();

    [GeneratedRegex(@"^.*?(\.(?= [A-Z])|$)")]
    private static partial Regex Sentence();
}
