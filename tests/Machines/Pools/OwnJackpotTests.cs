/*
 * Checks the machines that keep jackpots of their own: how bets feed the pools, who can win them,
 * and how they are stored in Prefs and loaded again. A test usually creates a machine, spins it
 * with Draw, overwrites the board with Write and completes the spin with Finish, or gives rows to
 * Show in place of the first two. It then compares awards, pools and tokens. Stored text must be
 * set before Create, as a new machine takes its pools from there. Later tests cover the respins,
 * wheels, card picks and stickers through which these machines award their prizes.
 */
using Brightwin.Machines;
using static Brightwin.Machines.ZuruDurizSlotMachine;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public sealed class OwnJackpotTests : IDisposable
{
    /// <summary>
    /// Filler rows without two equal neighbours and without any of the lettered symbols that
    /// trigger features.
    /// </summary>
    const string Low = "04 05 06 07 08", Other = "09 10 09 10 09";

    /// <summary>A bet per line above every machine's minimum.</summary>
    const decimal High = 1_000_000_000;

    /// <summary>
    /// Field initialisers run before the constructor body, so the seed, variant and level below are
    /// set within this world.
    /// </summary>
    readonly World world = new();

    /// <summary>
    /// xUnit builds a new instance for each case, so each starts from the same seed, variant and
    /// level, whatever ran before it.
    /// </summary>
    public OwnJackpotTests()
    {
        RandomSet.Seed(3);
        GameVariant.Choose(GameVariant.Shipped);
        Economy.setLevel(1);
    }

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The key in Prefs under which each machine stores its jackpots; a renamed key would lose the
    /// pools that players have stored.
    /// </summary>
    public static TheoryData<MachineType, string> Keys => new()
    {
        { MachineType.JackpotRespin, "at_f2_save" },
        { MachineType.ZovAvuvezazov, "re_po_save" },
        { MachineType.ZuruDuriz, "pr_pi_save" },
        { MachineType.VudovevIriror, "sc_jp_save" },
        { MachineType.VividUvozur, "wi_jp_save" },
        { MachineType.BoostedBonus, "bo_bo_save" },
        { MachineType.MustHitByJackpot, "mhb_jp_save" },
    };

    [Theory]
    [MemberData(nameof(Keys))]
    public void Jackpots_outlive_the_machine_a_sample_and_a_damaged_text(MachineType type, string key)
    {
        // The values read below are for the selected bet, so it must match the bet that is drawn.
        SlotsEngine.Instance.AdjustBetLevel(High);
        var machine = Create<OwnJackpotsSlotMachine>(type);
        // Nothing is stored yet, so these are the starting values, to which damaged text must lead
        // back.
        var first = Values(machine);
        for (var spin = 0; spin < 3; spin++) Finish(Draw(machine, SpinType.NORMAL, High)).StoreState();
        var (grown, stored) = (Values(machine), Prefs.GetString(key));
        Assert.NotEqual(first, grown);
        Assert.Equal(grown, Values(Create<OwnJackpotsSlotMachine>(type)));

        // Sampled spins run through the same StoreState call but must leave the stored text as it
        // was.
        machine.sampling = true;
        for (var spin = 0; spin < 500; spin++) Finish(Draw(machine, SpinType.NORMAL, High)).StoreState();
        Assert.Equal(stored, Prefs.GetString(key));

        // The texts are an object in place of a list, a list that breaks off, and a list whose
        // entries are no usable amounts. The negative number must be refused as well, since the
        // values have to equal the starting ones exactly.
        foreach (var damaged in (string[])["{\"a\":1}", "[\"1", "[\"x\",null,\"-5\",[],\"y\",\"z\"]"])
        {
            Prefs.SetString(key, damaged);
            Assert.Equal(first, Values(Create<OwnJackpotsSlotMachine>(type)));
        }
    }

    /// <summary>Over many spins with all their features, no credit of a pool is lost or paid twice.</summary>
    [Theory]
    [InlineData(MachineType.JackpotRespin, 0.046)]
    [InlineData(MachineType.ZovAvuvezazov, 0.065)]
    [InlineData(MachineType.ZuruDuriz, 0.015)]
    [InlineData(MachineType.VudovevIriror, 0.03)]
    [InlineData(MachineType.VividUvozur, 0.02)]
    public void What_paid_spins_feed_is_paid_out_or_still_in_the_pools(MachineType type, decimal share)
    {
        const int spins = 4000;
        var machine = Create<PoolsSlotMachine>(type);
        machine.sampling = true;
        // The price is that of a whole spin over all lines, not the bet per line.
        var (price, paidOut, won) = (machine.PlayPriceForBetLevel(High), 0m, 0m);

        for (var paid = 0; paid < spins; paid++)
        {
            // Only this one token is paid for. The loop goes on through the free spins, respins
            // and bonuses it brings, until no token is left.
            for (machine.InsertToken(SpinType.NORMAL, High, 1); machine.NextToken() != SpinType.NONE;)
            {
                machine.RunSampledSpin();
                // Whatever a spin pays beyond its multiplied line wins must be listed as a jackpot
                // award, to the credit.
                Assert.Equal(machine.jackpotAwards.Sum(award => award.Credits), machine.finalCreditPayout - machine.lineCreditValues.Sum() * machine.creditWinningsMult);
                // An award is a fixed number of total bets plus the pool. Only the pool was fed by
                // earlier bets, so the fixed part is taken off.
                paidOut += machine.jackpotAwards.Sum(award => award.Credits - machine.FixedBets(award.Tier) * price);
                won += machine.jackpotAwards.Sum(award => award.Credits);
            }
        }

        // Without a single pool won, the balance below would say nothing about paying out.
        Assert.True(paidOut > 0);
        // With a share of 0.046 the 4000 spins feed 184 prices, which must be found again as paid
        // or still pooled. The amounts are decimals, so the comparison is exact and needs no
        // tolerance.
        Assert.Equal(spins * price * share, paidOut + machine.Tiers.Sum(machine.Pool));
        // The tracked figure holds whole awards, fixed part included, and so is compared with won
        // and not with paidOut.
        if (machine is ZuruDurizSlotMachine { tracking: var reported }) Assert.Equal(won, reported.Jackpot);
    }

    /// <summary>In total bets; the beacons mark a number without a value by -1 credit.</summary>
    [Theory]
    [InlineData(MachineType.ZovAvuvezazov, -1, 0)]
    [InlineData(MachineType.ZovAvuvezazov, 13, 0)]
    [InlineData(MachineType.ZuruDuriz, 3, 10)]
    [InlineData(MachineType.VudovevIriror, 3, 1)]
    [InlineData(MachineType.VudovevIriror, 10, null)]
    public void A_tier_beside_the_jackpots_has_a_value_of_its_own(MachineType type, int tier, int? bets)
    {
        var machine = Create<PoolsSlotMachine>(type);
        // The product is formed before ?? applies: null bets give a null product and thus -1,
        // while 0 bets stay 0.
        Assert.Equal(bets * machine.currentPlayPrice ?? -1, machine.GetJackpotValue(tier));
    }

    [Theory]
    [InlineData(MachineType.JackpotRespin, "at_f2_save", "jj jj jj jj jj", 5, 5, 0)]
    [InlineData(MachineType.VudovevIriror, "sc_jp_save", "sc sc sc sc 08", 4, 4, 0.125)]
    public void A_bet_below_the_minimum_wins_only_the_fixed_part(MachineType type, string key, string row, int tier, int bets, decimal fed)
    {
        // Each pool starts at 700, so a wrongly paid pool stands out against the small fixed part.
        Prefs.SetString(key, "[\"700\",\"700\",\"700\"]");
        var machine = Finish(Create<PoolsSlotMachine>(type).Show(SpinType.NORMAL, row, Low, Other));
        // The price is 25 here, so five bets pay 125. The pool of 700 stays, and on VudovevIriror
        // even this small bet adds 0.005 of its price, 0.125.
        Assert.Equal([new(tier, bets * 25)], machine.jackpotAwards);
        Assert.Equal((700 + fed, true), (machine.Pool(tier), machine.paysByItsBet));

        // The minimum is a total bet, so it is divided by the lines to get the lowest bet per line
        // that can win the pool.
        var least = machine.MinJackpotBet / machine.numberOfLines;
        Finish(Write(Draw(machine, SpinType.NORMAL, least), row, Low, Other));
        // The spin feeds the pool before it wins it. For VudovevIriror that makes 700.125, plus
        // 0.005 of the minimum bet, plus four such bets as the fixed part; the pool is then empty.
        Assert.Equal((700 + fed + (bets + 0.005m) * machine.MinJackpotBet, 0, false), (machine.jackpotAwards[0].Credits, machine.Pool(tier), machine.paysByItsBet));
    }

    [Fact]
    public void A_pool_that_is_given_up_for_a_replay_can_be_won_again_and_is_owed_no_more()
    {
        var machine = Create<VudovevIrirorSlotMachine>(MachineType.VudovevIriror);
        // Three bonus symbols start the round of free spins that is replayed later, and this paid
        // spin feeds the pool.
        Finish(Write(Draw(machine, SpinType.NORMAL, High), "bo 05 bo 07 bo", Low, Other));
        var pool = machine.Pool(4);
        Finish(Write(Draw(machine, SpinType.FREESPIN, High), "sc sc sc sc 08", Low, Other));
        Assert.Equal(0, machine.Pool(4));

        // Kept in a variable before the deduction, so that the expected sum does not depend on
        // what is left in the machine.
        var winnings = machine.roundWinnings;
        Wallet.Pay(winnings, "Test");
        machine.DeductFreeSpinPayout();
        machine.RetryFreespins();
        // The pool goes back to the machine and can be won again, so only the rest of the winnings
        // counts as given up.
        Assert.Equal((pool, winnings - pool), (machine.Pool(4), ReplayedRound.Current.givenUp));
        // A new machine finds the pool too, so its return has been stored and not just set in
        // memory.
        Assert.Equal(pool, Create<VudovevIrirorSlotMachine>(MachineType.VudovevIriror).Pool(4));
    }

    [Fact]
    public void A_new_level_in_the_middle_of_a_round_takes_no_pool_from_it()
    {
        // A second world on top of the one in the field, as this test needs another variant and
        // level. It is disposed of first, when the method ends.
        using var plain = new World();
        GameVariant.Choose("plain");
        Economy.setLevel(4);
        Prefs.SetString("re_po_save", Json.Serialize(Enumerable.Repeat("700", 13).ToList()));
        var machine = Create<ZovAvuvezazovSlotMachine>(MachineType.ZovAvuvezazov);
        // Exactly the lowest bet that qualifies at level 4, so any rise of the minimum puts it
        // below the line.
        var bet = machine.MinJackpotBet / machine.numberOfLines;
        // Five mg on row 1 and one on row 2 make the six that start the respins.
        Finish(Write(Draw(machine, SpinType.NORMAL, bet), Low, "mg mg mg mg mg", "mg 04 05 06 07", Other, Low));

        Economy.setLevel(5);
        // Makes sure that the new level really raises the minimum above the bet of the running
        // round; otherwise the test would prove nothing.
        Assert.True(machine.MinJackpotBet > bet * machine.numberOfLines);
        while (machine.NextToken() != SpinType.NONE) machine.RunSampledSpin();
        // The stored pools are 700 each, so an award above that is the sign that one was paid in
        // full.
        Assert.Contains(machine.jackpotAwards, award => award.Credits > 700);
    }

    /// <summary>
    /// Three symbols with a jr among them hold and give three respins but no credits yet. Three
    /// plain jj pay 25 at once and hold nothing, and two symbols do neither.
    /// </summary>
    [Theory]
    [InlineData(SpinType.NORMAL, "jj jr jj 07 08", 3, 0)]
    [InlineData(SpinType.NORMAL, "jj jj jj 07 08", 0, 25)]
    [InlineData(SpinType.NORMAL, "jj jr 06 07 08", 0, 0)]
    [InlineData(SpinType.BONUS, "jj jr jj 07 08", 3, 0)]
    public void Only_a_respin_symbol_among_three_holds_them(SpinType type, string row, int respins, int award)
    {
        var machine = Finish(new JackpotRespinSlotMachine().Show(type, row, Low, Other));
        Assert.Equal((respins, award, respins > 0), (machine.GetTokenCount(SpinType.RESPIN), machine.minigameHitCreditValue, machine.symbolsLocked[1, 0]));
    }

    [Fact]
    public void New_cells_renew_the_respins_and_one_cell_stays_empty()
    {
        const string full = "jj jj jj jj jj";
        var finalCounts = new HashSet<int>();

        for (var round = 0; round < 200; round++)
        {
            // Two full rows and two cells of the third make 12 of 15, so three cells are open, one
            // of which must stay empty.
            var machine = Finish(new JackpotRespinSlotMachine().Show(SpinType.NORMAL, full, full, "jr jj 06 07 08"));
            // The index counts row by row over five reels: 13 is row 2, reel 3.
            var (row, reel) = Math.DivRem(machine.respinForcedBlankIndex, 5);

            // The pattern also keeps the number of respins before the spin, for the comparison
            // below.
            while (machine.GetTokenCount(SpinType.RESPIN) is > 0 and var left)
            {
                var before = machine.numFeatureSymbols;
                machine.RunSampledSpin();
                // A spin that adds a symbol sets the count back to three, whatever was left; any
                // other uses up one.
                Assert.Equal(machine.numFeatureSymbols > before ? 3 : left - 1, machine.GetTokenCount(SpinType.RESPIN));
                // Nothing is paid until the last respin. The number of symbols is then the tier,
                // whose fixed bets are paid at the price of 25.
                Assert.Equal(machine.NextToken() == SpinType.NONE ? machine.FixedBets(machine.numFeatureSymbols) * 25 : 0, machine.finalCreditPayout);
            }

            Assert.False(machine.IsFeatureSymbol(machine.GetSymbol(reel, row)));
            Assert.DoesNotContain(true, machine.symbolsLocked.Cast<bool>());
            finalCounts.Add(machine.numFeatureSymbols);
        }
        // Over 200 rounds each possible end must occur: no new cell, one, or two. Never 15,
        // because of the blank.
        Assert.Equal([12, 13, 14], finalCounts.Order());
    }

    /// <summary>
    /// Rows 0 and 4 are full of mg in both cases but do not count. Row 1 has five, so the one in
    /// row 2 decides.
    /// </summary>
    [Theory]
    [InlineData("mg 05 06 07 08", true)]
    [InlineData(Low, false)]
    public void Six_bells_on_the_middle_rows_open_the_outer_ones(string third, bool triggers)
    {
        const string bells = "mg mg mg mg mg";
        var machine = Finish(new ZovAvuvezazovSlotMachine().Show(SpinType.NORMAL, bells, bells, third, Other, bells));
        // Once triggered, the outer rows are cleared to bl and left unlocked, so the mg that stood
        // there are not carried into the respins.
        Assert.Equal((triggers ? 3 : 0, triggers ? "bl" : "mg", false), (machine.GetTokenCount(SpinType.RESPIN), machine.GetSymbol(2, 4), machine.symbolsLocked[2, 0]));
    }

    [Fact]
    public void The_boost_and_the_jackpots_go_by_the_bet_of_the_spin_not_the_selected_one()
    {
        // The selected bet deliberately differs from that of the spins, and the stored text
        // already holds a record for it.
        SlotsEngine.Instance.AdjustBetLevel(500);
        Prefs.SetString("bo_bo_save", "[\"500\",\"25\",\"1\",\"2\",\"3\",\"4\"]");
        var machine = Create<BoostedBonusSlotMachine>(MachineType.BoostedBonus);
        Finish(machine.Show(SpinType.NORMAL, Low, Other, Low, Other)).StoreState();
        Finish(machine.Show(SpinType.FREESPIN, Low, Other, Low, Other)).StoreState();
        // The record of the selected bet comes out unchanged in front. The two spins add a second
        // record of six values, for their own bet, behind it.
        Assert.Equal("[\"500\",\"25\",\"1\",\"2\",\"3\",\"4\",\"1\",\"1\",\"600.400\",\"1000.400\",\"2200.400\",\"6000.400\"]", Prefs.GetString("bo_bo_save"));

        // Strips come in sets of five, one for each reel; these are the sets 0, 7 and 8.
        Assert.Equal(
            [44, 45, 47, 45, 47, 47, 45, 49, 45, 49, 44, 50, 50, 50, 50],
            machine.reelsData.Where((_, strip) => strip / 5 is 0 or 7 or 8).Select(strip => strip.Length));
        Assert.Equal("04 09 05 10 10 04 07 05 08 06 04 09 05 bo 07 05 08 06 10 10 04 08 bo 06", string.Join(' ', machine.reelsData[0].Take(24)));
    }

    [Fact]
    public void Each_wedge_brings_one_kind_of_prize_and_only_a_won_jackpot_starts_again()
    {
        SlotsEngine.Instance.AdjustBetLevel(1);
        var machine = new BoostedBonusSlotMachine();
        var wedges = new HashSet<int>();
        // Three bonus symbols are not enough by themselves: with the last one on row 3 no bonus
        // starts, while all three on row 0 start it in the loop.
        Assert.False(machine.Show(SpinType.NORMAL, "bo 05 bo 07 08", Other, Low, "04 05 06 07 bo").bonusTriggered);

        for (var bonus = 0; bonus < 400; bonus++)
        {
            machine.Show(SpinType.NORMAL, "bo 05 bo 07 bo", Other, Low, Other, Low);
            // Read after the spin has fed the jackpots but before the wheel pays, so the tiers
            // that are not won must keep these values exactly.
            var before = Values(machine);
            Finish(machine);
            // The value of the wedge tells the kind of prize: 0 leads to the jackpot wheel, 1 to
            // 50 is a number of free spins, and more is an amount of credits.
            var wedge = machine.bonusWheelWedges[machine.bonusWheelRolledIndex];
            var won = wedge == 0 ? (int)machine.jackpotWheelWedges[machine.jackpotWheelRolledIndex] : -1;

            Assert.Equal((wedge is > 0 and <= 50, wedge <= 50 ? wedge : 0), (machine.freespinFeatureTriggered, machine.freespinsGained));
            Assert.Equal(won >= 0 ? before[won] : wedge > 50 ? wedge : 0, machine.finalCreditPayout - machine.lineCreditValues.Sum());
            Assert.Equal(won < 0, machine.paysByItsBet);
            // The tier that was won starts again at its fixed bets times the price of 40; the
            // others are untouched.
            Assert.Equal(before.Select((value, tier) => tier == won ? machine.FixedBets(tier) * 40 : value), Values(machine));
            Assert.Equal(0, machine.SelectedBoostSpins);
            wedges.Add(machine.bonusWheelRolledIndex);
        }
        // The set holds positions on the wheel and not values, so wedges of equal value count
        // apart. All twelve must have been rolled.
        Assert.Equal(12, wedges.Count);
    }

    [Fact]
    public void The_jackpot_that_must_hit_falls_at_its_point_and_never_above_the_shown_limit()
    {
        SlotsEngine.Instance.AdjustBetLevel(1);
        // The jackpot stands at 200 and has its point at 550.
        Prefs.SetString("mhb_jp_save", "[\"1.0\",\"550\",\"200\"]");
        var machine = Create<MustHitByJackpotSlotMachine>(MachineType.MustHitByJackpot);
        // The list is built at once: the query spins the machine, so going through it a second
        // time would play on instead of repeating the hits.
        var hits = Enumerable.Range(1, 20_000).Select(spin => (Spin: spin, Won: Finish(Draw(machine, SpinType.NORMAL, 1)).scatterCreditValue)).Where(hit => hit.Won > 0).ToList();

        // Each spin adds 3.5, so 200 + 100 * 3.5 reaches 550 on the hundredth.
        Assert.Equal((100, 550m), hits[0]);
        // After a hit it restarts at 200, so the next win follows from the number of spins
        // between: 40 spins give 340.
        Assert.All(hits.Zip(hits.Skip(1)), pair => Assert.Equal(200 + 3.5m * (pair.Second.Spin - pair.First.Spin), pair.Second.Won));
        Assert.InRange(hits.Max(hit => hit.Won), 800, machine.MustHitBy);
    }

    /// <summary>
    /// Only the run from the first reel counts, with wilds as part of it. In the first case it ends
    /// at 07, so the wi on reel 4 adds nothing; in the third it ends after one symbol, although
    /// three more follow.
    /// </summary>
    [Theory]
    [InlineData(SpinType.NORMAL, "bo wi bo 07 wi", 10, true)]
    [InlineData(SpinType.NORMAL, "bo wi wi bo wi", 20, true)]
    [InlineData(SpinType.NORMAL, "bo 05 bo bo bo", 0, false)]
    [InlineData(SpinType.FREESPIN, "bo bo wi bo 08", 15, false)]
    public void An_unbroken_run_of_bonus_symbols_and_wilds_wins_free_spins_and_locks_the_bet(SpinType type, string row, int spins, bool startsRound)
    {
        var machine = Finish(new VividUvozurMachine().Show(type, row, Low, Other));
        // Spins won during free spins add tokens without starting a new round, yet the bet is
        // locked in either case until the last token is played.
        Assert.Equal((spins, startsRound, spins > 0), (machine.GetTokenCount(SpinType.FREESPIN), machine.freespinFeatureTriggered, SlotsEngine.Instance.betSelectionLocked));
        while (machine.NextToken() != SpinType.NONE) machine.RunSampledSpin();
        Assert.False(SlotsEngine.Instance.betSelectionLocked);
    }

    /// <summary>
    /// Normally the two bonus symbols go on reels 0 and 2. With a wild on reel 1 that would be a
    /// winning run of three, so the second one moves to reel 4.
    /// </summary>
    [Theory]
    [InlineData(Low, 0, 2)]
    [InlineData("04 wi 06 07 08", 0, 4)]
    public void A_near_miss_never_completes_a_run_of_trigger_reels(string row, int first, int second)
    {
        var machine = new VividUvozurMachine().Show(SpinType.NORMAL, row, Low, Other);
        // Called by reflection, as the method is not public. The compiler won't notice if it is
        // renamed; this line will then throw.
        typeof(SlotMachine).GetMethod("SetFreespinNearMiss", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!.Invoke(machine, null);
        Assert.Equal([first, second], Enumerable.Range(0, 5).Where(reel => machine.HasSymbolInReel("bo", reel)));
    }

    [Fact]
    public void A_prize_pick_deals_twelve_different_cards_and_keeps_its_win_stored_until_it_is_paid_once()
    {
        var payments = new List<decimal>();
        Wallet.Booked += (amount, _) => payments.Add(amount);
        var machine = Finish(new ZuruDurizSlotMachine().Show(SpinType.NORMAL, "bo 05 bo 07 bo", Other, Low, Other));
        // Until a bonus is chosen there is neither a next spin nor a card to pick.
        Assert.Equal((BonusPhase.SelectBonus, SpinType.NONE, NoPrize), (machine.bonusPhase, machine.NextToken(), machine.PickPrize()));
        Assert.True(SlotsEngine.Instance.betSelectionLocked);
        // The call for free games comes after the choice has been made and must not change it, as
        // the picks below still deal cards.
        machine.SelectPrizePick();
        machine.SelectFreeGames();
        machine.SubselectPrizeCount();

        var picked = Enumerable.Range(0, machine.prizePicks).Select(_ => machine.PickPrize()).ToList();
        // One pick more than allowed yields no prize instead of another card.
        Assert.Equal(NoPrize, machine.PickPrize());
        var others = Enumerable.Range(0, 12 - picked.Count).Select(_ => machine.RemainingPrize()).ToList();
        // Picked and remaining cards together are the whole deck: one 0 and the values 80 to 480
        // in steps of 40, each exactly once.
        Assert.Equal([0, .. Enumerable.Range(2, 11).Select(card => card * 40m)], picked.Concat(others).Order());
        Assert.Equal((BonusPhase.None, SpinType.NONE, NoPrize), (machine.bonusPhase, machine.NextToken(), machine.RemainingPrize()));

        // the program is killed here
        for (var visit = 0; visit < 2; visit++) SlotMachine.CreateMachine(MachineType.ZuruDuriz).OnEntered();
        Assert.False(SlotsEngine.Instance.betSelectionLocked);
        // Nothing was paid during the picks. The first of the two visits pays the stored win and
        // the second finds none left, so a single payment is booked. The 0 card stands for the
        // prize of the wheel, which is added if it was picked.
        Assert.Equal([picked.Sum() + (picked.Contains(0) ? machine.wheelValues[machine.wheelResultIndex] : 0)], payments);
    }

    /// <summary>Else it would be lit apart from the other stickers of its jackpot.</summary>
    [Theory]
    [InlineData("bo 05 06 07 08", SlotMachine.SYMBOL_MINIGAME)]
    [InlineData("bo 05 bo 07 bo", SlotMachine.SYMBOL_FREESPIN)]
    public void A_bonus_symbol_that_brings_no_bonus_can_only_win_by_its_sticker(string row, string wins)
    {
        // The handler is given no machine, so the board has to be shown on the current one.
        SlotsEngine.Instance.SetMachine(MachineType.ZuruDuriz, FactoryMode.RizOdodorav, 1);
        SlotMachine.Current.Show(SpinType.NORMAL, row, Other, Low, Other);
        Assert.Equal(wins, new ZuruDurizReelsHandler().ScatterKindOf(SlotMachine.SYMBOL_FREESPIN));
    }

    [Fact]
    public void A_sticker_on_a_symbol_that_brings_the_bonus_counts_for_its_jackpot()
    {
        SlotsEngine.Instance.SetMachine(MachineType.ZuruDuriz, FactoryMode.RizOdodorav, 1);
        var machine = (ZuruDurizSlotMachine)SlotMachine.Current;
        // Whether stickers complete a jackpot is left to chance, so boards are drawn until they
        // do. All rows are alike, so a sticker on reel 0, 2 or 4 is on a bonus symbol in whichever
        // row it lands.
        do machine.Show(SpinType.NORMAL, [.. Enumerable.Repeat("bo 05 bo 07 bo", 4)]);
        while (!machine.minigameFeatureTriggered);
        int[] bonusReels = [0, 2, 4];
        var counted = new ZuruDurizReelsHandler().AlsoWinAs(SlotMachine.SYMBOL_MINIGAME).Select(cell => cell.column);
        // Stickers on reels 1 and 3 lie on ordinary symbols and must not be listed here.
        Assert.Equal(bonusReels.Where(reel => machine.reelJackpotPositions[reel] != NoSticker), counted);
    }

    static T Create<T>(MachineType type) where T : SlotMachine => (T)SlotMachine.CreateMachine(type);

    /// <summary>
    /// What the player would see for each tier at the selected bet, which is more than the bare
    /// amount from Pool.
    /// </summary>
    static decimal[] Values(OwnJackpotsSlotMachine machine) => [.. machine.Tiers.Select(machine.GetJackpotValue)];

    /// <summary>
    /// Unlike Show it takes the bet, and the stops are left to chance. The reels are not yet
    /// stopped on return, so Write can still change the board.
    /// </summary>
    static T Draw<T>(T machine, SpinType type, decimal bet) where T : SlotMachine
    {
        machine.InsertToken(type, bet, 1);
        machine.RunMachineReelsSpinning();
        return machine;
    }

    /// <summary>
    /// Replaces the drawn symbols from the top row down; rows that are not given stay as drawn.
    /// </summary>
    static T Write<T>(T machine, params string[] rows) where T : SlotMachine
    {
        foreach (var (row, codes) in rows.Index())
            foreach (var (reel, code) in codes.Split(' ').Index())
                machine.SetSymbol(reel, row, code);
        // The tallies were made for the drawn board, so they are renewed once all symbols are in
        // place. Without this, Finish would work with wins that are no longer there.
        machine.RetallyAfterMod();
        return machine;
    }
}
