using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Shows the objects of its layers in a part of the screen. It looks along its object's z axis.</summary>
[FromContent(nameof(layers))]
public sealed partial class Camera : Component
{
    string[] drawn = [];

    /// <summary>Cameras draw one over the other; the greatest depth last.</summary>
    public int depth;

    public bool orthographic = true;

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float orthographicSize = 1;

    /// <summary>Height of a perspective view in degrees.</summary>
    public float fieldOfView = 60;

    /// <summary>Fills the camera's area before drawing; a clear one leaves what lies behind.</summary>
    public Color background = Color.Clear;

    /// <summary>Place on the screen as parts of its size: x and y of the left lower corner, width and height.</summary>
    public Vector4 rect = new(0, 0, 1, 1);

    /// <summary>The picture that the camera draws into instead of the screen.</summary>
    public Picture? target;

    /// <summary>Names of the object layers that it draws; none = all.</summary>
    public string[] layers
    {
        get => drawn;
        set
        {
            drawn = value;
            World.Current.OrderVersion++;
        }
    }

    internal Stage.CameraView View { get; } = new();

    /// <summary>The enabled camera tagged "MainCamera", or null.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in All)
                if (camera.Object.Tag == "MainCamera") return camera;
            return null;
        }
    }

    /// <summary>All enabled cameras, the last one in front.</summary>
    public static IReadOnlyList<Camera> All => Stage.Current.Cameras;

    /// <summary>The front-most camera on the screen that draws a layer; one that names the layer goes before one that draws all.</summary>
    public static Camera? Of(string layer)
    {
        Camera? found = null;
        foreach (var camera in All)
        {
            if (!camera.Draws(layer) || camera.target is not null) continue;
            if (found == null || camera.layers.Length > 0 || found.layers.Length == 0) found = camera;
        }
        return found;
    }

    /// <summary>The camera that an object stands under, or else the one that draws its layer.</summary>
    public static Camera? Showing(SceneObject it) => it.GetAbove<Camera>() ?? Of(it.Layer);

    protected override void OnEnable() => Stage.Current.Add(this);

    protected override void OnDisable() => Stage.Current.Remove(this);

    public bool Draws(string layer) => drawn.Length == 0 || Array.IndexOf(drawn, layer) >= 0;

    /// <summary>Draws into the camera's target or the screen at once, also while it is switched off.</summary>
    public void Render()
    {
        if (Screen.Display is { } display) Stage.Current.DrawOnce(display, this);
    }
}
