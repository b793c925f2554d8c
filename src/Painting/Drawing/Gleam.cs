/*
 * Computes a pixel's colour from its normal and its place on the body, where 0 to 1 runs from left
 * to right and from top to bottom. Each finish reduces these to one brightness, which Tone turns
 * into a mix of the ramp's three colours; Metal and Gloss add highlights on top. Results can pass
 * 255, and Glaze clamps them.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Brightwin.Painting;

/// <summary>What colour a surface shows, by the way it faces and where on its body it lies.</summary>
sealed class Gleam(Finish finish, Ramp ramp)
{
    /// <summary>
    /// Y grows downwards, so this points up, left and towards the viewer. Its length is about 1; a
    /// longer one would swell the highlights, as Glint raises the product to a high power.
    /// </summary>
    static readonly Vector3 lamp = new(-0.36f, -0.50f, 0.79f);

    // A striped sky mirrored in metal: bright above, a dark horizon, warm ground.
    static readonly (float At, float Shine)[] sky = [(0, 1), (0.30f, 0.72f), (0.50f, 0.46f), (0.585f, 0.20f), (0.80f, 0.62f), (1, 0.40f)];

    readonly Vector3 light = Vector(ramp.Light);
    readonly Vector3 own = Vector(ramp.Own);
    readonly Vector3 dark = Vector(ramp.Dark);

    [MethodImpl(Loops.AtOnce)]
    public Vector3 Colour(Vector3 normal, Vector2 place) => finish switch
    {
        Finish.Metal => Metal(normal, place),
        Finish.Gloss => Gloss(normal, place),
        _ => Tone(0.26f + Lit(normal) * 0.40f - (place.Y - 0.5f) * 0.14f),
    };

    /// <summary>
    /// What faces up sees a low value, the bright start of the sky; what faces down sees the
    /// ground. A level spot in the middle gets 0.5, thus a shine of 0.46, just under the ramp's own
    /// colour.
    /// </summary>
    [MethodImpl(Loops.AtOnce)]
    Vector3 Metal(Vector3 normal, Vector2 place)
    {
        var seen = 0.5f + normal.Y * 0.62f + normal.X * 0.18f + (place.Y - 0.5f) * 0.42f + (place.X - 0.5f) * 0.12f;
        return Tone(Mirror(Math.Clamp(seen, 0, 1))) + new Vector3(1, 1, 0.85f) * (Glint(normal, 30) * 150);
    }

    [MethodImpl(Loops.AtOnce)]
    Vector3 Gloss(Vector3 normal, Vector2 place)
    {
        var colour = Tone(0.20f + Lit(normal) * 0.52f - (place.Y - 0.5f) * 0.22f);
        // Begins where the normal's Y falls below -0.30 and is full at about -0.61; the bounce
        // below lights the opposite, lower right side.
        var window = Math.Clamp((-normal.Y - 0.30f) * 3.2f, 0, 1) * 46;
        var bounce = Math.Clamp((normal.Y * 0.8f + normal.X * 0.35f - 0.42f) * 2.4f, 0, 1) * 62;
        return colour + new Vector3(Glint(normal, 46) * 235 + window) + light * (bounce / 255);
    }

    /// <summary>
    /// The weights have a length of about 1, so the result stays between 0 and 1; a level surface
    /// gets 0.62.
    /// </summary>
    static float Lit(Vector3 normal) => Math.Max(0, -normal.X * 0.42f - normal.Y * 0.66f + normal.Z * 0.62f);

    [MethodImpl(Loops.AtOnce)]
    static float Glint(Vector3 normal, float sharpness)
    {
        var facing = Vector3.Dot(normal, lamp);
        // Even powers would make a highlight of a negative product, on the side turned away.
        return facing <= 0 ? 0 : MathF.Pow(facing, sharpness);
    }

    [MethodImpl(Loops.AtOnce)]
    static float Mirror(float at)
    {
        // Finds the stretch that holds the value and blends its ends: 0.40 lies halfway from 0.30
        // to 0.50 and gives 0.59. Metal clamps first, as a value below 0 would run past the first
        // stop.
        for (var i = 1; i < sky.Length; i++)
        {
            if (at > sky[i].At) continue;
            var share = (at - sky[i - 1].At) / (sky[i].At - sky[i - 1].At);
            return sky[i - 1].Shine + (sky[i].Shine - sky[i - 1].Shine) * share;
        }
        return sky[^1].Shine;
    }

    [MethodImpl(Loops.AtOnce)]
    Vector3 Tone(float brightness)
    {
        // 0 is dark, 0.5 the own colour, 1 light; 0.75 becomes 1.5, halfway between own and light.
        brightness = Math.Clamp(brightness, 0, 1) * 2;
        return brightness < 1 ? Vector3.Lerp(dark, own, brightness) : Vector3.Lerp(own, light, brightness - 1);
    }

    static Vector3 Vector(SKColor colour) => new(colour.Red, colour.Green, colour.Blue);
}
