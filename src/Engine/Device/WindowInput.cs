using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>Translates what the desktop reports about a window.</summary>
static unsafe class WindowInput
{
    public static void Read(Display display, InputQueue queue)
    {
        if (display.Window is not { } window) return;

        SDL_Event happened;
        while (SDL_PollEvent(&happened)) Translate(display, window, happened, queue);
    }

    static void Translate(Display display, WindowSurface window, in SDL_Event happened, InputQueue queue)
    {
        var density = display.Density;
        var height = window.Pixels.Height;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                queue.Move(happened.motion.x * density, height - happened.motion.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                var button = happened.button;
                var kind = button.down ? InputKind.PointerPressed : InputKind.PointerReleased;
                queue.Add(new(kind, button.x * density, height - button.y * density, Button(button.button)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var wheel = happened.wheel;
                queue.Add(new(InputKind.Wheel, wheel.mouse_x * density, height - wheel.mouse_y * density, Amount: wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
            case SDL_EventType.SDL_EVENT_KEY_UP:
                if (Key(happened.key.key) is > 0 and var key)
                    queue.Add(new(happened.key.down ? InputKind.KeyPressed : InputKind.KeyReleased, Code: key));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                queue.Add(new(InputKind.Typed, Text: Marshal.PtrToStringUTF8((nint)happened.text.text) ?? ""));
                break;
            default:
                TranslateWindow(window, happened.Type, queue);
                break;
        }
    }

    static void TranslateWindow(WindowSurface window, SDL_EventType type, InputQueue queue)
    {
        switch (type)
        {
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                var (width, height) = window.Pixels;
                queue.Add(new(InputKind.Resized, width, height));
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                queue.Add(new(InputKind.Minimized));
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

    static int Button(byte button) => button switch { 1 => 0, 3 => 1, 2 => 2, _ => button - 1 };

    static int Key(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_UP => KeyCodes.UpArrow,
        SDL_Keycode.SDLK_DOWN => KeyCodes.DownArrow,
        SDL_Keycode.SDLK_RIGHT => KeyCodes.RightArrow,
        SDL_Keycode.SDLK_LEFT => KeyCodes.LeftArrow,
        SDL_Keycode.SDLK_HOME => KeyCodes.Home,
        SDL_Keycode.SDLK_END => KeyCodes.End,
        SDL_Keycode.SDLK_RSHIFT => KeyCodes.RightShift,
        SDL_Keycode.SDLK_LSHIFT => KeyCodes.LeftShift,
        SDL_Keycode.SDLK_RCTRL => KeyCodes.RightControl,
        SDL_Keycode.SDLK_LCTRL => KeyCodes.LeftControl,
        _ => (uint)key < 128 ? (int)key : 0,
    };
}
