using System.Numerics;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

public sealed unsafe partial class Batcher
{
    enum MaskStep { None, Drawing, Inside, Outside }

    readonly Stack<Extent> clips = new();
    GpuTexture? target;
    Matrix4x4 view = Matrix4x4.Identity, sent = Matrix4x4.Identity;
    int viewVersion = 1;
    bool flat = true, hidden, depthTest;

    // the right and upper edge of what the view shows, and the negatives of the others, in the world
    Vector4 edges = new(float.PositiveInfinity);
    Extent viewport;
    MaskStep mask;
    uint screenFramebuffer;
    int screenWidth, screenHeight;

    /// <summary>Size of what is drawn into, in pixels.</summary>
    public int Width => target?.Width ?? screenWidth;

    public int Height => target?.Height ?? screenHeight;

    /// <summary>From the world to the viewport's square of -1 to 1; row vectors, as everywhere in System.Numerics.</summary>
    public Matrix4x4 View
    {
        get => view;
        set
        {
            if (view == value) return;

            Flush();
            view = value;
            SendView();
        }
    }

    /// <summary>The part of the target that the view fills, in pixels from the left lower corner.</summary>
    public Extent Viewport
    {
        get => viewport;
        set
        {
            Flush();
            viewport = value;
            var (left, bottom) = ((int)MathF.Round(value.Left), (int)MathF.Round(value.Bottom));
            var (width, height) = ((int)MathF.Round(value.Right) - left, (int)MathF.Round(value.Top) - bottom);
            gl.Viewport(left, target is null ? bottom : Height - bottom - height, (uint)Math.Max(0, width), (uint)Math.Max(0, height));
        }
    }

    /// <summary>Lets nearer things cover farther ones whatever the order; for meshes.</summary>
    public bool DepthTest
    {
        get => depthTest;
        set
        {
            if (depthTest == value) return;

            Flush();
            depthTest = value;
            if (value) gl.Enable(EnableCap.DepthTest);
            else gl.Disable(EnableCap.DepthTest);
        }
    }

    /// <summary>The area outside which nothing is drawn, in pixels from the left lower corner.</summary>
    public Extent Clip => clips.Count > 0 ? clips.Peek() : new(0, 0, Width, Height);

    /// <summary>Whether the clip area is empty, so that nothing can appear.</summary>
    public bool IsHidden => hidden;

    /// <summary>Whether depth changes neither place nor size.</summary>
    internal bool IsFlat => flat;

    /// <summary>A view in which one unit is one pixel, from the left lower corner.</summary>
    public static Matrix4x4 PixelView(float width, float height) =>
        Matrix4x4.CreateOrthographicOffCenter(0, width, 0, height, -10000, 10000);

    /// <summary>How far a quad lies beyond the edge of the view, in widths or heights of the view; 0 or less when it can be seen.</summary>
    public float Beyond(in Matrix4x4 world, in Extent local)
    {
        if (!flat) return 0;

        var shown = world * view;
        var middle = Vector2.Transform(local.Centre, shown);
        var reach = Vector2.Abs(new Vector2(shown.M11, shown.M12) * local.Width) + Vector2.Abs(new Vector2(shown.M21, shown.M22) * local.Height);
        var gap = (Vector2.Abs(middle) - reach / 2 - Vector2.One) / 2;
        return Math.Max(gap.X, gap.Y);
    }

    /// <summary>Gets a picture ready that will soon come into view.</summary>
    public void Prepare(Picture picture) => textures.Prepare(picture.Sheet);

    internal void BeginFrame(uint framebuffer, int width, int height)
    {
        (screenFramebuffer, screenWidth, screenHeight) = (framebuffer, width, height);
        (Calls, Quads, runCount) = (0, 0, 0);
        textures.Sweep();
        vertexBuffers[++frame % FramesUnderWay].Use();
        gl.ActiveTexture(TextureUnit.Texture0);
        EndMask();
        DepthTest = false;
        DrawInto(null);
    }

    /// <summary>Sends what follows into a picture made with <see cref="Picture.Target"/>, or to the screen again. Clips start anew.</summary>
    public void DrawInto(Picture? picture)
    {
        Flush();
        target = null;
        if (picture is not null)
        {
            if (!picture.Sheet.IsTarget) throw new ArgumentException($"Picture '{picture.Name}' was not made to be drawn into");
            target = textures.Of(picture.Sheet) ?? throw new ObjectDisposedException(picture.Name);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target?.Framebuffer ?? screenFramebuffer);
        clips.Clear();
        ApplyClip();
        Viewport = new(0, 0, Width, Height);
        view = PixelView(Width, Height);
        SendView();
    }

    /// <summary>Fills the clip area with one colour and forgets depths.</summary>
    public void Clear(Color color)
    {
        Flush();
        var alpha = color.A;
        gl.ClearColor(color.R * alpha, color.G * alpha, color.B * alpha, alpha);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Draws only inside this area, and inside those pushed before, until the matching <see cref="PopClip"/>.</summary>
    public void PushClip(in Extent pixels)
    {
        Flush();
        clips.Push(Clip.Intersect(pixels));
        ApplyClip();
    }

    public void PopClip()
    {
        Flush();
        clips.Pop();
        ApplyClip();
    }

    /// <summary>What follows draws no colours but a shape, until <see cref="UseMask"/>.</summary>
    public void BeginMask()
    {
        Flush();
        mask = MaskStep.Drawing;
        gl.Enable(EnableCap.StencilTest);
        gl.StencilMask(0xff);
        gl.ClearStencil(0);
        gl.Clear(ClearBufferMask.StencilBufferBit);
        gl.StencilFunc(StencilFunction.Always, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Replace, StencilOp.Replace);
        gl.ColorMask(false, false, false, false);
    }

    /// <summary>What follows shows only inside the drawn shape, or only outside it, until <see cref="EndMask"/>.</summary>
    public void UseMask(bool inside)
    {
        Flush();
        mask = inside ? MaskStep.Inside : MaskStep.Outside;
        gl.ColorMask(true, true, true, true);
        gl.StencilFunc(inside ? StencilFunction.Equal : StencilFunction.Notequal, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
    }

    public void EndMask()
    {
        if (mask == MaskStep.None) return;

        Flush();
        mask = MaskStep.None;
        gl.ColorMask(true, true, true, true);
        gl.Disable(EnableCap.StencilTest);
    }

    /// <summary>Where a point of the world appears, in pixels from the left lower corner; Z is its depth, 0 near to 1 far.</summary>
    public Vector3 ToPixels(Vector3 world)
    {
        var point = Vector4.Transform(new Vector4(world, 1), view);
        var place = new Vector3(point.X, point.Y, point.Z) / point.W;
        return new(
            viewport.Left + (place.X + 1) / 2 * viewport.Width,
            viewport.Bottom + (place.Y + 1) / 2 * viewport.Height,
            place.Z);
    }

    void SendView()
    {
        flat = view.M14 == 0 && view.M24 == 0 && view.M34 == 0 && view.M31 == 0 && view.M32 == 0;
        edges = FindEdges();
        sent = view;
        // pictures keep their upper row first, framebuffers their lower one
        if (target is not null) sent *= Matrix4x4.CreateScale(1, -1, 1);
        viewVersion++;
    }

    Vector4 FindEdges()
    {
        if (!flat || !Matrix4x4.Invert(view, out var back)) return new(float.PositiveInfinity);

        var middle = Vector2.Transform(Vector2.Zero, back);
        var reach = Vector2.Abs(new(back.M11, back.M12)) + Vector2.Abs(new(back.M21, back.M22));
        return new(middle + reach, reach.X - middle.X, reach.Y - middle.Y);
    }

    void ApplyClip()
    {
        hidden = false;
        if (clips.Count == 0)
        {
            gl.Disable(EnableCap.ScissorTest);
            return;
        }

        var clip = clips.Peek();
        var (left, bottom) = ((int)MathF.Round(clip.Left), (int)MathF.Round(clip.Bottom));
        var (width, height) = ((int)MathF.Round(clip.Right) - left, (int)MathF.Round(clip.Top) - bottom);
        hidden = width <= 0 || height <= 0;
        gl.Enable(EnableCap.ScissorTest);
        gl.Scissor(left, target is null ? bottom : Height - bottom - height, (uint)Math.Max(0, width), (uint)Math.Max(0, height));
    }
}
