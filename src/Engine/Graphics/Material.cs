using System.Numerics;

namespace Brightwin.Engine;

/// <summary>A shader by name and the values of its properties, such as "_Color", "_Progress" or "_MainTex".</summary>
public sealed class Material
{
    readonly Dictionary<string, Vector4> values = [];
    readonly Dictionary<string, Picture> pictures = [];

    public Material(string shader = "sprite")
    {
        Shader = ShaderSource.Known(shader);
        Additive = ShaderSource.AddsLight(shader);
    }

    Material(Material other)
    {
        Shader = other.Shader;
        Additive = other.Additive;
        RenderQueue = other.RenderQueue;
        values = new(other.values);
        pictures = new(other.pictures);
    }

    /// <summary>Name of the program that draws it: "sprite", "additive", "masked", "dissolve" or "gradient".</summary>
    public string Shader { get; }

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool Additive { get; set; }

    /// <summary>Greater ones are drawn later, so in front, at the same sorting order.</summary>
    public int RenderQueue { get; set; } = DefaultQueue;

    internal const int DefaultQueue = 3000;

    internal int Version { get; private set; }

    internal Dictionary<string, Vector4> Values => values;

    internal Dictionary<string, Picture> Pictures => pictures;

    /// <summary>Whether it draws like no material at all, apart from adding light.</summary>
    internal bool IsPlain => Shader == "sprite" && values.Count == 0 && pictures.Count == 0;

    public Material Copy() => new(this);

    public void SetColor(string property, Color color) => Set(property, new(color.R, color.G, color.B, color.A));

    public void SetFloat(string property, float value) => Set(property, new(value));

    public float GetFloat(string property) => values.TryGetValue(property, out var value) ? value.X : 0;

    public void SetPicture(string property, Picture? picture)
    {
        if (picture is null) pictures.Remove(property);
        else pictures[property] = picture;
        Version++;
    }

    public Picture? GetPicture(string property) => pictures.GetValueOrDefault(property);

    public void SetOffset(string property, Vector2 offset) => SetPlace(property, offset, GetScale(property));

    public Vector2 GetOffset(string property) =>
        values.TryGetValue(property + "_ST", out var place) ? new(place.Z, place.W) : Vector2.Zero;

    public void SetScale(string property, Vector2 scale) => SetPlace(property, GetOffset(property), scale);

    public Vector2 GetScale(string property) =>
        values.TryGetValue(property + "_ST", out var place) ? new(place.X, place.Y) : Vector2.One;

    void SetPlace(string property, Vector2 offset, Vector2 scale) =>
        Set(property + "_ST", new(scale.X, scale.Y, offset.X, offset.Y));

    void Set(string property, Vector4 value)
    {
        if (values.TryGetValue(property, out var old) && old == value) return;

        values[property] = value;
        Version++;
    }
}
