using System.Numerics;

namespace Brightwin.Engine;

public partial class Label
{
    // an effect distance of 1 as a part of the font height
    const float EffectStep = 1 / 24f;

    readonly TextLayout layout = new();
    string? laidOut;

    /// <summary>What the printed text covers, in the parent's units.</summary>
    public Vector2 Measured => Layout.Measured;

    /// <summary>Number of printed lines.</summary>
    public int LineCount => Layout.LineCount;

    /// <summary>The font height after shrinking.</summary>
    public float PrintedSize => Layout.PrintedSize;

    /// <summary>How many signs of the text are seen; the others keep their room.</summary>
    public int Revealed
    {
        get => layout.Revealed;
        set => layout.Revealed = value;
    }

    float FontHeight => MathF.Abs(Object.LocalScale.Y);

    /// <summary>The layout with all fields as they are now; what has not changed is not measured again.</summary>
    TextLayout Layout
    {
        get
        {
            if (words is not null && !ReferenceEquals(words, laidOut))
            {
                laidOut = words;
                layout.Text = format == "" ? words : format.Replace("{0}", words);
            }
            var height = FontHeight;
            var bounded = lineWidth > 0;
            layout.Font = FaceOf(face);
            layout.Size = height;
            layout.Markup = markup;
            layout.Width = lineWidth;
            layout.Pivot = pivot.Place();
            layout.Align = (TextAlign)((int)pivot % 3);
            layout.Wrap = bounded && (maxLines > 1 || (maxLines == 0 && !fits));
            layout.MaxLines = layout.Wrap && maxLines > 0 ? Math.Max(maxLines, OwnLines) : 0;
            layout.Shrink = bounded && (fits || maxLines > 0);
            layout.MaxSize = fits && maxFontSize >= 1 ? maxFontSize : 0;
            return layout;
        }
    }

    // a line break in the text itself always counts
    int OwnLines => words is null ? 1 : 1 + words.AsSpan().Count('\n');

    static FontFace FaceOf(string name) => name switch
    {
        "Bold" => FontFace.Bold,
        "SemiBold" => FontFace.SemiBold,
        "Medium" => FontFace.Medium,
        "Icons" => FontFace.Icons,
        _ => FontFace.Regular,
    };

    protected internal override void Draw(DrawPass pass)
    {
        var height = FontHeight;
        if (color.A <= 0 || height == 0 || words == "") return;

        var toText = 1 / height;
        var place = Object.Matrix;
        (place.M11, place.M12, place.M13) = (place.M11 * toText, place.M12 * toText, place.M13 * toText);
        (place.M21, place.M22, place.M23) = (place.M21 * toText, place.M22 * toText, place.M23 * toText);
        pass.Text.Draw(Layout, place, Look(height) with { Alpha = pass.Alpha }, SharedMaterial);
    }

    TextLook Look(float height)
    {
        var look = new TextLook(color01, color) { Way = Gradient.Way(GradientDir), MarkTint = markTint };
        var distance = effectDistance * height * EffectStep;
        var faded = effectColor.Fade(color.A);
        return effect switch
        {
            TextEffect.None => look,
            TextEffect.Shadow => look with { ShadowColor = faded, ShadowOffset = new(distance.X, -distance.Y) },
            _ => look.With(effect, faded, distance.X),
        };
    }
}
