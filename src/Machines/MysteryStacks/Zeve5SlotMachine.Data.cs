/*
 * Supplies the numbers behind the cluster game: board size, pays by cluster size, and two sets of
 * five strips. The spin logic in the other half of the class draws a set into currentReelData,
 * finds the clusters and looks up their pay by symbol and size. The order of the strips and of the
 * pay columns is therefore part of the contract between the two halves.
 */
namespace Brightwin.Machines;

/// <summary>Pays for clusters of 2 to 25 cells, strips, and what the pay table tells of them.</summary>
public sealed partial class Zeve5SlotMachine
{
    public override decimal betBaseMult => 100;

    public override decimal scatterPayoutMult => 1;

    public override decimal expectedRTP => 0.9459m;

    public override bool supportsJackpot => false;

    protected override void InitMachineData()
    {
        type = MachineType.Zeve5;
        // Both sizes come from Clusters.Side because the win grids are built with that side and
        // PotentialLinePayout finds a cell at reel * numberOfRows + row; a board of another shape
        // would no longer match them.
        numberOfReels = numberOfRows = Clusters.Side;

        // never tallied: each stands for the place of one win
        lineStrings = Lines("00000 11111 22222 33333 44444");

        freespinSymbolsToTrigger = 1;
        minigameSymbolsToTrigger = 1;
        bigWinSmallFactor = 3;
        bigWinMediumFactor = 8;
        bigWinLargeFactor = 20;
        // No symbol triggers the Mega Reels: PrepMachine draws them from megaRoller with weight 4
        // out of 64, on average one spin in 16.
        freespinSymbolInfo = "Trigger Mega Reels\n* big stacks of high symbols";
        minigameSymbolInfo = "";
        paytableStrings = ["10", "09", "08", "07", "06", "05", "04", "03", "02", "01"];

        // The 24 columns stand for 2 to 25 cells, and the four zeros keep clusters below six from
        // paying. Six cells of "01" pay the fifth number, 15, which WinOf multiplies by
        // spinBetLevel.
        payoutData = Pays(
            "01 02: 0 0 0 0 15 35 50 60 80 105 150 195 260 440 540 600 920 1055 1320 1440 2000 2600 3200 5400",
            "03: 0 0 0 0 30 65 85 105 140 180 255 330 440 740 905 1005 1535 1760 2200 2400 3400 4400 5400 9000",
            "04: 0 0 0 0 40 85 110 135 180 225 320 415 555 925 1135 1260 1920 2200 2800 3200 4400 5600 6800 11400",
            "05: 0 0 0 0 55 110 140 170 225 285 400 520 695 1160 1420 1580 2400 2800 3600 4000 5600 7200 8600 14400",
            "06: 0 0 0 0 70 140 180 215 285 360 505 650 870 1455 1780 1980 3200 3600 4600 5200 7200 9000 10800 18000",
            "07: 0 0 0 0 80 160 200 240 320 405 565 725 970 1620 1980 2200 3600 4200 5200 5800 8000 10000 12000 20000",
            "08 09: 0 0 0 0 90 180 225 270 360 450 630 810 1080 1800 2200 2600 4000 4800 5800 6600 9000 11200 13400 22400",
            "10: 0 0 0 0 100 200 250 300 400 500 700 900 1200 2000 2500 3000 4500 5500 6500 7500 10000 12500 15000 25000");

        // The first five strips are set 0, the next five set 1, which MegaStrips selects. That
        // second set holds nothing below "07".
        reelsData = Strips(
            "10*6 09*5 08*5 02*5 01*3 06*3 05*6 06*5 04*6 08*3 10*6 09*3 07*5 01*5 03*5 04*5 07*4 05*5 01*5 03*6",
            "02*4 10*2 09*5 08*5 02*5 01*4 06*3 05*4 04*6 10*5 04*6 09*3 04*5 07*4 03*4",
            "10*6 05*2 09*3 08*5 02*5 01*3 06*3 05*6 04*3 03*2 09*3 06*5 10*4 07*5 01*5 03*4 09*4 05*5 01*5 03*6",
            "02*6 09*6 08*4 09*3 02*2 01*4 06*2 02*3 05*4 04*6 10*5 07*3 04*5 03*4 04*4 08*3",
            "10*6 05*2 09*4 08*5 02*5 01*3 06*3 04*3 06*2 05*6 04*3 10*3 07*7 01*5 03*5 04*5 05*5 01*5 03*6",
            // Mega Reels
            "10*6 09*6 08*8 07*5 10*6 09*6 10*7 07*4 10*6 08*5 07*5 10*6 08*5 09*5 10*5 09*5 07*10",
            "10*6 09*6 08*8 07*5 10*5 09*7 10*7 07*4 10*6 08*5 07*5 10*5 08*6 09*5 10*5 09*5 07*5",
            "10*6 09*6 08*8 07*5 10*6 09*6 10*7 07*4 10*6 08*7 07*5 10*6 09*5 10*5 09*5 07*10",
            "10*6 09*6 08*8 07*5 10*6 09*8 10*5 07*5 10*5 08*5 07*5 10*5 08*6 09*5 10*5 09*5 07*5",
            "10*6 09*6 08*8 07*5 10*6 09*6 10*7 07*5 10*5 08*5 07*5 10*6 08*5 09*5 10*5 09*5 07*10");
    }

    /// <summary>There is room for four of the twenty sizes that pay.</summary>
    public override IEnumerable<PayRow> PayRowsOf(string key) => base.PayRowsOf(key).Where(row => row.Count is 6 or 10 or 15 or 25);

    protected override void InitLinePageInfo() =>
        paytableLineInfo.Add(new LineInfo(0, 0, "", Localization.Localize("clusters_pay", "CLUSTERS PAY")) { picture = "cluster_examples" });
}
