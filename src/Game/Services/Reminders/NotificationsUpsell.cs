namespace Brightwin;

/// <summary>The lobby's button that asks for the leave to send reminders. This platform needs none, so it never shows.</summary>
public sealed class NotificationsUpsell : UILobbyTopMenuButton
{
    static bool NeedsToShow => false;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnDataReady, NativeCallbacks.PlatformSwitchChanged);
        UpdateDisplay();
    }

    protected override void OnPause(bool paused) => UpdateDisplay();

    void OnDataReady() => UpdateDisplay();

    void OnPushNotificationsChangedV22() => UpdateDisplay();

    void UpdateDisplay() => SetActiveStateAndHanldeGrid(NeedsToShow);
}

/// <summary>The window behind that button. Here it only states that reminders are allowed, and its buttons rest.</summary>
public sealed class NotificationsUpsellPopup : Component
{
    public SceneObject enticeWindow, promptWindow;
    public Button enticeButton, promptButton;
    public Label enticeLabel, promptLabel;

    protected override void OnCreate() => NotificationCenter.Observe(this, NativeCallbacks.PlatformSwitchChanged);

    protected override void OnEnable()
    {
        enticeWindow.SetActive(true);
        promptWindow.SetActive(false);
        UpdateDisplay();
    }

    protected override void OnPause(bool paused) => UpdateDisplay();

    void OnPushNotificationsChangedV22() => UpdateDisplay();

    void UpdateDisplay()
    {
        enticeButton.interactable = promptButton.interactable = false;
        enticeLabel.text = promptLabel.text = Localization.Localize("nups_enabled");
    }

    void EnticeClicked() => App.Tracker.track(Events.NOTIFICATION_UPSELL);

    void PromptClicked() => Log.Warn("NotificationsUpsellPopup button clicked! Doing nothing on non-iOS device.");

    void Close() => Object.SetActive(false);
}
