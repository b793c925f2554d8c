namespace Brightwin.Machines;

/// <summary>Pay tables in which wilds multiply the run that they stand in.</summary>
public static class WildFactors
{
    /// <summary>Adds, for each numbered symbol, its pays with one wild, with two, and so on.</summary>
    public static Dictionary<string, int[]> WithWildFactor(this Dictionary<string, int[]> pays, int factor, int mostWilds)
    {
        foreach (var symbol in pays.Keys.Where(code => char.IsDigit(code[0])).ToList())
        {
            var key = symbol;

            for (var wilds = 1; wilds <= mostWilds; wilds++)
            {
                pays[key + SlotMachine.SYMBOL_WILD] = Array.ConvertAll(pays[key], pay => pay * factor);
                key += SlotMachine.SYMBOL_WILD;
            }
        }

        return pays;
    }
}
