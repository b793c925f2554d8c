using System.Collections;

namespace Brightwin.Engine;

/// <summary>A behaviour on a scene object. Public fields are what a content file may set.</summary>
[FromContent(nameof(Enabled))]
public abstract class Component : FrameCallbacks
{
    SceneObject? owner;
    bool created, running, enabled = true;
    bool hasRoutines, hasCalls;

    public SceneObject Object
    {
        get => owner is null ? throw new InvalidOperationException($"{GetType().Name} sits on no object yet.") : owner;
        internal set => owner = value;
    }

    internal bool HasObject => owner is not null;

    internal bool Started { get; set; }

    internal bool AwaitsStart { get; set; }

    /// <summary>First frame in which the component gets its per-frame callback.</summary>
    internal long UpdatesFrom { get; private set; }

    /// <summary>The component's own switch.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            MustLive();
            if (enabled == value) return;
            enabled = value;
            World.Current.OrderVersion++;
            // one that is not created yet gets its turn with its object
            if (created) Settle();
        }
    }

    /// <summary>True while the component is switched on and its object active.</summary>
    public bool Running => running;

    public string Name => Object.Name;

    /// <summary>The place of the class among the start callbacks of one frame: the lower starts first.</summary>
    protected internal virtual int StartRank => 0;

    /// <summary>Runs once in a life, at the first activation; values of the content file are set by then.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    /// <summary>Runs once, in the frame after the first activation or the same one, before any per-frame callback.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnDisable() { }

    protected virtual void OnDestroy() { }

    protected virtual void OnPause(bool paused) { }

    protected virtual void OnFocus(bool focused) { }

    protected virtual void OnQuit() { }

    // to ask the runtime which methods a class overrides takes a hundred times as long
    internal Callbacks Callbacks => new((Action)OnUpdate != base.OnUpdate, (Action)OnLateUpdate != base.OnLateUpdate, (Action)OnFixedStep != base.OnFixedStep);

    internal void Update() => OnUpdate();

    internal void LateUpdate() => OnLateUpdate();

    internal void FixedUpdate() => OnFixedStep();

    internal void Start()
    {
        Started = true;
        Guard(static it => it.OnStart(), nameof(OnStart));
    }

    internal void Pause(bool paused) => Guard(it => it.OnPause(paused), nameof(OnPause));

    internal void Focus(bool focused) => Guard(it => it.OnFocus(focused), nameof(OnFocus));

    internal void Quit() => Guard(static it => it.OnQuit(), nameof(OnQuit));

    /// <summary>Brings the callbacks in line with the flags.</summary>
    internal void Settle()
    {
        if (Destroyed) return;
        var wanted = enabled && Object.Active;
        if (Object.Active && !created)
        {
            created = true;
            Guard(static it => it.OnCreate(), nameof(OnCreate));
            if (Destroyed) return;
            wanted = enabled && Object.Active;
        }
        if (wanted != running) Switch(wanted);
        if (!Object.Active) StopAllRoutines();
    }

    void Switch(bool on)
    {
        running = on;
        if (on)
        {
            var world = World.Current;
            UpdatesFrom = world.Frame + (world.Updating ? 1 : 0);
            if (!Started) world.AwaitStart(this);
            Guard(static it => it.OnEnable(), nameof(OnEnable));
        }
        else Guard(static it => it.OnDisable(), nameof(OnDisable));
    }

    internal void Bury()
    {
        if (Destroyed) return;
        if (running)
        {
            running = false;
            Guard(static it => it.OnDisable(), nameof(OnDisable));
        }
        if (created) Guard(static it => it.OnDestroy(), nameof(OnDestroy));
        StopAllRoutines();
        CancelCalls();
        Destroyed = true;
    }

    void Guard(Action<Component> callback, string name)
    {
        try
        {
            callback(this);
        }
        catch (Exception e)
        {
            Log.Exception(e, Object.Path + " " + GetType().Name + "." + name);
        }
    }

    /// <summary>Marks the component; it goes at the end of the frame.</summary>
    public void Destroy()
    {
        if (!Destroyed) World.Current.Doom(this);
    }

    public void DestroyNow()
    {
        if (Destroyed) return;
        Bury();
        Object.Drop(this);
        World.Current.OrderVersion++;
    }

    /// <summary>Starts a routine and runs it up to its first wait. It ends when the object stops being active.</summary>
    public Routine StartRoutine(IEnumerator steps)
    {
        MustLive();
        hasRoutines = true;
        if (Object.Active) return World.Current.Schedule.Start(this, steps);
        Log.Error($"{Object.Path} {GetType().Name}: a routine cannot start while the object is not active.");
        return Routine.Ended();
    }

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        if (!hasRoutines) return;
        hasRoutines = false;
        World.Current.Schedule.StopRoutines(this);
    }

    /// <summary>Calls a method of this component by name after some seconds, and again at an interval if one is given. An unknown name does nothing.</summary>
    public void CallLater(string method, float delay, float repeat = 0)
    {
        hasCalls = true;
        World.Current.Schedule.Call(this, method, delay, repeat);
    }

    public bool IsCallWaiting(string? method = null) => hasCalls && World.Current.Schedule.IsCallWaiting(this, method);

    public void CancelCalls(string? method = null)
    {
        if (hasCalls) World.Current.Schedule.CancelCalls(this, method);
    }

    public T? Get<T>() where T : class => Object.Get<T>();
}
