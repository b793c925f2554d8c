using System.Numerics;

namespace Brightwin.Tests;

/// <summary>A world with one camera in which a unit is a pixel and the origin the middle of the screen.</summary>
sealed class TestStage : IDisposable
{
    readonly World world = new();
    readonly Display? display;

    public TestStage(int width = 100, int height = 100, bool draws = false)
    {
        if (draws) Screen.Use(display = Display.OffScreen(width, height));
        else Screen.Resize(width, height);
        Camera = Add<Camera>("camera");
        Camera.orthographicSize = height / 2f;
    }

    public Camera Camera { get; }

    public static T Add<T>(string name, SceneObject? parent = null, Vector3 at = default) where T : Component, new() =>
        new SceneObject(name, parent) { LocalPosition = at }.Add<T>();

    /// <summary>A plain white square.</summary>
    public static Sprite Square(string name, float size, Color color, SceneObject? parent = null, Vector3 at = default)
    {
        var sprite = Add<Sprite>(name, parent, at);
        (sprite.sprite, sprite.color, sprite.Size) = (Sprites.White, color, new(size, size));
        return sprite;
    }

    public void Step() => world.Step();

    /// <summary>The colour drawn at a point of the scene, as 0xRRGGBB.</summary>
    public int At(float x, float y)
    {
        var color = display!.PixelAt((int)(display.Width / 2f + x), (int)(display.Height / 2f - y));
        return (int)(color.R * 255) << 16 | (int)(color.G * 255) << 8 | (int)(color.B * 255);
    }

    public void Save(string path) => display!.SavePng(path);

    public void Dispose()
    {
        world.Dispose();
        display?.Dispose();
    }
}
