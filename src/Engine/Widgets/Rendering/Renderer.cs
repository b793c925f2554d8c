namespace Brightwin.Engine;

/// <summary>How a renderer takes part in a stencil mask.</summary>
public enum MaskUse
{
    None,

    /// <summary>Is not seen itself: its picture is the shape of the mask.</summary>
    Shape,

    /// <summary>Shows only where the shapes are.</summary>
    Inside,

    /// <summary>Shows only where no shape is.</summary>
    Outside,
}

/// <summary>Something that cameras draw in the common order: widgets, particles, lines and meshes.</summary>
[FromContent(nameof(material), nameof(SharedMaterial))]
public abstract class Renderer : Component
{
    string materialName = "";
    Material? current;
    bool isOwn;

    /// <summary>Greater ones lie in front, whatever their place in space.</summary>
    public int sortingOrder;

    /// <summary>"foreground" lies before and "background" behind all others.</summary>
    public string sortingLayer = "";

    /// <summary>Decides between renderers at the same distance; greater ones lie in front.</summary>
    public int depth;

    public MaskUse mask;

    /// <summary>Name of the material; none = plain.</summary>
    public string material
    {
        get => materialName;
        set
        {
            if (value == materialName) return;
            materialName = value;
            SharedMaterial = null;
        }
    }

    /// <summary>The material that this renderer shares with others: a change shows on all of them.</summary>
    public Material? SharedMaterial
    {
        get => current ??= materialName == "" ? null : Materials.Find(materialName);
        set => (current, isOwn) = (value, false);
    }

    /// <summary>A material of its own: a copy, made when it is first asked for and then kept.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (isOwn) return current!;
            isOwn = true;
            return current = SharedMaterial?.Copy() ?? new Material();
        }
    }

    /// <summary>Draws itself at its object's place.</summary>
    protected internal abstract void Draw(DrawPass pass);
}
