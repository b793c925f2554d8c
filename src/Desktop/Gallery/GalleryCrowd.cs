using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>As much as a busy machine shows at once: moving sprites, and labels of which some change in each frame.</summary>
public class GalleryCrowd : Component
{
    public int sprites = 2000;

    public int labels = 60;

    /// <summary>Number of labels that show another number in each frame.</summary>
    public int changing = 20;

    [Names("sprite")]
    public string[] symbols = [];

    /// <summary>Half the width and height of the field that they move in.</summary>
    public Vector2 field = new(900, 420);

    readonly List<(SceneObject Object, Vector2 Speed)> moving = [];
    readonly List<Label> counters = [];
    int counted;

    protected override void OnCreate()
    {
        for (var i = 0; i < sprites; i++)
        {
            var place = new SceneObject("Sprite", Object);
            var sprite = place.Add<Sprite>();
            sprite.sprite = symbols[i % symbols.Length];
            sprite.Size = new(40, 40);
            place.LocalPosition = new(Chance.Range(-field.X, field.X), Chance.Range(-field.Y, field.Y), 0);
            moving.Add((place, new(Chance.Range(-200f, 200f), Chance.Range(-200f, 200f))));
        }
        for (var i = 0; i < labels; i++)
        {
            var place = new SceneObject("Label", Object) { LocalPosition = new((i % 10 - 4.5f) * 180, (i / 10 - 2.5f) * 130, 0) };
            var label = place.Add<Label>();
            label.Size = new(170, 34);
            label.effect = TextEffect.Outline;
            label.effectColor = Color.Black;
            label.text = (i * 1000).ToString("N0");
            counters.Add(label);
        }
    }

    protected override void OnUpdate()
    {
        for (var i = 0; i < moving.Count; i++)
        {
            var (place, speed) = moving[i];
            var at = place.LocalPosition + new Vector3(speed * Time.Delta, 0);
            if (MathF.Abs(at.X) > field.X) at.X = -MathF.CopySign(field.X, at.X);
            if (MathF.Abs(at.Y) > field.Y) at.Y = -MathF.CopySign(field.Y, at.Y);
            place.LocalPosition = at;
        }
        for (var i = 0; i < changing; i++) counters[i].text = (++counted * 37).ToString("N0");
    }
}
