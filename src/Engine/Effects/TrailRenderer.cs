using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Draws the way that its object has just come.</summary>
public class TrailRenderer : Renderer, IMoving
{
    /// <summary>Seconds until a piece of the trail is gone.</summary>
    public float time = 0.5f;

    /// <summary>Width at the object, in its units.</summary>
    public float widthMultiplier = 20;

    /// <summary>Part of the width over the length of the trail, from the object at 0 to the end at 1.</summary>
    public Curve width = Curve.Line(0, 1, 1, 0);

    public Color color = Color.White;

    /// <summary>Colours over the length of the trail; without them it fades out.</summary>
    public ColorCurve? colors;

    /// <summary>How far the object moves before a new piece begins, in its units.</summary>
    public float minVertexDistance = 5;

    /// <summary>Part of the width that fades out towards the edges.</summary>
    public float softness = 0.5f;

    [Names("sprite")]
    public string picture = "";

    readonly List<(Vector3 Place, float Born)> way = [];
    readonly Ribbon ribbon = new();
    float now;

    /// <summary>Number of places that the trail remembers.</summary>
    public int Count => way.Count;

    protected override void OnEnable()
    {
        Clear();
        Motion.Current.Add(MotionTurn.Particles, this);
    }

    protected override void OnDisable() => Clear();

    /// <summary>Forgets the way, for an object that is put somewhere else.</summary>
    public void Clear() => way.Clear();

    void IMoving.Move()
    {
        now += Time.Delta;
        var gone = 0;
        while (gone < way.Count && now - way[gone].Born > time) gone++;
        way.RemoveRange(0, gone);

        var place = Object.Position;
        if (way.Count == 0 || Vector3.Distance(way[^1].Place, place) >= minVertexDistance * Look.Unit(Object)) way.Add((place, now));
    }

    protected internal override void Draw(DrawPass pass)
    {
        if (way.Count == 0 || time <= 0) return;

        ribbon.Clear();
        Add(Object.Position, 0);
        for (var i = way.Count - 1; i >= 0; i--) Add(way[i].Place, Math.Min((now - way[i].Born) / time, 1));
        ribbon.Draw(pass, picture == "" ? Picture.Blank : Sprites.Find(picture), softness, SharedMaterial);
    }

    void Add(Vector3 place, float along) => ribbon.Add(
        place,
        widthMultiplier * Look.Unit(Object) * width.At(along),
        colors is null ? color.Fade(1 - along) : color * colors.At(along),
        along);
}
