namespace Brightwin;

/// <summary>
/// Brings a wheel to life, whoever fills and turns its disc: the wedges share the circle, the pegs flick the pointer,
/// and the bulbs wait, race and celebrate.
/// </summary>
public sealed class WheelDressing : Component
{
    /// <summary>How far a peg pushes the pointer, and the part of a wedge over which it does.</summary>
    const float FlickDegrees = 24, PegReach = 0.22f;

    const float LeastDegrees = 0.01f, SpringDegreesPerSecond = 260, LeastSecondsBetweenTicks = 0.045f;

    /// <summary>Seconds without motion after which the wheel counts as standing; it turns about at the end of its swing.</summary>
    const float StillAfter = 0.3f;

    /// <summary>Turns; each of its children is a wedge.</summary>
    public SceneObject disc;

    public SceneObject pointer;

    /// <summary>Lights the wedge under the pointer while it is active.</summary>
    public SceneObject winGroup;

    /// <summary>None for an owner that plays the bulbs itself.</summary>
    public CircleLightEffects? bulbs;

    public Waveform? tickSound;

    int wedges;
    float lastAngle, lastMotion, lastTick, flick;
    CircleLightEffectsMode? chase;

    public void ShowWin() => winGroup.SetActive(true);

    public void HideWin() => winGroup.SetActive(false);

    protected override void OnEnable() => (chase, lastAngle, lastMotion) = (null, disc.LocalRotation.Z, float.NegativeInfinity);

    protected override void OnLateUpdate()
    {
        if (disc.Children.Count != wedges) FitWedges();
        if (wedges == 0) return;

        var angle = disc.LocalRotation.Z;
        // whoever turns it back by whole turns moves nothing that can be seen
        var turned = MathF.IEEERemainder(angle - lastAngle, 360);
        if (Math.Abs(turned) < LeastDegrees) turned = 0;
        else lastMotion = Time.Now;
        var passed = PegsPassed(angle);
        FlickPointer(PegsPassed(angle - turned), passed);
        // the wheel may still wobble, and needn't rest on the middle of the wedge
        if (winGroup.ActiveSelf) winGroup.LocalRotation = new(0, 0, (passed - MathF.Floor(passed) - 0.5f) * 360 / wedges);
        lastAngle = angle;
        PlayBulbs();
    }

    void FitWedges()
    {
        wedges = disc.Children.Count;
        if (wedges == 0) return;
        foreach (var shape in Object.GetAllBelow<WedgeShape>(withInactive: true)) shape.Fit(360f / wedges);
    }

    /// <summary>Whole where a peg stands under the pointer.</summary>
    float PegsPassed(float angle) =>
        (angle + disc.Children[0].LocalRotation.Z + disc.Parent!.LocalRotation.Z) * wedges / 360 + 0.5f;

    void FlickPointer(float before, float now)
    {
        var way = Math.Sign(now - before);
        var hasPassed = MathF.Floor(now) != MathF.Floor(before);
        var toNextPeg = way > 0 ? MathF.Ceiling(now) - now : now - MathF.Floor(now);
        var pushed = hasPassed ? 1 : Math.Max(0, 1 - toNextPeg / PegReach);
        var sprungBack = Math.Max(0, Math.Abs(flick) - SpringDegreesPerSecond * Time.Delta);
        flick = way != 0 && pushed * FlickDegrees > sprungBack ? -way * pushed * FlickDegrees : Math.Sign(flick) * sprungBack;
        pointer.LocalRotation = new(0, 0, flick);

        if (!hasPassed || Time.Now - lastTick < LeastSecondsBetweenTicks) return;
        lastTick = Time.Now;
        SlotsSoundManager.PlaySFX(tickSound);
    }

    void PlayBulbs()
    {
        var wanted = winGroup.ActiveSelf ? CircleLightEffectsMode.EvenSkip
            : Time.Now - lastMotion < StillAfter ? CircleLightEffectsMode.RoundThree
            : CircleLightEffectsMode.RoundTwo;
        if (wanted == chase || bulbs == null) return;
        chase = wanted;
        bulbs.Chase(wanted);
    }
}
