using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>Quads that one call draws: same texture, same material.</summary>
sealed class Run
{
    readonly ArrayPool<Vertex> spare;
    readonly Vertex[] few;
    Vector4 area;
    int materialVersion;

    /// <param name="spare">Room for long runs, which are others in each frame.</param>
    public Run(ArrayPool<Vertex> spare) => (this.spare, Vertices) = (spare, few = new Vertex[64]);

    public GpuTexture Texture { get; private set; } = null!;

    public Material? Material { get; private set; }

    public MaterialValues Values { get; set; }

    public Vertex[] Vertices { get; private set; }

    public int Count { get; private set; }

    /// <summary>Areas are left, bottom, and the negatives of right and top, so that one minimum joins two.</summary>
    public void Start(GpuTexture texture, Material? material, in Vector4 covered)
    {
        (Texture, Material, Count, area) = (texture, material, 0, covered);
        materialVersion = material?.Version ?? 0;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool Fits(Material? material) =>
        Material == material && (material is null || material.Version == materialVersion);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Cover(in Vector4 covered) => area = Vector4.Min(area, covered);

    public bool Overlaps(in Vector4 other) =>
        area.X < -other.Z && other.X < -area.Z && area.Y < -other.W && other.Y < -area.W;

    /// <summary>Room for the four corners of one more quad.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Span<Vertex> Add()
    {
        if (Count + 4 > Vertices.Length) Grow();
        var corners = Vertices.AsSpan(Count, 4);
        Count += 4;
        return corners;
    }

    /// <summary>Its vertices have been sent.</summary>
    public void End()
    {
        if (Vertices != few) spare.Return(Vertices);
        Vertices = few;
    }

    void Grow()
    {
        var larger = spare.Rent(Vertices.Length * 4);
        Vertices.AsSpan(0, Count).CopyTo(larger);
        End();
        Vertices = larger;
    }
}
