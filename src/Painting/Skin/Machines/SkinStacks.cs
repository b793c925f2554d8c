using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What moves around the machines with mystery stacks: a hotel's door, and the sea under a lighthouse.</summary>
[OfMachines]
static class SkinStacks
{
    const int WaveWidth = 240, WaveHeight = 200, WavesInRow = 4;

    public static IEnumerable<SkinSprite> All =>
    [
        SkinSprite.Picture("room_door", 200, "roomdoor"),
        new("sea_waves", WaveWidth * WavesInRow, WaveHeight, Waves),
        new("rain_streak", 64, 64, Streak),
    ];

    static void Streak(SKCanvas canvas)
    {
        using var drop = Ink.Solid(SKColors.White);
        canvas.DrawPath(Shapes.Oval(32, 32, 31, 0.9f), drop);
    }

    /// <summary>Crests that go on in a copy beside them; they fade out below.</summary>
    static void Waves(SKCanvas canvas)
    {
        var crest = Shapes.Path("M0 96 C70 96 84 14 156 10 C186 10 202 28 200 44 C172 32 164 92 240 96 L241 200 L-1 200Z");
        var row = new SKPath().With([.. Enumerable.Range(-1, WavesInRow + 2).Select(i => crest.Moved(i * WaveWidth, 0))]);
        var deep = Tint.Of("#14466E");
        using (var water = Ink.Down(10, WaveHeight, Tint.Of("#6AC0D8"), Tint.Of("#2474A0"), deep, deep.Faded(0))) canvas.DrawPath(row, water);
        using var foam = Ink.Down(10, 110, SKColors.White, SKColors.White.Faded(0.45f));
        canvas.DrawPath(row.Without(row.Moved(3, 13)), foam);
    }
}
