using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows the objects of its layers in a part of the screen. It looks along its object's z axis.</summary>
public class Camera : Component
{
    const float Radians = MathF.PI / 180;

    /// <summary>Cameras draw one over the other; the greatest depth last.</summary>
    public int depth;

    public bool orthographic = true;

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float orthographicSize = 1;

    /// <summary>Takes the size from the width of the screen rectangle instead of its height.</summary>
    public bool sizeByWidth;

    /// <summary>Height of a perspective view in degrees.</summary>
    public float fieldOfView = 60;

    /// <summary>Names of the object layers that it draws; none = all.</summary>
    public string[] layers = [];

    /// <summary>Fills the rectangle before drawing; a clear one leaves what lies behind.</summary>
    public Color background = Color.Clear;

    /// <summary>Place on the screen as parts of its size: x and y of the left lower corner, width and height.</summary>
    public Vector4 rect = new(0, 0, 1, 1);

    public bool Draws(string layer) => layers.Length == 0 || Array.IndexOf(layers, layer) >= 0;

    /// <summary>Place on the screen in pixels, from its left lower corner.</summary>
    public Extent PixelRect => new(rect.X * Screen.Width, rect.Y * Screen.Height, (rect.X + rect.Z) * Screen.Width, (rect.Y + rect.W) * Screen.Height);

    /// <summary>The enabled camera tagged "MainCamera".</summary>
    public static Camera? Main => Find.Tagged("MainCamera") is { } found ? found.Get<Camera>() : null;
}
