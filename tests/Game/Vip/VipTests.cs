/*
 * Checks how points and money become VIP levels, what a purchase earns, how stored points are
 * converted and how gifts are kept. The tests set the player's numbers or stored preferences
 * first, then run the real handlers and compare levels, credits and points. Buy sends a purchase
 * through VipPurchases, and the result is read from the purchase and from the player. Order
 * matters: forecasts and perks are taken before the step that would change them.
 */
using static Brightwin.VipTiers;

namespace Brightwin.Tests;

/// <summary>The numbers of the VIP levels, and what is stored of them.</summary>
public sealed class VipTests
{
    /// <summary>
    /// ProcessPurchase writes its result into the purchase, which is why it is returned. Without
    /// perks an empty list is given, not null.
    /// </summary>
    static PurchaseModel Buy(float price, Consumable kind = Consumable.credits, List<SaleType>? perks = null)
    {
        var purchase = new PurchaseModel { rewards = { ["credits"] = 1000 }, SalePrice = price, PurchaseType = kind, PerksOffered = perks ?? [] };
        VipPurchases.ProcessPurchase(PurchasesHandler.Instance, purchase);
        return purchase;
    }

    /// <summary>
    /// A boost lifts the player to the first level of the next tier: 1 becomes 3, where bronze
    /// begins, and 24 becomes 25. At the top it ends at 101, also for the largest int.
    /// </summary>
    [Theory]
    [InlineData(174, 1, TierName.quartz, 3)]
    [InlineData(551, 3, TierName.bronze, 6)]
    [InlineData(118_194, 24, TierName.platinum, 25)]
    [InlineData(245_925_283, 99, TierName.onyx, 101)]
    [InlineData(int.MaxValue, 100, TierName.onyx, 101)]
    public void Points_give_the_level_and_a_boost_the_next_tier_while_it_lasts(int points, int level, TierName tier, int boosted)
    {
        using var game = new TestGame();
        App.Player.VipPonts = points;
        Assert.Equal((level, tier), (VipHandler.GetVIPLevel(), GetTierNameFromVipLevel(level)));

        TimedSalesHandler.Instance.GrantSale(SaleType.TimedSale13_VipStatusBoost, 1);

        Assert.Equal((boosted, level), (VipHandler.GetVIPLevel(), VipHandler.EarnedLevel));
        // The share must stay between 0 and 1 also at the last level and while boosted.
        Assert.InRange(VipProgress.OfPlayer.Share, 0, 1);
    }

    /// <summary>
    /// The limit must be exceeded: 14 gives 0 and 14.01 gives 1. Having got the free item lowers
    /// it, so 13.5 is enough.
    /// </summary>
    [Theory]
    [InlineData(14, 0, 0)]
    [InlineData(14.01f, 0, 1)]
    [InlineData(13.5f, 1, 1)]
    [InlineData(9000, 0, 25)]
    public void Money_gave_the_level_before_there_were_points(float spent, int gotFreeItem, int level)
    {
        using var game = new TestGame();
        Prefs.SetInt("player_got_free_item", gotFreeItem);
        Assert.Equal(level, OldVipLevels.GetVIPLevelOld(spent));
    }

    [Theory]
    [InlineData(0, 25, 2_511_200, 400, 150, 400, 800)]
    [InlineData(1, 25, 2_511_200, 400, 150, 400, 800)]
    [InlineData(2, 100, 86_399_531, 500, 495, 500, 968)]
    [InlineData(3, 101, -1, 250, 500, 500, 1000)]
    public void Each_version_has_its_table(int version, int levels, int points, int purchase, int vip, int login, int club)
    {
        var table = VipEconomy.GetVipConfiguration(version);
        // Looks at the number of levels and the last row; a change to another row of a table would
        // not be noticed here.
        Assert.Equal((levels, new VipLevel(points, purchase, vip, login, club, version == 3 ? 25 : 0)), (table.Count, table[^1]));
    }

    /// <summary>
    /// The extra credits are a share of the 1000 in the package: 150 is 15%. With nothing spent
    /// before they are 2000. The fast track doubles the points, 523 to 1046, and the status boost
    /// raises both points and extra.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 4.99f, null, 455, 2000)]
    [InlineData(5, 0, 1.00f, null, 180, 50)]
    [InlineData(5, 1158, 4.99f, null, 523, 150)]
    [InlineData(5, 1158, 4.99f, SaleType.TimedSale6_VipFastTrack, 1046, 150)]
    [InlineData(5, 1158, 4.99f, SaleType.TimedSale13_VipStatusBoost, 569, 200)]
    [InlineData(5, 0, 1199.99f, null, 18_500, 350)]
    [InlineData(5, int.MaxValue, 1.99f, null, 1071, 2500)]
    public void A_purchase_earns_what_its_offer_has_shown_also_when_the_perk_has_ended_meanwhile(float spent, int before, float price, SaleType? perk, int points, int extra)
    {
        using var game = new TestGame().InLobby();
        (game.Player.TotalPurchase, game.Player.VipPonts) = (spent, before);
        if (perk is { } type) TimedSalesHandler.Instance.GrantSale(type, 1);
        // Both are read before buying: credits to measure the gain, the forecast to compare with
        // the points that come out.
        var (credits, foreseen) = (game.Player.credits, VipHandler.HypothesizeTotalVIPPointsFromPurchase(price));
        var offer = PackageOffer.Of(new() { rewards = { ["credits"] = 1000 }, SalePrice = price });

        // Keys are no VIP purchase. This one comes before the real one, so points or credits it
        // gave by mistake would spoil the sums below.
        Assert.False(Buy(price, Consumable.keys).VipApplied);
        // the perk ends early in a frame that takes three seconds, and the player taps what he still reads
        game.World.Epoch += TimeSpan.FromSeconds(63);
        // Taken before the sales are reset and handed to the purchase: this list is what still
        // brings 1046 when the perk itself has ended.
        var perks = Perks.OfPurchases();
        TimedSalesHandler.Instance.QAHACK_resetAllLTO();
        var purchase = Buy(price, perks: perks);

        // The gain is the extra alone; the 1000 of the package are not added by this call.
        Assert.Equal((points, extra, extra), (purchase.VipContribution, game.Player.credits - credits, offer.Extra));
        // The sum is made as long, since int.MaxValue + 1071 would wrap round. The player's points
        // stop at int.MaxValue although the purchase still reports 1071.
        Assert.Equal((Math.Min((long)before + points, int.MaxValue), foreseen), (game.Player.VipPonts, game.Player.VipPonts));
    }

    [Theory]
    [InlineData(null, 3400, 1588)]
    [InlineData(1, 9_000_000, 25_089_204)]
    [InlineData(2, 750, 175)]
    [InlineData(3, 750, 750)]
    public void Points_of_an_earlier_table_keep_their_level_and_are_converted_once(int? version, int stored, int converted)
    {
        using var world = new World();
        App.Player.Load();
        // Stored after the first Load, so the following one finds them as an earlier version would
        // have left them.
        Prefs.SetInt("player_vip_points", stored);
        if (version is { } known) Prefs.SetInt("vip_econ", known);
        else Prefs.DeleteKey("vip_econ");

        App.Player.Load();
        // The second Load must find the points already converted: treated as version 2 again, 175
        // would change once more. Points of version 3 stay as they are.
        App.Player.Load();

        Assert.Equal(converted, App.Player.VipPonts);
    }

    [Fact]
    public void An_unreadable_gift_costs_no_other_and_a_second_claim_brings_nothing()
    {
        using var game = new TestGame();
        // Two equal gifts show that deleting one leaves the other.
        var twin = new VipFriendGift(2, DateTimeCheat.UtcNow, Read: true).Encode();
        // Between them stand a text that is no JSON and an object with nothing but an amount.
        // Neither may appear in the history nor keep the last gift from being read.
        Prefs.SetString("vip_gifts_queue", Json.Serialize(new List<string> { twin, "{", """{"amount":7}""", twin }));
        var gifts = VipGifts.Current;
        gifts.SetVipPointsRewarded("a", 5);
        gifts.SetVipPointsRewarded("a", 7);
        // A negative amount is ignored: 5 + 7 = 12 is what the claim brings.
        gifts.SetVipPointsRewarded("a", -3);

        gifts.Delete(gifts.VipGiftsHistory[0]);
        gifts.ClaimVipPointGift("a");
        gifts.ClaimVipPointGift("a");

        Assert.Equal(2, Assert.Single(gifts.VipGiftsHistory).Amount);
        // 12 and not 24 after two claims, because the first one empties the store of rewards to
        // {}.
        Assert.Equal((12, "{}"), (Prefs.GetInt("player_vip_points"), Prefs.GetString("vip_gifts_rewarded")));
    }

    [Theory]
    [InlineData(TierName.gold, "VIP 10", "+30%")]
    [InlineData(TierName.quartz, "VIP 0", "+0%")]
    public void A_card_by_itself_names_its_tier(TierName tier, string level, string benefit)
    {
        using var game = new TestGame();
        var card = Resources.Load<Template>("prefabs/Vip/TierCard")!.Copy();
        // Inactive until both fields are set, because with updateOnEnable the card fills itself
        // when it is switched on.
        card.SetActive(false);
        var item = card.Get<VIPTierStatusItem>()!;
        (item.updateOnEnable, item.tierToSet) = (true, tier);
        card.SetActive(true);
        Assert.Equal((level, false), (item.vipRankText.text, item.currStatusGroup.Active));
        // Compares just the beginning, so the words after the percentage may change.
        Assert.StartsWith(benefit, item.benefits.purchaseBonusLabel.text);
    }
}
