using System.Xml;

namespace Brightwin.Engine;

/// <summary>A line of a content file, for messages.</summary>
public readonly record struct ContentPlace(string File, int Line)
{
    public override string ToString() => $"{File}:{Line}";
}

/// <summary>An attribute of an element, with its own line.</summary>
public readonly record struct ContentAttribute(string Name, string Value, ContentPlace Place);

/// <summary>One element of a content file. All games of the process share it, so nothing changes it after reading.</summary>
public sealed class ContentNode
{
    readonly List<ContentAttribute> attributes = [];
    readonly List<ContentNode> children = [];

    ContentNode(string name, ContentPlace place)
    {
        Name = name;
        Place = place;
    }

    public string Name { get; }

    public ContentPlace Place { get; }

    public IReadOnlyList<ContentAttribute> Attributes => attributes;

    public IReadOnlyList<ContentNode> Children => children;

    public string Text { get; private set; } = "";

    /// <summary>The value of an attribute as it stands in the file, or null.</summary>
    public string? this[string name]
    {
        get
        {
            foreach (var attribute in attributes)
                if (attribute.Name == name) return attribute.Value;
            return null;
        }
    }

    /// <summary>This element with other values for some attributes.</summary>
    internal ContentNode With(IReadOnlyList<ContentAttribute> changes)
    {
        var copy = Without(a => changes.Any(c => c.Name == a.Name));
        copy.attributes.AddRange(changes);
        return copy;
    }

    internal ContentNode Without(string attribute) => Without(a => a.Name == attribute);

    ContentNode Without(Func<ContentAttribute, bool> dropped)
    {
        var copy = new ContentNode(Name, Place) { Text = Text };
        copy.attributes.AddRange(attributes.Where(a => !dropped(a)));
        copy.children.AddRange(children);
        return copy;
    }

    /// <summary>Reads what a file holds; its name stands in every message about it.</summary>
    public static ContentNode Read(TextReader text, string file)
    {
        using var xml = XmlReader.Create(text, ElementsOnly);
        return Read(xml, file);
    }

    /// <summary>Reads a file. Given its bytes, the reader takes no more room than they need, a third of what it takes for a text.</summary>
    public static ContentNode Read(Stream bytes, string file)
    {
        using var xml = XmlReader.Create(bytes, ElementsOnly);
        return Read(xml, file);
    }

    static XmlReaderSettings ElementsOnly => new()
    {
        IgnoreComments = true,
        IgnoreWhitespace = true,
        IgnoreProcessingInstructions = true,
    };

    static ContentNode Read(XmlReader xml, string file)
    {
        try
        {
            return ReadElements(xml, file);
        }
        catch (XmlException e)
        {
            throw new ContentError([$"{file}:{e.LineNumber}: {e.Message}"]);
        }
    }

    static ContentNode ReadElements(XmlReader xml, string file)
    {
        var lines = (IXmlLineInfo)xml;
        var open = new Stack<ContentNode>();
        ContentNode? root = null;
        while (xml.Read())
        {
            switch (xml.NodeType)
            {
                case XmlNodeType.Element:
                    var node = new ContentNode(xml.Name, new(file, lines.LineNumber));
                    if (open.TryPeek(out var parent)) parent.children.Add(node);
                    root ??= node;
                    if (!xml.IsEmptyElement) open.Push(node);
                    while (xml.MoveToNextAttribute()) node.attributes.Add(new(xml.Name, xml.Value, new(file, lines.LineNumber)));
                    break;
                case XmlNodeType.EndElement:
                    open.Pop();
                    break;
                case XmlNodeType.Text or XmlNodeType.CDATA:
                    open.Peek().Text += xml.Value;
                    break;
            }
        }
        return root!;
    }
}
