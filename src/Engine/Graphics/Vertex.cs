using System.Numerics;
using System.Runtime.InteropServices;

namespace Brightwin.Engine;

/// <summary>A corner as the graphics card reads it: place, texture coordinates (0 to 1 over the whole sheet, downwards) and packed colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, float u, float v, uint color)
{
    public Vector3 Position = position;
    public float U = u;
    public float V = v;
    public uint Color = color;
}
