using System.Collections;

namespace Brightwin;

/// <summary>Calls actions after a delay, and spreads long work over frames.</summary>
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

    /// <summary>
    /// Calls an action for each item of a collection, a batch a frame, and ends with the last. The first batch is done at
    /// once; what is left over after whole batches goes with it.
    /// </summary>
    public Routine MultiAsync<T>(IEnumerable<T> collection, Action<T> collectionAction, int batchSize) =>
        StartRoutine(CallInBatches([.. collection], collectionAction, Math.Max(batchSize, 1)));

    static IEnumerator CallInBatches<T>(T[] items, Action<T> action, int batchSize)
    {
        var batches = Math.Max(items.Length / batchSize, 1);
        for (var batch = 0; batch < batches; batch++)
        {
            foreach (var item in items.Where((_, place) => place / batchSize % batches == batch)) CallGuarded(action, item);
            yield return null;
        }
    }

    static void CallGuarded<T>(Action<T> action, T item)
    {
        try
        {
            action(item);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{action.Method.DeclaringType?.Name}.{action.Method.Name}");
        }
    }

    /// <summary>Stops all delayed actions and batches.</summary>
    public void HaltActions() => StopAllRoutines();

    public static void StopAllExecution()
    {
        if (Exists) Instance.HaltActions();
    }
}
