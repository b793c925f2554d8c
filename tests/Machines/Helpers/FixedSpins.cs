namespace Brightwin.Tests;

/// <summary>Plays the waiting spin of a machine with the stops that a test names.</summary>
static class FixedSpins
{
    static SlotsEngine Engine => SlotsEngine.Instance;

    public static T Draw<T>(T machine, params int[] stops) where T : SlotMachine
    {
        (Engine.debugForceFixed, Engine.debugReelStops, Engine.debugReelData) = (true, stops, -1);
        machine.RunMachineReelsSpinning();
        return machine;
    }

    public static T PlayNext<T>(T machine, params int[] stops) where T : SlotMachine => Finish(Draw(machine, stops));

    public static T Finish<T>(T machine) where T : SlotMachine
    {
        machine.RunMachineReelsStopped();
        machine.RunMachinePayout();
        return machine;
    }
}
