/*
 * Compares the pay of slot machines from three sources that must agree: exact figures from
 * ExactReturns, seeded runs of MachineSampler and the returns that DeclaredReturn states. For the
 * three-reel sevens, each combination of stops is played as well, which takes chance out of the
 * comparison. The last two tests check the sampler itself: a seed must repeat its result, and the
 * spins counted must be the spins asked for.
 */
namespace Brightwin.Tests;

public class ReturnTests
{
    [Theory]
    [InlineData(MachineType.ZidazirSevens, 0.93906)]
    [InlineData(MachineType.ReelsOne, 0.95021)]
    [InlineData(MachineType.Age1, 0.90599)]
    [InlineData(MachineType.WaysOne, 0.96078)]
    [InlineData(MachineType.Knight, 0.96604)]
    [InlineData(MachineType.HauntedManor, 0.85422)]
    public void Machines_return_what_their_tables_say(MachineType type, double expected)
    {
        using var world = new World();
        var exact = ExactReturns.Of(type);
        Assert.Equal(expected, exact, 0.00001);

        // Three standard errors to either side take in about 99.7 percent of samples, and the
        // fixed seed 1 keeps the outcome the same from run to run.
        var sample = new MachineSampler(type, 500_000, 1, null).Run();
        Assert.InRange(sample.Return, exact - 3 * sample.StandardError, exact + 3 * sample.StandardError);
    }

    /// <summary>Few spins, which see no more than a gross fault; <c>./play sample all --natural</c> looks closer.</summary>
    [Theory]
    [MemberData(nameof(MachineDataTests.Built), MemberType = typeof(MachineDataTests))]
    public void A_machine_pays_what_it_declares(MachineType type)
    {
        var declared = DeclaredReturn.Of(type);
        var sample = new MachineSampler(type, 40_000, 1, null) { Parts = 4 }.Run();
        Assert.True(declared.Allows(sample), $"{type} returns {sample.Return:0.000} ± {sample.StandardError:0.000}, not {declared.OfTables} as declared: ./play sample {type} --natural says what mends it");
        // A third of the declared return has to be refused, or a tolerance wide enough to let
        // anything through would go unnoticed.
        Assert.False((declared with { OfTables = declared.OfTables / 3 }).Allows(sample));
    }

    [Fact]
    public void Every_stop_of_the_sevens_adds_up_to_their_return()
    {
        using var world = new World();
        var machine = SlotMachine.CreateMachine(MachineType.ZidazirSevens);
        machine.sampling = true;
        var engine = SlotsEngine.Instance;
        engine.debugForceFixed = true;
        engine.debugReelStops = new int[3];
        const int stops = 72;

        // The counter is read as three digits in base 72: 5000 gives stops 32, 69 and 0. Its
        // 373,248 values play each combination once.
        for (var i = 0; i < stops * stops * stops; i++)
        {
            engine.debugReelStops[0] = i % stops;
            engine.debugReelStops[1] = i / stops % stops;
            engine.debugReelStops[2] = i / stops / stops;
            machine.InsertToken(SpinType.NORMAL, 1, 1);
            machine.RunMachineReelsSpinning();
            machine.RunMachinePayout();
        }

        // The mean over all equally likely combinations is the expectation itself, so the
        // tolerance only has to cover rounding.
        Assert.Equal(ExactReturns.Of(MachineType.ZidazirSevens), (double)(machine.sampleMG.Win / machine.sampleSpend), 1e-9);
        Assert.Equal(0.12047, (double)machine.sampleMG.Hits / machine.sampleMG.Spins, 0.00001);
    }

    [Fact]
    public void A_seed_repeats_a_sample()
    {
        var first = new MachineSampler(MachineType.Knight, 10_000, 5, PlayerKind.New).Run();
        var second = new MachineSampler(MachineType.Knight, 10_000, 5, PlayerKind.New).Run();
        Assert.Equal((first.Won, first.Hits), (second.Won, second.Hits));
        // Another seed must give another sum, else a sampler that ignored its seed would pass.
        Assert.NotEqual(first.Won, new MachineSampler(MachineType.Knight, 10_000, 6, PlayerKind.New).Run().Won);
    }

    [Fact]
    public void Bonus_spins_on_entering_are_no_part_of_a_sample()
    {
        var sample = new MachineSampler(MachineType.Knight, 64, 5, PlayerKind.New, "classic").Run();
        Assert.Equal(64, sample.Spins);
        Assert.True(sample.Spent > 0 && double.IsFinite(sample.StandardError));
    }
}
