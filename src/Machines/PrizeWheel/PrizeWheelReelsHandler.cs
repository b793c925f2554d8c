using System.Collections;

namespace Brightwin.Machines;

/// <summary>Holds the payout of a spin back until its prize wheel has been played.</summary>
public class PrizeWheelReelsHandler : MachineReelsHandler
{
    /// <summary>Seconds for which the symbols that have won the wheel are seen.</summary>
    const float TriggerSeconds = 1.4f;

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (SlotMachine.Current.minigameFeatureTriggered) yield return MiniGameManager.Instance!.Play(TriggerSeconds);
    }
}
