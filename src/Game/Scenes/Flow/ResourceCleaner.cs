using System.Collections;

namespace Brightwin;

/// <summary>
/// Lets go of what closed screens have left behind, at most every few seconds. The engine frees pictures by itself, but not
/// what the bus still holds for screens that are gone.
/// </summary>
public sealed class ResourceCleaner : MonoSingletonSelfGenerating<ResourceCleaner>
{
    const float SecondsBetween = 5;

    DateTime lastExecuted = Time.UtcNow.AddMinutes(-1);

    /// <summary>A release is under way.</summary>
    public bool executing { get; private set; }

    public void Release()
    {
        if (executing || Quitting.HasBegun || (Time.UtcNow - lastExecuted).Duration().TotalSeconds < SecondsBetween) return;
        executing = true;
        StartRoutine(ReleaseUnused());
    }

    protected override void OnCreate() => Object.Keep();

    // what closes in this frame is gone in the next
    IEnumerator ReleaseUnused()
    {
        yield return null;
        NotificationCenter.DefaultCenter?.ForgetDestroyed();
        executing = false;
        lastExecuted = Time.UtcNow;
    }
}
