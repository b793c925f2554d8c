/*
 * Paints the controls a player presses or switches. All makes three blank shapes for each entry of
 * colours and one round button for each entry of signs, which refers back to colours by key; spin
 * buttons, tabs, toggles, checkboxes and the slider knob follow one by one. Painting happens in
 * the lambdas, so listing the sprites draws nothing. TintedBody and Bevel belong together: the
 * first gives a body in white and grey, the second the light, shade and gold rim to lay over it
 * untinted.
 */
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>Everything to press: boxes for captions, squares and rounds, and buttons with a sign of their own.</summary>
static class SkinButtons
{
    /// <summary>
    /// The keys become part of the sprite names and are also what signs and the spin buttons look
    /// up, so renaming one changes three sprites and breaks each lookup that still uses the old
    /// key.
    /// </summary>
    static readonly IReadOnlyDictionary<string, string> colours = new Dictionary<string, string>
    {
        ["green"] = "#18B030", ["blue"] = "#2A6FE0", ["red"] = "#D8203A", ["purple"] = "#7A30D8", ["orange"] = "#F5860A",
        ["yellow"] = "#F8C010", ["brown"] = "#9A5A2A", ["grey"] = "#858B9C", ["pink"] = "#F0348A", ["teal"] = "#10A8A8",
    };

    /// <summary>
    /// Names share the prefix "button_" with the colours, so a sign must not be called after a
    /// colour or "spin", or two sprites would have the same name.
    /// </summary>
    static readonly (string Name, string Colour, string Glyph)[] signs =
    [
        ("close", "red", "xmark"), ("info", "blue", "info"), ("help", "blue", "question"), ("download", "green", "download"),
        ("home", "red", "house"), ("settings", "blue", "gear"), ("menu", "blue", "bars"), ("back", "blue", "arrow-left"),
        ("next", "green", "chevron-right"), ("previous", "green", "chevron-left"), ("plus", "purple", "plus"), ("minus", "purple", "minus"),
        ("sound", "blue", "volume-high"), ("mute", "grey", "volume-xmark"), ("music", "blue", "music"), ("play", "green", "play"),
        ("pause", "orange", "pause"), ("stop", "red", "stop"), ("share", "blue", "share"), ("shop", "orange", "cart-shopping"),
        ("search", "blue", "magnifying-glass"), ("refresh", "green", "arrows-rotate"), ("edit", "blue", "pencil"), ("mail", "purple", "envelope"),
        ("paytable", "purple", "list"), ("fullscreen", "blue", "expand"),
    ];

    public static IEnumerable<SkinSprite> All =>
    [
        .. colours.SelectMany(colour => new SkinSprite[]
        {
            new("button_" + colour.Key, 132, 108, canvas => canvas.Button(new(3, 2, 129, 101), 28, colour.Value), 44, 44)
            {
                // Two colours also answer to a second name; the rest get an empty list.
                Aliases = colour.Key switch { "purple" => ["PurpleButton"], "brown" => ["BrownButton"], _ => [] },
            },
            new("square_" + colour.Key, 108, 110, canvas => canvas.Button(new(3, 2, 105, 104), 24, colour.Value), 42, 44),
            new("round_" + colour.Key, 112, 114, canvas => canvas.Button(new(3, 2, 109, 108), 53, colour.Value)),
        }),
        .. signs.Select(sign => new SkinSprite("button_" + sign.Name, 112, 114, canvas =>
        {
            // The square is 106 on each side, so a radius of 53 makes it a circle around 56, 55,
            // where the sign is centred. The colour is looked up only while painting: an unknown
            // key in signs throws here, not when the list is read.
            canvas.Button(new(3, 2, 109, 108), 53, colours[sign.Colour]);
            canvas.Sign(IconShapes.Of(sign.Glyph, 56, 55, sign.Glyph == "info" ? 44 : 48), Tint.Of(colours[sign.Colour]).Darker(0.74f), 2.6f);
        })),
        new("button_spin", 232, 236, canvas => Spin(canvas, colours["green"])),
        new("button_spin_stop", 232, 236, canvas => Spin(canvas, colours["red"])),
        new("button_spin_auto", 232, 236, canvas => Spin(canvas, colours["orange"])),
        new("sliced_btn_fill_bg", 96, 88, TintedBody, 40, 40),
        new("sliced_btn_overlay", 96, 88, canvas => Bevel(canvas, new(3, 2, 93, 82), 24), 40, 40),
        new("tab_on", 140, 84, canvas => Tab(canvas, "#9A5AF0", "#5A2AA8"), 40, 36),
        new("tab_off", 140, 84, canvas => Tab(canvas, "#4A2A80", "#2E1458"), 40, 36),
        new("toggle_on", 132, 68, canvas => Toggle(canvas, true)),
        new("toggle_off", 132, 68, canvas => Toggle(canvas, false)),
        new("checkbox_on", 72, 74, canvas =>
        {
            // Same panel as in checkbox_off, so changing from one to the other adds the check and
            // leaves the box where it is.
            canvas.Panel(new(4, 3, 68, 67), 14, "#1A0A2C", "#3A1E60");
            canvas.Picture(SkinPrizes.Check(), 37, 33, 62);
        }),
        new("checkbox_off", 72, 74, canvas => canvas.Panel(new(4, 3, 68, 67), 14, "#1A0A2C", "#3A1E60")),
        new("slider_knob", 64, 66, canvas => canvas.Button(new(3, 2, 61, 60), 29, "#FFFFFF")),
    ];

    /// <summary>
    /// Works from back to front with shrinking circles, each covering the middle of the one before:
    /// contour 112, gold 110, dark edge 95, coloured face 92. What remains in sight of the gold is
    /// the ring from 95 to 110, and the lamps sit in it.
    /// </summary>
    static void Spin(SKCanvas canvas, string colour)
    {
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.65f), 5)) canvas.DrawCircle(116, 122, 106, shadow);
        using (var around = Ink.Solid(SkinParts.Contour)) canvas.DrawCircle(116, 114, 112, around);
        Glaze.Fill(canvas, Shapes.Oval(116, 114, 110), Finish.Metal, Ramp.Gold, 11);
        using (var groove = Ink.Line(Ramp.Gold.Dark.Faded(0.9f), 3)) canvas.DrawCircle(116, 114, 98, groove);
        for (var i = 0; i < 24; i++)
        {
            var angle = i * MathF.Tau / 24;
            // Lamps stand 15 degrees apart on a circle of 104, so with a radius of 3.6 they keep
            // between 100.4 and 107.6, clear of the groove at 98. The light's centre is shifted by
            // 1 up and left for a highlight.
            using var lamp = Ink.Round(116 + 104 * MathF.Cos(angle) - 1, 113 + 104 * MathF.Sin(angle), 4.6f, SKColors.White, Tint.Of("#FFF0A0"), Tint.Of("#FF8A1A"));
            canvas.DrawCircle(116 + 104 * MathF.Cos(angle), 114 + 104 * MathF.Sin(angle), 3.6f, lamp);
        }
        using (var dark = Ink.Solid(Tint.Of(colour).Darker(0.7f))) canvas.DrawCircle(116, 114, 95, dark);
        Glaze.Fill(canvas, Shapes.Oval(116, 114, 92), Finish.Gloss, Ramp.Of(colour), 30);
        using var sheen = Ink.Down(32, 104, SKColors.White.Faded(0.55f), SKColors.White.Faded(0.04f));
        canvas.DrawPath(Shapes.Oval(116, 68, 68, 38), sheen);
    }

    // white and grey only: the widget's colour is multiplied in
    static void TintedBody(SKCanvas canvas)
    {
        var body = Shapes.Box(3, 2, 90, 80, 24);
        // Black stays black when a colour is multiplied in, so the shadow does not take the tint.
        using (var shadow = Ink.Solid(SKColors.Black.Faded(0.5f), 2.4f)) canvas.DrawPath(body.Moved(0, 3), shadow);
        using var fill = Ink.Down(2, 82, SKColors.White, Tint.Of("#E8E8E8"), Tint.Of("#B4B4B4"));
        canvas.DrawPath(body, fill);
    }

    /// <summary>Light and shade without a colour of its own, to lie over a tinted body.</summary>
    public static void Bevel(SKCanvas canvas, SKRect place, float radius)
    {
        var body = SkinParts.Box(place, 0, radius);
        canvas.Clipped(body, () =>
        {
            // The box is 2 larger all round and raised by 3, so its lower edge runs just inside
            // the body and its upper edge well outside: the shade gathers at the bottom, and the
            // clip removes what spills over.
            using (var low = Ink.Line(SKColors.Black.Faded(0.42f), 9, 3.5f)) canvas.DrawPath(SkinParts.Box(place, -2, radius).Moved(0, -3), low);
            using (var high = Ink.Line(SKColors.White.Faded(0.6f), 4, 1.4f)) canvas.DrawPath(SkinParts.Box(place, 3, radius - 3).Moved(0, 1.5f), high);
        });
        // For the 90 by 80 body of sliced_btn_overlay the sheen is 72 by 28.8, and half its
        // height, 14.4, limits the corner radius, since 24 - 7 would be 17. The radius passed in
        // has to be above 7 for the sheen to keep round corners.
        var window = SKRect.Create(place.Left + 9, place.Top + 7, place.Width - 18, place.Height * 0.36f);
        using (var sheen = Ink.Down(window.Top, window.Bottom, SKColors.White.Faded(0.45f), SKColors.White.Faded(0.04f)))
            canvas.DrawPath(SkinParts.Box(window, 0, Math.Min(radius - 7, window.Height / 2)), sheen);
        Glaze.Fill(canvas, body.Without(SkinParts.Box(place, 3.6f, radius - 3.6f)), Finish.Metal, Ramp.Gold, 2.4f);
    }

    /// <summary>
    /// The body reaches down to 114 on a canvas of 84, and the clip cuts it there. Only the upper
    /// corners show as round, and neither gold nor contour closes the lower edge, so the tab stands
    /// open towards what lies below.
    /// </summary>
    static void Tab(SKCanvas canvas, string top, string bottom)
    {
        var body = Shapes.Box(4, 4, 132, 110, 22);
        canvas.Clipped(Shapes.Box(0, 0, 140, 84), () =>
        {
            using (var around = Ink.Rim(SkinParts.Contour, 1.2f)) canvas.DrawPath(body, around);
            Glaze.Fill(canvas, body, Finish.Metal, Ramp.Gold, 3);
            using var fill = Ink.Down(8, 84, Tint.Of(top), Tint.Of(bottom));
            canvas.DrawPath(Shapes.Box(8, 8, 124, 110, 18), fill);
        });
    }

    static void Toggle(SKCanvas canvas, bool on)
    {
        // Track and size are the same in both states; only the colours and the side of the knob
        // change. The knob is 57 square with a radius of 28.5, a circle that stays 3 from the left
        // or right end.
        canvas.Panel(new(4, 6, 128, 60), 27, on ? "#0E7A22" : "#3A3A48", on ? "#2FD04A" : "#6A6A7A");
        canvas.Button(on ? new SKRect(72, 4, 129, 61) : new SKRect(3, 4, 60, 61), 28.5f, on ? "#FFFFFF" : "#B8BCC8");
    }
}
