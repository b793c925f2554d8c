/*
 * Eases its own roughness towards that of VolatilityPanel and derives sky, rain and waves from it
 * on each update. OnStart keeps the waves' resting places, from which offsets are measured anew,
 * so they don't add up.
 */
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Waves, clouds and rain that follow the volatility slider.</summary>
public sealed class RoughSea : Component
{
    const float ChangePerSecond = 1.2f, CalmHeight = 0.3f, Roll = 46, Heave = 16, DropsInAGale = 170;

    /// <summary>Rows of waves, the farthest first.</summary>
    public SceneObject[] waves = [];

    /// <summary>Darkens the sky by its alpha.</summary>
    public Sprite gloom;

    public ParticleSystem rain;

    Vector3[] places = [];
    float roughness, phase;

    protected override void OnStart()
    {
        places = [.. waves.Select(row => row.LocalPosition)];
        roughness = VolatilityPanel.Roughness;
    }

    protected override void OnUpdate()
    {
        var step = ChangePerSecond * Time.Delta;
        // The clamp prevents overshooting; a change of 1 takes 1 / 1.2, about 0.83 seconds.
        roughness += Math.Clamp(VolatilityPanel.Roughness - roughness, -step, step);
        phase = (phase + (0.7f + 1.5f * roughness) * Time.Delta) % MathF.Tau;

        gloom.alpha = 0.3f * roughness;
        // Squared, so rain sets in late: half roughness gives 170 × 0.25 = 42.5.
        rain.OwnEffect.rate = DropsInAGale * roughness * roughness;

        var height = float.Lerp(CalmHeight, 1, roughness);
        for (var row = 0; row < places.Length; row++)
        {
            // Neighbouring rows are 2.1 radians apart, so they don't swing in step.
            var (sin, cos) = MathF.SinCos(phase + row * 2.1f);
            waves[row].LocalScale = new(1, height, 1);
            waves[row].LocalPosition = places[row] + new Vector3(Roll * cos, Heave * sin, 0) * height;
        }
    }
}
