using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>
/// A driver without a graphics card writes what it has to draw into lists, and keeps a list with all its textures until it needs that
/// one again. Once many have waited together most are never needed again, and would hold textures that were freed long ago.
/// </summary>
sealed unsafe class UsedLists
{
    /// <summary>More than such a driver lets wait.</summary>
    const int Most = 8;

    readonly GL gl;
    readonly uint[] dots;

    UsedLists(GL gl)
    {
        this.gl = gl;
        dots = [NewDot(), NewDot()];
    }

    public static UsedLists? With(GL gl) => GraphicsDevice.IsSoftware(gl) ? new(gl) : null;

    /// <summary>Has the driver need them all, each for a dot that nobody sees. It must still be busy with a picture, or it would take the same one each time.</summary>
    public void Clear()
    {
        gl.Disable(EnableCap.ScissorTest);
        for (var i = 0; i < Most; i++)
        {
            // with each change of place begins another list
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, dots[i % dots.Length]);
            gl.Clear(ClearBufferMask.ColorBufferBit);
        }
    }

    uint NewDot()
    {
        var (texture, framebuffer) = (gl.GenTexture(), gl.GenFramebuffer());
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, 1, 1, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, texture, 0);
        return framebuffer;
    }
}
