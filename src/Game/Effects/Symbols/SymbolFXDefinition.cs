using System.Numerics;

namespace Brightwin;

/// <summary>A small scene that plays in place of a symbol while it wins.</summary>
public sealed class SymbolFXDefinition
{
    public enum CameraProjection { Orthographic, Perspective }

    /// <summary>Where the light of a scene lies: before its picture, or behind it.</summary>
    public enum AdditiveLayerOption { DontShowAdditive, Normal, OnTop, OnBottom }

    /// <summary>What plays. It is drawn for a symbol of 200 x 200; a SymbolPicture that names no symbol shows the one that wins.</summary>
    public Template[] prefabs = [];

    /// <summary>Size of the picture in symbols.</summary>
    public Vector2 renderScale = Vector2.One;

    public CameraProjection cameraProjection = CameraProjection.Perspective;

    /// <summary>Half the height of what is seen; 1 is that of a symbol.</summary>
    public float orthographicSize = 1;

    /// <summary>Degrees in perspective; with 60 a symbol fills the height.</summary>
    public float fieldOfView = 60;

    /// <summary>Films the objects with the tag "Light" apart, and adds them to what lies below: a glow that reaches over the symbol.</summary>
    public AdditiveLayerOption additiveLayer;

    /// <summary>Size of that second picture in symbols.</summary>
    public Vector2 additiveRenderScale = Vector2.One;

    /// <summary>Keeps the first moment as a still picture behind the scene, which is then never seen to begin anew.</summary>
    public bool useLoopingTransition;
}
