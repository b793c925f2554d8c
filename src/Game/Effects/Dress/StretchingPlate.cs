using System.Numerics;

namespace Brightwin;

/// <summary>Layers of a plate that take another size together. Each stays as much larger or smaller as its template made it.</summary>
public sealed class StretchingPlate : Component
{
    public Widget[] layers = [];

    /// <summary>The size that the layers are made for.</summary>
    public Vector2 measure = new(200);

    public void Fit(Vector2 size)
    {
        foreach (var layer in layers) layer.Size += size - measure;
        measure = size;
    }
}
