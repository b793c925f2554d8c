using System.Numerics;

namespace Brightwin.Engine;

/// <summary>The area that a game is shown on, in pixels. It changes only at the start of a frame.</summary>
public static class Screen
{
    static readonly PerGame<Vector2> size = new(new Vector2(1280, 720));
    static readonly PerGame<Display?> display = new((Display?)null);
    static readonly PerGame<HashSet<object>> wakers = new(() => []);

    public static int Width => (int)size.Value.X;

    public static int Height => (int)size.Value.Y;

    public static float Aspect => Width / (float)Height;

    /// <summary>What the game draws on; a headless game has none.</summary>
    public static Display? Display => display.Value;

    /// <summary>Whether the system may blank the screen when the player does nothing.</summary>
    public static bool MaySleep => wakers.Value.Count == 0;

    /// <summary>Keeps the screen awake until everybody who asked for it has let go.</summary>
    public static void KeepAwake(object asker, bool keep)
    {
        if (keep) wakers.Value.Add(asker);
        else wakers.Value.Remove(asker);
        Display?.AllowSleep(MaySleep);
    }

    /// <summary>Gives the running game a display, or none. It draws in each frame, or only when <see cref="Draw"/> is called.</summary>
    public static void Use(Display? on, bool everyFrame = true)
    {
        display.Value = on;
        World.Current.Steps.Draw = on is not null && everyFrame ? Draw : null;
        on?.AllowSleep(MaySleep);
        if (on is not null) Resize(on.Width, on.Height);
    }

    /// <summary>Draws the scene as it stands; <see cref="Engine.Display.Present"/> shows it.</summary>
    public static void Draw()
    {
        if (Display is { } on) Stage.Current.Draw(on);
    }

    /// <summary>To be called before the frame's first callback, never later.</summary>
    public static void Resize(int width, int height)
    {
        size.Value = new(Math.Max(1, width), Math.Max(1, height));
        // who asks in this frame whether something is in sight must not find it where the edges were
        foreach (var edge in Find.All<ScreenEdge>()) edge.Follow();
    }
}
