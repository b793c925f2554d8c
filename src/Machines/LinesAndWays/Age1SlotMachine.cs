/*
 * Supplies the figures of a five-reel, three-row machine: its thirty lines, its pays and two sets
 * of reel strips. All the behaviour comes from AgeSlotMachine, which also sets the shared design
 * figures. A change to a pay or a strip shifts the real return, while tableRTP is a written number
 * that doesn't follow.
 */
namespace Brightwin.Machines;

/// <summary>First machine of the Age series: thirty lines.</summary>
public sealed class Age1SlotMachine : AgeSlotMachine
{
    // the declared return counts a mini-game that no strip holds
    public override decimal tableRTP => 0.9060m;

    protected override void InitMachineData()
    {
        type = MachineType.Age1;
        numberOfReels = 5;
        numberOfRows = 3;
        lineStrings = Lines(PayLines.Thirty);

        freespinSymbolsToTrigger = 3;
        minigameSymbolsToTrigger = 3;
        // Age3SlotMachine makes the same call, so a change inside it reaches both machines.
        SetDesignFigures(this);

        // The four figures are for two, three, four and five symbols: two 10s pay nothing, three
        // pay 75 and five pay 1500. The wi and bo rows are all zero, so neither has a pay of its
        // own.
        payoutData = Pays(
            "10: 0 75 300 1500",
            "09: 0 60 240 1200",
            "08: 0 50 200 1000",
            "07: 0 30 120 600",
            "06: 0 30 120 600",
            "05: 0 20 80 400",
            "04: 0 20 80 400",
            "03: 0 10 40 200",
            "02: 0 10 40 200",
            "wi: 0 0 0 0",
            "bo: 0 0 0 0");

        // Ten strips, five for each kind of spin, in reel order; adding or dropping one would
        // shift the free set. In both sets the first strip has no wi, bo or xp, and bo and xp
        // stand only on the middle three. The free strips hold more wi from the second reel on:
        // eight on the fourth, against two in the paid set.
        reelsData = Strips(
            // paid spins
            "10 03 09 08 03 06 05 07 04 03 10 08 04 03 02 09 06 07 08 05 10 04 03 09 02 08 07 06 10 02 09 05 08 06 05 07 02 04 03 09 10 08 02 06 05 04 07 09 08 03 10 02 04 06 05 02 09 07 08 04",
            "06 08 05 09 07 02 03 04 wi 02 06 10 08 07 05 04 03 wi 09 06 05 02 bo 07 08 04 03 wi 06 05 02 10 09 07 bo 04 03 08 06 05 02 xp 04 07 03 wi 04 09 08 bo 06 05 03 10 02 07 04 03 02 bo",
            "02 bo 04 06 xp 07 05 03 02 wi 04 09 08 06 bo 05 03 07 10 04 02 03 bo 06 05 03 wi 04 08 07 03 02 09 06 05 02 xp 04 03 02 07 bo 05 08 06 04 03 02 10 wi 02 05 09 07 06 04 03 08 wi 05",
            "07 09 05 06 04 02 03 xp 10 07 08 bo 05 06 04 03 09 02 03 05 07 02 wi 08 10 06 02 04 03 05 02 09 bo 06 07 08 05 04 wi 03 10 02 bo 04 06 05 09 04 08 07 03 bo 02 05 06 10 04 03 08 bo",
            "03 wi 06 09 02 08 03 10 05 07 04 03 06 09 05 08 04 02 10 07 03 06 09 05 02 08 04 02 07 10 06 09 05 08 04 03 02 07 wi 06 10 05 09 03 04 08 07 02 06 09 10 08 05 04 07",
            // free spins
            "10 03 09 08 03 06 05 07 04 03 10 08 04 03 02 09 06 07 08 05 10 04 03 09 02 08 07 06 10 02 09 05 08 06 05 07 02 04 03 09 10 08 02 06 05 04 07 09 08 03 10 02 04 06 05 02 09 07 08 04",
            "06 08 05 09 bo 02 03 04 wi 02 06 10 08 07 05 10 03 wi 09 06 05 02 bo 07 08 04 03 wi 06 05 02 10 bo 09 07 04 wi 08 06 05 02 xp 04 07 03 wi 04 09 08 bo 06 05 03 10 wi 07 04 03 02 bo",
            "02 bo 04 06 xp 07 10 03 02 wi 04 09 08 bo 06 05 03 wi 07 10 04 bo 03 06 05 wi 03 04 08 bo 07 02 09 wi 06 05 02 xp 04 07 05 wi 08 06 04 03 bo 02 10 02 05 09 wi 07 06 04 03 08 wi 05",
            "07 09 05 06 wi 02 03 xp 10 07 08 bo 05 06 04 wi 09 02 03 05 07 02 wi 08 10 06 wi 04 03 09 wi 02 06 07 bo 08 05 04 wi 03 10 02 bo 04 06 05 09 wi 04 08 07 bo 05 06 10 wi 04 03 08 bo",
            "03 wi 06 09 02 08 03 05 07 04 wi 03 06 05 09 04 02 10 07 03 06 05 wi 02 08 04 02 07 10 03 06 09 wi 05 08 04 03 07 02 04 06 wi 10 05 09 03 04 08 07 wi 02 06 09 10 02 08 05 wi 04 07");
    }
}
