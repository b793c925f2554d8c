using Silk.NET.OpenGL;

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
}

/// <summary>The copies of pixel sheets that one display holds: made at the first draw, freed after their sheet.</summary>
sealed unsafe class TextureStore(GL gl)
{
    readonly Dictionary<PixelSheet, GpuTexture> textures = [];
    readonly List<PixelSheet> freed = [];
    PixelSheet? lastSheet;
    GpuTexture? last;
    int seenDisposals = PixelSheet.Disposals;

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
        (lastSheet, last) = (sheet, texture);
        return texture;
    }

    /// <summary>Frees the copies of sheets that were disposed of since the last call.</summary>
    public void Sweep()
    {
        var disposals = PixelSheet.Disposals;
        if (disposals == seenDisposals) return;

        seenDisposals = disposals;
        (lastSheet, last) = (null, null);
        foreach (var sheet in textures.Keys)
            if (sheet.IsDisposed) freed.Add(sheet);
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

    public void Free(GpuTexture texture)
    {
        if (texture.Framebuffer != 0) gl.DeleteFramebuffer(texture.Framebuffer);
        if (texture.DepthBuffer != 0) gl.DeleteRenderbuffer(texture.DepthBuffer);
        gl.DeleteTexture(texture.Id);
    }

    public void FreeAll()
    {
        foreach (var texture in textures.Values) Free(texture);
        textures.Clear();
        (lastSheet, last) = (null, null);
    }

    GpuTexture Upload(PixelSheet sheet)
    {
        var texture = Make(sheet.Width, sheet.Height, !sheet.IsTarget);
        var (width, height) = ((uint)sheet.Width, (uint)sheet.Height);
        fixed (byte* pixels = sheet.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, width, height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);

        if (sheet.IsTarget) AddFramebuffer(texture);
        else gl.GenerateMipmap(TextureTarget.Texture2D);
        return texture;
    }

    GpuTexture Make(int width, int height, bool mipMaps)
    {
        var texture = new GpuTexture(gl.GenTexture(), width, height);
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
