using System.Numerics;

namespace Brightwin;

/// <summary>Fits a picture of pay lines into the width that there is.</summary>
public sealed class LineHelpFactory : Component
{
    public Texture gridontent;

    /// <summary>Shows a picture in that width, or none; returns its height.</summary>
    public float SetGridontentTexture(Picture? texture, float width)
    {
        gridontent.mainTexture = texture;
        if (texture is null) return 0;
        gridontent.Size = new Vector2(texture.Width, texture.Height) * (width / texture.Width);
        return gridontent.Size.Y;
    }

    public void SetGridontentPos(float y) => gridontent.Object.LocalPosition = new(gridontent.Object.LocalPosition.X, y, 0);
}
