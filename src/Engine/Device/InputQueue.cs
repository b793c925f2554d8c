using System.Numerics;

namespace Brightwin.Engine;

public enum InputKind { PointerMoved, PointerPressed, PointerReleased, Wheel, KeyPressed, KeyReleased, Text, Resized, Minimised, Restored, FocusGained, FocusLost, CloseAsked }

/// <summary>Something that the player did to the window.</summary>
/// <param name="Position">Of the pointer in pixels from the left lower corner; for the wheel its notches, up being positive; for a resize the new size.</param>
/// <param name="Code">The key's code, or the pointer's button: 0 = left.</param>
/// <param name="Text">What was typed.</param>
public readonly record struct InputEvent(InputKind Kind, Vector2 Position = default, int Code = 0, string Text = "");

/// <summary>What the window or a script has sent since the last frame, oldest first.</summary>
public sealed class InputQueue
{
    readonly Queue<InputEvent> waiting = new();

    public bool IsEmpty => waiting.Count == 0;

    public void Add(InputEvent happened) => waiting.Enqueue(happened);

    public bool TryTake(out InputEvent happened) => waiting.TryDequeue(out happened);
}
