/*
 * Times the screen effects of a spin around its tally. Init fetches the effects handler that the
 * other steps use, so it has to come first. Before the tally the multiplier symbols are shown with
 * the raised factor, after it the factor may be announced for the win, and the next spin's start
 * hides the symbols.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets each multiplier symbol show what it raises the multiplier to, before the scatters are paid.</summary>
public sealed class ScatterMultiplierReelsHandler : AddedSpinsReelsHandler
{
    const float SecondsOfRaise = 2;

    readonly ScatterMultiplierSlotMachine machine = (ScatterMultiplierSlotMachine)SlotMachine.Current;
    MultiplierUpSymbolHandler multiplierUpSymbolHandler = null!;

    /// <summary>Lines aren't multiplied, so the factor stands only on wins of scatters alone.</summary>
    public override decimal MultiplierOfWins => 1;

    public override void Init() => multiplierUpSymbolHandler = ReelsEffectsManager.Instance!.SetupEffects<MultiplierUpSymbolHandler>();

    public override IEnumerator OnSpinStart()
    {
        // The symbols stay for one more frame after the spin has started.
        yield return null;
        multiplierUpSymbolHandler.HideAll();
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        // A spin without multiplier symbols ends here, with no sound and no two seconds of
        // waiting.
        if (!machine.ExistMultiplierupSymbol()) yield break;
        multiplierUpSymbolHandler.Show(machine.GetMultiplierUpSymbols(), (int)machine.freespinScatterMult);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
        yield return Wait.Seconds(SecondsOfRaise);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        // This method is no iterator, so the notice goes out at the call itself, before the first
        // step of the base animation. A single credit won on a line keeps it back.
        if (machine is { spinType: SpinType.FREESPIN, scatterCreditValue: > 0, lineCreditValues.Total: 0 })
            NotificationCenter.Post(News.RefreshMultiplier, reelsManager, new() { ["mult"] = machine.freespinScatterMult });
        return base.PostspinAnimsAfterTallySymbols();
    }
}
