/*
 * Feeds server replies, wins and passing frames to the progressive jackpots and checks their
 * values, their announcements and their display. The pots are set up when they are first looked
 * at, so a test either calls IsInitialized or relies on Win or Jackpots to do it. Reply builds one
 * JSON text from Pot, gives it to all three synced pots and hands it to JackpotSync, whose
 * OnWinner fills announced. Amounts are measured in Pack, the first credit pack.
 */
using static Brightwin.ProgressiveJackpot;

namespace Brightwin.Tests;

public sealed class PotTests : IDisposable
{
    readonly World world = new();
    readonly List<Names> announced = [];

    public PotTests() => JackpotSync.OnWinner.Add(pot => announced.Add(((ProgressiveJackpot)pot!).Name));

    static decimal Pack => CreditPacks.First;

    public void Dispose() => world.Dispose();

    [Fact]
    public void A_pot_won_before_anyone_has_looked_pays_its_seed_with_level_and_perk_and_stays_until_then()
    {
        App.Player.credits = Pack;
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale1_Jackpot);
        Assert.Null(Mega);

        var won = Win(Names.Mega);
        Assert.Equal(won, Mega!.TotalValue);
        Mega.ClaimJackpot(won);
        // the program may be killed before the next full save
        Assert.Contains("mega", Prefs.GetString("jackpot_claims"));

        // Dividing by 5 and 1.2 takes both multipliers off the prize and leaves a seed of 100 to
        // 200 packs. After the claim the base is 100 packs, shown as 120 beside the 5x.
        Assert.InRange(won / 5 / 1.2m, 100 * Pack, 200 * Pack);
        Assert.Equal((won, 100 * Pack, $"(5x) {120 * Pack:#,##0}"), (App.Player.Properties.SyncJackpot, Mega.BaseValue, Mega.TotalText));
        Assert.Equal(CC_Major!.BaseValue, CC_Major.TotalValue);
        Assert.InRange(CC_Major.TotalValue / Economy.getBet(0), 2_500, 7_500);
        // The bet has to be above a quarter of a pack; exactly a quarter is not enough.
        Assert.False(IsAvailableForTotalBet(Pack / 4));
        Assert.True(IsAvailableForTotalBet(Pack / 4 + 1));
    }

    [Fact]
    public void A_won_pot_stays_empty_until_the_server_knows_while_the_others_go_on()
    {
        IsInitialized();
        Mega!.ClaimJackpot(Win(Names.Mega));

        // The server still reports 150 packs for Mega because it does not know of the win. Taking
        // that over would offer the same prize twice.
        Reply(Pot(value: StoredText.Of(150 * Pack)));

        Assert.Equal([150 * Pack, 100 * Pack, 150 * Pack], new[] { Standard!, Mega, Epic! }.Select(pot => pot.BaseValue));
    }

    [Theory]
    [InlineData("2", 4)]
    [InlineData("0", 29)]
    [InlineData("-1", 29)]
    [InlineData("0.011", 809)]
    public void Every_missed_step_is_taken_at_the_next_read(string rate, int steps)
    {
        Reply(Pot(value: "1000", step: "0.001", max: "15"), rate);
        // 89 frames of 0.1 make 8.9 seconds. A rate of 2 gives 4 whole steps and 0.011 gives 809,
        // while 0 and -1 fall back to 0.3, which gives 29.
        for (var frame = 0; frame < 89; frame++) world.Step(0.1f);

        // Reading TotalValue is what makes up for the missed steps, so it has to come before
        // BaseValue is checked.
        _ = Standard!.TotalValue;

        Assert.Equal(1000 + steps * Pack / 1000, Standard.BaseValue);
    }

    [Theory]
    [InlineData(0, 15)]
    [InlineData(1, 10)]
    public void Only_a_pot_above_its_ceiling_starts_anew(int above, int packs)
    {
        // So small a rate asks for an enormous number of steps in one frame, which must not
        // overflow. The step of 0 keeps the value at the ceiling or 1 above it, and a new start
        // goes to the default of 10 packs.
        Reply(Pot(value: StoredText.Of(15 * Pack + above), step: "0", max: "15"), rate: "\"1e-30\"");
        world.Step();

        _ = Standard!.TotalValue;

        Assert.Equal(packs * Pack, Standard.BaseValue);
    }

    [Fact]
    public void A_winner_is_announced_once_unless_he_is_the_player_or_has_no_id()
    {
        App.Player.id = "7";
        // One reply names the winner for three pots, hence 3. The same id 5 is not news again and
        // 7 is the player, but 0 tells nobody apart and is announced both times. The empty one
        // leaves the last win out, so Ann stays.
        foreach (var (winner, news) in new[] { ("5", 3), ("5", 0), ("7", 0), ("0", 3), ("0", 3), ("", 0) })
        {
            announced.Clear();
            Reply(Pot(winner: winner));
            Assert.Equal(news, announced.Count);
        }
        Assert.Equal("Ann", Epic!.LastWin.Name);
    }

    [Fact]
    public void No_hint_comes_up_where_the_card_of_a_winner_is_about_to()
    {
        new SceneObject("winners").Add<UIJackpotWinnersCollapsable>();
        Assert.True(UIJackpotWinnersCollapsable.LeavesHintsInSight);

        Reply(Pot(winner: "5"));

        Assert.False(UIJackpotWinnersCollapsable.LeavesHintsInSight);
    }

    [Theory]
    [InlineData("""{"success":false,"standard":POT,"mega":POT,"epic":POT}""")]
    [InlineData("""{"success":true,"standard":POT,"mega":POT}""")]
    [InlineData("""{"success":true,"standard":POT,"mega":POT,"epic":{"value":"much"}}""")]
    [InlineData("""{"success":true,"standard":POT,"mega":POT,"epic":{"inc_max":"1e27"}}""")]
    public void A_reply_that_is_not_whole_and_sound_changes_nothing(string reply)
    {
        // ToList takes the values now; a lazy query would read the pots after the reply and
        // compare them with themselves.
        var before = Jackpots.Select(pot => pot.BaseValue).ToList();

        // Pots that are sound on their own must not be taken over either. They name winner 5, so a
        // reply applied in part would also show up in announced.
        JackpotSync.requestResponse(Json.Deserialize(reply.Replace("POT", Pot(winner: "5"))) as Dictionary<string, object?>);

        Assert.Equal(before, Jackpots.Select(pot => pot.BaseValue));
        Assert.Empty(announced);
        Assert.Equal("", Prefs.GetString("prog_jackpot"));
    }

    [Fact]
    public void Stored_pots_come_back_to_the_last_digit()
    {
        Reply(Pot(value: "43209845123", step: "0.000009", winner: "5"), rate: "0.5");
        var stored = new[] { "prog_jackpot", "partner_cc_jackpots", "partner_dw_jackpots" }.ToDictionary(key => key, key => Prefs.GetString(key));
        var before = Jackpots.Select(pot => (pot.BaseValue, pot.Factors, pot.LastWin)).ToList();
        // The new World does not bring the stored texts along, so they were copied out first. The
        // old one is disposed again after the test and has to bear that.
        world.Dispose();

        using var nextDay = new World();
        // The texts have to be in place before Jackpots is read below, since that first look sets
        // up the pots from them.
        foreach (var (key, text) in stored) Prefs.SetString(key, text);

        Assert.Equal(before, Jackpots.Select(pot => (pot.BaseValue, pot.Factors, pot.LastWin)));
        Assert.Equal(0.5f, JackpotPots.Current!.INC_RATE);
    }

    [Fact]
    public void The_lights_of_a_pot_run_whenever_it_is_in_sight()
    {
        var place = new SceneObject("display");
        var row = new SceneObject("lights", place);
        var lights = new[] { new SceneObject("even", row), new SceneObject("odd", row) };
        place.Add(new UIJackpotTierDisplay
        {
            jackpotLabel = new SceneObject("amount", place).Add<Label>(),
            headerSprite = new SceneObject("title", place).Add<Sprite>(),
            lightEffects = row.Add<LightEffects>(),
        });
        bool Run()
        {
            var anyLit = false;
            // 100 frames of 0.02 cover two seconds, long enough for lights that blink to be lit at
            // least once.
            for (var frame = 0; frame < 100; frame++)
            {
                world.Step(0.02f);
                anyLit |= lights.Any(light => light.Active);
            }
            return anyLit;
        }

        Assert.True(Run());
        place.SetActive(false);
        Assert.False(Run());
        place.SetActive(true);
        Assert.True(Run());
        NotificationCenter.Post(HideMainUIWhenEnabled.JackpotsToggled, null, new() { ["show"] = false });
        // The lights may still be going out after the notification, so this pass goes unchecked
        // and the next one has to stay dark.
        Run();
        Assert.False(Run());
    }

    /// <summary>
    /// The value is in credits, while the default, the steps and the ceiling are in packs. Both
    /// step limits are equal, so that a step has one possible size and tests can work out the sum.
    /// </summary>
    static string Pot(string value = "5", string step = "0", string max = "5000", string winner = "") =>
        $$"""{"value":"{{value}}","default":"10","inc_min":"{{step}}","inc_max":"{{step}}","max":"{{max}}" """
        + (winner == "" ? "}" : $$""","last_win_membership":{"name":"Ann","m_id":"{{winner}}"},"last_win_value":"9"}""");

    /// <summary>
    /// The rate goes into the text as it stands, so a caller can pass a bare number or one in
    /// quotes.
    /// </summary>
    static void Reply(string pot, string rate = "0.3")
    {
        IsInitialized();
        var reply = $$"""{"success":true,"standard":{{pot}},"mega":{{pot}},"epic":{{pot}},"inc_rate":{{rate}} }""";
        JackpotSync.requestResponse(Json.Deserialize(reply) as Dictionary<string, object?>);
    }
}
