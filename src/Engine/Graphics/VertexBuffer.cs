using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>
/// Where the graphics card finds the corners of a frame's quads. A batcher has several, for frames in turn: the driver still
/// reads the one before while the next is written, and nobody waits.
/// </summary>
sealed unsafe class VertexBuffer
{
    readonly GL gl;
    readonly uint array, buffer;
    int size = 256 << 10, used;

    /// <param name="indices">A buffer with the triangles of quads.</param>
    public VertexBuffer(GL gl, uint indices)
    {
        this.gl = gl;
        array = gl.GenVertexArray();
        buffer = gl.GenBuffer();
        Use();
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)size, null, BufferUsageARB.StreamDraw);
        var stride = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)20);
        for (uint i = 0; i < 3; i++) gl.EnableVertexAttribArray(i);
    }

    /// <summary>Begins a frame.</summary>
    public void Use()
    {
        used = 0;
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
    }

    /// <summary>Sends the corners of all runs; answers the place of the first one.</summary>
    public int Upload(ReadOnlySpan<Run?> runs)
    {
        var bytes = 0;
        foreach (var run in runs) bytes += run!.Count * sizeof(Vertex);
        if (used + bytes > size)
        {
            // new memory, so that the driver may go on reading the old; the next frames will have room
            while (used + bytes > size) size *= 2;
            used = 0;
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)size, null, BufferUsageARB.StreamDraw);
        }

        var first = used / sizeof(Vertex);
        foreach (var run in runs)
        {
            var corners = MemoryMarshal.AsBytes(run!.Vertices.AsSpan(0, run.Count));
            BufferWriter.Write(gl, BufferTargetARB.ArrayBuffer, used, corners);
            used += corners.Length;
        }
        return first;
    }

    public void Free()
    {
        gl.DeleteBuffer(buffer);
        gl.DeleteVertexArray(array);
    }
}
