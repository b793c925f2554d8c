/*
 * Enabling the object recolours its particle systems at once, sets up the repeated recolouring and
 * plays PS. Each late update then checks PS and deactivates the object when nothing of it lives,
 * which in turn cancels the repeats through OnDisable. Activating the object again starts it all
 * over.
 */
namespace Brightwin;

/// <summary>A firework that changes its colour as it goes, and hides itself when it has burnt out.</summary>
public sealed class FireworkColorChanger : Component
{
    public ParticleSystem PS;

    /// <summary>These keep their colour.</summary>
    public ParticleSystem[] exception = [];

    public float colorChangeTime = 0.7f;

    public static Color GetRandomColor => new(Chance.Value, Chance.Value, Chance.Value);

    public bool isException(ParticleSystem system) => exception.Contains(system);

    public void ApplyColorChange()
    {
        // Drawn once before the loop, so that the systems share one colour in each change.
        var color = GetRandomColor;
        foreach (var system in Object.GetAllBelow<ParticleSystem>(withInactive: true))
            if (!isException(system)) system.OwnEffect.color = color;
    }

    protected override void OnCreate() => PS.playOnAwake = true;

    protected override void OnEnable()
    {
        ApplyColorChange();
        CallLater(nameof(ApplyColorChange), colorChangeTime, colorChangeTime);
        PS.Play();
    }

    protected override void OnDisable() => CancelCalls();

    protected override void OnLateUpdate()
    {
        if (!PS.IsAlive()) Object.SetActive(false);
    }
}
