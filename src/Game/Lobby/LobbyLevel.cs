using System.Globalization;

namespace Brightwin;

/// <summary>Shows the player's level and the way to the next one in the lobby's bar.</summary>
public sealed class LobbyLevel : Component
{
    public PlayerExperienceBar bar;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, News.OnLobbyLoadingComplete, News.OnLevelUp);

    // the server may know of another level while the bonus wheel hides the lobby
    protected override void OnEnable() => Show();

    void OnDataReady() => Show();

    void OnLobbyLoadingComplete() => Show();

    void OnLevelUp() => Show();

    void Show()
    {
        var share = PlayerScore.ShareOfLevel;
        bar.levelLabel.text = App.Player.level.ToString(CultureInfo.InvariantCulture);
        bar.percentLabel.text = $"{MathF.Floor(share * 100)}%";
        bar.slider.value = share;
    }
}
