namespace Brightwin.Engine;

public sealed partial class World
{
    /// <summary>Game seconds between two fixed steps.</summary>
    public const float FixedStep = 0.02f;

    /// <summary>Game time passes over the rest of a frame that takes longer.</summary>
    public const float LongestFrame = 1 / 3f;

    const float LongestGlance = 0.05f;

    readonly List<Component> awaitingStart = [], updates = [], lateUpdates = [], fixedUpdates = [];
    TaskCompletionSource? frameEnd;
    double fixedNow;
    bool inFrame;

    /// <summary>Number of the present frame, from 1.</summary>
    public long Frame { get; private set; }

    /// <summary>Game time since the start, over all scenes.</summary>
    public double Now { get; private set; }

    /// <summary>Real time since the start.</summary>
    public double RealNow { get; private set; }

    /// <summary>Real time in which the player could see anything new: a frame shows him one picture, however long it lasts.</summary>
    public double Seen { get; private set; }

    /// <summary>Game seconds of the present frame.</summary>
    public float Delta { get; private set; }

    public float RealDelta { get; private set; }

    /// <summary>How fast game time runs, 0 to 8.</summary>
    public float TimeScale
    {
        get;
        set => field = Math.Clamp(value, 0, 8);
    } = 1;

    /// <summary>Ends when the present frame has. Work on other threads waits for it, so that its speed can't change that frame.</summary>
    public Task BetweenFrames => inFrame ? (frameEnd ??= new(TaskCreationOptions.RunContinuationsAsynchronously)).Task : Task.CompletedTask;

    internal bool Updating { get; private set; }

    /// <summary>Steps of the frame that other parts of the engine take care of.</summary>
    internal FrameSteps Steps { get; } = new();

    /// <summary>Runs one frame that lasts the given real seconds.</summary>
    public void Step(float seconds = 1 / 60f)
    {
        inFrame = true;
        try
        {
            RunFrame(seconds);
        }
        finally
        {
            frameEnd?.SetResult();
            (frameEnd, inFrame) = (null, false);
        }
    }

    void RunFrame(float seconds)
    {
        Frame++;
        RealDelta = seconds;
        RealNow += seconds;
        Seen += Math.Min(seconds, LongestGlance);
        Delta = Math.Min(seconds, LongestFrame) * TimeScale;
        Now += Delta;

        Steps.Input?.Invoke();
        Scenes.Change();
        RunStarts();
        RunFixedSteps();
        Updating = true;
        Run(updates, static c => c.Update());
        Updating = false;
        Schedule.RunDue();
        Steps.Tweens?.Invoke();
        Speaker.Update(seconds);
        Run(lateUpdates, static c => c.LateUpdate());
        BuryDoomed();
        Steps.Draw?.Invoke();
        Schedule.RunFrameEnd();
        BuryDoomed();
        FrameOver?.Invoke();
    }

    internal void AwaitStart(Component component)
    {
        if (component.AwaitsStart) return;
        component.AwaitsStart = true;
        awaitingStart.Add(component);
    }

    void RunStarts()
    {
        if (awaitingStart.Count == 0) return;
        var due = awaitingStart.OrderBy(static c => c.StartRank).ToArray();
        awaitingStart.Clear();
        foreach (var component in due)
        {
            component.AwaitsStart = false;
            // switched off meanwhile: it waits again from its next activation
            if (component.Destroyed || !component.Running) continue;
            component.Start();
            var callbacks = Callbacks.Of(component);
            if (callbacks.HasUpdate) updates.Add(component);
            if (callbacks.HasLateUpdate) lateUpdates.Add(component);
            if (callbacks.HasFixedStep) fixedUpdates.Add(component);
        }
    }

    void RunFixedSteps()
    {
        while (fixedNow + FixedStep <= Now)
        {
            fixedNow += FixedStep;
            Run(fixedUpdates, static c => c.FixedUpdate());
            Schedule.RunFixed();
        }
    }

    void Run(List<Component> all, Action<Component> callback)
    {
        var gone = 0;
        var count = all.Count;
        for (var i = 0; i < count; i++)
        {
            var component = all[i];
            if (component.Destroyed) gone++;
            else if (component.Running && component.UpdatesFrom <= Frame)
            {
                try
                {
                    callback(component);
                }
                catch (Exception e)
                {
                    Log.Exception(e, $"{component.Object.Path} {component.GetType().Name}");
                }
            }
        }
        if (gone > 0) all.RemoveAll(static c => c.Destroyed);
    }

    /// <summary>Tells every component that the window was minimised or restored.</summary>
    public void Pause(bool paused)
    {
        Paused = Speaker.Paused = paused;
        Tell(c => c.Pause(paused));
    }

    public void Focus(bool focused) => Tell(c => c.Focus(focused));

    /// <summary>True once the player has asked to leave: the game then gets a pause before its end.</summary>
    public bool CloseAsked { get; internal set; }

    /// <summary>True while the window is minimised: the host then runs no frames.</summary>
    public bool Paused { get; private set; }

    /// <summary>True once the game has asked to end.</summary>
    public bool QuitAsked { get; private set; }

    /// <summary>Ends the game after the present frame.</summary>
    /// <param name="byPlayer">He leaves by a button, which is as good as closing the window.</param>
    public void AskQuit(bool byPlayer = false) => (QuitAsked, CloseAsked) = (true, CloseAsked || byPlayer);

    /// <summary>True once every component has heard that the game ends: now all is taken down.</summary>
    public bool IsQuitting { get; private set; }

    void Quit()
    {
        if (IsQuitting) return;
        Tell(static c => c.Quit());
        IsQuitting = true;
    }

    void Tell(Action<Component> callback)
    {
        foreach (var component in Objects().SelectMany(o => o.Components).ToArray())
            if (component.Running) callback(component);
    }
}

/// <summary>What the window, the tweens and the drawing do in each frame; a headless game leaves out what it lacks.</summary>
sealed class FrameSteps
{
    public Action? Input, Tweens, Draw;
}
