/*
 * Applies clip tracks to an object on top of how it stands otherwise, and can take them back. For
 * each kind of value it remembers a base and what it showed last. Before writing, it compares the
 * present value with the last shown one: a difference means that other code wrote it, and it
 * becomes the new base. ClipPlayer calls Show at each step and Rest on a reset; Of hands all
 * players the same instance, so they share one base.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Brightwin.Engine;

/// <summary>
/// An object that clips move, with how it stands without them. A value that somebody else has set meanwhile is how it
/// stands from then on.
/// </summary>
sealed class Posed(SceneObject it)
{
    static readonly PerGame<ConditionalWeakTable<SceneObject, Posed>> all = new(() => []);
    /// <summary>
    /// NaN equals nothing, so the first comparison fails and the object's present value is taken as
    /// base.
    /// </summary>
    static readonly Vector3 unset = new(float.NaN);

    Vector3 place, scale, turn;
    Vector3 shownPlace = unset, shownScale = unset, shownTurn = unset;
    float alpha, shownAlpha = float.NaN;
    Color color, shownColor = new(float.NaN, 0, 0);
    string picture = "";
    string? shownPicture;

    /// <summary>One for each object, however many animations move it.</summary>
    public static Posed Of(SceneObject it) => all.Value.GetValue(it, static it => new(it));

    public void Show(ClipTrack track, float time)
    {
        if (it.Destroyed) return;
        // One curve is enough to write all three axes; those without a curve get offset 0.
        if (track.x is not null || track.y is not null || track.z is not null)
            Move(new(track.x?.At(time) ?? 0, track.y?.At(time) ?? 0, track.z?.At(time) ?? 0));
        // Factors multiply: scale 2 with scaleX 0.5 gives 1, 2, 2 times the base.
        if (track.scale is not null || track.scaleX is not null || track.scaleY is not null)
            Scale(new Vector3(track.scaleX?.At(time) ?? 1, track.scaleY?.At(time) ?? 1, 1) * (track.scale?.At(time) ?? 1));
        if (track.turn is not null) Turn(track.turn.At(time));
        if (track.alpha is not null) Fade(track.alpha.At(time));
        if (track.color is not null) Paint(track.color.At(time));
        if (track.frames is not null) ShowPicture(track.frames.At(time));
    }

    void Move(Vector3 offset)
    {
        // Keeps offsets from adding up. From base 10, offset 3 shows 13; next step 13 is
        // recognised, so offset 4 shows 14, not 17. Had other code set 20 meanwhile, 24 would
        // show.
        if (it.LocalPosition != shownPlace) place = it.LocalPosition;
        it.LocalPosition = shownPlace = place + offset;
    }

    void Scale(Vector3 factor)
    {
        if (it.LocalScale != shownScale) scale = it.LocalScale;
        it.LocalScale = shownScale = scale * factor;
    }

    void Turn(float degrees)
    {
        if (it.LocalRotation != shownTurn) turn = it.LocalRotation;
        it.LocalRotation = shownTurn = turn with { Z = turn.Z + degrees };
    }

    /// <summary>
    /// Sets alpha outright, not as a factor of the base. It is read back afterwards, so that the
    /// next comparison uses what Look really reports.
    /// </summary>
    void Fade(float to)
    {
        if (Look.Alpha(it) != shownAlpha) alpha = Look.Alpha(it);
        Look.SetAlpha(it, to);
        shownAlpha = Look.Alpha(it);
    }

    // the alpha has a track of its own
    void Paint(Color to)
    {
        // Compared with alpha levelled to 1, so that a fade alone does not pass for a new base
        // colour.
        var now = Look.Color(it);
        if (now with { A = 1 } != shownColor) color = now with { A = 1 };
        shownColor = to with { A = 1 };
        // A key colour with alpha below 1 brings its own alpha, over what Fade has just set; an
        // opaque one keeps the present alpha.
        Look.SetColor(it, to with { A = to.A < 1 ? to.A : now.A });
    }

    void ShowPicture(string name)
    {
        if (it.Get<Sprite>() is not { } sprite) return;
        if (sprite.sprite != shownPicture) picture = sprite.sprite;
        if (sprite.sprite != name) sprite.sprite = name;
        shownPicture = name;
    }

    /// <summary>Takes back what clips have changed and nobody else has set since.</summary>
    public void Rest()
    {
        if (it.Destroyed) return;
        if (it.LocalPosition == shownPlace) it.LocalPosition = place;
        if (it.LocalScale == shownScale) it.LocalScale = scale;
        if (it.LocalRotation == shownTurn) it.LocalRotation = turn;
        // Keeps the present alpha, so that the check on the next line can still recognise the
        // shown one.
        if (Look.Color(it) is var now && now with { A = 1 } == shownColor) Look.SetColor(it, color with { A = now.A });
        if (Look.Alpha(it) == shownAlpha) Look.SetAlpha(it, alpha);
        if (shownPicture is not null && it.Get<Sprite>() is { } sprite && sprite.sprite == shownPicture) sprite.sprite = picture;
        (shownPlace, shownScale, shownTurn, shownAlpha, shownColor, shownPicture) = (unset, unset, unset, float.NaN, new(float.NaN, 0, 0), null);
    }
}
