using System.Collections;

namespace Brightwin.Machines;

/// <summary>Opens the double wheel, and has free spins counted again when a free spin wins more.</summary>
public sealed class RediruzUvazaZazuzReelsHandler : MachineReelsHandler
{
    const float SecondsToFanfare = 1, SecondsToSeeCoins = 1.6f;
    const int UnhurriedSpins = 10;

    public override bool DarkensReelsForWins => false;

    /// <summary>A round may have fifty spins: it hurries until the last ten.</summary>
    public override float SpinTime => SlotMachine.Current.GetTokenCount(SpinType.FREESPIN) > UnhurriedSpins ? 0.5f : 1;

    DoubleWheelCoins? Coins => field ??= Find.One<DoubleWheelCoins>();

    public override void SpinStarted() => Coins?.Clear();

    public override void OnReelSettled(Reel reel) => Coins?.CountOn(reel.reelNumber);

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (SlotMachine.Current is not RediruzUvazaZazuzSlotMachine { wheelsHit: true }) yield break;

        // before bonus symbols light up, or they would seem to turn the wheels, and the win field would give the prize away
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
        NotificationCenter.Post(DoubleWheelSymbolDecoration.BoardIsFull);
        yield return MiniGameManager.Instance!.Play(SecondsToSeeCoins);
    }

    public override IEnumerator PostspinAnimsAfterTallySymbols()
    {
        if (SlotMachine.Current.spinType is SpinType.FREESPIN or SpinType.RESPIN || SlotMachine.Current.NextToken() != SpinType.FREESPIN) yield break;

        yield return Wait.Seconds(SecondsToFanfare);
        FreeSpinUI.PlayFanfare(MachineSoundNormalType.freespinsStart);
    }

    public override void RoundStarted() => reelsManager.remainFreespin = SlotMachine.Current.GetTokenCount(SpinType.FREESPIN);

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        if (SlotMachine.Current.spinType == SpinType.FREESPIN)
        {
            var left = SlotMachine.Current.GetTokenCount(SpinType.FREESPIN);
            if (reelsManager.remainFreespin > 0 && reelsManager.remainFreespin < left) Round.RetriggerFreeSpin();
            reelsManager.remainFreespin = left;
        }
        yield return null;
    }
}
