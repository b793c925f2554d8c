/*
 * Drives a whole World the way a player would, and notes what objects hear. The input helpers all
 * end in Send, which queues one event and steps one frame, so the effect can be checked as soon as
 * the call returns. Positions are given in world units around the middle and turned into pixels on
 * the way. The static builders place objects without being handed a world, so tests create a Table
 * first and dispose it at the end.
 */
using System.Numerics;

namespace Brightwin.Tests;

/// <summary>A game of 1920 x 1080 pixels whose middle is the world's origin, one unit a pixel, with a hand on the mouse.</summary>
sealed class Table : IDisposable
{
    readonly World world = new();

    public Table()
    {
        // This already runs a frame, before there is a camera. The camera's 540 is half the height
        // of 1080, which makes one unit a pixel.
        Resize(1920, 1080);
        new SceneObject("Camera") { LocalPosition = new(0, 0, -100) }.Add<Camera>().orthographicSize = 540;
    }

    public void Resize(int width, int height) => Send(new(InputKind.Resized, new(width, height)));

    public void Send(InputEvent happened)
    {
        world.Input.Add(happened);
        world.Step();
    }

    public void Steps(int frames)
    {
        for (var i = 0; i < frames; i++) world.Step();
    }

    /// <summary>One frame that lasts that long.</summary>
    public void Wait(float seconds) => world.Step(seconds);

    public void Move(float x, float y) => Send(new(InputKind.PointerMoved, Pixel(x, y)));

    public void Press(float x, float y) => Send(new(InputKind.PointerPressed, Pixel(x, y)));

    public void Release(float x, float y) => Send(new(InputKind.PointerReleased, Pixel(x, y)));

    public void Click(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    /// <summary>
    /// Press and release come in separate frames. To hold a key such as Control while another is
    /// struck, send its KeyPressed event alone.
    /// </summary>
    public void Key(int code)
    {
        Send(new(InputKind.KeyPressed, Code: code));
        Send(new(InputKind.KeyReleased, Code: code));
    }

    public void Type(string text) => Send(new(InputKind.Text, Text: text));

    /// <summary>
    /// Shifts the origin from the middle to the corner: (-100, 0) becomes pixel (860, 540). The
    /// halves belong to 1920 x 1080 and do not follow Resize.
    /// </summary>
    static Vector2 Pixel(float x, float y) => new(x + 960, y + 540);

    public static SceneObject Place(string name, float x = 0, float y = 0, SceneObject? parent = null) =>
        new(name, parent) { LocalPosition = new(x, y, 0) };

    /// <summary>An object with a collider that notes what it hears.</summary>
    public static Ear Target(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var target = Place(name, x, y, parent);
        target.Add<BoxCollider>().size = new(width, height, 1);
        return target.Add<Ear>();
    }

    /// <summary>A sprite of its own size.</summary>
    public static Sprite Plate(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var sprite = Place(name, x, y, parent).Add<Sprite>();
        sprite.Size = new(width, height);
        return sprite;
    }

    public void Dispose() => world.Dispose();
}

/// <summary>Notes the pointer's messages.</summary>
public class Ear : Component
{
    public List<string> Heard { get; } = [];

    /// <summary>What was heard since the last question.</summary>
    public string Take()
    {
        // Joined before the list is emptied, so the next call reports later messages alone.
        var all = string.Join(" ", Heard);
        Heard.Clear();
        return all;
    }

    void OnClick() => Heard.Add("click");

    void OnDoubleClick() => Heard.Add("double");

    void OnPress(bool held) => Heard.Add(held ? "press" : "release");

    void OnHover(bool over) => Heard.Add(over ? "over" : "out");

    void OnDrag(Vector2 way) => Heard.Add($"drag{way.X},{way.Y}");

    void OnScroll(float notches) => Heard.Add("scroll" + notches);

    protected override void OnFocus(bool focused)
    {
        if (!focused) Heard.Add("away");
    }
}
