using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows a picture of its own, or a part of it.</summary>
public class Texture : Widget
{
    /// <summary>The shown part: x, y, width and height from the left lower corner, 1 being the whole; beyond it the picture repeats.</summary>
    public Vector4 uvRect = new(0, 0, 1, 1);

    /// <summary>Name of the picture.</summary>
    [FromContent]
    public string picture { get; set; } = "";
}
