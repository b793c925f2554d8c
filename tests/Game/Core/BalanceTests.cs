/*
 * Holds the player's credits against an account of their own, with a SpinHost that runs the engine
 * without a lobby. The first test keeps a ledger from the posted notifications over ten thousand
 * spins, with random button presses between the frames, and compares it with the balance once the
 * engine is at rest. The others look at what is stored: which pairs of balance and waiting spin
 * can be on disk at any notification or step, and what a next start makes of them.
 */
namespace Brightwin.Tests;

public sealed class BalanceTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    static readonly MachineType[] machines =
        [MachineType.TumbleDeleted, MachineType.Knight, MachineType.ReelsOne, MachineType.WaysOne, MachineType.ZidazirSevens];

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Ten_thousand_mixed_spins_explain_the_balance()
    {
        using var host = new SpinHost(credits: 5000);
        // The draws and the interference both have fixed seeds, so a failure can be repeated.
        RandomSet.Seed(4);
        var random = new Random(4);
        var explained = host.Player.credits;
        var (spins, kinds, broke) = (0, new HashSet<SpinType>(), 0);

        NotificationCenter.DefaultCenter!.Posted += post =>
        {
            // The ledger loses each vault amount and gains the payout of each ended spin, whether
            // or not its end was seen. Gifts go through Give.
            if (post.name == "IncreaseVaultPrize") explained -= post.Get<decimal>("amount");
            if (post.name is "ShowOutOfCredits" or "OnSlotsEngine_CancelAutospin") broke++;
            if (post.name is not ("OnSlotsEngine_SpinEnded" or "OnSlotsEngine_SpinEndedUnseen")) return;
            explained += host.Engine.machine.finalCreditPayout;
            kinds.Add(host.Engine.machine.spinType);
            spins++;
        };

        for (var frame = 0; spins < 10_000; frame++)
        {
            // Guards against an endless loop when the engine gets stuck, and names the state it is
            // stuck in.
            Assert.True(frame < 300_000, $"Only {spins} spins: the controller stays {host.Engine.state}.");
            Interfere();
            host.World.Step(0.3f);
            // Emptied each frame, so that the record of posts doesn't grow through the whole run.
            host.Posts.Clear();
        }

        // A spin under way has changed the balance but not yet posted its end. Holds are lifted
        // and autospin is switched off, so that the engine can finish and the two sums can meet.
        host.Engine.ClearOverlays();
        host.Engine.PlayerToggleAutospinButton(false);
        host.RunToRest();
        Assert.Equal(explained, host.Player.credits);
        Assert.Equal([SpinType.NORMAL, SpinType.BONUS, SpinType.FREESPIN, SpinType.RESPIN], kinds.Order());
        Assert.InRange(broke, 5, 10_000);

        void Interfere()
        {
            var engine = host.Engine;

            // At most one action a frame. The order of the cases matters: "< 35" gets 30 to 34, as
            // 25 to 29 are taken above. A hold is therefore lifted five times as often as it is
            // set. Numbers from 39 up, and cases whose condition fails, do nothing.
            switch (random.Next(60))
            {
                case < 25: engine.PlayerPressSpinButton(); break;
                case 25: engine.PlayerToggleAutospinButton(true); break;
                case 26 when random.Next(4) == 0: engine.CancelAutoAndPending(); break;
                case 27: engine.IncrementBet(random.Next(2) == 0); break;
                case 28: engine.DecrementBet(random.Next(2) == 0); break;
                case 29: engine.HoldSpin("window"); break;
                case < 35: engine.RemoveOverlay("window"); break;
                case 35 when random.Next(20) == 0: engine.SetMachine(machines[random.Next(machines.Length)], FactoryMode.RizOdodorav, 1); break;
                case 36 when random.Next(5) == 0: engine.ActivateBonusSpins(2, 1); break;
                case 37 when host.Player.credits < 50: Give(1000); break;
                // Brings a rich player down to exactly 100, for example by -24,900 at 25,000, so
                // that running out of credits keeps happening.
                case 38 when host.Player.credits > 20_000: Give(100 - host.Player.credits); break;
            }
        }

        void Give(decimal amount)
        {
            explained += amount;
            host.Player.AddCredits(amount, "Award");
        }
    }

    [Fact]
    public void A_game_that_is_killed_keeps_the_paid_spin_or_its_money()
    {
        using var host = new SpinHost(folder);
        var before = host.Player.credits;
        var seen = new HashSet<(decimal, bool)>();
        host.Fix(0, 0, 0);
        host.Player.SaveState(true);
        host.Step();

        // any feature may save at any moment
        NotificationCenter.DefaultCenter!.Posted += _ =>
        {
            // Saves and reads back at each notification, which gathers the states a kill at that
            // moment could leave behind.
            PrefsSerializationManager.SavePlayerPrefs();
            seen.Add(OnDisk(folder));
        };

        host.Engine.PlayerPressSpinButton();

        while (!host.Engine.IsIdle)
        {
            host.Step();
            seen.Add(OnDisk(folder));
        }

        // The bet is gone while its spin waits, or the balance is whole with no spin waiting, or
        // the win of 10 is in. The pair (before - 1, false), a lost bet, must not turn up.
        Assert.Equal([(before - 1, true), (before, false), (before + 9, false)], seen.Order());

        host.Engine.PlayerPressSpinButton();
        host.Step();
        Prefs.Store.AwaitSaves();
        // Opened on the same folder while the first spin is unfinished, as a start after a kill
        // would be.
        using var next = new SpinHost(folder);
        Assert.Equal((before + 8, SpinType.NORMAL), (next.Player.credits, next.Engine.machine.NextToken()));

        next.Fix(0, 0, 0);
        next.Spin();
        // From before + 8 the win of 10 leads to before + 18: the restored spin isn't charged a
        // second time, and it is used up afterwards.
        Assert.Equal((before + 18, SpinType.NONE), (next.Player.credits, next.Engine.machine.NextToken()));
        Assert.Equal((before + 18, false), OnDisk(folder));
    }

    /// <summary>What the next start would find: the balance, and whether a paid spin waits.</summary>
    static (decimal Credits, bool SpinWaits) OnDisk(string folder)
    {
        // Saves may still be under way. A new store is then opened on the folder, so that the
        // values come from the files and not from memory.
        Prefs.Store.AwaitSaves();
        var stored = new SettingsStore(folder);
        return (decimal.Parse(stored.GetString("player_credits")), stored.GetString("TumbleDeleted_betLevel") != "");
    }

    [Fact]
    public void A_stored_spin_that_cant_be_read_holds_up_nothing()
    {
        using var host = new SpinHost();
        Prefs.SetString("Knight_betLevel", "two");
        Prefs.SetString("Knight_lineLevel", "30");
        // The hold must be gone after entering, in spite of the unreadable bet level; a count of 0
        // shows that the engine isn't blocked.
        host.Engine.HoldSpin("loading");
        host.Enter(MachineType.Knight);
        Assert.Equal((SpinType.NONE, 0, -1), (host.Engine.machine.NextToken(), host.Engine.GetOverlayCount(), host.Engine.debugReelStops[4]));
    }
}
