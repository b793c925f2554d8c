namespace Brightwin.Platform;

/// <summary>The pictures of one machine as an ad.</summary>
public sealed class SampleAd : Component
{
    Action? clicked;

    public Texture tile, logo;
    public Label mark;

    public void Fill(string? machine, Action? whenClicked)
    {
        clicked = whenClicked;
        if (machine is not null) (tile.picture, logo.picture) = (machine + "_tile", machine + "_logo");
    }

    void FollowAd()
    {
        mark.text = "Sample ad. It leads nowhere.";
        clicked?.Invoke();
    }
}

/// <summary>An ad over the whole screen. The game stands still and is silent behind it, so that the player misses nothing.</summary>
public sealed class AdPage : Component
{
    Action<bool>? ended;
    float length, watched, gameSpeed;

    public Slider progress;
    public Label remark;

    bool IsVideo => length > 0;

    /// <param name="seconds">0 for a page that stays until it is closed.</param>
    /// <param name="whenEnded">Gets true for a video that has run to its end.</param>
    public void Begin(float seconds, Action<bool> whenEnded)
    {
        (length, ended, gameSpeed) = (seconds, whenEnded, Time.Scale);
        progress.Object.SetActive(IsVideo);
        Time.Scale = 0;
        World.Current.Speaker.Paused = true;
    }

    // late, so that the game finds itself still covered in the frame of the key
    protected override void OnLateUpdate()
    {
        watched += Time.RealDelta;
        if (IsVideo)
        {
            progress.value = watched / length;
            remark.text = $"Reward in {MathF.Ceiling(length - watched)} s";
        }

        if (IsVideo && watched >= length) End(watchedOut: true);
        else if (Keys.WasReleased(Keys.Escape)) Close();
    }

    // a window that comes back from the task bar has turned the sound on again
    protected override void OnPause(bool paused) => World.Current.Speaker.Paused = true;

    void Close() => End(watchedOut: false);

    void End(bool watchedOut)
    {
        Time.Scale = gameSpeed;
        World.Current.Speaker.Paused = false;
        StandInScreen.Leave(Object);
        ended?.Invoke(watchedOut);
    }
}
