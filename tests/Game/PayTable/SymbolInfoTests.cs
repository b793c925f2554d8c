/*
 * Checks which symbols a machine explains to the player: each case loads a few texts, gives the
 * current machine a symbol list and compares the rows, joined as name=text.
 */
namespace Brightwin.Tests;

public class SymbolInfoTests
{
    const string Texts = """
        reel_waysone_bo_info = bonus
        reel_ways_addinfo = more
        reel_symbol_sc_info = scatter
        all_wilds_info = wild
        reel_topsymbol = top
        """;

    /// <summary>
    /// With bo, sc and wi on WaysOne the wild is left out, because additionalInfo takes the third
    /// and last place. ZidazirFactory has no matching text and gives no rows.
    /// </summary>
    [Theory]
    [InlineData(MachineType.WaysOne, "bo wi", "bo=bonus wi=wild additionalInfo=• more")]
    [InlineData(MachineType.WaysOne, "bo sc wi", "bo=bonus sc=scatter additionalInfo=• more")]
    [InlineData(MachineType.Age1, "wi mg", "wi=wild 10=top")]
    [InlineData(MachineType.ZidazirFactory, "bo wi", "")]
    public void A_machine_tells_of_its_three_most_special_symbols(MachineType type, string symbols, string expected)
    {
        using var desk = new ReelsDesk();
        Localization.instance!.Load(Texts, "en");
        LevelManager.CurrentLevel.machineType = type;
        ReelsDesk.Machine.allSymbols = [.. symbols.Split(' ')];
        Assert.Equal(expected, string.Join(' ', SymbolTransitionInfo.GetSymbolInfoPairs().Select(row => row.symbolName + "=" + row.localizationText)));
    }
}
