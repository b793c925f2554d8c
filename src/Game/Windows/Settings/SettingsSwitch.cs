namespace Brightwin;

/// <summary>A check box for a setting that is on until the player switches it off.</summary>
public sealed class SettingsSwitch : Component
{
    public Toggle box;

    /// <summary>Key in the settings store: 1 = on, 0 = off.</summary>
    public string key = "";

    /// <summary>Notifications that tell the new "state".</summary>
    public List<string> tells = [];

    protected override void OnEnable() => box.isOn = Prefs.GetInt(key, 1) != 0;

    void OnSwitched(bool on)
    {
        if (on == (Prefs.GetInt(key, 1) != 0)) return;

        Prefs.SetInt(key, on ? 1 : 0);
        PrefsSerializationManager.SavePlayerPrefs();
        foreach (var name in tells) NotificationCenter.Post(name, this, new() { ["state"] = on });
    }
}
