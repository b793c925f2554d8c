/*
 * Gathers quads into runs that share a texture and material, and turns them into indexed draw
 * calls. Drawing methods ask Open for a run and write four vertices per quad into it; nothing
 * reaches the card until Flush uploads the runs and draws them in order. Open is told nothing of
 * view, clip, mask or depth test, so code that changes one of these calls Flush first. BeginFrame
 * switches to the next vertex buffer and resets the counters.
 */
using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>Collects quads and sends them to the graphics card in as few calls as their order allows.</summary>
public sealed unsafe partial class Batcher
{
    /// <summary>
    /// Four vertices a quad make 65536, the most that 16-bit indices can tell apart.
    /// </summary>
    const int QuadsPerCall = 16384;
    const int LookBack = 12;
    const int LongestRun = 1 << 20, MostLongRuns = 512;
    /// <summary>
    /// Frames take these buffers in turn, so vertices the card may still be reading are not
    /// overwritten by the next frame.
    /// </summary>
    const int FramesUnderWay = 3;

    readonly GL gl;
    readonly TextureStore textures;
    readonly Dictionary<string, ShaderProgram> programs = [];
    readonly ShaderProgram plain, stencil;
    readonly uint indexBuffer;
    readonly VertexBuffer[] vertexBuffers;
    readonly ArrayPool<Vertex> spare = ArrayPool<Vertex>.Create(LongestRun, MostLongRuns);
    /// <summary>
    /// Run objects stay here after Flush to be started again; only the first runCount are waiting
    /// to be sent.
    /// </summary>
    Run?[] runs = new Run?[64];
    int runCount;
    int frame;

    internal Batcher(GL gl, TextureStore textures)
    {
        this.gl = gl;
        this.textures = textures;
        indexBuffer = NewIndices();
        vertexBuffers = [.. Enumerable.Range(0, FramesUnderWay).Select(_ => new VertexBuffer(gl, indexBuffer))];
        plain = programs["plain"] = new(gl, "plain");
        stencil = programs["stencil"] = new(gl, "stencil");

        gl.Enable(EnableCap.Blend);
        // Colours arrive premultiplied by Color.Pack, so the source is not scaled by alpha again.
        // With alpha 0 it is purely added, which additive materials rely on.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Disable(EnableCap.CullFace);
    }

    /// <summary>Raised before quads go to the graphics card: what they show has to be there.</summary>
    internal event Action? Sending;

    /// <summary>Calls to the graphics card since the frame began.</summary>
    public int Calls { get; private set; }

    /// <summary>Quads sent since the frame began.</summary>
    public int Quads { get; private set; }

    /// <summary>The two triangles of each quad.</summary>
    uint NewIndices()
    {
        var indices = new ushort[QuadsPerCall * 6];
        for (var quad = 0; quad < QuadsPerCall; quad++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            // Quad 1 gets 4, 5, 6, 4, 6, 7; the last quad ends at 65535.
            for (var i = 0; i < 6; i++) indices[quad * 6 + i] = (ushort)(quad * 4 + corners[i]);
        }
        // under a neutral name: elements can only be bound to a vertex array
        var buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        fixed (ushort* first = indices)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(indices.Length * 2), first, BufferUsageARB.StaticDraw);
        return buffer;
    }

    /// <summary>
    /// Room for quads of one texture. They join an earlier run when nothing drawn since then lies under them:
    /// that keeps labels between sprites from costing two calls each.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    Run Open(GpuTexture texture, Material? material, in Vector4 area)
    {
        if (runCount > 0)
        {
            var latest = runs[runCount - 1]!;
            if (latest.Texture == texture && latest.Fits(material))
            {
                latest.Cover(area);
                return latest;
            }
        }
        return OpenOther(texture, material, area);
    }

    Run OpenOther(GpuTexture texture, Material? material, in Vector4 area)
    {
        // Areas are in world X and Y, which tell what covers what only in a flat view.
        if (flat && !DepthTest)
        {
            for (var i = runCount - 1; i >= 0 && i > runCount - LookBack; i--)
            {
                var earlier = runs[i]!;
                // Matching comes before the overlap test: a quad may lie on the run it joins, but
                // not on one drawn in between. For sprite, label, sprite, the third joins the
                // first unless it overlaps the label.
                if (earlier.Texture == texture && earlier.Fits(material))
                {
                    earlier.Cover(area);
                    return earlier;
                }
                if (earlier.Overlaps(area)) break;
            }
        }

        if (runCount == runs.Length) Array.Resize(ref runs, runCount * 2);
        var run = runs[runCount++] ??= new(spare);
        run.Start(texture, material, area);
        if (material is not null) run.Values = MaterialValues.Of(material, textures);
        return run;
    }

    /// <summary>Sends everything collected so far.</summary>
    public void Flush()
    {
        if (runCount == 0) return;

        Sending?.Invoke();
        var first = vertexBuffers[frame % FramesUnderWay].Upload(runs.AsSpan(0, runCount));

        for (var i = 0; i < runCount; i++)
        {
            var run = runs[i]!;
            Prepare(run);
            // Count is in vertices. A run of 20000 quads takes two calls, 16384 and then 3616, the
            // second with its base vertex 65536 further on.
            for (var done = 0; done < run.Count; done += QuadsPerCall * 4)
            {
                var quads = Math.Min(QuadsPerCall, (run.Count - done) / 4);
                gl.DrawElementsBaseVertex(PrimitiveType.Triangles, (uint)quads * 6, DrawElementsType.UnsignedShort, null, first + done);
                Calls++;
                Quads += quads;
            }
            first += run.Count;
            run.End();
        }
        runCount = 0;
    }

    void Prepare(Run run)
    {
        gl.BindTexture(TextureTarget.Texture2D, run.Texture.Id);
        // While a mask is drawn only the shape counts, so the run's material is passed over.
        if (mask == MaskStep.Drawing)
        {
            stencil.Use(sent, viewVersion);
            return;
        }
        if (run.Material is null)
        {
            plain.Use(sent, viewVersion);
            return;
        }

        var program = ProgramOf(run.Material.Shader);
        program.Use(sent, viewVersion);
        program.Set(run.Values);
        gl.ActiveTexture(TextureUnit.Texture1);
        gl.BindTexture(TextureTarget.Texture2D, run.Values.Mask?.Id ?? 0);
        // The next run binds its texture to whichever unit is active, so unit 0 has to be
        // restored.
        gl.ActiveTexture(TextureUnit.Texture0);
    }

    ShaderProgram ProgramOf(string shader)
    {
        if (!programs.TryGetValue(shader, out var program)) programs[shader] = program = new(gl, shader);
        return program;
    }

    internal void Free()
    {
        // The plain and stencil programs are in the dictionary too and go with the rest.
        foreach (var program in programs.Values) program.Free();
        foreach (var buffer in vertexBuffers) buffer.Free();
        gl.DeleteBuffer(indexBuffer);
    }
}
