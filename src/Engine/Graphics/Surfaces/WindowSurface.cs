using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Brightwin.Engine;

/// <summary>A window of the desktop; hidden, it serves to draw off screen where EGL is missing.</summary>
sealed unsafe class WindowSurface : Surface
{
    static readonly Lock starting = new();

    readonly SDL_GLContextState* context;

    public WindowSurface(string title, int width, int height, bool hidden)
    {
        lock (starting)
        {
            MesaSettings.Ensure();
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
            else (width, height) = Fit(width, height);
            Window = SDL_CreateWindow(title, width, height, flags);
            context = Window == null ? null : SDL_GL_CreateContext(Window);
            if (context == null)
            {
                var reason = SDL_GetError();
                Close();
                throw new DisplayError($"The graphics driver cannot open a window with OpenGL 3.3 ({reason}): update it, or install Mesa (libgl1, libgl1-mesa-dri).");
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

    /// <summary>The size in the same shape that the screen has room for: what lies beyond its edges couldn't be clicked.</summary>
    static (int Width, int Height) Fit(int width, int height)
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room) || room.w <= 0 || room.h <= 0) return (width, height);
        var scale = Math.Min(1, Math.Min(room.w / (float)width, room.h / (float)height));
        return ((int)(width * scale), (int)(height * scale));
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
