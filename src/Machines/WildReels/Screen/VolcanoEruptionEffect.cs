using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The burst with which wilds are thrown: the more of them, the larger.</summary>
public sealed class VolcanoEruptionEffect : Component
{
    const float SecondsBetweenBursts = 0.07f, SecondsToShake = 0.6f, ShakeStrength = 7;

    public ParticleSystem[] particles = [];

    /// <summary>Each names the particles of the first burst, those of the bursts that follow, and how many do.</summary>
    public int[] smallBursts = [7, 7, 3], midBursts = [5, 10, 3], highBursts = [15, 20, 3], maxiBursts = [50, 15, 5];

    /// <summary>What shakes.</summary>
    public SceneObject body;

    public Waveform? eruptionSound;

    public void Play(int wilds)
    {
        var bursts = wilds switch { <= 2 => smallBursts, 3 => midBursts, <= 5 => highBursts, _ => maxiBursts };

        foreach (var system in particles)
        {
            system.OwnEffect.burst = [new() { count = bursts[0] }, new() { count = bursts[1], cycles = bursts[2], interval = SecondsBetweenBursts }];
            system.Play();
        }

        body.CompleteTweens();
        body.ShakePosition(new Vector3(ShakeStrength, ShakeStrength, 0), SecondsToShake, vibrato: 30);
        SlotsSoundManager.PlaySound(eruptionSound, SoundCaps.Feature, false);
    }
}
