using Silk.NET.OpenGL;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>
/// Lets a driver that draws without a graphics card read pictures where they lie, on its own thread: a large one costs the game's
/// thread nothing, and no memory for a copy under way.
/// </summary>
sealed unsafe class SharedPixels
{
    /// <summary>The buffer that is bound here has the game's own memory for its content.</summary>
    const BufferTargetARB GamesMemory = (BufferTargetARB)0x9160;

    static readonly string[] needed = ["GL_AMD_pinned_memory", "GL_ARB_texture_storage"];

    readonly GL gl;
    readonly uint buffer;
    readonly List<PixelSheet> underWay = [];

    SharedPixels(GL gl)
    {
        this.gl = gl;
        buffer = gl.GenBuffer();
    }

    /// <summary>Null where a card fetches the pixels: that wants memory of its own kind.</summary>
    public static SharedPixels? With(GL gl) =>
        needed.All(gl.IsExtensionPresent) && GraphicsDevice.IsSoftware(gl) ? new(gl) : null;

    /// <summary>Fills the bound texture, which has its memory already.</summary>
    public void Send(PixelSheet sheet)
    {
        sheet.Give(Send);
        underWay.Add(sheet);
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);
        // or the game's thread would do all this itself at the next question that it asks the driver
        gl.Flush();
    }

    void Send(SKPixmap pixels, int halved)
    {
        var order = pixels.ColorType == SKColorType.Bgra8888 ? PixelFormat.Bgra : PixelFormat.Rgba;
        gl.BindBuffer(GamesMemory, buffer);
        gl.BufferData(GamesMemory, (nuint)pixels.BytesSize, (void*)pixels.GetPixels(), BufferUsageARB.StreamDraw);
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, buffer);
        gl.TexSubImage2D(TextureTarget.Texture2D, halved, 0, 0, (uint)pixels.Width, (uint)pixels.Height, order, PixelType.UnsignedByte, null);
    }

    /// <summary>The driver has read all, or is waited for, and the pixels may go.</summary>
    public void TakeBack()
    {
        if (underWay.Count == 0) return;
        gl.Finish();
        foreach (var sheet in underWay) sheet.EndReading();
        underWay.Clear();
    }
}
