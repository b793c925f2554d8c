/*
 * Checks how RuzuRuvuSlotMachine earns, saves and spends the currency that buys its features.
 * Enter writes a save to Prefs before creating the machine, and Saved stores the machine's state
 * and reads it back in the same notation, so a test compares plain text before and after. In a
 * save stand the currency, the sum of the bets behind it, the purchases made on the low and the
 * high path, and the average bet of each path's purchases.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class StickerMintTests : IDisposable
{
    const string Key = "st_co_saveRuzuRuvu";

    readonly World world = new();

    public void Dispose() => world.Dispose();

    static RuzuRuvuSlotMachine Enter(string saved)
    {
        // Saves are written here with single quotes, which spares the test data its escapes; Saved
        // turns them back.
        Prefs.SetString(Key, saved.Replace('\'', '"'));
        return (RuzuRuvuSlotMachine)SlotMachine.CreateMachine(MachineType.RuzuRuvu);
    }

    static string Saved(SlotMachine machine)
    {
        machine.StoreState();
        return Prefs.GetString(Key).Replace('"', '\'');
    }

    [Theory]
    [InlineData("['2099','20990','0','0']", false, 0, 0, 0, "['2099','20990','0','0','0','0']")]
    [InlineData("['2100','31500','0','0']", false, 8, 15, 1, "['0','0','1','0','15','0']")]
    [InlineData("['2500','26000','6','2']", false, 5, 10, 2, "['400','5000','0','2','0','0']")]
    [InlineData("['4800','4800','0','5','0','7']", true, 5, 1, 2, "['0','0','0','6','0','6']")]
    [InlineData("['4800','4800','3','6','2','15']", true, 3, 13, 3, "['0','0','3','0','2','0']")]
    public void A_purchase_plays_at_the_bet_that_earned_it_and_a_finale_at_that_of_all_seven(string before, bool high, int spins, int bet, int wildReels, string after)
    {
        var mint = Enter(before);
        mint.ActivateFeature(high ? mint.highPath : mint.lowPath);
        Assert.Equal(spins, mint.GetTokenCount(SpinType.FREESPIN));
        while (mint.NextToken() == SpinType.FREESPIN)
        {
            mint.Play();
            Assert.Equal((bet, wildReels), (mint.spinBetLevel, mint.wildStacks.Count(isWild => isWild)));
        }
        Assert.Equal((after, RuzuRuvuSlotMachine.FGFeature.None), (Saved(mint), mint.activeFeature));
    }

    [Theory]
    [InlineData("['2500']", "['0','0','0','0','0','0']")]
    [InlineData("['2500','0','1','1']", "['0','0','0','0','0','0']")]
    [InlineData("['2500','x','1','1']", "['0','0','0','0','0','0']")]
    [InlineData("{broken", "['0','0','0','0','0','0']")]
    [InlineData("['5','50','9','-2']", "['5','50','6','0','0','0']")]
    public void Damaged_progress_buys_nothing(string stored, string taken) => Assert.Equal(taken, Saved(Enter(stored)));

    [Theory]
    [InlineData("wi wi wi 07 07", 100)]
    [InlineData("wi wi wi 01 02", 50)]
    [InlineData("wi wi wi wi 09", 125)]
    [InlineData("wi wi 05 wi 05", 85)]
    public void Leading_wilds_pay_where_they_are_worth_more(string line, int pay) =>
        Assert.Equal(pay, Enter("").Show(SpinType.NORMAL, line).lineCreditValues[0]);

    [Fact]
    public void Stickers_earn_and_a_sample_buys_both_finales_but_leaves_the_players_currency()
    {
        var mint = Enter("");
        var stickers = 0;
        for (var spin = 0; spin < 20; spin++)
        {
            mint.Play(10);
            stickers += ReelsManager.CellsOf(mint.reelStickers).Count();
        }
        var saved = Saved(mint);
        // A sticker earns 5 and adds 5 times the bet to the sum, here 50 at a bet of 10.
        Assert.Equal($"['{5 * stickers}','{50 * stickers}','0','0','0','0']", saved);

        // Set only now, because the Play helper switches sampling off again at the end of each
        // spin.
        mint.sampling = true;
        for (var spin = 0; spin < 4000; spin++)
        {
            // A token is added only when none waits, so that features which the sample buys are
            // played to their end.
            if (mint.NextToken() == SpinType.NONE) mint.InsertToken(SpinType.NORMAL, 1, 1);
            mint.RunSampledSpin();
        }
        mint.PrintSampling();
        Assert.All(["(Low Feature Finale)", "Feature Reels 3\n        www-- avg pay"], heading => Assert.Contains(heading, mint.samplingResults));
        Assert.Equal(saved, Saved(mint));
    }
}
