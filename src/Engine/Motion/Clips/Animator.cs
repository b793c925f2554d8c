namespace Brightwin.Engine;

/// <summary>
/// Plays clips on request: a trigger, or a bool set true, plays the clip of its name. Whenever it is switched on it starts
/// over with its entrance.
/// </summary>
public class Animator : Component, IMoving
{
    public List<Clip> clip = [];

    /// <summary>The clip that plays first; where there is none of that name, everything stands as it was made.</summary>
    public string entrance = "idle";

    public float speed = 1;

    readonly Dictionary<string, float> values = [];
    ClipPlayer? player;
    Clip? asked;
    string cause = "";

    ClipPlayer Player => player ??= new(this, clip);

    /// <summary>Name of the clip that plays or has played last.</summary>
    public string CurrentState => Player.Clip?.name ?? "";

    public bool IsPlaying => Running && Player.IsPlaying;

    protected override void OnEnable()
    {
        Motion.Current.Add(MotionTurn.Clip, this);
        values.Clear();
        StartOver();
    }

    void StartOver()
    {
        cause = "";
        Player.Reset();
        if ((asked ?? Player.Find(entrance)) is { } first) Player.Play(first);
        asked = null;
    }

    /// <summary>Plays a state from its start. Who is switched on together with the animator, but before it, thereby chooses its entrance.</summary>
    public void Play(string state)
    {
        if (!Enabled || !Object.Active) Log.Info($"{Object.Path}: the animator is off and cannot play {state}.");
        else if (Player.Find(state) is not { } found) Log.Warn($"{Object.Path}: the animator has no clip {state}.");
        else if (Running) Player.Play(found);
        else asked = found;
    }

    public void SetTrigger(string name) => Play(name);

    /// <summary>True plays the clip of that name once; false starts over if that clip has led to the present state.</summary>
    public void SetBool(string name, bool value)
    {
        if (GetBool(name) == value) return;
        values[name] = value ? 1 : 0;
        if (value)
        {
            Play(name);
            cause = name;
        }
        else if (cause == name && Running) StartOver();
    }

    public bool GetBool(string name) => GetFloat(name) != 0;

    public void SetFloat(string name, float value) => values[name] = value;

    public float GetFloat(string name) => values.GetValueOrDefault(name);

    void IMoving.Move() => Player.Advance(Time.Delta * speed);
}
