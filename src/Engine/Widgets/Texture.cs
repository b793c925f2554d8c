using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows a picture of its own, or a part of it.</summary>
public class Texture : Widget
{
    string path = "";
    Picture? shown;

    /// <summary>The shown part: x, y, width and height from the left lower corner, 1 being the whole; beyond it the picture repeats.</summary>
    public Vector4 uvRect = new(0, 0, 1, 1);

    /// <summary>Path of the picture.</summary>
    [FromContent, Names("picture")]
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
    [FromContent]
    public Picture? mainTexture
    {
        get => shown ??= path == "" ? null : Sprites.FindPicture(path);
        set => shown = value;
    }

    public override void MakePixelPerfect()
    {
        if (mainTexture is { } picture) Size = new(picture.Width * uvRect.Z, picture.Height * uvRect.W);
    }

    protected internal override void Draw(DrawPass pass)
    {
        if (color.A <= 0 || (mainTexture ?? SharedMaterial?.GetPicture("_MainTex")) is not { } picture) return;

        var part = new Extent(uvRect.X, uvRect.Y, uvRect.X + uvRect.Z, uvRect.Y + uvRect.W);
        pass.Batcher.Quad(picture, Object.Matrix, Area, part, Tint(pass.Alpha), SharedMaterial);
    }
}
