using System.Runtime.InteropServices;

namespace Brightwin.Painting;

/// <summary>
/// Numbers that are needed for a moment, all 0 at first. They lie outside the managed heap, where the millions of each painting
/// would take room until they are collected.
/// </summary>
sealed unsafe class Scratch(int length) : IDisposable
{
    float* first = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    ~Scratch() => Free();

    public int Length => length;

    public nint Address => (nint)first;

    public Span<float> Numbers => first != null ? new(first, length) : throw new ObjectDisposedException(nameof(Scratch));

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    void Free()
    {
        NativeMemory.Free(first);
        first = null;
    }
}
