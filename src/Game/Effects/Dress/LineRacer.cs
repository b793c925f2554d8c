/*
 * Sums scaled time each frame and turns it into a leg of the path and a part of that leg; enabling
 * starts over at the first point.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>Sends a light with a trail around a closed path without end.</summary>
public sealed class LineRacer : Component
{
    const float SecondsOfLeg = 1, SecondsAtCorner = 0.01f, Pace = 4, ParticlesPerScale = 40;

    public TrailRenderer racerObject;
    public SceneObject[] pathPoints = [];
    public ParticleSystem particles;
    public float tweenTimeScale = 0.75f;

    float raced;

    public void SetupTimeScale(float value)
    {
        tweenTimeScale = value;
        particles.OwnEffect.rate = value * ParticlesPerScale;
    }

    /// <summary>Hides the light until it stands on its path.</summary>
    protected override void OnEnable()
    {
        raced = 0;
        racerObject.Object.SetActive(false);
    }

    protected override void OnUpdate()
    {
        // A leg takes 1.01 of raced, so 2.52 gives leg 2, part 0.5; the last 0.01 is capped to a
        // rest on the corner.
        var leg = (int)(raced / (SecondsOfLeg + SecondsAtCorner));
        var part = Math.Min(1, raced % (SecondsOfLeg + SecondsAtCorner) / SecondsOfLeg);
        racerObject.Object.Position = Vector3.Lerp(Corner(leg), Corner(leg + 1), Ease.CubicIn.At(part));
        raced += Time.Delta * tweenTimeScale * Pace;
        if (racerObject.Object.ActiveSelf) return;

        // Shown only once placed, or it would appear where it last stood.
        racerObject.Object.SetActive(true);
        particles.Play();
    }

    /// <summary>
    /// Wraps, so the last point leads back to the first; an empty path fails here.
    /// </summary>
    Vector3 Corner(int number) => pathPoints[number % pathPoints.Length].Position;
}
