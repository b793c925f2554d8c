using SDL;

namespace Brightwin.Engine;

/// <summary>The text that the player can paste elsewhere. Without a window it stays within the game.</summary>
public static class Clipboard
{
    static readonly PerGame<string> own = new("");

    public static string Text
    {
        get => Screen.Display is { HasWindow: true } ? SDL3.SDL_GetClipboardText() ?? "" : own.Value;
        set
        {
            own.Value = value;
            if (Screen.Display is { HasWindow: true }) SDL3.SDL_SetClipboardText(value);
        }
    }
}
