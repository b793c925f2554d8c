namespace Brightwin.Engine;

/// <summary>Plays single clips when told to.</summary>
public class Animation : Component, IMoving
{
    public List<Clip> clip = [];

    /// <summary>Plays the first clip whenever it is switched on.</summary>
    public bool playAutomatically = true;

    public float speed = 1;

    ClipPlayer? player;

    ClipPlayer Player => player ??= new(this, clip);

    public bool IsPlaying => Running && Player.IsPlaying;

    protected override void OnEnable()
    {
        Motion.Current.Add(MotionTurn.Clip, this);
        if (playAutomatically) Play();
    }

    protected override void OnDisable() => Stop();

    /// <summary>Plays a clip from its start, or the first one. False when there is none of that name.</summary>
    public bool Play(string name = "")
    {
        if (Choose(name) is not { } found) return false;
        Player.Play(found);
        return true;
    }

    /// <summary>Ends the clip and leaves everything as it stands.</summary>
    public void Stop() => Player.Stop();

    /// <summary>Goes back to the start of the clip that played last.</summary>
    public void Rewind()
    {
        if (Player.Clip is not { } last) return;
        if (Player.IsPlaying) Player.Play(last);
        else Player.Sample(last, 0);
    }

    /// <summary>Shows a clip as it is at a time.</summary>
    public void Sample(float time, string name = "")
    {
        if (Choose(name) is { } found) Player.Sample(found, time);
    }

    Clip? Choose(string name)
    {
        if (name == "" && clip.Count > 0) return clip[0];
        var found = Player.Find(name);
        if (found is null) Log.Warn($"{Object.Path}: the animation has no clip {name}.");
        return found;
    }

    void IMoving.Move() => Player.Advance(Time.Delta * speed);
}
