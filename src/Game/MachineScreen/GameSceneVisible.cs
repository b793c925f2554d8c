namespace Brightwin;

/// <summary>Posts <see cref="News.OnGameSceneVisible"/> once, when the reels stand and the screen between has gone.</summary>
public sealed class GameSceneVisible : Component
{
    protected override void OnUpdate()
    {
        if (ReelsManager.Instance is not { IsInitialized: true } || TransitionUI.Instance is { menuToGameTransition.Active: true }) return;
        Enabled = false;
        NotificationCenter.Post(News.OnGameSceneVisible, this);
    }
}
