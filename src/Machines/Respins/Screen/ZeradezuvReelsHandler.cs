namespace Brightwin.Machines;

/// <summary>Keeps the banner of a stack streak up for as long as its reel is held.</summary>
public sealed class ZeradezuvReelsHandler : MachineReelsHandler
{
    readonly ZeradezuvSlotMachine machine = (ZeradezuvSlotMachine)SlotMachine.Current;

    bool isInStreak;

    public override void SpinEnded()
    {
        var heldReel = Array.IndexOf(machine.reelsLocked, true);
        if (isInStreak == heldReel >= 0) return;
        isInStreak = !isInStreak;

        if (isInStreak) Announce(heldReel);
        else Widget<StackStreakMessage>().Hide();
    }

    void Announce(int heldReel)
    {
        if (machine.freeGameRespins > 0) Widget<StackStreakMessage>().ShowFreeSpins();
        else Widget<StackStreakMessage>().ShowRegular();

        reelsManager.reelFX?.Play<ReelFXTypeStreakParticleBurst>(heldReel);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }
}
