namespace Brightwin.Engine;

/// <summary>A short scene of movements. Its name is the trigger that plays it, and the state while it plays.</summary>
public sealed class Clip
{
    public string name = "";

    /// <summary>Seconds; left out, up to the last key or call.</summary>
    public float length;

    public bool loop;

    /// <summary>Name of the clip that follows; without one the last picture stays.</summary>
    public string next = "";

    public List<ClipTrack> track = [];

    public List<ClipCall> call = [];

    public float FullLength => length > 0 ? length : Math.Max(track.Max(static t => (float?)t.Length) ?? 0, call.Max(static c => (float?)c.at) ?? 0);
}

/// <summary>What a clip does with one object. Place, scale and turn count from how the object stands otherwise.</summary>
public sealed class ClipTrack
{
    /// <summary>The moved object; none = the one that carries the animation.</summary>
    public SceneObject? of;

    /// <summary>How far it stands off its place.</summary>
    public Curve? x, y, z;

    /// <summary>Times its own scale.</summary>
    public Curve? scale, scaleX, scaleY;

    /// <summary>Degrees it is turned on, against the clock.</summary>
    public Curve? turn;

    public Curve? alpha;

    public ColorCurve? color;

    /// <summary>Names of the pictures that its sprite shows.</summary>
    public SpriteFrames? frames;

    internal float Length
    {
        get
        {
            var last = Math.Max(color?.Length ?? 0, frames?.Length ?? 0);
            foreach (var curve in new[] { x, y, z, scale, scaleX, scaleY, turn, alpha }) last = Math.Max(last, curve?.Length ?? 0);
            return last;
        }
    }
}

/// <summary>A method that a clip calls at a time: on the object that carries the animation, or on the nearest one above that has it.</summary>
public sealed class ClipCall
{
    public float at;

    public string method = "";

    /// <summary>A number for the method, if it takes one.</summary>
    public float? value;
}
