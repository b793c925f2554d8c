namespace Brightwin.Engine;

/// <summary>Something that cameras draw in the common order: widgets, particles, lines and meshes.</summary>
public abstract class Renderer : Component
{
    /// <summary>Greater ones lie in front, whatever their place in space.</summary>
    public int sortingOrder;

    /// <summary>Comes after the sorting order and before the place in space; greater ones lie in front.</summary>
    public int renderQueue = 3000;

    /// <summary>Decides between renderers at the same distance; greater ones lie in front.</summary>
    public int depth;
}
