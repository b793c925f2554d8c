namespace Brightwin.Engine;

/// <summary>Plays clips for a component.</summary>
sealed class ClipPlayer(Component owner, List<Clip> clips)
{
    Posed[] posed = [];
    ClipCall[] calls = [];
    int nextCall, plays;

    public Clip? Clip { get; private set; }

    /// <summary>Seconds since the clip began.</summary>
    public float Time { get; private set; }

    public bool IsPlaying { get; private set; }

    public Clip? Find(string name) => clips.Find(c => c.name == name);

    /// <summary>Begins a clip; its calls come with the next step.</summary>
    public void Play(Clip clip)
    {
        Take(clip);
        Show(clip, 0);
        (Time, nextCall, IsPlaying) = (0, 0, true);
        plays++;
    }

    void Take(Clip clip)
    {
        if (Clip == clip) return;
        Clip = clip;
        calls = [.. clip.call.OrderBy(static c => c.at)];
        posed = [.. clip.track.Select(t => Posed.Of(Target(t)))];
    }

    SceneObject Target(ClipTrack track)
    {
        var target = track.of == null ? owner.Object : track.of;
        // what has no alpha of its own fades with all that lies below it
        if (track.alpha is not null && target.Get<Widget>() is null && target.Get<Panel>() is null) target.Add<Panel>();
        return target;
    }

    public void Stop() => IsPlaying = false;

    /// <summary>Goes on for some seconds, through as many rounds and following clips as fit.</summary>
    public void Advance(float seconds)
    {
        while (IsPlaying && Clip is { } clip)
        {
            var length = Math.Max(clip.FullLength, 0.001f);
            var left = Time + seconds - length;
            Time = Math.Min(Time + seconds, length);
            Show(clip, Time);

            var play = plays;
            while (nextCall < calls.Length && (calls[nextCall].at <= Time + 0.0001f || left >= 0))
            {
                Call(calls[nextCall++]);
                if (play != plays || !IsPlaying) return;
            }
            if (left < 0) return;

            if (clip.loop) (Time, nextCall) = (0, 0);
            else if (clip.next != "" && Find(clip.next) is { } next) Play(next);
            else
            {
                if (clip.next != "") Log.Warn($"{owner.Object.Path}: the clip {clip.name} names {clip.next} as its next, which does not exist.");
                IsPlaying = false;
            }
            seconds = left;
        }
    }

    /// <summary>Shows a clip as it is at a time, without playing it.</summary>
    public void Sample(Clip clip, float time)
    {
        Take(clip);
        Time = time;
        Show(clip, time);
    }

    void Show(Clip clip, float time)
    {
        for (var i = 0; i < posed.Length; i++) posed[i].Show(clip.track[i], time);
    }

    /// <summary>Puts everything back that any of the clips has moved, and plays none.</summary>
    public void Reset()
    {
        foreach (var clip in clips)
            foreach (var track in clip.track) Posed.Of(track.of ?? owner.Object).Rest();
        (Clip, IsPlaying) = (null, false);
        plays++;
    }

    void Call(ClipCall call)
    {
        for (SceneObject? at = owner.Object; at != null; at = at.Parent)
        {
            var heard = false;
            foreach (var component in at.Components.ToArray())
            {
                if (component.Destroyed || Messages.Find(component.GetType(), call.method) is not { } method) continue;
                heard = true;
                Messages.Call(component, call.method, method.GetParameters() is [var wanted] ? Fit(call.value, wanted.ParameterType) : null);
            }
            if (heard) return;
        }
        Log.Error($"{owner.Object.Path}: the clip {Clip?.name} calls {call.method}, which no component here or above has.");
    }

    static object? Fit(float? value, Type type) =>
        value is not { } number ? null
        : type.IsEnum ? Enum.ToObject(type, (int)number)
        : type.IsPrimitive || type == typeof(decimal) ? Convert.ChangeType(number, type)
        : number;
}
