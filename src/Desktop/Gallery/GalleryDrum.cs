using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>Rings of sprites that turn around one axis, as the reels of a machine do.</summary>
public class GalleryDrum : Component
{
    /// <summary>The axes, side by side; each gets a ring of sprites.</summary>
    public SceneObject[] rings;

    /// <summary>Names of the sprites of a ring, in turn.</summary>
    [Names("sprite")]
    public string[] symbols = [];

    public int stops = 8;

    public float radius = 190;

    public float symbolSize = 120;

    /// <summary>Degrees a second at full speed.</summary>
    public float speed = 420;

    /// <summary>Seconds that the first ring turns; each further one turns a little longer.</summary>
    public float spinTime = 1.2f;

    readonly List<(SceneObject Ring, Sprite Sprite, float Angle)> faces = [];

    protected override void OnCreate()
    {
        for (var i = 0; i < rings.Length; i++)
        {
            for (var stop = 0; stop < stops; stop++)
            {
                var angle = stop * 360f / stops;
                var place = new SceneObject("s" + stop, rings[i]) { LocalRotation = new(-angle, 0, 0) };
                place.LocalPosition = Vector3.Transform(new(0, 0, -radius), Turns.Of(place.LocalRotation));
                var sprite = new SceneObject("Symbol", place).Add<Sprite>();
                sprite.sprite = symbols[(stop * 3 + i * 2) % symbols.Length];
                sprite.Size = new(symbolSize, symbolSize);
                faces.Add((rings[i], sprite, angle));
            }
        }
        Shade();
    }

    /// <summary>Turns every ring some whole stops on; they come to rest one after the other.</summary>
    public void Spin()
    {
        for (var i = 0; i < rings.Length; i++)
        {
            var ring = rings[i];
            var seconds = spinTime + i * 0.3f;
            var step = 360f / stops;
            var now = MathF.Round(ring.LocalRotation.X / step) * step;
            var way = MathF.Round(seconds * speed / step) * step;
            ring.StopTweens();
            var turn = ring.SpinTo(new Vector3(now + way, 0, 0), seconds).Ease(Ease.BackOut);
            if (i == rings.Length - 1) turn.Then(() => NotificationCenter.Post("DrumStopped", this));
        }
    }

    protected override void OnLateUpdate() => Shade();

    // What turns away gets darker, and what faces backwards is not seen.
    void Shade()
    {
        foreach (var (ring, sprite, angle) in faces)
        {
            var light = MathF.Cos((ring.LocalRotation.X - angle) * MathF.PI / 180);
            sprite.color = light <= 0.05f ? Color.Clear : new(light, light, light);
        }
    }
}
