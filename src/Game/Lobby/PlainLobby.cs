namespace Brightwin;

/// <summary>The lobby as it stands: the player's balance and level, and the way to a machine.</summary>
public sealed class PlainLobby : Component, SceneInitComponent
{
    public Label credits;
    public Label level;

    /// <summary>The loader waits for this.</summary>
    public bool IsComplete { get; private set; }

    protected override void OnCreate()
    {
        StaticSceneLoadProgress.AddInitComponent(this);
        NotificationCenter.Observe(this, "OnDataReady", "OnLobbyLoadingComplete");
    }

    protected override void OnStart()
    {
        Show();
        IsComplete = true;
    }

    void OnDataReady() => Show();

    void OnLobbyLoadingComplete() => Show();

    void Show()
    {
        credits.text = App.Player.credits.ToString("#,##0");
        level.text = App.Player.level.ToString();
    }
}
