/*
 * Compares the machine's held reel with its own flag after each spin and changes the banner only
 * when the two differ, so a streak of several spins is announced once.
 */
namespace Brightwin.Machines;

/// <summary>Keeps the banner of a stack streak up for as long as its reel is held.</summary>
public sealed class ZeradezuvReelsHandler : MachineReelsHandler
{
    readonly ZeradezuvSlotMachine machine = (ZeradezuvSlotMachine)SlotMachine.Current;

    bool isInStreak;

    int HeldReel => Array.IndexOf(machine.reelsLocked, true);

    /// <summary>
    /// True only while a reel is held that SpinEnded has not yet announced.
    /// </summary>
    public override bool AnnouncesNextSpin => !isInStreak && HeldReel >= 0;

    public override void SpinEnded()
    {
        if (isInStreak == HeldReel >= 0) return;
        isInStreak = !isInStreak;

        if (isInStreak) Announce(HeldReel);
        else Widget<StackStreakMessage>().Hide();
    }

    void Announce(int heldReel)
    {
        // Only a streak in free spins sets freeGameRespins, so it tells the two kinds apart.
        if (machine.freeGameRespins > 0) Widget<StackStreakMessage>().ShowFreeSpins();
        else Widget<StackStreakMessage>().ShowRegular();

        reelsManager.reelFX?.Play<ReelFXTypeStreakParticleBurst>(heldReel);
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin);
    }
}
