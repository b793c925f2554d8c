/*
 * Keeps an overlay registered with SlotsEngine, under this class's name, from enable to disable.
 */
namespace Brightwin;

/// <summary>No spin starts while its object shows.</summary>
public sealed class HaltNextSpinWhileActive : Component
{
    protected override void OnEnable() => SlotsEngine.Instance.AddOverlay(nameof(HaltNextSpinWhileActive));

    protected override void OnDisable()
    {
        // Without an engine there is no overlay left to remove.
        if (SlotsEngine.Exists) SlotsEngine.Instance.RemoveOverlay(nameof(HaltNextSpinWhileActive));
    }
}
