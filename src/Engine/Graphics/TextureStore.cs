using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Brightwin.Engine;

/// <summary>One texture on the graphics card, and the framebuffer that draws into it if it has one.</summary>
sealed class GpuTexture(uint id, int width, int height)
{
    public uint Id => id;

    public int Width => width;

    public int Height => height;

    public uint Framebuffer { get; set; }

    public uint DepthBuffer { get; set; }

    public bool Repeat { get; set; }

    /// <summary>The frame that last drew it.</summary>
    public int Used { get; set; }
}

/// <summary>The copies of pixel sheets that one display holds: made at the first draw, freed after their sheet.</summary>
sealed unsafe class TextureStore(GL gl)
{
    // half a minute at full pace: the art of a machine that was left long ago makes room
    const int KeptFrames = 1800;

    /// <summary>Bytes that can be staged at once: a lobby tile, or a whole page of signs.</summary>
    const int Room = 5 << 18;

    readonly Dictionary<PixelSheet, GpuTexture> textures = [];
    readonly List<PixelSheet> freed = [];
    readonly Stack<uint> names = [];
    readonly bool reserves = gl.IsExtensionPresent("GL_ARB_texture_storage");
    readonly SharedPixels? shared = SharedPixels.With(gl);
    readonly UsedLists? lists = UsedLists.With(gl);
    bool hasFreed, hasSent, hadSent;
    PixelSheet? lastSheet;
    GpuTexture? last;
    int seenDisposals = PixelSheet.Disposals;
    int frame, preparedIn;
    uint staging;

    /// <summary>The game's thread then fills textures itself, which is over sooner. Otherwise the driver's own thread takes the pixels along, and no frame waits.</summary>
    public bool IsInHaste { get; set; }

    public (int Count, long Bytes) Totals => (textures.Count, textures.Values.Sum(texture => 4L * texture.Width * texture.Height));

    /// <summary>The texture of a sheet, or null when the sheet was freed or is still to come.</summary>
    public GpuTexture? Of(PixelSheet sheet)
    {
        if (sheet == lastSheet && last!.Repeat == sheet.Repeat) return last;
        if (sheet.IsDisposed) return null;
        if (!sheet.IsReady)
        {
            sheet.Begin();
            return null;
        }
        if (!textures.TryGetValue(sheet, out var texture)) textures[sheet] = texture = Upload(sheet);
        if (texture.Repeat != sheet.Repeat) SetRepeat(texture, sheet.Repeat);
        texture.Used = frame;
        sheet.WasSeen = true;
        (lastSheet, last) = (sheet, texture);
        return texture;
    }

    /// <summary>Makes the texture of a sheet that will be drawn soon, but only one a frame: several at once would be felt.</summary>
    public void Prepare(PixelSheet sheet)
    {
        sheet.WasSeen = true;
        if (preparedIn == frame || textures.ContainsKey(sheet)) return;
        // what can be seen is made first
        if (!sheet.IsReady && Resources.IsWaiting) return;
        if (Of(sheet) is not null) preparedIn = frame;
    }

    /// <summary>Once a frame: frees the copies of disposed sheets at once, and now and then those that nobody has drawn for long and that can be made again.</summary>
    public void Sweep()
    {
        frame++;
        shared?.TakeBack();
        (lastSheet, last) = (null, null);
        var disposals = PixelSheet.Disposals;
        if (disposals == seenDisposals && frame % KeptFrames != 0) return;

        seenDisposals = disposals;
        foreach (var (sheet, texture) in textures)
            if (sheet.IsDisposed || (frame - texture.Used > KeptFrames && sheet.HasPixels)) freed.Add(sheet);
        hasFreed |= freed.Count > 0;
        foreach (var sheet in freed)
        {
            Free(textures[sheet]);
            textures.Remove(sheet);
        }
        freed.Clear();
    }

    /// <summary>An empty one-channel texture that reads as white of varying coverage.</summary>
    public GpuTexture NewCoverage(int width, int height)
    {
        var texture = Make(width, height, false);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.R8, (uint)width, (uint)height, 0, PixelFormat.Red, PixelType.UnsignedByte, null);
        Span<int> swizzle = [(int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red, (int)GLEnum.Red];
        fixed (int* channels = swizzle) gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureSwizzleRgba, channels);
        return texture;
    }

    /// <summary>Call it when a picture has just been sent to the driver. What was freed then leaves memory, and so do the parts into which new textures split the picture before.</summary>
    public void EndFrame()
    {
        if (hasFreed || (hadSent && !hasSent)) lists?.Clear();
        (hasFreed, hadSent, hasSent) = (false, hasSent, false);
    }

    public void Free(GpuTexture texture)
    {
        if (texture.Framebuffer != 0) gl.DeleteFramebuffer(texture.Framebuffer);
        if (texture.DepthBuffer != 0) gl.DeleteRenderbuffer(texture.DepthBuffer);
        gl.DeleteTexture(texture.Id);
    }

    public void FreeAll()
    {
        shared?.TakeBack();
        foreach (var texture in textures.Values) Free(texture);
        textures.Clear();
        (lastSheet, last) = (null, null);
        if (staging != 0) gl.DeleteBuffer(staging);
    }

    GpuTexture Upload(PixelSheet sheet)
    {
        hasSent = true;
        var texture = Make(sheet.Width, sheet.Height, !sheet.IsTarget);
        if (sheet.IsTarget)
        {
            Fill(sheet.Width, sheet.Height, PixelFormat.Rgba);
            AddFramebuffer(texture);
            return texture;
        }

        if (reserves && !IsInHaste) Reserve(sheet.Width, sheet.Height);
        if (shared is not null && !IsInHaste)
        {
            shared.Send(sheet);
            return texture;
        }
        sheet.Give(Send);
        sheet.EndReading();
        return texture;
    }

    void Send(SKPixmap pixels, int halved)
    {
        var order = pixels.ColorType == SKColorType.Bgra8888 ? PixelFormat.Bgra : PixelFormat.Rgba;
        var bytes = pixels.GetPixelSpan();
        if (IsInHaste)
        {
            fixed (byte* first = bytes) Fill(pixels.Width, pixels.Height, order, halved, first);
            return;
        }
        if (!reserves) Fill(pixels.Width, pixels.Height, order, halved);

        var mostRows = Room / pixels.RowBytes;
        for (var row = 0; row < pixels.Height; row += mostRows)
        {
            var rows = Math.Min(mostRows, pixels.Height - row);
            Stage(bytes.Slice(row * pixels.RowBytes, rows * pixels.RowBytes));
            gl.TexSubImage2D(TextureTarget.Texture2D, halved, 0, row, (uint)pixels.Width, (uint)rows, order, PixelType.UnsignedByte, null);
            EndStage();
        }
    }

    /// <summary>Leaves pixels where the driver fetches them in its own time: what gives a texture its content takes them from there, until <see cref="EndStage"/>.</summary>
    public void Stage(ReadOnlySpan<byte> pixels)
    {
        hasSent = true;
        if (staging == 0)
        {
            staging = gl.GenBuffer();
            gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, staging);
            gl.BufferData(BufferTargetARB.PixelUnpackBuffer, Room, null, BufferUsageARB.StreamDraw);
        }
        gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, staging);
        BufferWriter.Write(gl, BufferTargetARB.PixelUnpackBuffer, 0, pixels);
    }

    public void EndStage() => gl.BindBuffer(BufferTargetARB.PixelUnpackBuffer, 0);

    /// <summary>
    /// Gives the bound texture the memory for a picture and all its smaller copies. A driver with a thread of its own does that there,
    /// while the older way keeps the game waiting and has its thread clear the memory: felt with each machine's background.
    /// </summary>
    void Reserve(int width, int height) =>
        gl.TexStorage2D(TextureTarget.Texture2D, 1 + (uint)BitOperations.Log2((uint)Math.Max(width, height)), SizedInternalFormat.Rgba8, (uint)width, (uint)height);

    /// <summary>Gives the bound texture, or a smaller copy in it, its size and these pixels, if any.</summary>
    void Fill(int width, int height, PixelFormat order, int halved = 0, void* pixels = null) =>
        gl.TexImage2D(TextureTarget.Texture2D, halved, InternalFormat.Rgba8, (uint)width, (uint)height, 0, order, PixelType.UnsignedByte, pixels);

    GpuTexture Make(int width, int height, bool mipMaps)
    {
        var texture = new GpuTexture(NewName(), width, height);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        var smaller = mipMaps ? TextureMinFilter.LinearMipmapLinear : TextureMinFilter.Linear;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)smaller);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        // scaled-down art looks soft with the exact level
        if (mipMaps) gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureLodBias, -0.4f);
        SetRepeat(texture, false);
        return texture;
    }

    /// <summary>Names are taken in advance: to answer, a driver that works on its own thread first does all that waits.</summary>
    uint NewName()
    {
        if (names.Count == 0)
        {
            Span<uint> more = stackalloc uint[64];
            gl.GenTextures(more);
            foreach (var name in more) names.Push(name);
        }
        return names.Pop();
    }

    void SetRepeat(GpuTexture texture, bool repeat)
    {
        var wrap = (int)(repeat ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.BindTexture(TextureTarget.Texture2D, texture.Id);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        texture.Repeat = repeat;
    }

    /// <summary>Makes a texture something to draw into, with depth and stencil.</summary>
    public void AddFramebuffer(GpuTexture texture)
    {
        gl.GetInteger(GetPName.DrawFramebufferBinding, out var bound);
        texture.Framebuffer = gl.GenFramebuffer();
        texture.DepthBuffer = gl.GenRenderbuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, texture.Framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture.Id, 0);

        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, texture.DepthBuffer);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)texture.Width, (uint)texture.Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, texture.DepthBuffer);

        gl.Disable(EnableCap.ScissorTest);
        gl.StencilMask(0xff);
        gl.ClearColor(0, 0, 0, 0);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, (uint)bound);
    }

    /// <summary>A surface of its own for displays without a window.</summary>
    public GpuTexture NewSurface(int width, int height)
    {
        var texture = Make(width, height, false);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        AddFramebuffer(texture);
        return texture;
    }
}
