using System.Numerics;

namespace Brightwin.Engine;

public enum InputKind { PointerMoved, PointerPressed, PointerReleased, Wheel, KeyPressed, KeyReleased, Text, Resized, Minimised, Restored, FocusGained, FocusLost, CloseAsked }

/// <summary>Something that the player did to the window.</summary>
/// <param name="Position">Of the pointer in pixels from the left lower corner; for the wheel its notches, up being positive; for a resize the new size.</param>
/// <param name="Code">The key's code, or the pointer's button: 0 = left.</param>
/// <param name="Text">What was typed.</param>
/// <param name="After">Seconds that it comes after the event before it; a script plans ahead like this.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Code = 0, string Text = "", float After = 0);

/// <summary>What the window or a script has sent since the last frame, oldest first.</summary>
public sealed class InputQueue
{
    readonly Queue<InputEvent> waiting = new();

    double takenAt;

    public bool IsEmpty => waiting.Count == 0;

    public void Add(InputEvent happened) => waiting.Enqueue(happened);

    /// <summary>Takes the next event that has happened by now.</summary>
    public bool TryTake(double now, out InputEvent happened)
    {
        if (!waiting.TryPeek(out happened) || now - takenAt < happened.After) return false;
        takenAt = now;
        waiting.Dequeue();
        return true;
    }
}
