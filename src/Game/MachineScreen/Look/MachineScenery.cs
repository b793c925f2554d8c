using System.Numerics;

namespace Brightwin;

/// <summary>
/// Shows a machine's background, that of the current one at first, in the shape of the screen: a narrow or a wide one has a picture of its own, on which everything
/// stands whole beside the reels. Its texture lies in a scaler that makes one of the usual shape cover the screen.
/// </summary>
public sealed class MachineScenery : Component
{
    const int UsualWidth = 1920, Height = 1080, Narrowest = 560, Widest = 2560;

    /// <summary>Pictures come in whole steps of width, and are stretched by less than anyone sees.</summary>
    const int WidthStep = 80;

    /// <summary>What it reaches over the edges of the screen.</summary>
    const int Spare = 2;

    const float SecondsToSettle = 0.4f;

    string path = "";
    Picture? next;
    (int Width, int Height) fitted;
    float settled;

    /// <summary>In which the picture isn't distorted.</summary>
    Vector2 size = new(UsualWidth, Height);

    /// <summary>What the screen shows of the usual shape.</summary>
    static Vector2 InSight
    {
        get
        {
            var aspect = Math.Clamp(Screen.Aspect, (float)Narrowest / Height, (float)Widest / Height);
            return new(Math.Min(UsualWidth, Height * aspect), Math.Min(Height, UsualWidth / aspect));
        }
    }

    Texture Texture => Get<Texture>()!;

    protected override void OnEnable()
    {
        if (path == "") Show(LevelManager.CurrentLevel.backgroundSetName);
    }

    /// <summary>Whether there is such a background.</summary>
    public bool Show(string background)
    {
        path = background;
        next = null;
        if (Load() is not { } picture) return false;
        Take(picture);
        return true;
    }

    /// <summary>The background as this screen shows it; one that wasn't painted exists in the usual shape only.</summary>
    public static Picture? Find(string background)
    {
        var width = Math.Clamp((int)MathF.Round(Screen.Aspect * Height / WidthStep) * WidthStep, Narrowest, Widest);
        return (width == UsualWidth ? null : SlotsResources.Load<Picture>(ScreenPicture.Fit($"{background}@{width}")))
            ?? SlotsResources.Load<Picture>(ScreenPicture.Fit(background))
            ?? SlotsResources.Load<Picture>(background);
    }

    Picture? Load()
    {
        fitted = (Screen.Width, Screen.Height);
        return Find(path);
    }

    // while the player draws at the window's edge the old picture stays, and grows with it
    protected override void OnUpdate()
    {
        if (path == "") return;
        if (fitted != (Screen.Width, Screen.Height))
        {
            (fitted, settled) = ((Screen.Width, Screen.Height), Time.Now + SecondsToSettle);
            Cover();
        }
        if (settled > 0 && Time.Now >= settled)
        {
            settled = 0;
            next = Load();
            if (next is not null) LateAssets.Begin(next);
        }
        if (next is not { IsReady: true }) return;
        if (next != Texture.mainTexture && Texture.mainTexture is { } old) LateAssets.Release(old);
        Take(next);
        next = null;
    }

    void Take(Picture picture)
    {
        Texture.mainTexture = picture;
        size = picture.Width * Height == picture.Height * UsualWidth ? new(UsualWidth, Height) : InSight;
        Cover();
    }

    void Cover() => Texture.Size = size * Math.Max(1, Math.Max(InSight.X / size.X, InSight.Y / size.Y)) + new Vector2(Spare);
}
