namespace Brightwin.Machines;

/// <summary>An ornament that is lit for as long as Mega Reels spin.</summary>
public abstract class MegaReelsLights : BaseMachineAnimationEffects
{
    /// <summary>Seconds from the announcement to the light.</summary>
    protected virtual float Delay => 1;

    /// <summary>The named place of the screen in whose middle it hangs.</summary>
    protected virtual string Place => "reels_border";

    protected abstract void Light(bool on);

    protected override void Init()
    {
        MoveUnder(Place);
        Object.LocalPosition = default;
        Light(false);
        NotificationCenter.Observe(this, nameof(start_Zeve5MegaReel), nameof(finish_Zeve5MegaReel));
    }

    protected void start_Zeve5MegaReel() => CallLater(nameof(Actural_start_Zeve5MegaReel), Delay);

    protected void Actural_start_Zeve5MegaReel() => Light(true);

    protected void finish_Zeve5MegaReel() => Light(false);
}

/// <summary>Light that chases around the reels.</summary>
public sealed class Zeve5BoardLights : MegaReelsLights
{
    public CircleLightEffects circleLightEffects;

    protected override void Light(bool on)
    {
        circleLightEffects.Object.SetActive(on);
        if (on) circleLightEffects.Chase(CircleLightEffectsMode.RoundTwo);
    }
}

/// <summary>Lights over the background.</summary>
public sealed class VozuvEroduzBgLights : MegaReelsLights
{
    public SceneObject lights;

    protected override string Place => "MachineBackground";

    protected override void Light(bool on) => lights.SetActive(on);
}

/// <summary>A glow on the frame, which doesn't wait for the reels.</summary>
public sealed class MathBlockBorderLight : MegaReelsLights
{
    public SceneObject borderLight;

    protected override float Delay => 0;

    protected override void Light(bool on) => borderLight.SetActive(on);
}
