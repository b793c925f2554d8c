/*
 * Covers how CurrencyMode picks the most usual credit bet from counts kept per session. Each case
 * opens a World, may write stored sessions to Prefs, makes bets, then reads the mode; without
 * usable data the answer is 0.1.
 */
namespace Brightwin.Tests;

public sealed class CurrencyModeTests
{
    static decimal ModeOf(string stored, params decimal[] bets)
    {
        using var world = new World();
        if (stored != "") Prefs.SetString("Mode_CreditBetSessions", stored);
        foreach (var bet in bets) CurrencyMode.makeCreditBet(bet);
        return CurrencyMode.getCreditBetMode();
    }

    [Fact]
    public void Recent_sessions_weigh_more()
    {
        Assert.Equal(0.1m, ModeOf(""));
        Assert.Equal(0.1m, ModeOf("no list"));
        Assert.Equal(1000, ModeOf("", 1000, 2000));
        Assert.Equal(2500, ModeOf("""[{"5000":2}]""", 2500, 2500.75m, 2500));
        Assert.Equal(7, ModeOf("""[{},{"9":1},{},{"9":1},{"7":3}]"""));
    }

    [Fact]
    public void Sessions_are_stored_and_the_oldest_are_summed_up_without_weight()
    {
        // Sessions 11 and 12 hold 50 bets of 100 each, which the stored tail sums to "100":100.
        // The single new bet of 3 still wins, as that summed entry has no weight.
        var sessions = string.Join(',', Enumerable.Range(1, 12).Select(i => $$"""{"{{i}}":1,"100":{{(i > 10 ? 50 : 0)}}}"""));
        using var world = new World();
        Prefs.SetString("Mode_CreditBetSessions", $"[{sessions}]");
        CurrencyMode.makeCreditBet(3);
        Assert.Equal(3, CurrencyMode.getCreditBetMode());
        CurrencyMode.storeData();
        Assert.EndsWith("""{"10":1,"100":100,"11":1,"12":1}]""", Prefs.GetString("Mode_CreditBetSessions"));

        CurrencyMode.resetData();
        Assert.Equal((0.1m, false), (CurrencyMode.getCreditBetMode(), Prefs.HasKey("Mode_CreditBetSessions")));
    }
}
