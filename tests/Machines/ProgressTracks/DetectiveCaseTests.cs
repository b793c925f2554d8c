/*
 * Plays the PI machine through whole investigations and checks what clues, reveals, bets and saved
 * progress lead to. Investigate opens free spins against one suspect, FindAll then wins once with
 * each of that suspect's clues, and further spins bring the outcome. Some tests swap the machine
 * by calling Enter again, which builds a new one from what has been saved by then. Rows left out
 * of a Play call are filled with a board that wins nothing, so only the named symbols matter.
 */
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class DetectiveCaseTests : IDisposable
{
    const string Key = "pi_PI", FourBonus = "bo bo bo bo 03 04";

    readonly World world = new();
    /// <summary>
    /// Must stay below world: field initializers run from top to bottom, so the World exists before
    /// the machine is created.
    /// </summary>
    PISlotMachine machine = Enter();

    public void Dispose() => world.Dispose();

    static PISlotMachine Enter() => (PISlotMachine)SlotMachine.CreateMachine(MachineType.PI);

    static string Win(string symbol) => $"{symbol} {symbol} {symbol} 04 03 04";

    /// <summary>Starts a round against the guilty suspect or an innocent one; the others are revealed.</summary>
    Suspect Investigate(bool guilty)
    {
        var wanted = machine.suspectList.First(suspect => suspect.guilty == guilty);
        // Done before the spin, so that a single suspect is left when the bonus starts. With
        // guilty false, the guilty one is among those revealed here.
        foreach (var other in machine.suspectList.Where(suspect => suspect != wanted)) other.Reveal();
        machine.Play(1, FourBonus);
        return wanted;
    }

    void FindAll(Suspect suspect)
    {
        foreach (var symbol in suspect.evidence) machine.Play(1, Win(symbol));
    }

    [Fact]
    public void Each_clue_is_found_once_and_adds_a_spin_and_a_replay_reveals_nothing_again()
    {
        var suspect = Investigate(guilty: false);
        machine.Play(1, Win("05"), Win("10"), Win("02"));
        machine.Play(1, Win("05"));
        // The opening gives 5 spins, the two clues add one each and two spins have been played: 5
        // + 2 - 2 = 5. PlayOutFreeSpins comes first in the tuple, so revealed is read after the
        // last spin.
        Assert.Equal((5, false), (machine.PlayOutFreeSpins(), suspect.revealed));
        Assert.Equal([true, false, false, false, false, true], suspect.evidenceGot);

        machine.Play(1, "bo bo bo bo bo bo");
        Assert.Equal(15, machine.GetTokenCount(SpinType.FREESPIN));
        new[] { "2x", "1x", "innocent", "3x", "1x", "innocent" }.CopyTo(suspect.revealGameResults, 0);
        FindAll(suspect);
        machine.PlayOutFreeSpins();
        machine.RetryFreespins();
        machine.PlayOutFreeSpins();
        // Multipliers add up until the first "innocent": 2 + 1 = 3. The 3x behind it does not
        // count, and neither does the replay.
        Assert.Equal((true, 3, false), (suspect.revealed, machine.caseClosedMult, machine.inCaseClosedBonus));
    }

    [Theory]
    [InlineData("3x 2x item 1x 1x 2x", 5)]
    [InlineData("item 3x 2x 1x 1x 2x", 1)]
    public void The_guilty_one_closes_the_case_even_over_waiting_bonus_spins(string results, int multiplier)
    {
        // Play takes a waiting token before it adds one, so the opening spin uses up one of these
        // two and the other waits behind the free spins.
        machine.InsertToken(SpinType.BONUS, 1, 2);
        var suspect = Investigate(guilty: true);
        results.Split(' ').CopyTo(suspect.revealGameResults, 0);
        FindAll(suspect);
        // FindAll has played 6 of the 5 + 6 spins, so these are the last 5. The multiplier sums
        // what stands before "item": 3 + 2 = 5, or 1 if nothing does.
        for (var left = 5; left > 0; left--) machine.Play();
        Assert.Equal((15, 15), (machine.GetTokenCount(SpinType.FREESPIN), machine.freespinsGained));
        Assert.Equal(20 * multiplier, machine.Play(1, Win("10")));

        Assert.Equal((14, false, 0), (machine.PlayOutFreeSpins(), machine.inCaseClosedBonus, machine.caseClosedMult));
        Assert.DoesNotContain(machine.suspectList, one => one.revealed || one.evidenceGot.Contains(true));
        Assert.Equal(20, machine.Play(1, Win("10")));
    }

    [Theory]
    [InlineData(true, 119_852)]
    [InlineData(false, 1_000_000)]
    public void A_case_is_closed_at_the_average_bet_of_its_investigations(bool knowsBets, decimal bet)
    {
        for (var round = 0; round < 9; round++)
        {
            machine.Play(2500, FourBonus);
            machine.PlayOutFreeSpins();
        }
        var stored = machine.getJson();
        // The expected 119,852 fits early rounds and the last one weighted 5 to 6: (9 * 5 * 2,500
        // + 6 * 1,000,000) / 51, rounded down. With the stored name changed, only the last bet
        // counts.
        Prefs.SetString(Key, knowsBets ? stored : stored.Replace("\"weighed\"", "\"else\""));
        machine = Enter();

        var guilty = machine.suspectList.Single(suspect => suspect.guilty);
        foreach (var innocent in machine.suspectList.Where(suspect => suspect != guilty)) innocent.Reveal();
        machine.Play(1_000_000, FourBonus);
        FindAll(guilty);
        while (!machine.inCaseClosedBonus) machine.Play();
        Assert.Equal((15, bet), (machine.GetTokenCount(SpinType.FREESPIN), machine.NextTokenBetLevel()));
    }

    [Fact]
    public void A_case_is_kept_and_outlives_a_round_that_was_cut_off()
    {
        FindAll(Investigate(guilty: true));
        machine.StoreState();
        var stored = machine.getJson();
        machine = Enter();
        Assert.Equal(stored, machine.getJson());

        machine.Play(1, FourBonus);
        while (!machine.inCaseClosedBonus && machine.NextToken() != SpinType.NONE) machine.Play();
        Assert.True(machine.inCaseClosedBonus);
        machine.StoreState();
        Assert.DoesNotContain(Enter().suspectList, one => one.revealed);
    }

    [Theory]
    [InlineData("{", "[")]
    [InlineData("\"sus4\"", "\"sus5\"")]
    [InlineData("\"mult\":\"", "\"mult\":\"x")]
    [InlineData("\"mult\":\"", "\"mult\":\"9999999999999999999")]
    [InlineData("\"rounds\":", "\"rounds\":429496729")]
    [InlineData("\"case\":", "\"case\":99999999999")]
    [InlineData("False", "No")]
    [InlineData("3x", "9x")]
    public void A_damaged_case_is_ignored_as_a_whole(string sound, string damaged)
    {
        // Leaves a mark in the save, so that a load which kept the sound half of a damaged case
        // would show up.
        machine.suspectList[0].gotEvidence("05");
        // Several replacements end just before the stored value, whose own characters then follow:
        // 19 nines and more digits exceed even a long.
        Prefs.SetString(Key, machine.getJson().Replace(sound, damaged));
        var fresh = Enter();
        Assert.DoesNotContain(fresh.suspectList, one => one.evidenceGot.Contains(true));
        Assert.Same(fresh.guilty, fresh.suspectList.Single(one => one.guilty));
    }
}
