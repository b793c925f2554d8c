using System.Numerics;

namespace Brightwin.Engine;

public enum SpriteKind { Simple, Sliced, Tiled, Filled }

/// <summary>Shows a picture of an atlas by its name.</summary>
[FromContent(nameof(sprite), nameof(atlas))]
public partial class Sprite : Widget
{
    string wanted = "";
    Atlas? from;
    Picture? picture;
    int foundAt;
    SeenPicture seen;

    public SpriteKind type;

    /// <summary>Shown part of a filled sprite, 0 to 1.</summary>
    public float fill = 1;

    public FillKind fillDirection;

    /// <summary>Lets a filled sprite grow from the other end.</summary>
    public bool invert;

    /// <summary>Whether a sliced sprite shows its middle.</summary>
    public bool fillCenter = true;

    /// <summary>Name of the picture; none = nothing is shown.</summary>
    [Names("sprite")]
    public string sprite
    {
        get => wanted;
        set
        {
            if (wanted == value) return;
            wanted = value ?? "";
            picture = null;
        }
    }

    /// <summary>Where the name is looked up; none = in all known atlases.</summary>
    public Atlas? atlas
    {
        get => from;
        set
        {
            if (from == value) return;
            from = value;
            picture = null;
        }
    }

    /// <summary>The picture that the name leads to at present.</summary>
    public Picture? Picture
    {
        get
        {
            if (wanted == "") return null;
            var version = Sprites.Version;
            if (picture is not null && foundAt == version) return picture;
            foundAt = version;
            return picture = Sprites.Find(wanted, from);
        }
    }

    public override void MakePixelPerfect()
    {
        if (Picture is { } shown) Size = new(shown.Width, shown.Height);
    }

    protected internal override void Draw(DrawPass pass)
    {
        if (color.A <= 0 || Picture is not { } next) return;

        var shown = seen.Choose(next, pass.Frame);
        ref readonly var place = ref Object.Matrix;
        var tint = Tint(pass.Alpha);
        switch (type)
        {
            case SpriteKind.Sliced:
                pass.Batcher.Sliced(shown, place, Area, Pixel * borderSizeMultiplier, tint, fillCenter, SharedMaterial);
                break;
            case SpriteKind.Tiled:
                pass.Batcher.Tiled(shown, place, Area, Pixel, tint, SharedMaterial);
                break;
            case SpriteKind.Filled:
                pass.Batcher.Filled(shown, place, Area, fillDirection, fill, invert, tint, SharedMaterial);
                break;
            default:
                pass.Batcher.Quad(shown, place, Area, tint, SharedMaterial);
                break;
        }
    }

    /// <summary>One pixel of the picture as a part of the widget's size.</summary>
    Vector2 Pixel
    {
        get
        {
            var size = Object.LocalScale;
            return new(size.X == 0 ? 0 : 1 / MathF.Abs(size.X), size.Y == 0 ? 0 : 1 / MathF.Abs(size.Y));
        }
    }
}
