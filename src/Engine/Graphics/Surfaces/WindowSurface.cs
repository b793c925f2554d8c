using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>A window of the desktop; hidden, it serves to draw off screen where EGL is missing.</summary>
sealed unsafe class WindowSurface : Surface
{
    static readonly Lock starting = new();

    readonly SDL_GLContextState* context;
    WindowPlace place = new(0, 0, 0, 0);

    public WindowSurface(string title, int width, int height, bool hidden)
    {
        lock (starting)
        {
            MesaSettings.Ensure();
            XErrors.Survive();
            // or the desktop would know the window by the name of the runtime
            if (title != "") SDL_SetAppMetadata(title, (Utf8String)(string?)null, title);
            if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
                throw new DisplayError($"There is no display to open a window on ({SDL_GetError()}): start the game from a desktop session, or draw to a file with the command 'shot'.");

            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);

            var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
            if (hidden) flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
            Window = SDL_CreateWindow(title, width, height, flags);
            context = Window == null ? null : SDL_GL_CreateContext(Window);
            if (context == null)
            {
                var reason = SDL_GetError();
                Close();
                throw new DisplayError($"The graphics driver cannot open a window with OpenGL 3.3 ({reason}): {DriverAdvice}.");
            }
        }
        SDL_SetWindowMinimumSize(Window, 640, 360);
        Gl = GL.GetApi(name => SDL_GL_GetProcAddress(name));
        try
        {
            Check();
        }
        catch (DisplayError)
        {
            Dispose();
            throw;
        }
    }

    public SDL_Window* Window { get; }

    public override bool HasFramebuffer => true;

    public (int Width, int Height) Pixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(Window, &width, &height);
            return (width, height);
        }
    }

    /// <summary>Where the window stands, and where it would stand if it didn't fill the screen.</summary>
    public WindowPlace Place => place with { Look = Look };

    WindowLook Look => SDL_GetWindowFlags(Window) switch
    {
        var flags when flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) => WindowLook.FullScreen,
        var flags when flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) => WindowLook.Maximised,
        _ => WindowLook.Normal,
    };

    /// <summary>Puts the window where it stood, or in a fitting size into the middle of the first screen.</summary>
    public void Arrange(WindowPlace? wanted)
    {
        // a screen may have gone or shrunk since then: what lies beyond all edges couldn't be clicked
        if (wanted is { Width: > 0, Height: > 0 } && CanHold(wanted))
        {
            SDL_SetWindowSize(Window, wanted.Width, wanted.Height);
            SDL_SetWindowPosition(Window, wanted.X, wanted.Y);
        }
        else
        {
            Fit();
        }
        SDL_SyncWindow(Window);
        NotePlace();
        if (wanted?.Look == WindowLook.Maximised) SDL_MaximizeWindow(Window);
        if (wanted?.Look == WindowLook.FullScreen) SDL_SetWindowFullscreen(Window, true);
        if (wanted is { Look: not WindowLook.Normal }) SDL_SyncWindow(Window);
    }

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(Window, Look != WindowLook.FullScreen);

    /// <summary>Remembers the place that the player gave the window, but not one that only fills the screen.</summary>
    public void NotePlace()
    {
        if (Look != WindowLook.Normal || SDL_GetWindowFlags(Window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        int x, y, width, height;
        if (SDL_GetWindowPosition(Window, &x, &y) && SDL_GetWindowSize(Window, &width, &height)) place = new(x, y, width, height);
    }

    /// <summary>
    /// Makes the window as large as everything else on the desktop, which on screens with fine pixels takes more of them, but in
    /// the same shape no larger than the screen has room for, and puts it into the middle.
    /// </summary>
    void Fit()
    {
        var screen = SDL_GetDisplayForWindow(Window);
        if (RoomOn(screen) is not { } room) return;

        int width, height;
        SDL_GetWindowSize(Window, &width, &height);
        var density = SDL_GetWindowPixelDensity(Window);
        var wanted = Math.Max(1, SDL_GetDisplayContentScale(screen) / (density > 0 ? density : 1));
        var scale = Math.Min(wanted, Math.Min(room.w / (float)width, room.h / (float)height));
        (width, height) = ((int)(width * scale), (int)(height * scale));
        SDL_SetWindowSize(Window, width, height);
        SDL_SetWindowPosition(Window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
    }

    /// <summary>Whether a screen has the middle of the title bar on it, and is large enough.</summary>
    bool CanHold(WindowPlace place)
    {
        SDL_Point handle = new() { x = place.X + place.Width / 2, y = place.Y };
        return RoomOn(SDL_GetDisplayForPoint(&handle)) is { } room && SDL_PointInRect(&handle, &room) && place.Width <= room.w && place.Height <= room.h;
    }

    /// <summary>What a screen has left for the inside of a window, between the desktop's bars and the window's borders.</summary>
    SDL_Rect? RoomOn(SDL_DisplayID screen)
    {
        SDL_Rect room;
        if (screen == 0 || !SDL_GetDisplayUsableBounds(screen, &room) || room.w <= 0 || room.h <= 0) return null;
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(Window, &top, &left, &bottom, &right);
        return new() { x = room.x + left, y = room.y + top, w = room.w - left - right, h = room.h - top - bottom };
    }

    public override void MakeCurrent() => SDL_GL_MakeCurrent(Window, context);

    public override void Swap() => SDL_GL_SwapWindow(Window);

    public override void Dispose()
    {
        lock (starting)
        {
            SDL_GL_DestroyContext(context);
            Close();
        }
    }

    void Close()
    {
        if (Window != null) SDL_DestroyWindow(Window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
