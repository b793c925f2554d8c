/*
 * Checks how the vault fills, what it costs, when it is made anew and how it is read from storage.
 * Version 9 is the vault that spins fill and the controller sells; version 8 is the weekly one,
 * which also takes a share of purchases and has an end date. Most tests work through the
 * controller's current vault, the others write vault_pack_info themselves and then call
 * VaultEconomy.Open, which reads it.
 */
using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class VaultTests : SavingsGame
{
    static VaultEconomy Vault => TheVaultController.Instance.VaultEcon;

    static decimal Prize => Vault.CurrentPrizeAmount;

    static IEnumerable<object> Reminders => StandIn.Of<NotificationsStandIn>().Waiting.Where(note => note.type == (int)NotificationType.THE_VAULT);

    /// <summary>
    /// A spin of 1000 first adds 380, and 760 once the sale doubles the share. The second sale
    /// raises only what the offer pays by half, as the later checks of Prize show.
    /// </summary>
    [Fact]
    public void Spins_fill_it_ever_more_slowly_up_to_its_limit_and_perks_raise_share_and_prize()
    {
        Assert.Equal((2.99f, Pack / 2), (Vault.Pack.Price, Prize));
        PaySpin(1000);
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale14_2xVaultContributions);
        PaySpin(1000);
        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale15_50pctVaultPurchase);
        Assert.Equal(1.5m * (Pack / 2 + 380 + 760), TheVaultController.Instance.Offer().Credits);

        Skip(TimeSpan.FromHours(5));
        PaySpin(10 * Pack);
        // At the first rate of 38 percent ten packs would add 3.8 packs; only 2.5 go in, because
        // the rate falls as the vault fills.
        Assert.Equal(Pack / 2 + 1140 + 2.5m * Pack, Prize);

        // An award may carry the prize beyond the limit: 0.5, 2.5 and 40 packs make 43. After the
        // next spin and a restart it is back at the limit of 27.59 packs.
        ServerHandler.IncreaseVaultAward(40 * Pack);
        Assert.True(Prize > 43 * Pack && Vault.PrizeMaxedOut);
        PaySpin(1);
        Restart();
        Assert.Equal(27.59m * Pack, Prize);
    }

    [Fact]
    public void A_first_purchase_takes_nothing_out_and_only_the_next_vault_has_a_payers_limit()
    {
        ServerHandler.IncreaseVaultAward(20 * Pack);
        Buy(Package("id_credits1"));
        PaySpin(1000);
        // The 20.5 packs are the starting half and the award. The purchase added nothing, and the
        // spin of 1000 only 19, the low rate of 1.9 percent.
        Assert.Equal((20.5m * Pack + 19, 0m), (Prize, StoreController.Instance.lastPurchase!.VaultContribution));

        Buy(TheVaultController.Instance.Offer());
        PaySpin(1000 * Pack);
        // The vault that follows the bought one stops at 5.64 packs, however much is spun. The
        // first kept its 20.5 packs after the purchase of a pack, so the limit is settled when a
        // vault is made.
        Assert.Equal(5.64m * Pack, Prize);
    }

    [Fact]
    public void What_spins_add_while_the_first_vault_awaits_its_payment_stays_in_the_next()
    {
        Billing.Mood = BillingMood.Pending;
        Buy(TheVaultController.Instance.Offer());
        PaySpin(1000 * Pack);
        Skip(TimeSpan.FromMinutes(2));
        PaySpin(1000);
        // The big spin adds 19 packs, 1.9 percent of 1000, and the small one 19 credits; the
        // remaining 0.315 packs are the start of the new vault. The sum is far above 5.64 packs,
        // so the payer's limit does not cut it.
        Assert.Equal((0.3m * 1.05m + 19) * Pack + 19, Prize);
    }

    /// <summary>
    /// Cheap packs bought after a dear one do not lower the price, as the second row shows. Buying
    /// the vault itself raises it only by the third time: 9.99 after two, 14.99 after three.
    /// </summary>
    [Theory]
    [InlineData("id_credits3 id_credits3 id_credits4", 14.99f)]
    [InlineData("id_credits7 id_credits1 id_credits1 id_credits1", 199.99f)]
    [InlineData("id_credits3 vault vault", 9.99f)]
    [InlineData("id_credits3 vault vault vault", 14.99f)]
    [InlineData("id_credits5 vault vault vault", 49.99f)]
    public void Its_price_rises_with_the_players_purchases(string purchases, float price)
    {
        // The offer is fetched anew for each purchase, since buying one vault brings on another
        // with its own price and prize.
        foreach (var id in purchases.Split(' ')) Buy(id == "vault" ? TheVaultController.Instance.Offer() : Package(id));
        Assert.Equal(price, Vault.Pack.Price);
    }

    [Fact]
    public void A_vault_made_again_is_dearer_until_two_weeks_pass_without_a_purchase()
    {
        VaultRecord.Current.created = DateTimeCheat.UtcNow.AddDays(-3);
        // What is stored has version 8 but is opened as 9, so it cannot be used and a new vault is
        // made.
        Prefs.SetString("vault_pack_info", """{"version":8}""");
        var again = VaultEconomy.Open(9);
        again.AddAward(7);
        Assert.Equal(4.99f, again.Pack.Price);

        Skip(TimeSpan.FromDays(14.01));
        again = VaultEconomy.Open(9);
        // The award of 7 moves into the cheaper vault, on top of its starting half pack.
        Assert.Equal((2.99f, Pack / 2 + 7), (again.Pack.Price, again.CurrentPrizeAmount));
    }

    [Fact]
    public void A_full_vault_reminds_once_but_nobody_who_is_just_paying_for_it()
    {
        // With the half pack it starts with, this makes 28.5 packs, above the limit of 27.59, so
        // the vault counts as full.
        ServerHandler.IncreaseVaultAward(28 * Pack);
        Billing.Mood = BillingMood.Silent;
        Buy(TheVaultController.Instance.Offer());
        game.RunUntil(() => !InAppPurchasesManager.inPurchaseIntent, "the time limit");
        Leave();
        // The intent has run out, but the purchase is still unanswered, and that alone must hold
        // the reminder back.
        Assert.True(TheVaultController.PurchaseInProgress);
        Assert.Empty(Reminders);

        Billing.Mood = BillingMood.Normal;
        // Restoring settles the open purchase; only then may a vault that fills up again remind
        // the player.
        App.Purchases.RestorePreviousPurchases();
        game.Step(8);
        Assert.False(TheVaultController.PurchaseInProgress);

        ServerHandler.IncreaseVaultAward(28 * Pack);
        Leave();
        Leave();
        Assert.Single(Reminders);
        // Buying the vault withdraws the waiting reminder and clears the mark, so the next full
        // vault can remind again.
        Buy(TheVaultController.Instance.Offer());
        Assert.False(VaultRecord.Current.VaultMaxReminded);
        // by night it would have waited for the morning
        Assert.Empty(Reminders);
    }

    /// <summary>
    /// With or without the prefix the package is found and the stored prize of 5 kept. An unknown
    /// name drops the whole record, and a new vault starts with half a pack.
    /// </summary>
    [Theory]
    [InlineData("slots_id_vault3", "id_vault3", 5)]
    [InlineData("id_vault3", "id_vault3", 5)]
    [InlineData("slots_gone", "id_vault2", 10_000_000)]
    public void A_stored_vault_may_name_its_package_by_an_old_sku(string stored, string id, decimal prize)
    {
        StoreConfig.Current.skuPrefix = "slots_";
        Prefs.SetString("vault_pack_info", $$"""{"pack_info_from_packagesmanager":{"id":"{{stored}}","price":2.99},"version":9,"DefaultPrizeAmount":5}""");
        var vault = VaultEconomy.Open(9);
        Assert.Equal((id, prize), (vault.Pack.Id, vault.CurrentPrizeAmount));
    }

    /// <summary>
    /// A decimal ends near 7.9e28, so adding two of the stored amounts would overflow and throw.
    /// The end date nine centuries on must likewise shrink to at most eight days.
    /// </summary>
    [Theory]
    [InlineData(8)]
    [InlineData(9)]
    public void A_stored_vault_beyond_all_measure_still_takes_spins_and_ends(int version)
    {
        Prefs.SetString("vault_pack_info", $$"""
            {"pack_info_from_packagesmanager":{"id":"id_vault1","price":2.99},"DefaultPrizeAmount":5,"AdditionalPrizeAmount":7e28,"AddedEver":7e28,"ExpirationDate":"2931-03-08T17:00:00","version":{{version}}}
            """);
        var vault = VaultEconomy.Open(version);
        vault.Contribute(1000, isSpin: true);
        Assert.InRange(vault.CurrentPrizeAmount, 1, 2 * Bounds.MostCredits);
        Assert.InRange(vault.TimeLeft.TotalDays, 0, 8);
    }

    [Fact]
    public void The_weekly_vault_takes_purchases_ends_on_Saturday_and_comes_back_cheaper()
    {
        var weekly = VaultEconomy.Open(8);
        weekly.Contribute(10_000, isSpin: false);
        weekly.Contribute(1000, isSpin: true);
        Assert.Equal((4.99f, new DateTime(2031, 3, 8, 17, 0, 0)), (weekly.Pack.Price, weekly.Pack.ExpirationDate));
        Assert.InRange(weekly.Pack.AdditionalPrizeAmount, 2600, 2700);
        // The call returns the share it took: 15 percent of 2.75 packs, or 8,250,000 credits.
        Assert.Equal(0.15m * 2.75m * Pack, weekly.Contribute(2.75m * Pack, isSpin: false));
        Assert.False(weekly.ShouldShowTimer || weekly.ShouldShowCriticalMassVaultIcon || weekly.PrizeIsHuge);
        Assert.Contains("\"contri_spin_high\": 0.07", Prefs.GetString("vault_pack_info"));

        // Wednesday noon plus 54 hours is Friday at 18:00, 23 hours before the end. Another 24
        // hours lead past it, and the award then finds a new vault that ends on the 15th.
        Skip(TimeSpan.FromHours(54));
        Assert.True(weekly.ShouldShowTimer && weekly.ShouldShowCriticalMassVaultIcon);
        Skip(TimeSpan.FromHours(24));
        weekly.AddAward(5);
        Assert.Equal((2.99f, 1.5m * Pack + 5, 15), (weekly.Pack.Price, weekly.CurrentPrizeAmount, weekly.Pack.ExpirationDate.Day));
        weekly.AddAward(1.5m * Pack);
        Assert.True(weekly.PrizeIsHuge);
    }

    [Fact]
    public void The_weekly_vault_is_carried_over_from_its_old_keys()
    {
        Prefs.DeleteKey("vault_version");
        Prefs.SetFloat("vault_price_point", 9.99f);
        Prefs.SetString("vault_prize", "1500");
        Prefs.SetString("vault_prize_amount", "1000");
        Prefs.SetString("vault_prize_reset_date", "03/08/2031 17:00:00");
        VaultEconomy.Open(8);

        // The first call carries the keys over and removes them, so this second one can only read
        // the new record. The old total of 1500 less the base of 1000 leaves 500 as additional
        // prize.
        var carried = VaultEconomy.Open(8).Pack;
        Assert.Equal(("id_vault3", 1000m, 500m), (carried.Id, carried.DefaultPrizeAmount, carried.AdditionalPrizeAmount));
        Assert.False(Prefs.HasKey("vault_prize"));
    }

    void Leave()
    {
        game.World.Pause(true);
        game.World.Pause(false);
    }
}
