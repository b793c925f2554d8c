using System.Numerics;

namespace Brightwin;

/// <summary>
/// Shows the place of a family of windows so that it fills the frame of this one, and as it is in this season if the place
/// changes with them. What moves there comes from the file prefabs/Places/NAME, in 1920 x 1080 units from the picture's middle.
/// </summary>
public sealed class PlaceScenery : Component
{
    const float SecondsToAppear = 0.2f;
    const string Moving = "prefabs/Places/";

    static readonly string[] seasons = ["winter", "spring", "summer", "autumn"];

    static readonly Vector2 scene = new(1920, 1080);

    [Names("place")]
    public string place = "";

    public Texture scenery;

    /// <summary>What moves lies below it.</summary>
    public SceneObject lights;

    string InSeason => $"{place}-{seasons[DateTimeCheat.Now.Month % 12 / 3]}";

    /// <summary>What it shows, or will show once it is active.</summary>
    public Picture? picture => Painted(InSeason) ?? Painted(place);

    protected override void OnCreate()
    {
        var part = Part(scenery.Size.X / scenery.Size.Y * scene.Y / scene.X);
        scenery.uvRect = part;
        if ((Resources.Load<Template>(Moving + InSeason) ?? Resources.Load<Template>(Moving + place)) is not { } moving) return;

        var (size, middle) = (new Vector2(part.Z, part.W) * scene, new Vector2(part.X + part.Z / 2 - 0.5f, part.Y + part.W / 2 - 0.5f) * scene);
        var scale = scenery.Size.X / size.X;
        lights.LocalScale = new(scale, scale, 1);
        lights.LocalPosition = new(-middle * scale, 0);
        lights.Add<Panel>().clip = new(middle, size.X, size.Y);
        moving.Copy(lights);
    }

    protected override void OnEnable()
    {
        scenery.mainTexture = picture;
        if (scenery.mainTexture is { } coming) LateAssets.Begin(coming);
        scenery.alpha = scenery.mainTexture is { IsReady: true } ? 1 : 0;
    }

    protected override void OnDisable()
    {
        // a window that opens another one, and the screen behind it, may show the same place
        if (scenery.mainTexture is { } shown && !Find.All<Texture>().Exists(other => other != scenery && other.Running && other.mainTexture == shown)) LateAssets.Release(shown);
    }

    protected override void OnUpdate()
    {
        if (scenery.alpha < 1 && scenery.mainTexture is { IsReady: true }) scenery.alpha += Time.RealDelta / SecondsToAppear;
    }

    static Picture? Painted(string name) => Resources.Load<Picture>(ScreenPicture.Fit("place_" + name));

    /// <summary>The largest part of the picture that has the shape of the frame, in widths of the picture's own.</summary>
    static Vector4 Part(float shape) => shape < 1 ? new((1 - shape) / 2, 0, shape, 1) : new(0, (1 - 1 / shape) / 2, 1, 1 / shape);
}
