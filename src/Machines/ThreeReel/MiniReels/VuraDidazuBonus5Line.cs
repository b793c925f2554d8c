/*
 * Gives the base class its lines, pays, families and strips, and changes only how 7b steps up to a
 * family when the base judges a line.
 */
namespace Brightwin.Machines;

/// <summary>The small machine of the middle reel: blanks, wilds, and a symbol that is both bar and seven.</summary>
public sealed class VuraDidazuBonus5Line : VuraDidazuBonus9Line
{
    const string SYMBOL_ALLFAM = "ab7";

    protected override void InitGame()
    {
        lineStrings = Lines("111 000 222 012 210");
        // Blanks need their zero pay, as three of them are looked up like any other key.
        payoutData = Pays("bl wi: 0 0", "ab: 0 3", "a7: 0 5", "1b: 0 6", "7b: 0 7", "17: 0 20", "27: 0 30", "37: 0 45");
        symbolFamilies = FamilyTables.From("ab: 1b", "a7: 17 27 37", SYMBOL_ALLFAM + ": 7b");

        SetWeightedStrips(
            "17/13 bl/9 27/18 bl/9 7b/8 bl/9 1b/19 bl/14 37/12 bl/14 1b/29 bl/14 7b/13 bl/12 37/28 bl/14 7b/13 bl/14 27/13 bl/14 17/13 bl/14",
            "17/13 bl/15 27/18 bl/15 7b/12 wi/14 wi/12 wi/15 37/10 bl/14 1b/29 bl/14 7b/20 bl/12 37/12 bl/14 7b/13 bl/14 27/8 bl/14 17/13 bl/14",
            "17/13 bl/9 27/18 bl/5 7b/13 bl/9 1b/19 bl/14 37/29 bl/14 1b/20 bl/14 7b/20 bl/12 37/25 bl/14 7b/13 bl/14 27/13 bl/14 17/13 bl/14");
    }

    /// <summary>
    /// 7b takes the family of what it meets: 7b 1b 7b becomes ab and pays 3, while 7b 1b 17 ends as
    /// ab against a7 and pays nothing.
    /// </summary>
    protected override string FamilyBeside(string symbol, string other) =>
        symbolFamilies.Of(symbolFamilies.Of(symbol) == SYMBOL_ALLFAM ? other : symbol);
}
