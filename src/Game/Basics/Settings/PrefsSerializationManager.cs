namespace Brightwin;

/// <summary>Joins all wishes of a frame to save the settings into one save at its end.</summary>
public sealed class PrefsSerializationManager : MonoSingleton<PrefsSerializationManager>
{
    static readonly PerGame<Action?> saving = new((Action?)null);

    bool shouldSaveThisFrame;

    /// <summary>Raised before a frame is saved. Whoever keeps in memory what outlives the game writes it now, so that no part of it is behind the others.</summary>
    public static event Action Saving
    {
        add => saving.Value += value;
        remove => saving.Value -= value;
    }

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

    public void QueueSavePrefs() => shouldSaveThisFrame = true;

    // no routine: a wish that comes from one at the frame's end would wait a frame longer
    protected override void OnEnable() => World.Current.FrameOver += SaveNow;

    protected override void OnDisable()
    {
        World.Current.FrameOver -= SaveNow;
        SaveNow();
    }

    void SaveNow()
    {
        if (!shouldSaveThisFrame) return;
        shouldSaveThisFrame = false;
        saving.Value?.Invoke();
        Prefs.SaveInBackground();
    }
}
