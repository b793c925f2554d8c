namespace Brightwin;

/// <summary>Shows an object when the player's data is there.</summary>
public sealed class ActivateAfterDataIsLoaded : Component
{
    public SceneObject enableGameObject;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady);

    void OnDataReady() => enableGameObject.SetActive(true);
}

/// <summary>Shows an object when the balance begins to count up.</summary>
public sealed class ActivateOnCreditsCountingUp : Component
{
    public SceneObject gameObjectToActivate;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnPlayerCreditsCountingUp");

    void OnPlayerCreditsCountingUp() => gameObjectToActivate.SetActive(true);
}

/// <summary>Hides its object when the scene is about to change.</summary>
public sealed class HideOnLevelLoadingSoon : Component
{
    protected override void OnStart() => NotificationCenter.Observe(this, News.OnLevelLoadingSoon);

    void OnLevelLoadingSoon() => Object.SetActive(false);
}

/// <summary>Shows and hides controls that a machine names by their kind, while its reels need the room.</summary>
public sealed class HideGameobjectOnMessage : Component
{
    public ControlsType controlType = ControlsType.Other;
    public SceneObject[] NeedToHide = [];

    public enum ControlsType { TotalWinAll, SpinsRemainingAll, Other }

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnShowGameObject, News.OnHideGameObject);

    void OnShowGameObject(Notification post) => Obey(post, show: true);

    void OnHideGameObject(Notification post) => Obey(post, show: false);

    void Obey(Notification post, bool show)
    {
        if (post.Get<ControlsType[]>(nameof(ControlsType)) is { } kinds && kinds.Contains(controlType)) NeedToHide.SetActiveAll(show);
    }
}
