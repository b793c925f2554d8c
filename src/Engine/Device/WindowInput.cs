/*
 * Empties SDL's event queue and turns what it finds into the game's input events, keeping their
 * order. Read hands each event to Translate, which passes on to TranslateWindow what it has no
 * case for. Pointer places change from window units with y downwards to pixels from the lower left
 * corner. Full screen keys, moves of the window and new sound devices act at once instead of
 * joining the queue.
 */
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>Translates what the desktop reports about a window.</summary>
static unsafe class WindowInput
{
    public static void Read(Display display, WindowSurface window, InputQueue queue)
    {
        // SDL overwrites this one struct at each poll, so an event must be translated fully before
        // the next is fetched.
        SDL_Event happened;
        while (SDL_PollEvent(&happened)) Translate(display, window, happened, queue);
    }

    static void Translate(Display display, WindowSurface window, in SDL_Event happened, InputQueue queue)
    {
        // Read afresh for each event, as an earlier one in the same loop may have toggled full
        // screen. The height turns y over: with a density of 2 and 1200 pixels, y = 100 becomes
        // 1200 - 200 = 1000.
        var density = display.Density;
        var height = window.Pixels.Height;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                queue.Add(new(InputKind.PointerMoved, new(happened.motion.x * density, height - happened.motion.y * density)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                var button = happened.button;
                var kind = button.down ? InputKind.PointerPressed : InputKind.PointerReleased;
                queue.Add(new(kind, new(button.x * density, height - button.y * density), Button(button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                queue.Add(new(InputKind.Wheel, new(happened.wheel.x, happened.wheel.y)));
                break;
            // Has to stand before the general key case, which would take the press otherwise. A
            // held key repeats, and toggling on repeats would switch the window back and forth.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(happened.key):
                if (!happened.key.repeat) window.ToggleFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                // 0 means that the game has no code for the key, and nothing is queued.
                if (Key(happened.key.key) is > 0 and var key)
                    queue.Add(new(happened.key.down ? InputKind.KeyPressed : InputKind.KeyReleased, Code: key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                // The bytes belong to SDL and last only a while, so they become a string here.
                queue.Add(new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)happened.text.text) ?? ""));
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
                // those that are there already are reported before the game has begun
                if (World.Exists) World.Current.Speaker.Connect();
                break;
            default:
                TranslateWindow(window, happened.Type, queue);
                break;
        }
    }

    /// <summary>F11, and Alt with Enter, as in most games.</summary>
    static bool IsFullScreenKey(in SDL_KeyboardEvent pressed) =>
        pressed.key == SDL_Keycode.SDLK_F11 || (pressed.key == SDL_Keycode.SDLK_RETURN && (pressed.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);

    static void TranslateWindow(WindowSurface window, SDL_EventType type, InputQueue queue)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_MOVED:
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                window.NotePlace();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                var (width, height) = window.Pixels;
                queue.Add(new(InputKind.Resized, new(width, height)));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                queue.Add(new(InputKind.Minimised));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                queue.Add(new(InputKind.Restored));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                queue.Add(new(InputKind.FocusGained));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                queue.Add(new(InputKind.FocusLost));
                break;
            // closing the last window reports both; one request is enough
            case SDL_EventType.SDL_EVENT_QUIT:
                queue.Add(new(InputKind.CloseAsked));
                break;
        }
    }

    /// <summary>
    /// SDL counts left 1, middle 2, right 3; the queue wants left 0, right 1, middle 2. Further
    /// buttons move down by one: 4 becomes 3.
    /// </summary>
    static int Button(byte button) => button switch { 1 => 0, 3 => 1, 2 => 2, _ => button - 1 };

    /// <summary>
    /// Keys with an ASCII character have its code in SDL, so 'a' passes as 97. Those without one
    /// lie far above 127 and become 0 unless an arm names them.
    /// </summary>
    static int Key(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_F5 => Keys.F5,
        SDL_Keycode.SDLK_F12 => Keys.F12,
        SDL_Keycode.SDLK_LEFT => Keys.Left,
        SDL_Keycode.SDLK_RIGHT => Keys.Right,
        SDL_Keycode.SDLK_HOME => Keys.Home,
        SDL_Keycode.SDLK_END => Keys.End,
        SDL_Keycode.SDLK_KP_ENTER => Keys.Enter,
        SDL_Keycode.SDLK_RSHIFT => Keys.RightShift,
        SDL_Keycode.SDLK_LSHIFT => Keys.LeftShift,
        SDL_Keycode.SDLK_RCTRL => Keys.RightControl,
        SDL_Keycode.SDLK_LCTRL => Keys.LeftControl,
        // a Mac pastes by Command
        SDL_Keycode.SDLK_RGUI when OperatingSystem.IsMacOS() => Keys.RightControl,
        SDL_Keycode.SDLK_LGUI when OperatingSystem.IsMacOS() => Keys.LeftControl,
        _ => (uint)key < 128 ? (int)key : 0,
    };
}
