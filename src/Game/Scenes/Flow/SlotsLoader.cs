using System.Collections;

namespace Brightwin;

/// <summary>Reports a machine scene that has come up without sound or coins, and sees to the overlay for scene changes.</summary>
public sealed class SlotsLoader : Component
{
    const float SecondsToSettle = 0.1f;

    protected override void OnStart() => StartRoutine(Check());

    static IEnumerator Check()
    {
        yield return Wait.Seconds(SecondsToSettle);
        _ = TransitionUILoader.Instance;
        if (Find.One<SlotsSoundsLoader>() is null) Log.Error("SlotsSounds not created");
        if (CoinsEffectsManager.Instance is null) Log.Error("CoinsEffects not created");
    }
}
