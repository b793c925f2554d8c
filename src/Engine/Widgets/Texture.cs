using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows a picture of its own, or a part of it.</summary>
[FromContent(nameof(picture), nameof(mainTexture))]
public class Texture : Widget
{
    // in widths of the view: a picture that is made late is asked for when it comes this near, and may be freed that far away
    internal const float Near = 0.3f, Far = 1;

    // what comes no nearer is needed only as far as a first step would bring it into view
    const float NearAtRest = 0.15f;

    float beyondBefore;
    string path = "";
    Picture? shown;
    SeenPicture seen;

    /// <summary>Gives a picture that is made late back when it has moved far out of view, in an entry with <see cref="Culling"/>.</summary>
    public bool freeWhenFar;

    /// <summary>The shown part: x, y, width and height from the left lower corner, 1 being the whole.</summary>
    public Vector4 uvRect = new(0, 0, 1, 1);

    /// <summary>Beyond its edges the picture begins again; only for one that is no part of an atlas.</summary>
    public bool repeat;

    /// <summary>Path of the picture.</summary>
    [Names("picture")]
    public string picture
    {
        get => path;
        set
        {
            path = value ?? "";
            shown = null;
        }
    }

    /// <summary>The picture itself, wherever it comes from.</summary>
    public Picture? mainTexture
    {
        get => shown ??= path == "" ? null : Sprites.FindPicture(path);
        set => shown = value;
    }

    public override void MakePixelPerfect()
    {
        if (mainTexture is { } picture) Size = new(picture.Width * uvRect.Z, picture.Height * uvRect.W);
    }

    /// <summary>Makes it as large as its picture, in its own shape, can be in that room.</summary>
    public void FitInto(Vector2 room)
    {
        if (mainTexture is { } picture) Size = new Vector2(picture.Width, picture.Height) * Math.Min(room.X / picture.Width, room.Y / picture.Height);
    }

    internal void Free()
    {
        if (freeWhenFar && shown is not null) LateAssets.Release(shown);
    }

    protected internal override void Draw(DrawPass pass)
    {
        if (color.A <= 0 || (mainTexture ?? SharedMaterial?.GetPicture("_MainTex")) is not { } picture) return;

        var beyond = pass.Batcher.Beyond(Object.Matrix, Area);
        if (beyond > 0)
        {
            if (beyond < (beyond < beyondBefore ? Near : NearAtRest)) pass.Batcher.Prepare(picture);
            beyondBefore = beyond;
            return;
        }

        picture = seen.Choose(picture, pass.Frame);
        if (repeat) picture.Sheet.Repeat = true;
        var part = new Extent(uvRect.X, uvRect.Y, uvRect.X + uvRect.Z, uvRect.Y + uvRect.W);
        pass.Batcher.Quad(picture, Object.Matrix, Area, part, Tint(pass.Alpha), SharedMaterial);
    }
}
