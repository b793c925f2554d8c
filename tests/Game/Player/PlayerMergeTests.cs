/*
 * Checks how Player.UpdateData merges a record from the server into the player's own, and what
 * Encode sends back. Each test starts from a loaded player at level 10 with 500 experience, 9000
 * credits, 50 VIP points and 20 spent. Merge feeds in a JSON record, and the test looks at which
 * side won.
 */
namespace Brightwin.Tests;

public sealed class PlayerMergeTests : IDisposable
{
    readonly World world = new();
    readonly Player player = App.Player;

    public PlayerMergeTests()
    {
        player.Load();
        Merge("{}");
        (player.level, player.experience, player.credits, player.VipPonts, player.TotalPurchase) = (10, 500, 9000, 50, 20);
    }

    public void Dispose() => world.Dispose();

    void Merge(string user) => player.UpdateData((Dictionary<string, object?>)Json.Deserialize(user)!);

    [Fact]
    public void The_first_id_stays_and_support_always_comes()
    {
        Merge("""{"id":"123","support":"1-2","link_code":"abc","troll":true,"network_purchaser":"TRUE"}""");
        Merge("""{"id":"456","support":"3-4"}""");
        Assert.Equal(("123", "3-4", "abc", true, true), (player.id, player.support, player.linkCode, player.IsTroll, player.NetworkPurchaser));
    }

    /// <summary>
    /// A higher level wins, and at an equal level more experience does: 500.5 beats 500, 400
    /// doesn't. More VIP points or a larger purchase total win even from level 9, but not if the
    /// level is missing.
    /// </summary>
    [Theory]
    [InlineData("""{"level":10,"experience_bind":"400","credits":"1"}""", false)]
    [InlineData("""{"level":9,"experience_bind":"900","credits":"1","override_user_data":"False"}""", false)]
    [InlineData("""{"level":"abc","credits":"1"}""", false)]
    [InlineData("""{"credits":"1","vip_points":900}""", false)]
    [InlineData("""{"level":11,"credits":"1"}""", true)]
    [InlineData("""{"level":10,"experience_bind":"500.5","credits":"1"}""", true)]
    [InlineData("""{"level":9,"vip_points":51,"credits":"1"}""", true)]
    [InlineData("""{"level":9,"total_purchase":"20.01","credits":"1"}""", true)]
    [InlineData("""{"level":2,"override_user_data":"true","credits":"1"}""", true)]
    public void The_servers_record_counts_only_when_it_is_ahead(string user, bool taken)
    {
        Merge(user);
        Assert.Equal(taken ? 1 : 9000, player.credits);
        // The stored balance must agree with the decision: "9000" stays after a refusal and is
        // gone once the record is taken.
        Assert.Equal("9000" != Prefs.GetString("player_credits"), taken);
    }

    [Fact]
    public void A_trusted_record_replaces_most_but_lowers_no_total_and_takes_back_no_consent()
    {
        player.Properties.gdprConsent = true;
        Merge("""
            {"level":11,"credits":"70","total_purchase":"5","vip_points":1,"lifetime_plays":"x","favorite_machines":["Knight"],
             "season_gift":0,"machine_ranks":{"Knight":3,"bad":"?"},"keys":7,"hp_master_crowns":"4","gdpr_consent":false}
            """);
        // Experience is missing from the record and falls to 0, whereas the smaller purchase total
        // and VIP points leave 20 and 50 standing.
        Assert.Equal((11, 70m, 0m, 20f, 50), (player.level, player.credits, player.experience, player.TotalPurchase, player.VipPonts));
        var properties = player.Properties;
        // The 7 sent for keys doesn't replace 102, and the rank "?" is dropped because it is no
        // number.
        Assert.Equal((1, 102, 3), (properties.SeasonGift, properties.keys, Assert.Single(ReleaseEventRecord.Current.releaseEventMachineRanks).Value));
        Assert.Equal(["Knight"], properties.favorite_machines);
        Assert.True(properties.gdprConsent);
        Assert.Equal(4m, player.Encode()["hp_master_crowns"]);
    }

    /// <summary>
    /// 2350 points of VIP table 1 are worth 1158 in the current one. The larger of that and the
    /// player's own 50 or 30,000 counts, and the 455 gained since loading come on top.
    /// </summary>
    [Theory]
    [InlineData(50, 1158 + 455)]
    [InlineData(30_000, 30_000 + 455)]
    public void Points_bought_before_a_record_of_an_earlier_VIP_table_arrives_are_kept(int own, int total)
    {
        player.VipPonts = own;
        player.Save();
        player.Load();
        player.VipPonts += 455;
        Merge("""{"level":11,"credits":"1","vip_points":2350,"vip_econ":1}""");
        Assert.Equal((total, VipEconomy.currentVersion), (player.VipPonts, player.vip_econ));
    }

    [Fact]
    public void A_forced_merge_counts_once()
    {
        // The flag lets level 2 replace level 10 and is then used up, so level 1 is refused by the
        // usual rule.
        player.forceUpdateFromServer = true;
        Merge("""{"level":2,"credits":"5"}""");
        Assert.Equal((2, 5m), (player.level, player.credits));
        Merge("""{"level":1,"credits":"7"}""");
        Assert.Equal(5m, player.credits);
    }

    [Fact]
    public void The_encoded_record_has_whole_amounts_and_only_what_is_set()
    {
        player.Properties.SyncJackpot = 12.5m;
        player.experience = 0.5m;
        var user = player.Encode();
        // Experience of 0.5 goes out as "1", while the jackpot keeps its fraction.
        Assert.Equal(("12.5", "1", "9000", "20"), (user["jackpot"], user["experience_bind"], user["credits"], user["total_purchase"]));
        // A jackpot of -1 means there is none to send, so its key is left out.
        player.Properties.SyncJackpot = -1;
        Assert.False(player.Encode().ContainsKey("jackpot") || user.ContainsKey("free_item"));
    }
}
