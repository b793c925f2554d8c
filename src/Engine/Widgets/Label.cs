using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows a text. Its object's local scale is the height of the font.</summary>
[FromContent(nameof(shrinkToFit), nameof(text))]
public partial class Label : Widget
{
    string? words = "";
    bool fits;

    /// <summary>Pattern that the text goes into at "{0}"; empty = the text alone.</summary>
    public string format = "";

    public TextEffect effect;

    public Color effectColor = new(0, 0, 0, 0.5f);

    /// <summary>Width of the effect to the right and downwards; 1 is a thin line at any font height.</summary>
    public Vector2 effectDistance = Vector2.One;

    /// <summary>Regular, Medium, SemiBold, Bold or Icons.</summary>
    public string face = "Bold";

    public TextMarkup markup = TextMarkup.Brackets;

    /// <summary>Multiplies the colours that are written in the text itself.</summary>
    public Color markTint = Color.White;

    /// <summary>Room for a line in the parent's units; 0 = endless.</summary>
    public float lineWidth;

    /// <summary>0 = any number. A text that needs more gets a smaller font.</summary>
    public int maxLines = 1;

    /// <summary>Largest font height of a text that shrinks to fit; 0 = its own.</summary>
    public int maxFontSize = 40;

    /// <summary>Keeps a text of one word on one line when it shrinks to fit.</summary>
    public bool singleLineSingleWord;

    /// <summary>The number of lines that comes back after a text of one word.</summary>
    public int cachedLineCount;

    /// <summary>Fits the text into its line width and keeps it below <see cref="maxFontSize"/>; it wraps only with more than one line.</summary>
    public bool shrinkToFit
    {
        get => fits;
        set
        {
            if (fits == value) return;
            fits = value;
            if (!Object.Stored) cachedLineCount = maxLines;
        }
    }

    [Names("text")]
    public string text
    {
        get => words ??= layout.Text;
        set
        {
            value ??= "";
            if (fits) KeepWordWhole(value);
            words = value;
        }
    }

    /// <summary>Line width and font height.</summary>
    public override Vector2 Size
    {
        get => new(lineWidth, Object.LocalScale.Y);
        set
        {
            lineWidth = value.X;
            Object.LocalScale = new(value.Y, value.Y, 1);
        }
    }

    public override Vector2 relativeSize => FontHeight == 0 ? Vector2.Zero : Measured / FontHeight;

    /// <summary>Sets a text without making a string of it: for numbers that change in every frame.</summary>
    public void SetText(ReadOnlySpan<char> value)
    {
        if (fits || format != "")
        {
            if (!value.SequenceEqual(text)) text = value.ToString();
            return;
        }
        layout.SetText(value);
        words = laidOut = null;
    }

    void KeepWordWhole(string value)
    {
        if (singleLineSingleWord && !value.Contains(' '))
        {
            if (maxLines < 1) return;
            cachedLineCount = maxLines;
            maxLines = 0;
        }
        else if (maxLines < cachedLineCount)
        {
            maxLines = cachedLineCount;
        }
    }
}
