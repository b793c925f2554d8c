namespace Brightwin;

/// <summary>The small popups of a member's page: one at a time, over the dimmed page.</summary>
public sealed class PlayerProfilePopupManager : Component
{
    public SceneObject FadeBG;

    /// <summary>Where the popups are made, each from a template that is named like its class.</summary>
    public PrefabsFromFolder popups;

    SceneObject? currentPopUp;

    /// <summary>Closes the popup that is open. Null when there is none of that class.</summary>
    public T? ShowPopUp<T>() where T : Component
    {
        currentPopUp?.SetActive(false);
        currentPopUp = null;
        if (GetWindow<T>() is not { } popup) return null;

        currentPopUp = popup.Object;
        currentPopUp.SetActive(true);
        FadeBG.SetActive(true);
        return popup;
    }

    public T? GetWindow<T>() where T : Component => popups.LoadStrictlyTypeNamedPrefab<T>();

    public void CloseCurrentPopup()
    {
        currentPopUp?.SetActive(false);
        currentPopUp = null;
        FadeBG.SetActive(false);
    }

    protected override void OnDisable() => CloseCurrentPopup();

    /// <summary>A popup closes itself as well.</summary>
    protected override void OnLateUpdate()
    {
        if (currentPopUp is { ActiveSelf: false }) CloseCurrentPopup();
    }
}
