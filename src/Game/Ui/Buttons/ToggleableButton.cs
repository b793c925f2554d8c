namespace Brightwin;

/// <summary>
/// A switch of two buttons, one shown while it is on and one while it is off. With a <see cref="PushNotifier"/> on its object
/// it switches the reminders.
/// </summary>
public sealed class ToggleableButton : Component
{
    public Button OnButton, OffButton;
    public bool startToggled;

    /// <summary>Switches that go along with this one.</summary>
    public ToggleableButton[] followers = [];

    /// <summary>Objects whose method <see cref="functionName"/> gets the new state.</summary>
    public SceneObject[] objectsToNotify = [];

    public string functionName = "";

    /// <summary>Posted with the new "state".</summary>
    public string notificationName = "";

    /// <summary>Keeps the state in the settings, where it is on at first; empty = it isn't kept.</summary>
    public string savedStateKey = "";

    bool isInitialized;

    PushNotifier? Reminders => Get<PushNotifier>();

    public void Toggle(bool isOn)
    {
        isInitialized = true;
        Show(isOn);
        Reminders?.OnSwitched(isOn);
        foreach (var follower in followers)
            if (follower != null) follower.Toggle(isOn);
        if (notificationName != "") NotificationCenter.Post(notificationName, data: new() { ["state"] = isOn });
        foreach (var other in objectsToNotify) other.Send(functionName, isOn);
        if (savedStateKey != "") Prefs.SetInt(savedStateKey, isOn ? 1 : 0);
    }

    protected override void OnStart()
    {
        OnButton.OnClick.Add(() => Toggle(false));
        OffButton.OnClick.Add(() => Toggle(true));
        if (Reminders != null) Show(LocalNotificationsPlugin.AllOn);
        else if (savedStateKey != "") Toggle(Prefs.GetInt(savedStateKey, 1) != 0);
        else if (!isInitialized) Toggle(startToggled);
    }

    protected override void OnEnable()
    {
        if (Reminders != null) Show(LocalNotificationsPlugin.AllOn);
    }

    void Show(bool isOn)
    {
        OnButton.Object.SetActive(isOn);
        OffButton.Object.SetActive(!isOn);
    }
}
