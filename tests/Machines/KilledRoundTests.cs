using System.Reflection;
using Brightwin.Machines;
using static Brightwin.Machines.ZadidezozIzurSlotMachine;
using static Brightwin.Machines.ZuruDurizSlotMachine;
using static Brightwin.Tests.KilledSpinTests;

namespace Brightwin.Tests;

/// <summary>The program is killed while free spins, respins or a choice wait for the player. He has won them as much as one who closes it.</summary>
public class KilledRoundTests
{
    enum Moment { IsWon, IsChosen, HasBegun, HasOneSpinLeft, SpinIsDrawn, SpinIsSeen, SpinHasStopped, IsReplayed }

    /// <summary>What the player may choose, as his screen does it.</summary>
    record Choice(string Name, Func<bool> IsOffered, Action Take);

    [Theory]
    [MemberData(nameof(Machines), MemberType = typeof(KilledSpinTests))]
    public void A_round_pays_after_a_kill_what_closing_would_have_paid(MachineType type, FactoryMode mode)
    {
        string[] features, choices;
        using (Enter(type, mode, level: 1, credits: 0, []))
            (features, choices) = ([.. SlotMachine.Current.Features.Select(feature => feature.Name)], [.. ChoicesOn(SlotMachine.Current).Select(choice => choice.Name)]);

        var differences = (
            from feature in features
            from choice in choices
            from moment in Enum.GetValues<Moment>()
            let paid = Cut(type, mode, feature, choice, moment)
            where paid.Killed != paid.Closed
            select $"{feature} {choice} {moment}:\n  closed {paid.Closed}\n  killed {paid.Killed}").ToList();
        Assert.True(differences.Count == 0, $"{string.Join("\n", differences)}\nMark with [Remembered] what {type} knows of the spins before.");
    }

    /// <summary>What the player has after closing the game at that moment of a round, and after a kill.</summary>
    static (string Closed, string Killed) Cut(MachineType type, FactoryMode mode, string feature, string choice, Moment moment)
    {
        // the free spins of a new player are helped
        var (level, credits) = (int)moment % 2 == 0 ? (30, 5_000_000_000m) : (4, 2_000_000m);
        var world = Enter(type, mode, level, credits, [], seed: (ulong)moment + 1);
        SlotsEngine.Instance.SetBetLevel(credits / 5000, autoadjust: true);
        if (!Reach(world, feature, choice, moment))
        {
            world.Dispose();
            return default;
        }

        // others draw meanwhile
        RandomSet.singleInRange(0, 9);
        var (onDisk, balance, closed) = (OnDisk(), Prefs.GetString("player_credits"), "");
        world.Closing += () => closed = Holdings();
        world.Close();

        using (Enter(type, mode, level, decimal.Parse(balance), onDisk, seed: 99)) return (closed, Holdings());
    }

    /// <summary>Plays up to the feature and that moment of its round; false if there is none.</summary>
    static bool Reach(World world, string feature, string choice, Moment moment)
    {
        var (machine, chosen) = (SlotMachine.Current, ChoicesOn(SlotMachine.Current).First(one => one.Name == choice));
        for (var forced = machine.ForceFeature(feature); !forced.IsOver;)
        {
            PlaySpin(world);
            if (moment == Moment.IsWon || !chosen.IsOffered()) continue;
            chosen.Take();
            if (moment == Moment.IsChosen) return forced.IsOver;
        }
        if (moment is Moment.IsWon or Moment.IsChosen) return moment == Moment.IsWon;

        machine.ChooseForPlayer();
        for (var spins = 0; machine.HasWonSpins && !IsThere(spins); spins++) PlaySpin(world);
        if (moment == Moment.IsReplayed)
        {
            machine.DeductFreeSpinPayout();
            machine.RetryFreespins();
            if (machine.HasWonSpins) PlaySpin(world);
        }
        if (!machine.HasWonSpins || moment is Moment.HasBegun or Moment.HasOneSpinLeft or Moment.IsReplayed) return machine.HasWonSpins;

        BeginSpin(world);
        if (moment == Moment.SpinIsSeen) SlotsEngine.Instance.ResultIsSeen();
        if (moment == Moment.SpinHasStopped) SlotsEngine.Instance.ReelsStopped();
        return true;

        bool IsThere(int spins) => moment switch
        {
            Moment.HasOneSpinLeft => machine.GetTokenCount(SpinType.FREESPIN) + machine.GetTokenCount(SpinType.RESPIN) == 1,
            Moment.IsReplayed => false,
            _ => spins == 2,
        };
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

    /// <summary>The balance, and what the machine keeps, such as pools.</summary>
    static string Holdings()
    {
        var kept = new List<string>();
        for (var type = SlotMachine.Current.GetType(); type is not null; type = type.BaseType)
            kept.AddRange(from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                          where field.IsDefined(typeof(Stored))
                          select $", {field.Name} {RecordJson.Write(field.GetValue(SlotMachine.Current))}");
        return $"{App.Player.credits:0} credits{string.Concat(kept)}";
    }
}
