/*
 * Checks gifts of credits between players whose devices share one server. The constructor readies
 * Ann and Bob, Choose makes one the target of the other, and ContributeDonation then gives a
 * quarter of each win, up to a limit. Change measures what a step does to a balance and WaitingFor
 * what lies ready for the receiver, both after the server has answered. Several tests send a share
 * again as if its answer had been lost, since neither side may count it twice. Static state such
 * as Record is that of the device whose Does is running.
 */
using Brightwin.Platform;
using static Brightwin.Donations25Manager;

namespace Brightwin.Tests;

/// <summary>Ann gives to Bob. In the shipped game a first pack is 200 million, and the limit of VIP level 1 a tenth of it.</summary>
public sealed class DonationTests : IDisposable
{
    const decimal Limit = 20_000_000;

    readonly GameServer server = new();
    readonly PlayerDevice ann, bob;

    /// <summary>
    /// Field initializers run before the constructor, so Donor finds the server in place.
    /// </summary>
    public DonationTests() => (ann, bob) = (Donor("Ann", "shipped"), Donor("Bob", "shipped"));

    static DonationRecord Record => DonationRecord.Current;

    public void Dispose()
    {
        ann.Dispose();
        bob.Dispose();
        server.Dispose();
    }

    /// <summary>
    /// A quarter of the win of 40 is given, so the stake falls by 10 and not by the whole win.
    /// </summary>
    [Fact]
    public void A_donation_takes_its_own_amount_from_the_stake_of_the_card_gamble()
    {
        Choose(ann, bob);
        ann.Does(() =>
        {
            DoubleUpState.last_awarded_amount = 1000;
            Handler.ContributeDonation(40, false);
            Assert.Equal(990, DoubleUpState.last_awarded_amount);
        });
    }

    [Fact]
    public void Profiles_are_stored_under_the_servers_keys_and_read_from_older_ones()
    {
        Assert.Contains("\"m_id\":7", RecordJson.Write(new Profile { ServerId = 7 }));
        var old = RecordJson.Read<Profile>("""{"ServerId":7,"Name":"Ann"}""");
        Assert.Equal((7, "Ann"), (old.ServerId, old.Name));
    }

    [Fact]
    public void What_one_gives_the_other_gets_once_whichever_answer_is_lost()
    {
        Choose(ann, bob);
        List<PendingDonation> sent = [];
        // As long as the answers are unreadable, Ann can't learn that her shares have arrived, and
        // they stay pending.
        server.Mood = ServerMood.Garbage;
        // A quarter that ends in a half is rounded to the even number: 2.5 gives 2, 3.5 gives 4
        // and 1.5 gives 2, together 8. The win of 0 leaves no share, so three are pending and not
        // four.
        Assert.Equal(-8, Change(ann, () => Assert.Equal([2, 4, 2, 0], new[] { 10, 14, 6, 0 }.Select(win => Handler.ContributeDonation(win, false)).ToArray())));
        server.Mood = ServerMood.Normal;
        ann.Does(() =>
        {
            sent = [.. Record.pendingDonationList];
            Handler.UpdateDonationsProgression();
        });
        // as if that answer had been lost: what the server says that he has got counts no share twice
        ann.Does(() =>
        {
            Record.pendingDonationList.AddRange(sent);
            Handler.Server.SyncDonations();
        });
        // The server already reports these 8 credits; 16 would mean that the shares put back were
        // added to them.
        ann.Does(() => Assert.Equal(8 / Limit, Handler.GetDonationPercentOfMonthlyLimit(bob.Number, 1)));
        // and the same shares go out again, with a newer one
        ann.Does(() =>
        {
            Assert.Equal((3, 0), (sent.Count, Record.pendingDonationList.Count));
            Record.pendingDonationList.AddRange(sent);
            Handler.ContributeDonation(400, false);
        });
        // 8 and 100 are given by now, so Limit - 108 is left. A quarter of this win would be twice
        // the limit and is cut down to that rest, and the next win finds nothing left.
        Assert.Equal(108 - Limit, Change(ann, () => Handler.ContributeDonation(8 * Limit, false)));
        Assert.Equal(0, Change(ann, () => Handler.ContributeDonation(1000, false)));

        // Without a callback this answer is dropped, as if lost on its way to Bob. The syncs after
        // it must still bring the shares.
        bob.Does(() => App.ApiRequester!.DoGet($"/api/donations/{bob.Id}?received=0", null));
        for (var i = 0; i < 2; i++) bob.Does(() => Handler.Server.SyncDonations());
        Assert.Equal(Limit, Change(bob, () =>
        {
            // The list is copied so that the second round asks for the same donations again,
            // though they are collected by then. Bob may gain them once.
            List<DonationModel> shown = [.. ReceivedDonations.UncollectedDonations];
            for (var i = 0; i < 2; i++) ReceivedDonations.CollectDonations(shown, "Thanks, Ann");
            Handler.Server.SyncDonations();
        }));
        // The reload comes first to show that all this was kept. Profiles count in packs: 20
        // million of 200 million is 0.1.
        bob.Reloads();
        bob.Does(() => Assert.Equal((0, "Ann", 0.1m),
            (ReceivedDonations.UncollectedDonations.Count, Assert.Single(SocialManager.Instance.MyProfile!.LifeTimeDonors).name, SocialManager.Instance.MyProfile.lifetimeDonationReceivedByPlayer)));
        bob.Does(() => Assert.Equal(
            (SocialManager.Instance.MyProfile!.LifeTimeDonors[0].donation, SocialManager.Instance.MyProfile.lifetimeDonationReceivedByPlayer),
            (Assert.Single(SocialManager.Instance.MyProfile.MonthlyDonors).donation, SocialManager.Instance.MyProfile.monthlyDonationReceivedByPlayer)));
        ann.Does(() => ProfilesManager.Inbox.GetConversation(bob.Number, _ => { }));
        // Single also checks that the thanks arrived once, though collecting ran twice.
        ann.Does(() => Assert.Equal("Thanks, Ann", Assert.Single(ProfilesManager.Inbox.KnownConversation(bob.Number)!).MessageText));
    }

    /// <summary>
    /// Everything happens in one step, so no answer can come in between: the filter has to know of
    /// the gift from this device alone.
    /// </summary>
    [Fact]
    public void Whom_the_player_has_given_to_isnt_offered_as_one_without_donations_before_the_server_has_answered() =>
        ann.Does(() =>
        {
            var offered = Handler.GetProfiles(FilterType.DONATIONLESS)[0];
            Handler.SelectDonorTarget(offered);
            Handler.ContributeDonation(400, false);
            Assert.DoesNotContain(offered, Handler.GetProfiles(FilterType.DONATIONLESS));
        });

    /// <summary>
    /// Both devices read Bob's page before the gift and keep it without a donor. The second reading
    /// must replace that copy for the giver and for Bob himself.
    /// </summary>
    [Fact]
    public void A_page_that_was_read_before_a_donation_names_the_donor_afterwards()
    {
        Choose(ann, bob);
        ReadPage();
        ann.Does(() => Handler.ContributeDonation(400, false));
        Assert.Equal(100, WaitingFor(bob));
        ReadPage("Ann");

        void ReadPage(params string[] donors)
        {
            foreach (var reader in new[] { ann, bob })
            {
                reader.Does(() => SocialManager.Instance.GetPlayerProfile(bob.Id));
                reader.Does(() => Assert.Equal(donors, SocialManager.Instance.GetCachedProfile(bob.Id)!.LifeTimeDonors.Select(donor => donor.name)));
            }
        }
    }

    [Fact]
    public void What_is_held_back_or_turned_down_comes_back()
    {
        Choose(ann, bob);
        // In free spins the credits leave the balance at once but are held back. They already use
        // up the limit, so the next win gives nothing, and dropping the target returns them.
        Assert.Equal(-Limit, Change(ann, () => Handler.ContributeDonation(8 * Limit, isFreesSpin: true)));
        Assert.Equal(0, Change(ann, () => Handler.ContributeDonation(400, isFreesSpin: true)));
        Assert.Equal(Limit, Change(ann, () => Handler.SelectDonorTarget(null)));
        ann.Does(() => Assert.Equal(0, Handler.donatedThisVisit));

        Choose(ann, bob);
        Assert.Equal(-100, Change(ann, () => Handler.ContributeDonation(400, isFreesSpin: true)));
        // Blocking the receiver ends the donation as dropping the target does, and the 100 held
        // back return.
        Assert.Equal(100, Change(ann, () => SocialManager.Instance.BlockMember(bob.Id)));
        ann.Does(() => Assert.False(Handler.IsDonating));
        ann.Does(() => SocialManager.Instance.UnblockMember(bob.Id));

        Choose(ann, bob);
        Assert.Equal(-100, Change(ann, () => Handler.ContributeDonation(400, false)));
        bob.Does(() => SocialManager.Instance.BlockMember(ann.Id));
        // the first share has arrived, though its answer was lost; only the second is turned down
        Assert.Equal(0, Change(ann, () =>
        {
            // The first share is put back under its old number and goes out again with the new one
            // of 200. The 200 are refunded, but the 100 count as arrived, so the balance changes
            // by 0 and not by 100.
            Record.pendingDonationList.Add(new(Record.lastNumber, bob.Number, 100, 100 / BasePackSize, "", 1));
            Handler.ContributeDonation(800, false);
        }));
        ann.Does(() => Assert.Equal((false, 0), (Handler.IsDonating, Record.pendingDonationList.Count)));
        Assert.Equal(100, WaitingFor(bob));
    }

    [Fact]
    public void A_new_VIP_level_counts_before_the_server_has_heard_of_it()
    {
        Choose(ann, bob);
        Assert.Equal(-5 * Limit, Change(ann, () =>
        {
            App.Player.VipPonts = VipEconomy.Levels[2].req_points;
            // A quarter of this win is ten times Limit, which the balance would cover. So it is
            // the limit of the new level that decides, five times the old one.
            Handler.ContributeDonation(40 * Limit, false);
        }));
    }

    /// <summary>
    /// The server has to refuse each request made through Try. The callback notes those answered
    /// with success, and the list must still be empty when the replies are in.
    /// </summary>
    [Fact]
    public void Nobody_takes_what_is_anothers_or_gives_what_he_may_not()
    {
        Choose(ann, bob);
        ann.Does(() => Handler.ContributeDonation(400, false));
        List<string> accepted = [];
        ann.Does(() =>
        {
            App.ApiRequester!.DoGet($"/api/donations/{ann.Id}?received=999", null);
            Try("GET", $"/api/donations/{bob.Id}?received=999");
            Try("PUT", $"/api/donations/{bob.Id}", Shares(ann, "0.01"));
            Try("PUT", $"/api/donations/{ann.Id}", Shares(ann, "0.01"));
            // 0.1 pack is the whole limit, and 100 credits of it are used already, so this is too
            // much.
            Try("PUT", $"/api/donations/{ann.Id}", Shares(bob, "0.1"));
            Try("PUT", $"/api/donations/{ann.Id}", Shares(bob, "-0.01"));
            Try("POST", $"/api/profiles/{bob.Id}/mass_message", new() { ["message"] = "Forged", ["m_ids"] = ann.Id });
            // The answer to this message isn't looked at; what counts is that Bob's inbox is empty
            // after his reload.
            App.ApiRequester.DoPost($"/api/profiles/{ann.Id}/mass_message", new Dictionary<string, object?> { ["message"] = "Buy now", ["m_ids"] = bob.Id }, null);
            Try("POST", "/api/social/donations", new() { ["user_id"] = ann.Id, ["membership_id"] = bob.Id, ["amount"] = "5", ["source"] = "new_gift" });
            Try("GET", $"/api/prizes/{bob.Id}?frnds=friendA");
            Try("POST", $"/api/prizes/{bob.Id}", new() { ["frnd"] = "friendA" });
            Try("PUT", $"/api/clubs/{bob.Id}", new() { ["contribution"] = 5 });
        });
        Assert.Empty(accepted);
        Assert.Equal(100, WaitingFor(bob));
        bob.Reloads();
        bob.Does(() => Assert.Empty(ProfilesManager.Inbox.Listed));

        static Dictionary<string, object?> Shares(PlayerDevice to, string packs) =>
            new() { ["m_id"] = to.Id, ["amount"] = packs, ["book"] = "b", ["shares"] = new Dictionary<string, object?> { ["1"] = packs } };

        void Try(string method, string path, Dictionary<string, object?>? body = null) => App.ApiRequester!.DoRequest(path, method, (_, reply) =>
        {
            if (reply?.GetValueOrDefault("success") is true) accepted.Add($"{method} {path} {Json.Serialize(body)}");
        }, body, 10, false);
    }

    [Fact]
    public void A_real_newcomer_is_offered_first_and_gets_one_gift_of_the_usual_size()
    {
        ann.Does(() => SocialManager.Instance.NewSocialRequest(SocialAction.GET, SocialObject.new_player_gifts, null));
        ann.Does(() => Assert.Equal((3, "Bob"), (SocialManager.Instance.RewardablePlayers.Count, SocialManager.Instance.RewardablePlayers[0].name)));
        // The amount asked for doesn't matter: a billion is named twice, and 10 million arrive
        // once.
        for (var i = 0; i < 2; i++) ann.Does(() => SocialManager.Instance.SendDonation(bob.Id, 1_000_000_000, "new_gift"));
        Assert.Equal(10_000_000, WaitingFor(bob));
    }

    [Fact]
    public void In_version_3_the_limit_falls_with_the_receivers_VIP_level_and_a_failed_sync_ends_the_offer_until_the_server_answers()
    {
        using var cleo = Donor("Cleo", "other");
        cleo.Does(() =>
        {
            App.Player.VipPonts = VipHandler.BenefitsOf(20).req_points;
            ProfilesManager.PROFILES.SendMyProfile();
            Assert.Equal([1.35m, 1.5m], new[] { 10, 25 }.Select(level => Handler.GetMonthlyDonationLimit(level) / BasePackSize));
            App.Player.SetCredits(9 * BasePackSize);
        });
        Choose(cleo, bob);
        // A quarter of the win is 2 packs and Cleo has 9, so the limit for Bob's level decides:
        // 0.81 * 1.5 = 1.215 packs. With Bob's pack of 200 million that is 243 million.
        cleo.Does(() => Handler.ContributeDonation(8 * BasePackSize, false));
        Assert.Equal(0.81m * 1.5m * 200_000_000, WaitingFor(bob));

        server.Mood = ServerMood.Failing;
        cleo.Does(() => Handler.UpdateDonationsProgression());
        cleo.Does(() => Assert.False(IsAvailable));
        server.Mood = ServerMood.Normal;
        // This flush is no donation request, yet its answer is enough to open the offer again.
        cleo.Does(() => ServerHandler.Instance.RequestDataFlush());
        cleo.Awaits(() => IsAvailable, "donations, once the server has answered anything");
    }

    PlayerDevice Donor(string name, string variant)
    {
        var device = new PlayerDevice(server, name, variant);
        device.Does(() =>
        {
            App.Player.level = 11;
            App.Player.SetCredits(10 * Limit);
            NotificationCenter.Post("OnDataReady");
        });
        // HasSynced can be null, hence the comparison with true. A test may start only after the
        // first sync, or its own numbers would mix with it.
        device.Awaits(() => IsAvailable && Handler.Server.HasSynced == true, "donations");
        return device;
    }

    static void Choose(PlayerDevice donor, PlayerDevice target)
    {
        donor.Does(() => Handler.Server.SyncDonations());
        // The choice is a step of its own, after the sync has been answered. Single throws if the
        // target is missing or listed twice.
        donor.Does(() => Handler.SelectDonorTarget(Handler.GetProfiles(FilterType.ONLINE).Single(player => player.ServerId == target.Number)));
    }

    /// <summary>Of the balance, once the server has answered.</summary>
    static decimal Change(PlayerDevice player, Action action)
    {
        var change = 0m;
        player.Does(() =>
        {
            // Minus the old balance plus the new one leaves the gain, negative for a loss. The new
            // balance is read in a later step, so refunds by the server are included.
            change = -App.Player.credits;
            action();
        });
        player.Does(() => change += App.Player.credits);
        return change;
    }

    static decimal WaitingFor(PlayerDevice player)
    {
        var credits = 0m;
        player.Does(() => Handler.Server.SyncDonations());
        player.Does(() => credits = ReceivedDonations.UncollectedDonations.Sum(one => one.Credits));
        return credits;
    }
}
