namespace Brightwin;

/// <summary>Plays the tweens of its object just before another scene is loaded.</summary>
public class PlayTweenOnLevelLoadingSoon : Component
{
    /// <summary>Before the lobby.</summary>
    public bool onMenuLoadingSoon;

    /// <summary>Before a machine.</summary>
    public bool onLevelLoadingSoon = true;

    protected override void OnStart() => NotificationCenter.Observe(this, News.OnLevelLoadingSoon, News.OnMenuLoadingSoon);

    void OnLevelLoadingSoon()
    {
        if (onLevelLoadingSoon) PlayTweens();
    }

    void OnMenuLoadingSoon()
    {
        if (onMenuLoadingSoon) PlayTweens();
    }

    public void PlayTweens()
    {
        foreach (var tween in Object.GetAll<WidgetTween>()) tween.PlayForward();
    }
}
