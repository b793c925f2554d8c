using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Collects particles where it is told to, and sends them all to the balance, faster and faster.</summary>
public sealed class FlyingParticles : Component
{
    const float ShrinksFrom = 0.15f, StaffScatter = 0.5f;

    public ParticleSystem particleSystem;
    public SceneObject destination;

    /// <summary>Moves the destination onto the coin of the balance, where the scene has one.</summary>
    public bool useBaseCoinDestination = true;

    public float flyDuration = 2;

    Routine? flight;

    public void AddParticle(Vector3 worldPosition) => particleSystem.EmitAt(worldPosition);

    public void FlyToDestination()
    {
        StopRoutine(flight);
        flight = StartRoutine(Fly());
    }

    // staff try the effect with Shift and P, then Shift and [
    protected override void OnUpdate()
    {
        if (!KSGInput.holdingShift || !CompanyDevices.CompanyDevice) return;
        if (KSGInput.GetKeyDown('p')) AddParticle(Object.Position + RandomVector.Within(new(StaffScatter, StaffScatter, 0)));
        if (KSGInput.GetKeyDown('[')) FlyToDestination();
    }

    IEnumerator Fly()
    {
        for (var part = 0f; part < 1; part += Time.Delta / flyDuration)
        {
            Approach(part);
            yield return null;
        }
        particleSystem.Clear();
    }

    void Approach(float part)
    {
        if (useBaseCoinDestination && TransformPositionManager.CoinDestination is { } coin) destination.Position = coin.SeenBeside(destination);
        var target = destination.Position;
        foreach (ref var particle in particleSystem.Particles)
        {
            particle.Position = Vector3.Lerp(particle.Position, target, part);
            if (part > ShrinksFrom) particle.Size *= 1 - part;
        }
    }
}
