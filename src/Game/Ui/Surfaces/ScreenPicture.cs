namespace Brightwin;

/// <summary>
/// Gives its texture a picture that is painted for large screens. A low window, which would show no more of it, gets a smaller
/// one: that takes a quarter to a half of the memory.
/// </summary>
public sealed class ScreenPicture : Component
{
    const int HighestForSmall = 720;

    int fitted;

    /// <summary>Path of a painted background or tile.</summary>
    public string path = "";

    /// <summary>What a picture of that path is called in the size for this window.</summary>
    public static string Fit(string path) => Screen.Height <= HighestForSmall ? path + "@small" : path;

    public void Show(string picture)
    {
        path = picture;
        fitted = 0;
        OnUpdate();
    }

    protected override void OnEnable() => OnUpdate();

    protected override void OnUpdate()
    {
        if (fitted == Screen.Height || path == "") return;
        fitted = Screen.Height;
        Get<Texture>()!.picture = Fit(path);
    }
}
