using System.Numerics;

namespace Brightwin.Desktop;

/// <summary>What the window shows while the game's first pictures are being painted: the name and a light that wanders to and fro.</summary>
static class OpeningScreen
{
    static readonly Color top = new(0.35f, 0.12f, 0.54f), bottom = new(0.1f, 0.04f, 0.2f), gold = new(1, 0.79f, 0.23f);

    static readonly TextLook nameLook = new(new(1, 0.98f, 0.88f), gold) { OutlineColor = new(0.29f, 0.02f, 0.06f), OutlineWidth = 0.067f };

    /// <summary>Shows it until the task has ended. False when the player closed the window instead.</summary>
    public static bool Show(Display display, Task task)
    {
        var input = new InputQueue();
        var name = new TextLayout { Text = "BRIGHTWIN", Size = 1 };
        for (var frame = 0; !task.IsCompleted; frame++)
        {
            display.ReadInput(input);
            while (input.TryTake(now: 0, out var happened))
                if (happened.Kind == InputKind.CloseAsked) return false;
            Draw(display, name, frame / 60f);
            display.Present();
        }
        return true;
    }

    static void Draw(Display display, TextLayout name, float seconds)
    {
        var (width, height) = ((float)display.Width, (float)display.Height);
        display.Batcher.Quad(null, new Extent(0, 0, width, height), Corners.Vertical(top, bottom));
        // as large and where the game's own first screen has them, so that nothing jumps when it takes over
        var unit = height / 1080;
        var place = Matrix4x4.CreateScale(190 * unit) * Matrix4x4.CreateTranslation(width / 2, height / 2 + 120 * unit, 0);
        display.Text.Draw(name, place, nameLook);

        var (length, thickness) = (900 * unit, 14 * unit);
        var middle = height / 2 - 180 * unit;
        var bar = new Extent(width / 2 - length / 2, middle - thickness / 2, width / 2 + length / 2, middle + thickness / 2);
        display.Batcher.Quad(null, bar, new Color(0, 0, 0, 0.4f));
        var at = bar.Left + length * 0.8f * (0.5f - 0.5f * MathF.Cos(seconds * 2.5f));
        display.Batcher.Quad(null, new Extent(at, bar.Bottom, at + length * 0.2f, bar.Top), gold);
    }
}
