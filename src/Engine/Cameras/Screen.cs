using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The area that a game is shown on, in pixels. It changes only at the start of a frame.</summary>
public static class Screen
{
    static readonly PerGame<Vector2> size = new(new Vector2(1280, 720));

    public static int Width => (int)size.Value.X;

    public static int Height => (int)size.Value.Y;

    public static float Aspect => Height > 0 ? Width / (float)Height : 1;

    public static bool IsPortrait => Height > Width;

    /// <summary>The part that no camera hole or rounded corner covers: all of it on a desktop.</summary>
    public static Extent SafeArea => new(0, 0, Width, Height);

    internal static void Resize(int width, int height) => size.Value = new(Math.Max(1, width), Math.Max(1, height));
}
