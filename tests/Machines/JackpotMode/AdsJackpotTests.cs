/*
 * Checks the pools of a jackpot machine, where a gem seen on all five reels wins its pool and many
 * stars win fixed or pooled prizes. Land writes a full board, stops the reels and pays, so the
 * pools are settled when a test reads them. StoreState then saves them for the next machine made.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class AdsJackpotTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The third board lacks 05 on reel 0 and 06 on reel 4, so neither gem wins. Fourteen stars pay
    /// 200,000,000, and fifteen win the pool.
    /// </summary>
    [Theory]
    [InlineData("07 bl 07 bl bl", "bl 07 bl 07 bl", "07 bl bl bl 07", "07", 250_005_000)]
    [InlineData("04 09 04 09 04", "bl bl 10 bl bl", "09 04 09 04 09", "04 09", 5_100_210_000)]
    [InlineData("bl 05 05 05 05", "06 06 06 06 bl", "bl bl bl bl bl", "", 0)]
    [InlineData("10 10 10 10 10", "10 10 10 10 10", "10 10 10 10 bl", "", 200_000_000)]
    [InlineData("10 10 10 10 10", "10 10 10 10 10", "10 10 10 10 10", "", 7_500_005_000)]
    public void Gems_on_all_reels_and_stars_pay_whatever_the_bet(string top, string middle, string bottom, string gems, long credits)
    {
        SlotsEngine.Instance.AdjustBetLevel(7);
        var machine = Land(top, middle, bottom);

        Assert.Equal((gems, credits, false), (string.Join(' ', machine.winningJackpots), (long)machine.finalCreditPayout, machine.bigWin));
    }

    [Fact]
    public void A_won_pool_starts_anew_and_the_others_are_kept()
    {
        Land("08 08 08 08 08", "bl bl bl bl bl", "bl bl bl bl bl").StoreState();

        // One spin adds 5000 to each pool, and the won one, third in the list, goes back to 0.
        Assert.Equal("""["5000.000","5000.000","0","5000.000","5000.000","5000.000","5000.000"]""", Prefs.GetString("ad_jp_save").Replace(" ", ""));
        Assert.Equal(7_500_005_000, AdsJackpotSlotMachine.GetJackpotCurrentAmount(0));
        var nextVisit = (AdsJackpotSlotMachine)SlotMachine.CreateMachine(MachineType.AdsJackpot);
        Assert.Equal((200_000_000, 100_005_000), (nextVisit.GetJackpotValue("08"), nextVisit.GetJackpotValue("09")));
    }

    /// <summary>
    /// Two reels full of stars make six, so the other three turn ever longer. The gem on four reels
    /// lengthens only the last.
    /// </summary>
    [Theory]
    [InlineData("10 10 bl bl bl", "10 10 bl bl bl", "NONE:1 NONE:1 JACKPOT:4 JACKPOT:5 JACKPOT:6")]
    [InlineData("05 05 05 05 bl", "bl bl bl bl bl", "NONE:1 NONE:1 NONE:1 NONE:1 FEATURE:6")]
    public void Six_stars_or_four_of_a_gem_let_the_later_reels_turn_longer(string top, string others, string reels)
    {
        var machine = Land(top, others, others);

        Assert.Equal(reels, string.Join(' ', machine.reelSpinModifiers.Select(reel => $"{reel.effect}:{reel.timeMultiplier}")));
    }

    static AdsJackpotSlotMachine Land(params string[] rows)
    {
        var machine = new AdsJackpotSlotMachine().Show(SpinType.NORMAL, rows);
        return Finish(machine);
    }
}
