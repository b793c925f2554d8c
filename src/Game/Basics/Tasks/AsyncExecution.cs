using System.Collections;

namespace Brightwin;

/// <summary>Calls actions after a delay.</summary>
public sealed class AsyncExecution : MonoSingletonSelfGenerating<AsyncExecution>
{
    protected override void OnCreate() => Object.Keep();

    /// <summary>Calls the action after some seconds of game time, unless the object it belongs to is gone by then.</summary>
    public void Async(float when, Action action) => StartRoutine(CallAfter(when, action));

    static IEnumerator CallAfter(float when, Action action)
    {
        yield return Wait.Seconds(when);
        if (action.Target is not null and not EngineObject { Destroyed: true }) action();
    }

    /// <summary>Stops all delayed actions.</summary>
    public void HaltActions() => StopAllRoutines();

    public static void StopAllExecution()
    {
        if (Exists) Instance.HaltActions();
    }
}
