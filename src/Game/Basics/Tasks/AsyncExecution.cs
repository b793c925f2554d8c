using System.Collections;

namespace Brightwin;

/// <summary>Calls actions after a delay, and spreads the items of a collection over frames.</summary>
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

    /// <summary>Calls the action once an item: the first batch at once, each further one a frame later.</summary>
    public void MultiAsync<T>(IReadOnlyCollection<T> collection, Action<T> collectionAction, int batchSize)
    {
        var size = Math.Max(batchSize, 1);
        var batches = Math.Max(collection.Count / size, 1);
        var k = 0;
        foreach (var item in collection.ToArray()) StartRoutine(CallInFrame(k++ / size % batches, item, collectionAction));
    }

    static IEnumerator CallInFrame<T>(int frames, T item, Action<T> action)
    {
        for (var i = 0; i < frames; i++) yield return null;
        action(item);
    }

    /// <summary>Stops all delayed actions and batches.</summary>
    public void HaltActions() => StopAllRoutines();

    public static void StopAllExecution()
    {
        if (Exists) Instance.HaltActions();
    }
}
