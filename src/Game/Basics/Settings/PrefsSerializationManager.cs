using System.Collections;

namespace Brightwin;

/// <summary>Joins all wishes of a frame to save the settings into one save at its end.</summary>
public sealed class PrefsSerializationManager : MonoSingleton<PrefsSerializationManager>
{
    bool shouldSaveThisFrame;

    /// <summary>Every writer of settings calls this after its writes. True when the save is on its way already.</summary>
    public static bool SavePlayerPrefs()
    {
        var manager = Instance;
        if (manager == null || !manager.Running)
        {
            Prefs.SaveInBackground();
            return true;
        }
        manager.QueueSavePrefs();
        return false;
    }

    public void QueueSavePrefs()
    {
        if (shouldSaveThisFrame) return;
        shouldSaveThisFrame = true;
        StartRoutine(SaveAtFrameEnd());
    }

    IEnumerator SaveAtFrameEnd()
    {
        yield return Wait.FrameEnd;
        SaveNow();
    }

    // the routine may end with its object before the frame does
    protected override void OnDisable() => SaveNow();

    void SaveNow()
    {
        if (!shouldSaveThisFrame) return;
        shouldSaveThisFrame = false;
        Prefs.SaveInBackground();
    }
}
