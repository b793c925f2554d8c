/*
 * Offers plates, step bars, a board and luggage pictures as sprites. Backing and Step each turn a
 * name and a few colours into one sprite, so plates of a kind differ in colour alone.
 */
using SkiaSharp;
using static Brightwin.Painting.Shapes;

namespace Brightwin.Painting;

/// <summary>The night train's plates behind symbols and prizes, and its luggage.</summary>
[OfMachines]
static class SkinSleeperTrain
{
    public static IEnumerable<SkinSprite> All =>
    [
        Backing("high_bg", "#9A9A9A", "#383838", "#C8C8C8"),
        Backing("wild_bg", "#FFA81E", "#B83A08", "#FFF6C8"),
        Backing("sc_bg", "#5A78C8", "#1C2C70", "#E0E8FF"),
        Backing("mg_bg", "#F0403A", "#7A0820", "#FFD257"),
        Step("ladder_mini", "#14B04A"),
        Step("ladder_minor", "#1C78F0"),
        Step("ladder_major", "#A030E8"),
        Step("ladder_grand", "#F01A2E"),
        new("station_board", 96, 192, canvas => canvas.DrawPath(Box(0, 0, 96, 192, 16), Ink.Down(0, 192, SKColors.White, Tint.Of("#585868"))), 24, 24),
        SkinSprite.Picture("fare_star", 200, "farestar"),
        SkinSprite.Picture("sleeper_wheel", 160, "sleeperwheel"),
        SkinSprite.Picture("suitcase_shut", 280, "shutsuitcase"),
        SkinSprite.Picture("suitcase_open", 280, "opensuitcase"),
    ];

    static SkinSprite Backing(string name, string light, string shade, string rim) => new(name, 200, 200, canvas =>
    {
        // The rim is a full box under a smaller one: the second box starts 4 units further in on
        // each side, and what stays uncovered is the border. It has to be painted first.
        canvas.DrawPath(Box(6, 4, 188, 192, 18), Ink.Solid(Tint.Of(rim)));
        canvas.DrawPath(Box(10, 8, 180, 184, 15), Ink.Down(8, 192, Tint.Of(light), Tint.Of(shade)));
    });

    /// <summary>
    /// The forms are laid out at half size and doubled: the gold box, 96 by 31 from 2, covers 4 to
    /// 196 by 4 to 66 of the 200 by 70 sprite.
    /// </summary>
    static SkinSprite Step(string name, string colour) => new(name, 200, 70, canvas =>
        canvas.At(0, 0, 2, () => canvas.Draw([Form.Gold(Box(2, 2, 96, 31, 12), 2), Form.Gloss(Box(5, 5, 90, 25, 10), colour, 6, false)], Tint.Of("#1A0A20"), 1.5f)));
}
