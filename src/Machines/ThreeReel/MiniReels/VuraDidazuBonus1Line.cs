namespace Brightwin.Machines;

/// <summary>The small machine of the fourth reel. Bars and sevens belong to one greater family, so it always pays.</summary>
public sealed class VuraDidazuBonus1Line : VuraDidazuBonus9Line
{
    protected override void InitGame()
    {
        lineStrings = Lines("111");
        payoutData = Pays("a3: 0 2", "ab: 0 3", "a7: 0 5", "1b: 0 6", "2b: 0 7", "17: 0 20", "27: 0 30", "37: 0 55");
        symbolFamilies = FamilyTables.From("ab: 1b 2b", "a7: 17 27 37", "a3: ab a7");

        SetWeightedStrips(
            "17/18 27/8 2b/8 1b/20 37/13 1b/13 2b/20 37/11 2b/13 27/13 17/13",
            "17/18 27/10 2b/8 1b/20 37/8 1b/8 2b/25 37/11 2b/13 27/13 17/13",
            "17/18 27/16 2b/10 1b/20 37/11 1b/10 2b/25 37/11 2b/13 27/13 17/13");
    }
}
