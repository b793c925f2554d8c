namespace Brightwin.Engine;

/// <summary>The keyboard. A key's code is that of its character, a letter's that of the small letter.</summary>
public static class Keys
{
    public const int Backspace = 8, Enter = 13, Escape = 27, RightShift = 303, LeftShift = 304, RightControl = 305, LeftControl = 306;
    public const int Delete = 127, Right = 275, Left = 276, Home = 278, End = 279, F5 = 286, F12 = 293;

    static readonly PerGame<KeyState> state = new(() => new());

    internal static KeyState State => state.Value;

    public static bool IsHeld(int code) => State.Held.Contains(code);

    /// <summary>True in the frame in which the key went down.</summary>
    public static bool WasPressed(int code) => State.Pressed.Contains(code);

    /// <summary>True in the frame in which the key came up.</summary>
    public static bool WasReleased(int code) => State.Released.Contains(code);

    public static bool Shift => IsHeld(LeftShift) || IsHeld(RightShift);

    public static bool Control => IsHeld(LeftControl) || IsHeld(RightControl);
}

/// <summary>Which keys are down, and which have changed in the present frame.</summary>
sealed class KeyState
{
    public readonly HashSet<int> Held = [], Pressed = [], Released = [];

    public void BeginFrame()
    {
        Pressed.Clear();
        Released.Clear();
    }

    public void Press(int code)
    {
        if (Held.Add(code)) Pressed.Add(code);
    }

    public void Release(int code)
    {
        if (Held.Remove(code)) Released.Add(code);
    }

    /// <summary>
    /// The window lost its keyboard, and with it the news of what comes up. The player has let go of nothing, so no key acts, though the
    /// window system reports the held ones as released just before.
    /// </summary>
    public void ReleaseAll()
    {
        Held.Clear();
        Released.Clear();
    }
}
