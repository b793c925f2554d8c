using Silk.NET.OpenGL;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>The place a game draws on: a window, or an off-screen surface of the same look. It belongs to the thread that opened it.</summary>
public sealed unsafe class Display : IDisposable
{
    const int UsualPace = 60, HastyPace = 250;

    readonly Surface surface;
    readonly TextureStore textures;
    readonly FramePacer pacer = new();
    GpuTexture? offScreen;

    Display(Surface surface, int width, int height)
    {
        this.surface = surface;
        (Width, Height) = (width, height);
        Device = GraphicsDevice.Of(surface.Gl);
        textures = new(surface.Gl);
        if (!surface.HasFramebuffer) offScreen = textures.NewSurface(width, height);
        Batcher = new(surface.Gl, textures);
        Text = new(surface.Gl, textures, Batcher);
        BeginFrame();
    }

    public GraphicsDevice Device { get; }

    public Batcher Batcher { get; }

    public TextDrawer Text { get; }

    /// <summary>Size in real pixels.</summary>
    public int Width { get; private set; }

    public int Height { get; private set; }

    /// <summary>Pixels for each unit in which the desktop measures; 2 on most high-density screens.</summary>
    public float Density => Window is { } window ? SDL.SDL3.SDL_GetWindowPixelDensity(window.Window) : 1;

    public bool HasWindow => surface is WindowSurface && offScreen is null;

    /// <summary>How many pictures the graphics card holds, and the memory that they take.</summary>
    public (int Count, long Bytes) LoadedTextures => textures.Totals;

    /// <summary>Waits for the monitor before each new picture.</summary>
    public bool VerticalSync
    {
        set
        {
            if (HasWindow) SDL.SDL3.SDL_GL_SetSwapInterval(value ? 1 : 0);
        }
    }

    /// <summary>Lets the system's screen saver come, or holds it off.</summary>
    public void AllowSleep(bool allow)
    {
        if (!HasWindow) return;
        if (allow) SDL.SDL3.SDL_EnableScreenSaver();
        else SDL.SDL3.SDL_DisableScreenSaver();
    }

    /// <summary>A window shows no more frames a second than this; 0 = as many as it can.</summary>
    public int MostFramesPerSecond { get; set; } = UsualPace;

    /// <summary>While something loads, frames may take long, and the next one doesn't wait for the monitor, which would only add to it.</summary>
    public bool IsInHaste
    {
        set
        {
            VerticalSync = !value;
            MostFramesPerSecond = value ? HastyPace : UsualPace;
            textures.IsInHaste = value;
        }
    }

    internal WindowSurface? Window => HasWindow ? (WindowSurface)surface : null;

    /// <summary>Where the window stands on the desktop.</summary>
    public WindowPlace? Place => Window?.Place;

    /// <summary>Opens a window; only the program's first thread may do that.</summary>
    /// <param name="place">Where it stood when it was closed last.</param>
    public static Display OpenWindow(string title, WindowPlace? place = null)
    {
        var window = new WindowSurface(title, WindowPlace.UsualWidth, WindowPlace.UsualHeight, false);
        window.Arrange(place);
        var (pixelWidth, pixelHeight) = window.Pixels;
        return new(window, pixelWidth, pixelHeight) { VerticalSync = true };
    }

    /// <summary>Gives the window, and where there is one its place in the task bar, a picture.</summary>
    /// <param name="file">Any picture file.</param>
    public void SetIcon(Stream file)
    {
        using var picture = SKBitmap.Decode(file).Copy(SKColorType.Rgba8888);
        if (Window is not { } window) return;
        var icon = SDL.SDL3.SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL.SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, picture.GetPixels(), picture.RowBytes);
        SDL.SDL3.SDL_SetWindowIcon(window.Window, icon);
        SDL.SDL3.SDL_DestroySurface(icon);
    }

    /// <summary>Brings the window back over the others, also when it was minimised.</summary>
    public void ComeToFront()
    {
        if (Window is not { } window) return;
        if (SDL.SDL3.SDL_GetWindowFlags(window.Window).HasFlag(SDL.SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL.SDL3.SDL_RestoreWindow(window.Window);
        SDL.SDL3.SDL_RaiseWindow(window.Window);
    }

    /// <summary>Tells something in a small window of the system, which needs no display of ours, and waits until it was read.</summary>
    public static void ShowMessage(string title, string text)
    {
        try
        {
            SDL.SDL3.SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, OperatingSystem.IsLinux() ? InLines(text) : text, null);
        }
        catch (DllNotFoundException)
        {
            // the program was taken out of its folder, and only who looks into a terminal will know
        }
    }

    /// <summary>Linux doesn't break the lines of its message windows, as others do.</summary>
    internal static string InLines(string text)
    {
        const int longest = 80;
        var lines = new List<string>(text.Split('\n'));
        for (var i = 0; i < lines.Count; i++)
        {
            var line = lines[i];
            if (line.Length <= longest) continue;
            // a path may be longer than that
            var end = line.LastIndexOf(' ', longest) is > 0 and var before ? before : line.IndexOf(' ', longest);
            if (end < 0) continue;
            lines[i] = line[..end];
            lines.Insert(i + 1, line[(end + 1)..]);
        }
        return string.Join('\n', lines);
    }

    /// <summary>Draws without a window; works on any thread. It waits until the one before is disposed, so keep it no longer than needed.</summary>
    public static Display OffScreen(int width = 1280, int height = 720)
    {
        if (OperatingSystem.IsLinux()) return new(new EglSurface(), width, height);

        var display = new Display(new WindowSurface("", 64, 64, true), width, height);
        // from here on the hidden window's own size, which has a least, counts no more
        display.offScreen = display.textures.NewSurface(1, 1);
        display.Resize(width, height);
        return display;
    }

    /// <summary>Adds what the player did at the window since the last call; an off-screen display has no player.</summary>
    /// <param name="meanwhile">Called for each picture while the system keeps the program waiting, as Windows does as long as somebody drags the title bar.</param>
    public void ReadInput(InputQueue queue, Action? meanwhile = null)
    {
        if (Window is not { } window) return;
        using var watch = meanwhile is null ? null : new DragWatch(meanwhile);
        WindowInput.Read(this, window, queue);
    }

    /// <summary>Reports typed text, with the helps of other scripts, while a field has the focus.</summary>
    public void TakeText(bool take)
    {
        if (Window is not { } window) return;
        if (take) SDL.SDL3.SDL_StartTextInput(window.Window);
        else SDL.SDL3.SDL_StopTextInput(window.Window);
    }

    /// <summary>Starts a picture: the whole area, plain pixels from the left lower corner, no clip.</summary>
    public void BeginFrame()
    {
        if (Window is { } window) (Width, Height) = window.Pixels;
        Batcher.BeginFrame(offScreen?.Framebuffer ?? 0, Width, Height);
        Text.BeginFrame();
    }

    /// <summary>Shows what was drawn and starts the next picture.</summary>
    public void Present()
    {
        Batcher.Flush();
        textures.EndFrame();
        surface.Swap();
        if (HasWindow && MostFramesPerSecond > 0) pacer.Wait(1.0 / MostFramesPerSecond);
        BeginFrame();
    }

    /// <summary>Gives an off-screen display another size; a window follows its user.</summary>
    public void Resize(int width, int height)
    {
        if (offScreen is null) return;

        textures.Free(offScreen);
        offScreen = textures.NewSurface(width, height);
        (Width, Height) = (width, height);
        BeginFrame();
    }

    /// <summary>What was drawn since the frame began, as a picture.</summary>
    public Picture Capture()
    {
        var pixels = ReadPixels();
        // a window's alpha says nothing about what one sees
        for (var i = 3; i < pixels.Length; i += 4) pixels[i] = 255;
        return Picture.FromPixels(Width, Height, pixels, "screen");
    }

    /// <summary>Red, green, blue and alpha of each pixel, upper row first.</summary>
    public byte[] ReadPixels()
    {
        Batcher.Flush();
        var gl = surface.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, offScreen?.Framebuffer ?? 0);
        var pixels = new byte[Width * Height * 4];
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        fixed (byte* first = pixels) gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, first);

        var upright = new byte[pixels.Length];
        var row = Width * 4;
        for (var y = 0; y < Height; y++) pixels.AsSpan((Height - 1 - y) * row, row).CopyTo(upright.AsSpan(y * row));
        return upright;
    }

    public Color PixelAt(int x, int yFromTop)
    {
        var pixels = ReadPixels().AsSpan((yFromTop * Width + x) * 4, 4);
        return new(pixels[0] / 255f, pixels[1] / 255f, pixels[2] / 255f, pixels[3] / 255f);
    }

    /// <param name="times">Enlarges the picture; nothing is drawn anew.</param>
    public void SavePng(string path, int times = 1)
    {
        var pixels = ReadPixels();
        var info = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        fixed (byte* first = pixels)
        {
            using var image = SKImage.FromPixels(info, (nint)first, Width * 4);
            using var enlarged = times > 1 ? Enlarge(image, times) : null;
            using var data = (enlarged ?? image).Encode(SKEncodedImageFormat.Png, 100);
            using var file = File.Create(path);
            data.SaveTo(file);
        }
    }

    static SKImage Enlarge(SKImage image, int times)
    {
        var info = image.Info.WithSize(image.Width * times, image.Height * times);
        using var canvas = SKSurface.Create(info);
        canvas.Canvas.DrawImage(image, SKRect.Create(info.Width, info.Height), new SKSamplingOptions(SKCubicResampler.Mitchell));
        return canvas.Snapshot();
    }

    public void Dispose()
    {
        surface.MakeCurrent();
        Text.Free();
        Batcher.Free();
        textures.FreeAll();
        if (offScreen is not null) textures.Free(offScreen);
        surface.Dispose();
    }
}
