namespace Brightwin;

/// <summary>Tells that something needs the internet, and lets the player try again where the caller can.</summary>
public sealed class NoConnectionPopup : Component, DroppableWindow
{
    public const int OnCloseEvent = 0;
    public const int OnTryAgainEvent = 1;
    public const string OnNoConnectionPopupEvent = "OnNoConnectionPopupEvent";

    const float SecondsToTell = 0.2f;

    string origin = "";
    string? localizedMessage;
    Action<bool>? onCompleteCallback;

    public Label DescriptionLabel;

    /// <summary>Of the button.</summary>
    public Label answerLabel;

    /// <param name="origin">Who opens it; the answer names it.</param>
    /// <param name="localizedMessage">Null = the usual text of the scene.</param>
    /// <param name="callback">Gets true for another try and false for a close. Without one a notification tells it.</param>
    public static void ShowPopup(string origin, string? localizedMessage, Action<bool>? callback = null)
    {
        if (ConnectionlessPopupManager.EnableWindow<NoConnectionPopup>() is not { } popup) return;

        popup.origin = origin;
        popup.localizedMessage = localizedMessage;
        popup.onCompleteCallback += callback;
        if (popup.Running) popup.Describe();
    }

    public void OnDroppedFromQueue() => onCompleteCallback = null;

    protected override void OnEnable()
    {
        Describe();
        ServerHandler.RegisterNow();
    }

    // whoever asked is gone with its scene, and must not get the answer that is meant for the next caller
    protected override void OnDisable() => onCompleteCallback = null;

    void Describe()
    {
        DescriptionLabel.text = localizedMessage ?? UsualMessage;
        answerLabel.text = Localization.Localize(onCompleteCallback is null ? "OK" : "try_again");
    }

    static string UsualMessage => GameLevelLoadLogic.GetCurrentLoadedScene() == Game.GameScenes.clubs
        ? Localization.Localize("requires_internet", "The Clubs Feature requires\nan internet connection.")
        : Localization.Localize("player_profile_internet", "Player Profile requires\nan internet connection.");

    void TryAgain() => Answer(true, nameof(TellTryAgain));

    void Close() => Answer(false, nameof(TellClose));

    void Answer(bool again, string tell)
    {
        var callback = onCompleteCallback;
        Object.SetActive(false);
        if (callback is null) CallLater(tell, SecondsToTell);
        else callback(again);
    }

    void TellTryAgain() => Tell(OnTryAgainEvent);

    void TellClose() => Tell(OnCloseEvent);

    void Tell(int what) => NotificationCenter.Post(OnNoConnectionPopupEvent, this, new() { ["origin"] = origin, ["event"] = what });
}
