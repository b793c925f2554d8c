/*
 * Holds rules that machines must keep whatever their game, and runs each rule over the types that
 * have a class. Most tests build a fresh World, seed RandomSet, insert a token when none waits,
 * and check the machine between drawing the reels and finishing the spin. Several repeat
 * RetallyAfterMod, which judges the board as it now stands, to find symbols that were covered
 * after they had counted. Machines whose rules differ by design leave at the top of a test, with
 * the reason beside them.
 */
using Brightwin.Machines;
using static Brightwin.Tests.FixedSpins;

namespace Brightwin.Tests;

public class MachineDataTests
{
    /// <summary>
    /// The enum also has types without a class, which CreateMachine refuses.
    /// </summary>
    static IEnumerable<MachineType> Types => Enum.GetValues<MachineType>().Where(type => Classes.Find(SlotMachine.ClassNameOf(type)) is not null);

    public static TheoryData<MachineType> Built => [.. Types];

    [Theory]
    [MemberData(nameof(Built))]
    public void The_data_of_a_machine_fit_together(MachineType type)
    {
        using var world = new World();
        var machine = SlotMachine.CreateMachine(type);

        Assert.Equal(type, machine.type);
        // The strips come in whole sets of one for each reel, so five reels may have 5, 10 or 15
        // strips.
        Assert.Equal(0, machine.reelsData.Length % machine.numberOfReels);
        // A strip shorter than the window couldn't fill it without showing a cell twice.
        Assert.All(machine.reelsData, strip => Assert.True(strip.Length >= machine.numberOfRows));

        // the lines of a square of one-cell reels name three cells, and the symbols of the putting machine have one value each
        var (length, places) = type == MachineType.ZizAdozi ? (3, machine.numberOfReels) : (machine.numberOfReels, machine.numberOfRows);
        // A place on a line is a row, counted from 0, so with three rows 3 is already out of
        // range. For the square it is the number of a reel, as each has one cell.
        Assert.All(machine.lineStrings, line => Assert.True(line.Length == length && line.All(place => place >= 0 && place < places)));
        // An empty pay table is allowed. Otherwise a line of five reels needs at least four values
        // for each symbol.
        if (machine.payoutData.Count > 0)
            Assert.All(machine.lineSymbols, symbol => Assert.True(machine.payoutData[symbol].Length >= (type == MachineType.Pits ? 1 : length - 1)));
        // The feature symbols come last and in this order on each machine.
        Assert.Equal(["xp", "js", "jm", "je"], machine.allSymbols[^4..]);
        // A new machine starts with all its lines selected.
        Assert.Equal(machine.numberOfLines, machine.lineLevelSelection);
    }

    /// <summary>Only the factory has modes. As enums, for <c>./test Knight</c> finds no case whose values have other types.</summary>
    public static IEnumerable<object?[]> Kinds =>
        from type in Types
        from mode in type == MachineType.ZidazirFactory ? Enum.GetValues<FactoryMode>().Cast<object?>() : [null]
        select new[] { type, mode };

    /// <summary>
    /// A null mode stands for a type without modes and becomes the default one.
    /// </summary>
    static MachineKind KindOf(MachineType type, FactoryMode? mode) => new(type, mode ?? default);

    [Theory]
    [MemberData(nameof(Kinds))]
    public void The_pay_table_lists_each_symbol_that_lands_and_pays(MachineType type, FactoryMode? mode)
    {
        // a gem in another setting pays alike, and the rules tell of multipliers and cherries
        if (type is MachineType.TwinGem or MachineType.Pits or MachineType.ZizAdozi) return;
        using var world = new World();
        var machine = KindOf(type, mode).Create();
        // One row of the pay table can name several symbols, parted by colons, and each of them
        // counts as listed.
        var listed = machine.paytableOrder.SelectMany(static row => row.Split(':')).ToHashSet();
        Assert.DoesNotContain(machine.lineSymbols, symbol => machine.PayRowsOf(symbol).Any() && !listed.Contains(symbol));
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_machine_opens_on_a_board_that_wins_nothing(MachineType type, FactoryMode? mode)
    {
        // cards win against a hand that isn't dealt yet, and stars pay on nearly every board
        if (type is MachineType.BeatTheDealer or MachineType.AdsJackpot) return;
        using var world = new World();
        var kind = KindOf(type, mode);
        for (var seed = 1u; seed <= 20; seed++)
        {
            RandomSet.Seed(seed);
            var opened = kind.Create();
            // Replaces the first board by a losing one where needed. The kind is passed along
            // besides the machine itself.
            opened.OpenOnLoss(kind);

            // The opened machine hasn't spun, so its board is judged on a second one that has just
            // finished a losing paid spin.
            var spun = kind.Create();
            spun.sampling = true;
            // what a spin has won beside its board would stay
            do
            {
                // Only an empty queue gets a paid spin, so whatever was won is played off first.
                // The loop ends on a normal spin without payout or follow-up.
                if (spun.NextToken() == SpinType.NONE) spun.InsertToken(SpinType.NORMAL, 1, 1);
                spun.RunSampledSpin();
            }
            while (spun.finalCreditPayout > 0 || spun.NextToken() != SpinType.NONE || spun.spinType != SpinType.NORMAL);

            // Lays the opening board over the one that was spun, cell by cell, and the payout
            // below is then that of the opening board.
            for (var reel = 0; reel < opened.numberOfReels; reel++)
                for (var row = 0; row < opened.numberOfRows; row++)
                    spun.SetSymbol(reel, row, opened.slotResults[reel, row]);
            // The cells were set by hand, so the tally has to be made again before the payout can
            // be read.
            spun.RetallyAfterMod();
            spun.RunMachinePayout();
            Assert.Equal(0, spun.finalCreditPayout);
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_forced_loss_wins_nothing_and_leads_to_nothing(MachineType type, FactoryMode? mode)
    {
        // these pay what earlier spins have earned
        if (type is MachineType.RozaZude or MachineType.VodavodArerivo or MachineType.VudezEvizi or MachineType.SailingShip or MachineType.Dynamite
            or MachineType.GrowingScatters or MachineType.SpinningPlates or MachineType.Vuzivezoz or MachineType.ZaroVare or MachineType.MustHitByJackpot) return;
        using var world = new World();
        var engine = SlotsEngine.Instance;
        // The machine is made through the engine, since the flag for forced losses is the
        // engine's.
        engine.SetMachine(type, mode ?? default, 1_000_000);
        engine.debugForceLoss = true;
        // a new player without credits is helped most
        App.Player.credits = 0;
        for (var spin = 0; spin < 300; spin++)
        {
            engine.machine.InsertToken(SpinType.NORMAL, 1, 1);
            engine.machine.RunSampledSpin();
            // No token may be left either: a loss that leads to a respin or a free spin wouldn't
            // be one.
            Assert.Equal((0, SpinType.NONE), (engine.machine.finalCreditPayout, engine.machine.NextToken()));
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_machine_opens_on_the_board_that_was_chosen_for_it(MachineType type, FactoryMode? mode)
    {
        using var world = new World();
        var kind = KindOf(type, mode);
        // Three new machines with the same stops are taken to have a chosen board. Those that draw
        // theirs differ and are left to the other tests.
        var boards = Enumerable.Range(0, 3).Select(_ => kind.Create().stops).ToList();
        // the others draw one
        if (!boards.TrueForAll(stops => stops.SequenceEqual(boards[0]))) return;

        var opened = kind.Create();
        opened.OpenOnLoss(kind);
        // OpenOnLoss mustn't exchange a chosen board, which also means that the chosen one has to
        // lose.
        Assert.Equal(boards[0], opened.stops);
    }

    [Theory]
    [InlineData(MachineType.Derezoda, "bo", 2)]
    [InlineData(MachineType.Riveruz, "mg", 0)]
    public void A_machine_opens_on_no_symbols_that_seem_to_lock_the_bet(MachineType type, string symbol, int most)
    {
        using var world = new World();
        // The opening board may be drawn, so 50 seeds are tried.
        for (var seed = 1u; seed <= 50; seed++)
        {
            RandomSet.Seed(seed);
            var opened = SlotMachine.CreateMachine(type);
            opened.OpenOnLoss(type);
            Assert.InRange(opened.GetResultsSymbolCount(symbol), 0, most);
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void No_reel_waits_that_can_show_one_thing_only(MachineType type, FactoryMode? mode)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = KindOf(type, mode).Create();

        for (var spin = 0; spin < 3_000; spin++)
        {
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
            // Waiting times and locks are compared here, before Finish completes the spin and may
            // change them.
            machine.RunMachineReelsSpinning();

            for (var reel = 0; reel < machine.numberOfReels; reel++)
                if (machine.reelSpinModifiers[reel].timeMultiplier > 1)
                    Assert.False(IsHeld(reel) || IsWildFromTheStart(reel), $"In spin {spin}, a {machine.spinType}, reel {reel} waits.");
            Finish(machine);
        }

        // A reel is held as a whole or cell by cell. One free cell is enough to let it wait.
        bool IsHeld(int reel) => machine.reelsLocked[reel] || Enumerable.Range(0, machine.ReelHeight(reel)).All(row => machine.symbolsLocked[reel, row]);

        // Just these two classes tell which reels are wild before they stop. For other machines
        // the answer is no.
        bool IsWildFromTheStart(int reel) => machine switch
        {
            WholeWildReelsSlotMachine wild => wild.IsWildReel(reel),
            RuzuRuvuSlotMachine mint => mint.wildStacks[reel],
            _ => false,
        };
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void The_multiplier_of_a_round_is_named_before_its_first_spin(MachineType type, FactoryMode? mode)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = KindOf(type, mode).Create();

        for (var spin = 0; spin < 10_000; spin++)
        {
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
            // Both values are read before the spin is drawn. It is the first of a round if a free
            // spin comes next and the spin before wasn't one.
            var (named, isFirst) = (machine.shownMultiplier, machine.spinType != SpinType.FREESPIN && machine.NextToken() == SpinType.FREESPIN);
            machine.RunMachineReelsSpinning();
            // Drawing the first spin mustn't change the multiplier that the player has been shown.
            if (isFirst) Assert.Equal(named, machine.shownMultiplier);
            Finish(machine);
        }
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Rounds_that_nobody_replays_leave_the_help_for_a_first_replay(MachineType type, FactoryMode? mode)
    {
        using var world = new World();
        RandomSet.Seed(1);
        Play(KindOf(type, mode).Create(), 5_000);
        // A key that was never written reads as 0 as well. Play never asks for a replay, so
        // nothing may set it.
        Assert.Equal(0, Prefs.GetInt("got_retry_bonus"));
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void A_near_miss_covers_nothing_that_has_won_and_lights_up_only_what_counts(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        (App.Player.level, App.Player.credits) = (20, 0);
        // A low balance and a purchase a week ago make the player one whom near misses are shown
        // to.
        PurchaseHistory.lastPurchaseDate = DateTimeCheat.UtcNow.AddDays(-7);
        var machine = SlotMachine.CreateMachine(type);

        for (var spin = 0; spin < 1_000; spin++)
        {
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
            // The near miss comes once a day. Without its last time it can come in each of the
            // 1,000 spins.
            Prefs.DeleteKey("LastTriggerTime_NearMissFreeSpins");
            // The counter only tells how many there have been, so it is read before and after to
            // learn whether this spin had one.
            var shown = NearMissPolicy.LifeTimeNearMissTriggers;
            machine.RunMachineReelsSpinning();

            if (NearMissPolicy.LifeTimeNearMissTriggers > shown)
            {
                // Notes what the machine believes before the board is tallied again. Had the near
                // miss covered a symbol that counted, the new tally would differ.
                var hasBonus = machine.minigameFeatureTriggered;
                var lit = LitBonusSymbols();
                machine.RetallyAfterMod();
                Assert.Equal(LitBonusSymbols(), lit);
                // its respins go on with the scatters that are left
                if (type != MachineType.RuziredOreda) Assert.Equal(hasBonus, machine.minigameFeatureTriggered);
            }
            Finish(machine);
        }

        // Counts the lit cells that show a free spin symbol. Other winning symbols may be lit too
        // and don't matter here.
        int LitBonusSymbols() => ReelsManager.CellsOf(machine.slotWinningSymbols).Count(cell => machine.slotResults[cell.column, cell.row] == SlotMachine.SYMBOL_FREESPIN);
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void A_jackpot_symbol_lights_up_and_awaits_nothing_that_it_has_covered(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        // Brings jackpot symbols in every spin, so that 300 spins are enough to meet many boards.
        SlotsEngine.Instance.debugGuaranteeJackpotSymbols = true;
        var machine = SlotMachine.CreateMachine(type);
        if (!machine.supportsJackpot) return;

        for (var spin = 0; spin < 300; spin++)
        {
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunMachineReelsSpinning();
            machine.RunJackpotSystem();
            // Read after the jackpot symbols have been laid over the board. The new tally knows
            // only what is visible, so a promise made by a covered symbol would be gone from it.
            var promised = Promised();
            machine.RetallyAfterMod();
            Assert.Equal(Promised(), promised);
            // Plays off all that the spin has won, so that the next one starts without waiting
            // tokens.
            for (Finish(machine); machine.NextToken() != SpinType.NONE;) machine.RunSampledSpin();
        }

        // Joins the excited cells and the waiting time of each reel into one text, so a failure
        // shows both.
        string Promised() =>
            $"{string.Join(' ', ReelsManager.CellsOf(machine.excitedSymbols))}, {string.Join(' ', machine.reelSpinModifiers.Select(reel => reel.timeMultiplier))}";
    }

    [Fact]
    public void Experience_symbols_cover_nothing_that_has_to_be_read()
    {
        using var world = new World();
        var hotPot = Covered(new ZidazirFactorySlotMachine { sampling = true }.Show(SpinType.NORMAL, "r7 fe r7"));
        Assert.Equal(0, hotPot.numRubySymbols);

        // neither the arrow bar's reel nor the blanks between close rows
        var emeralds = Covered(new TwinGemSlotMachine().Show(SpinType.NORMAL, "09 01 12", "01 03 01", "12 01 04"));
        // The corner keeps its symbol, while the middle of the board takes an experience symbol.
        // There is room for three in all.
        Assert.Equal(("09", "xp", 3), (emeralds.slotResults[0, 0], emeralds.slotResults[1, 1], emeralds.numRubySymbols));

        var cards = Covered(new BeatTheDealerSlotMachine().Show(SpinType.NORMAL, "10 06 10 10 10", "02 02 02 02 10", "10 09 10 10 10"));
        // The first row counts two cards, so stars may lie on it from column 2 on.
        Assert.Equal([2, 5, 2], cards.lineLengths);
        Assert.All(ReelsManager.CellsOf(cards.scatterWinningSymbols), star => Assert.True(star.column >= cards.lineLengths[star.row]));

        var plates = new SpinningPlatesSlotMachine();
        plates.wildReelTokens[1] = -1;
        (plates.featureBet, plates.lineLevelSelection) = (1, 1);
        Covered(plates.Show(SpinType.NORMAL));
        // All four cells of the wild reel still show the wild symbol.
        Assert.Equal((2, 4), (plates.wildReels, Enumerable.Range(0, 4).Count(row => plates.slotResults[1, row] == "wi")));

        var stopped = Covered(new PitsSlotMachine().Show(SpinType.NORMAL, "01 02 00 03 01", "01 02 01 00 01", "00 02 01 03 01", "01 00 01 03 01"));
        // The board was shown with four of these, and none may be covered.
        Assert.Equal(4, stopped.GetResultsSymbolCount("00"));

        // under the ice nothing counts
        var thaw = Covered(new VudezEviziSlotMachine().Show(SpinType.NORMAL, "", "03 03 04 05 03"));
        // Some have to land, or the check of the frozen cells would pass on an empty list.
        Assert.True(thaw.GetResultsSymbolCount("xp") > 0);
        Assert.All(ReelsManager.CellsOf(thaw.scatterWinningSymbols), star => Assert.False(thaw.frozenSymbols[star.column, star.row]));

        // under a bonus symbol one couldn't fly off as its reel lands
        var flipping = new ZizAdoziSlotMachine().Show(SpinType.NORMAL, "03 04 07 08 09 02 05 10 06");
        // The bonus symbols go on first, so that the experience symbols have to avoid them.
        flipping.AddMinigameScatter();
        Covered(flipping);
        Assert.All(Enumerable.Range(0, 9), cell => Assert.False(flipping.bonusSymbols[cell] && flipping.slotResults[cell, 0] == "xp"));

        // Adds experience symbols until the machine finds no more room, so each place that it
        // would ever cover has been covered by then.
        static T Covered<T>(T machine) where T : SlotMachine
        {
            while (machine.AddGameFeatureSymbol(SlotMachine.SYMBOL_XP)) { }
            return machine;
        }
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void Spins_allocate_nothing(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = SlotMachine.CreateMachine(type);
        machine.sampling = true;
        // A long run first, so that buffers have grown and things made on first use exist before
        // the bytes are counted.
        Play(machine, 20_000);

        var before = GC.GetAllocatedBytesForCurrentThread();
        Play(machine, 5_000);
        // Over 5,000 spins this allows two bytes for each, so one small object per spin would
        // already fail, while a rare single allocation passes.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 10_000);
    }

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_bonus_spin_brings_what_a_paid_one_does(MachineType type, FactoryMode? mode)
    {
        // only paid spins fill their meters, purses and pots
        if (type is MachineType.SpinningPlates or MachineType.ProgressiveFreeSpins or MachineType.BoostedBonus or MachineType.RuzuRuvu or MachineType.AdsJackpot) return;
        if (Classes.Find(SlotMachine.ClassNameOf(type))!.IsSubclassOf(typeof(PoolsSlotMachine))) return;
        // Both runs start from the same seed in worlds of their own, so the totals must agree
        // exactly and not just on average.
        Assert.Equal(Won(SpinType.NORMAL), Won(SpinType.BONUS));

        decimal Won(SpinType spinType)
        {
            using var world = new World();
            RandomSet.Seed(1);
            var machine = KindOf(type, mode).Create();
            machine.sampling = true;
            var won = 0m;

            // The inner loop plays the inserted spin and all that it leads to, and adds the payout
            // after each.
            for (var spin = 0; spin < 3000; spin++)
                for (machine.InsertToken(spinType, 1, 1); machine.NextToken() != SpinType.NONE; won += machine.finalCreditPayout)
                    machine.RunSampledSpin();
            return won;
        }
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void Staff_can_force_on_a_bonus_spin_what_they_can_on_a_paid_one(MachineType type)
    {
        // its coins land in paid spins only
        if (type == MachineType.RuzuRuvu) return;
        Assert.Equal(Forced(SpinType.NORMAL), Forced(SpinType.BONUS));

        List<bool> Forced(SpinType spin)
        {
            using var world = new World();
            var machine = SlotMachine.CreateMachine(type);
            machine.sampling = true;
            // The same order in both runs, since the two lists are compared place by place.
            Action[] ways = [machine.AddFreespinScatter, machine.AddMinigameScatter, machine.AddFeature3, machine.AddFeature4, machine.AddFeature5];
            var came = new List<bool>();

            foreach (var force in ways)
            {
                // Seeding again for each way keeps one feature's draws from shifting the next
                // one's board.
                RandomSet.Seed(1);
                machine.InsertToken(spin, 1, 1);
                machine.RunMachineReelsSpinning();
                // Forcing changes a board that is already drawn, so it comes after the reels spin
                // and before the new tally.
                force();
                machine.RetallyAfterMod();
                // Read before the spin is finished and its follow-up played, which would replace
                // the answer.
                came.Add(machine.bringsMoreThanLines);
                for (Finish(machine); machine.NextToken() != SpinType.NONE;) machine.RunSampledSpin();
            }
            return came;
        }
    }

    [Theory]
    [MemberData(nameof(Built))]
    public void Tournament_opponents_have_the_players_odds_and_leave_his_bet_alone(MachineType type)
    {
        const int spins = 2000;

        // the jackpot mode has no bets and holds no tournaments
        if (type == MachineType.AdsJackpot) return;
        using var world = new World();
        var engine = SlotsEngine.Instance;
        RandomSet.Seed(1);
        var machine = new MachineKind(type).Create();
        machine.sampling = true;
        var own = 0m;

        for (var spin = 0; spin < spins; spin++)
        {
            machine.InsertToken(SpinType.TOURNAMENT, 1, 1);
            machine.RunSampledSpin();
            // Only the tournament spin itself counts. What it leads to is played off without being
            // added.
            own += machine.finalCreditPayout;
            while (machine.NextToken() != SpinType.NONE) machine.RunSampledSpin();
        }

        // The opponent gets the same seed as the player, so the two sums can be compared to the
        // credit.
        RandomSet.Seed(1);
        (machine.spinBetLevel, machine.spinLineLevel) = (1, machine.lineLevelSelection);
        var opponents = 0m;

        for (var spin = 0; spin < spins; spin++)
        {
            opponents += machine.RunOpponentTournamentSpin();
            // An opponent's spin may win a feature that would lock the bet for the player, and
            // here it mustn't.
            Assert.False(engine.betSelectionLocked);
        }

        // Two sums of 0 would be equal as well and prove nothing.
        Assert.True(own > 0);
        Assert.Equal(own, opponents);
    }

    /// <summary>A feature that isn't declared is one that no tour plays.</summary>
    [Theory]
    [MemberData(nameof(Built))]
    public void Whatever_leads_to_more_spins_is_a_declared_feature(MachineType type)
    {
        using var world = new World();
        RandomSet.Seed(1);
        var machine = SlotMachine.CreateMachine(type);
        machine.sampling = true;
        var features = machine.Features;

        for (var paid = 0; paid < 5_000; paid++)
        {
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            // Counts the spins played for one price, and notes whether any feature came in one of
            // them.
            var (spins, came) = (0, false);
            for (; machine.NextToken() != SpinType.NONE; spins++)
            {
                machine.RunMachineReelsSpinning();
                Finish(machine);
                // Asked after each spin, as a feature may come late in the chain. Once true it
                // stays true.
                came |= features.Any(feature => feature.Came());
            }
            // A price that buys a single spin needs no feature. Three spins without one point to
            // something undeclared.
            Assert.True(came || spins == 1, $"{type} played {spins} spins for one price, ending with a {machine.spinType}: add that to DeclareFeatures.");
        }
    }

    /// <summary>
    /// Plays at least the given number of spins and then goes on until no token waits, so a round
    /// is never cut off. Won spins count towards the number like paid ones.
    /// </summary>
    static void Play(SlotMachine machine, int spins)
    {
        for (var i = 0; i < spins || machine.NextToken() != SpinType.NONE; i++)
        {
            if (machine.NextToken() == SpinType.NONE) machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunMachineReelsSpinning();
            Finish(machine);
        }
    }

    [Fact]
    public void A_type_without_a_machine_says_so()
    {
        using var world = new World();
        // The message has to name the type, so that whoever asked for it can tell which one is
        // missing.
        Assert.Contains("TumbleDeleted", Assert.Throws<ArgumentException>(() => SlotMachine.CreateMachine(MachineType.TumbleDeleted)).Message);
    }
}
