using Silk.NET.OpenGL;

namespace Brightwin.Engine;

/// <summary>Fills buffers of the graphics card.</summary>
static unsafe class BufferWriter
{
    /// <summary>A driver that works on its own thread takes this much along; for more, or for a mapping, the game would wait until it has done all before.</summary>
    const int Portion = 8000;

    /// <summary>Copies bytes into the buffer that is bound there.</summary>
    public static void Write(GL gl, BufferTargetARB target, int place, ReadOnlySpan<byte> bytes)
    {
        fixed (byte* first = bytes)
        {
            for (var done = 0; done < bytes.Length; done += Portion)
                gl.BufferSubData(target, place + done, (nuint)Math.Min(Portion, bytes.Length - done), first + done);
        }
    }
}
