using Brightwin.Machines;
using static Brightwin.Machines.ZadidezozIzurSlotMachine;
using static Brightwin.Machines.ZuruDurizSlotMachine;
using static Brightwin.Tests.KilledSpinTests;

namespace Brightwin.Tests;

/// <summary>The program is killed while free spins, respins or a choice wait for the player. He has won them as much as one who closes it.</summary>
public class KilledRoundTests
{
    /// <summary>For each machine, shared out among its features and choices.</summary>
    const int Cuts = 240;

    /// <summary>What the next spin of the round has come to, or that the round is played once more.</summary>
    enum Moment { Waits, IsDrawn, IsSeen, HasStopped, IsReplayed }

    /// <summary>What the player may choose, as his screen does it.</summary>
    record Choice(string Name, Func<bool> IsOffered, Action Take);

    [Theory]
    [MemberData(nameof(Machines), MemberType = typeof(KilledSpinTests))]
    public void A_round_pays_after_a_kill_what_closing_would_have_paid(MachineType type, FactoryMode mode)
    {
        string[] features, choices;
        using (Enter(type, mode, level: 1, credits: 0, []))
        {
            // one leads to the same choice as another, and puts a card on top that is no part of the game
            features = [.. SlotMachine.Current.Features.Select(feature => feature.Name).Where(name => (type, name) != (MachineType.ZuruDuriz, "prize-pick"))];
            choices = [.. ChoicesOn(SlotMachine.Current).Select(choice => choice.Name)];
        }

        var ways = (from feature in features from choice in choices select (feature, choice)).ToList();
        var differences = (
            from cut in Enumerable.Range(0, ways.Count == 0 ? 0 : Cuts)
            let way = ways[cut % ways.Count]
            select Compare(type, mode, way.feature, way.choice, cut / ways.Count)).OfType<string>().ToList();
        Assert.True(differences.Count == 0, $"{differences.Count} times, such as:\n{string.Join("\n", differences.Take(3))}\nMark with [Remembered] what {type} knows of the spins before.");
    }

    /// <summary>Null if the player has the same after closing the game there and after a kill.</summary>
    static string? Compare(MachineType type, FactoryMode mode, string feature, string choice, int cut)
    {
        // the free spins of a new player are helped
        var (level, credits) = cut % 2 == 0 ? (30, 5_000_000_000m) : (4, 2_000_000m);
        var world = Enter(type, mode, level, credits, [], seed: (ulong)cut + 1);
        SlotsEngine.Instance.SetBetLevel(credits / 5000, autoadjust: true);
        // the staff may play fewer lines
        SlotMachine.Current.SetLineLevel(SlotMachine.Current.numberOfLines - cut % 2);
        if (Reach(world, feature, choice, cut) is not { } place)
        {
            world.Dispose();
            return null;
        }

        // others draw meanwhile
        RandomSet.singleInRange(0, 9);
        var (onDisk, balance) = (OnDisk(), decimal.Parse(Prefs.GetString("player_credits")));
        var (closed, killed) = (Close(world), Close(Enter(type, mode, level, balance, onDisk, seed: 99)));
        return closed == killed ? null : $"{feature} {choice}, {place}:\n  closed {closed}\n  killed {killed}";
    }

    /// <summary>Plays until the feature has come or its spins wait, and then some of those. Answers where that is, or null when none is left.</summary>
    static string? Reach(World world, string feature, string choice, int cut)
    {
        var (machine, chosen) = (SlotMachine.Current, ChoicesOn(SlotMachine.Current).First(one => one.Name == choice));
        var isInRound = machine.Features.First(one => one.Name == feature).Inside != "";
        for (var forced = machine.ForceFeature(feature); !forced.IsOver && (cut % 2 == 0 || isInRound || !machine.HasWonSpins);)
        {
            PlaySpin(world);
            if (chosen.IsOffered()) chosen.Take();
        }
        if (cut < 2) return "as it is won";

        machine.ChooseForPlayer();
        var moment = (Moment)(cut % 5);
        if (moment == Moment.IsReplayed)
        {
            while (machine.HasWonSpins) PlaySpin(world);
            machine.DeductFreeSpinPayout();
            machine.RetryFreespins();
            machine.StoreState();
        }

        var spins = new Random(cut).Next(machine.GetTokenCount(machine.NextToken()));
        for (var played = 0; played < spins && machine.HasWonSpins; played++) PlaySpin(world);
        if (!machine.HasWonSpins) return null;

        if (moment is Moment.IsDrawn or Moment.IsSeen or Moment.HasStopped) BeginSpin(world);
        if (moment == Moment.IsSeen) SlotsEngine.Instance.ResultIsSeen();
        if (moment == Moment.HasStopped) SlotsEngine.Instance.ReelsStopped();
        return $"after {spins} spins, the next one {moment}";
    }

    static Choice[] ChoicesOn(SlotMachine machine)
    {
        Choice gamesOwn = new("", () => false, () => { });
        return machine switch
        {
            BirthdaySlotMachine party => [gamesOwn, .. from set in (int[])[0, 2] select AfterSpin($"set {set}", () => party.freespinFeatureTriggered, () => party.SelectFeatureSet(set))],
            ZadidezozIzurSlotMachine reels => [gamesOwn, .. from bundle in (BonusGameBundle[])[BonusGameBundle.SEVEN_TALL_5_SPINS, BonusGameBundle.MYSTERY]
                                                         select AfterSpin($"{bundle}", () => reels.awaitsChoice, () => reels.ChooseBonusGame(bundle))],
            RuzuRuvuSlotMachine mint => [gamesOwn, .. from path in (FeaturePath[])[mint.lowPath, mint.highPath]
                                                   select AfterSpin($"for {path.Cost}", () => !machine.HasWonSpins && mint.collectedCurrency >= path.Cost, () => mint.ActivateFeature(path))],
            ZuruDurizSlotMachine cove =>
            [
                gamesOwn,
                new("picks", () => cove.bonusPhase == BonusPhase.SelectBonus, cove.SelectPrizePick),
                new("a pick made", () => cove.bonusPhase == BonusPhase.SelectBonus, () =>
                {
                    cove.SelectPrizePick();
                    cove.SubselectPrizeCount();
                    cove.PickPrize();
                }),
            ],
            _ => [gamesOwn],
        };

        static Choice AfterSpin(string name, Func<bool> isOffered, Action take) => new(name, isOffered, () => SlotsEngine.Instance.ChooseAfterSpin(take));
    }

    /// <summary>The balance afterwards, all that the machine keeps, such as pools, and what each spin has brought that was played out.</summary>
    static string Close(World world)
    {
        var held = "";
        world.Closing += () =>
        {
            Prefs.DeleteAll();
            SlotMachine.Current.StoreState();
            held = $"{App.Player.credits:0} credits {string.Join(" ", OnDisk())}\n    {string.Join("\n    ", unseen.Value)}";
        };
        world.Close();
        return held;
    }
}
