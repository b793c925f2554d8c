/*
 * Plays two free spins on a machine whose reels step or payout step throws, and checks that the
 * round still ends and how much it has paid. FailingMachine has a fixed board and a fixed prize,
 * so only the named step and the number of failures change the result. The test waits for the
 * tokens to run out, then for the ended status.
 */
namespace Brightwin.Tests;

/// <summary>A machine that throws in the middle of a round must not leave the player there without buttons.</summary>
public sealed class FailingMachineTests : EffectScene
{
    const int FreeSpins = 2;

    [Theory]
    [InlineData(nameof(SlotMachine.RunMachinePayout), 1, FreeSpins)]
    [InlineData(nameof(SlotMachine.RunMachineReelsSpinning), 1, FreeSpins)]
    [InlineData(nameof(SlotMachine.RunMachinePayout), int.MaxValue, 0)]
    [InlineData(nameof(SlotMachine.RunMachineReelsSpinning), int.MaxValue, 0)]
    public void The_round_comes_to_its_end(string failsIn, int failures, int paidOut)
    {
        var machine = new FailingMachine(failsIn, failures);
        Enter("Knight", machine);
        Wait(2);

        machine.InsertToken(SpinType.FREESPIN, 1, FreeSpins);
        FreeSpinUI.Instance!.StartFreeSpin();
        WaitUntil(() => machine.GetTokenCount(SpinType.FREESPIN) == 0);
        WaitUntil(() => FreeSpinUI.Instance.status == FreeSpinStatus.Ended);

        // With one failure both spins are still paid, 2 * 1 / 1 = 2; with a failure at each call
        // nothing is, which gives 0.
        Assert.Equal(paidOut, PlayStatistics.Current.TotalWon / FailingMachine.Prize);
    }

    sealed class FailingMachine(string failsIn, int failures) : SlotMachine
    {
        public const decimal Prize = 1;

        int failed;

        public override void RunMachineReelsSpinning()
        {
            base.RunMachineReelsSpinning();
            Fail(nameof(RunMachineReelsSpinning));
        }

        public override void RunMachinePayout()
        {
            Fail(nameof(RunMachinePayout));
            base.RunMachinePayout();
        }

        protected override decimal CalcPayout() => Prize;

        protected override void InitMachineData()
        {
            type = MachineType.Knight;
            (numberOfReels, numberOfRows) = (5, 3);
            lineStrings = Lines("11111");
            reelsData = Strips("02 03 04", "05 06 07", "02 03 04", "05 06 07", "02 03 04");
            payoutData = Pays("02 03 04 05 06 07: 0 1 1 1");
        }

        void Fail(string step)
        {
            // The names are compared first, so calls of the other step leave the count alone. With
            // failures = 1 the first call sees 0 < 1 and throws, the second sees 1 < 1 and passes.
            if (step == failsIn && failed++ < failures) throw new InvalidOperationException("a machine's fault");
        }
    }
}
