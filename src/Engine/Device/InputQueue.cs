namespace Brightwin.Engine;

public enum InputKind
{
    PointerMoved,
    PointerPressed,
    PointerReleased,

    /// <summary>Amount is the number of notches, upwards positive.</summary>
    Wheel,
    KeyPressed,
    KeyReleased,

    /// <summary>Text holds what was typed, accents and other scripts included.</summary>
    Typed,

    /// <summary>X and Y are the new size in pixels.</summary>
    Resized,
    Minimized,
    Restored,
    FocusGained,
    FocusLost,
    CloseAsked,
}

/// <summary>
/// One thing that happened at the window. Places are pixels from the left lower corner. Codes are buttons (0 left,
/// 1 right, 2 middle) or keys, see <see cref="KeyCodes"/>.
/// </summary>
public readonly record struct InputEvent(InputKind Kind, float X = 0, float Y = 0, int Code = 0, float Amount = 0, string Text = "");

/// <summary>The keys that have no letter.</summary>
public static class KeyCodes
{
    public const int Backspace = 8;
    public const int Tab = 9;
    public const int Return = 13;
    public const int Escape = 27;
    public const int Delete = 127;
    public const int UpArrow = 273;
    public const int DownArrow = 274;
    public const int RightArrow = 275;
    public const int LeftArrow = 276;
    public const int Home = 278;
    public const int End = 279;
    public const int RightShift = 303;
    public const int LeftShift = 304;
    public const int RightControl = 305;
    public const int LeftControl = 306;
}

/// <summary>What happened since the last frame, in order; filled by a window, or by a test or script.</summary>
public sealed class InputQueue
{
    readonly List<InputEvent> events = [];

    public int Count => events.Count;

    public void Add(in InputEvent happened)
    {
        // only the last place of a fast mouse counts
        if (happened.Kind == InputKind.PointerMoved && events.Count > 0 && events[^1].Kind == InputKind.PointerMoved)
            events[^1] = happened;
        else
            events.Add(happened);
    }

    public void Move(float x, float y) => Add(new(InputKind.PointerMoved, x, y));

    public void Press(float x, float y, int button = 0) => Add(new(InputKind.PointerPressed, x, y, button));

    public void Release(float x, float y, int button = 0) => Add(new(InputKind.PointerReleased, x, y, button));

    /// <summary>Moves all waiting events to the end of a list and empties the queue.</summary>
    public void Take(List<InputEvent> into)
    {
        into.AddRange(events);
        events.Clear();
    }
}
