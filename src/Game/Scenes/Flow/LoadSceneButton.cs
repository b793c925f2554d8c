namespace Brightwin;

/// <summary>A button that leads to another scene.</summary>
public sealed class LoadSceneButton : Component
{
    public string sceneName = "";

    /// <summary>Seconds between the tap and the change, in which the overlay comes up.</summary>
    public float delay = 0.8f;

    void OnClick()
    {
        if (!Enabled) return;
        CancelCalls();
        NotificationCenter.Post(News.OnOtherLevelLoadingSoon, this);
        CallLater(nameof(LoadScene), delay);
    }

    public void LoadScene() => KSGWrapper.LoadLevel(sceneName.Contains("Club") ? sceneName : $"{App.GamePathName}_{sceneName}");
}
