/*
 * Checks that payments, their claims and their sources are booked together and survive a restart.
 * Every test starts with an empty wallet, and OnDisk reads the folder through a store of its own,
 * so it shows what was written and not what is in memory.
 */
namespace Brightwin.Tests;

public sealed class WalletTests : IDisposable
{
    readonly TemporaryFolder folder = new();
    readonly World world;

    public WalletTests()
    {
        world = new(folder);
        App.Player.Load();
        // Takes away the starting credits, so the tests can expect exact balances.
        Wallet.Take(App.Player.credits, "Test");
    }

    public void Dispose()
    {
        world.Dispose();
        folder.Dispose();
    }

    sealed class Presents : StoredRecord<Presents>
    {
        [Stored("test_presents")] public List<string> open = ["monday"];
    }

    SettingsStore OnDisk()
    {
        Prefs.Store.AwaitSaves();
        return new(folder);
    }

    [Fact]
    public void A_payment_and_its_claim_are_one_write_even_when_the_claim_saves()
    {
        var saves = Prefs.Store.SaveCount;

        Wallet.Pay(70, "Award", claim: () =>
        {
            Prefs.SetInt("claimed", 1);
            PrefsSerializationManager.SavePlayerPrefs();
            // The save asked for within the claim must be held back, or a crash here could leave a
            // claim without its payment.
            Assert.False(OnDisk().HasKey("claimed"));
            // Set after the wish to save, yet it must be part of the same single write.
            BonusWheelRecord.Current.wheel_spins = 4;
        });

        var disk = OnDisk();
        Assert.Equal(saves + 1, Prefs.Store.SaveCount);
        Assert.Equal(("70", 1, 4), (disk.GetString("player_credits"), disk.GetInt("claimed"), disk.GetInt("player_wheel_spins")));
    }

    [Fact]
    public void A_reward_is_paid_once_also_over_a_restart()
    {
        // Remove returns true only the first time, and that decides about the payment. A fresh
        // record starts with "monday" in it, so after the restart only the saved, emptied list
        // prevents a second 50.
        static bool Collect() => Wallet.PayOnce(50, "Award", () => Presents.Current.open.Remove("monday"));
        Assert.Equal((true, false), (Collect(), Collect()));
        world.Dispose();

        using var next = new World(folder);
        App.Player.Load();
        Assert.False(Collect());
        Assert.Equal(50, App.Player.credits);
    }

    [Fact]
    public void An_untracked_source_is_booked_by_its_name_and_reported_as_no_gift()
    {
        var (heard, sources) = (new HeardEvents("Free Credits"), new List<string>());
        Wallet.Booked += (_, source) => sources.Add(source);
        Wallet.Pay(5, CreditSource.Untracked("Recoup"));
        Wallet.Pay(5, "Award");
        Assert.Equal(["Recoup", "Award"], sources);
        // Both payments are booked, but only "Award" raises the event.
        Assert.Single(heard.Stash);
    }

    [Fact]
    public void Nothing_is_sold_on_credit_and_nothing_paid_without_a_source()
    {
        var delivered = 0;
        Wallet.Pay(100, "Award");
        Assert.True(Wallet.Spend(60, "Shop", () => delivered++));
        // 100 - 60 leaves 40, too little for another 60, so nothing is taken and the delivery
        // isn't run.
        Assert.False(Wallet.Spend(60, "Shop", () => delivered++));
        Assert.Throws<ArgumentException>(() => Wallet.Pay(5, ""));
        Assert.Equal((40m, 1), (App.Player.credits, delivered));
    }
}
