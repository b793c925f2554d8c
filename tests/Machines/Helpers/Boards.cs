namespace Brightwin.Tests;

/// <summary>Lets a test write the board of a real machine.</summary>
static class Boards
{
    /// <summary>Plays a spin of this type, replaces its board, one text a row, and judges it again.</summary>
    public static T Show<T>(this T machine, SpinType type, params string[] rows) where T : SlotMachine
    {
        machine.InsertToken(type, 1, 1);
        machine.RunMachineReelsSpinning();

        for (var row = 0; row < rows.Length; row++)
        {
            var codes = rows[row].Split(' ');
            for (var reel = 0; reel < codes.Length; reel++) machine.SetSymbol(reel, row, codes[reel]);
        }

        machine.RetallyAfterMod();
        return machine;
    }

    public static string Excited(this SlotMachine machine) => string.Join(' ',
        from reel in Enumerable.Range(0, machine.numberOfReels)
        from row in Enumerable.Range(0, machine.numberOfRows)
        where machine.excitedSymbols[reel, row]
        select $"{reel},{row}");

    public static float[] Times(this SlotMachine machine) => [.. machine.reelSpinModifiers.Select(modifier => modifier.timeMultiplier)];
}
