using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows a text. Its object's local scale is the height of the font.</summary>
public class Label : Widget
{
    string shown = "";

    /// <summary>Pattern that the text goes into at "{0}"; empty = the text alone.</summary>
    public string format = "";

    public TextEffect effect;

    public Color effectColor = new(0, 0, 0, 0.5f);

    public Vector2 effectDistance = Vector2.One;

    /// <summary>Regular, Medium, SemiBold, Bold or Icons.</summary>
    public string face = "Bold";

    /// <summary>Room for a line in the parent's units; 0 = endless.</summary>
    public float lineWidth;

    /// <summary>0 = any number. A text that needs more gets a smaller font.</summary>
    public int maxLines = 1;

    /// <summary>Fits the text into its width and keeps it below <see cref="maxFontSize"/>.</summary>
    public bool shrinkToFit;

    /// <summary>Largest font height of a text that shrinks to fit; 0 = its own.</summary>
    public int maxFontSize = 40;

    /// <summary>Keeps a text of one word on one line.</summary>
    public bool singleLineSingleWord;

    /// <summary>The number of lines that comes back after a text of one word.</summary>
    public int cachedLineCount;

    [FromContent]
    public string text
    {
        get => shown;
        set => shown = value ?? "";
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
}
