/*
 * Takes donations from a server reply into DonationRecord, shows them, and pays them out when the
 * player collects. Take adds new amounts and remembers the number up to which they have arrived.
 * CollectDonations pays through the wallet, with Claim moving each donation from the waiting list
 * into the totals, and then queues the thanks. SendThanks works through that queue one request at
 * a time.
 */
namespace Brightwin;

/// <summary>What others have donated to the player. It is kept on the device from its arrival until he collects it.</summary>
public static class ReceivedDonations
{
    static readonly PerGame<bool> isThanking = new(false);

    public static Donations UncollectedDonations => Record.uncollectedDonations;

    /// <summary>The server sends a donation until it hears this number, or a later one.</summary>
    internal static int LastReceived => Record.receivedAs == App.Player.id ? Record.lastReceived : 0;

    static DonationRecord Record => DonationRecord.Current;

    /// <summary>
    /// Without a backup the caller gets a new profile with just the id set, never null.
    /// </summary>
    public static Profile GetProfileFromDonationId(int id) => Record.backupProfiles.Find(donor => donor.ServerId == id) ?? new() { ServerId = id };

    /// <param name="donorId">Null for the first who waits.</param>
    public static void ShowCollectableDonation(int? donorId = null)
    {
        if (UncollectedDonations.FirstOrDefault(one => donorId is null || one.id == donorId) is { } donation)
            ConnectionlessPopupManager.EnableWindow<DonationReceivedWindow>()?.SetupWindow(GetProfileFromDonationId(donation.id), donation);
        else if (donorId is not null)
            Log.Error($"Donations25Manager_v2.ShowCollectableDonation: Could not retireve uncollected donation for ServerId {donorId} from uncollected donations list:\n{RecordJson.Write(UncollectedDonations)}");
    }

    /// <summary>Pays those of the donations that still wait.</summary>
    /// <param name="thankMessage">Null thanks nobody.</param>
    public static void CollectDonations(IEnumerable<DonationModel> collected, string? thankMessage)
    {
        List<int> paid = [];
        using (Prefs.InOneWrite())
        {
            // The copy is needed because Claim removes from the waiting list, which may be the
            // very collection passed in. Only donors whose payment succeeded are thanked.
            foreach (var donation in collected.ToArray())
                if (Wallet.PayOnce(donation.Credits, "DonationReceived", () => Claim(donation), Wallet.ShownByCaller)) paid.Add(donation.id);
            if (thankMessage is not null && paid.Count > 0)
            {
                // The parcel number is stored with the words, so a repeated request carries the
                // same one.
                Record.unsentThanks.Add(new(Guid.NewGuid().ToString("N"), thankMessage, string.Join(',', paid)));
                Record.Save();
            }
        }
        KSGLogger.Log(PrettyPrint.printJSON(Record.donationReceivedFromIds));
        SendThanks();
    }

    /// <summary>What doesn't reach the server goes with the next sync.</summary>
    internal static void SendThanks()
    {
        if (isThanking.Value || Record.unsentThanks is not [var next, ..]) return;
        isThanking.Value = true;
        var body = new Dictionary<string, object?> { ["message"] = next.Message, ["m_ids"] = next.Donors, ["parcel"] = next.Parcel };
        ProfileServerController.DoRequest(JsonRequest.POST, App.Player.id + "/mass_message", body, reply =>
        {
            isThanking.Value = false;
            // After a failure the entry stays first in the queue and nothing is retried here;
            // after a success the next one follows until the queue is empty.
            if (reply is null || !Record.unsentThanks.Remove(next)) return;
            Record.Save();
            SendThanks();
        });
    }

    internal static void Take(JsonDictionary reply, Profiles known)
    {
        var last = reply.getInt("last");
        // A reply that comes twice must not add its amounts twice. Under another player id
        // LastReceived is 0, so numbering starts afresh.
        if (last <= LastReceived) return;
        foreach (var donation in reply.getRecords("uncollected").Select(DonationModel.Read).OfType<DonationModel>())
        {
            // A donor with 0.5 packs waiting who sends 0.25 more has one entry of 0.75.
            UncollectedDonations.AddDonation(donation, additive: true);
            if (!known.TryGetValue(donation.id, out var donor))
            {
                Log.Info("Donations25Manager.SaveUncollectedRewardsAndProfiles:: Failed to back up profile for uncollected donation due to can not find the profile:\n"
                    + $"{RecordJson.Write(donation)}\nwith donorProfiles\n{RecordJson.Write(known.Values.ToList())}");
                // The amount is kept even so; only the profile is missing, or stays the older one.
                continue;
            }
            Record.backupProfiles.RemoveAll(kept => kept.ServerId == donation.id);
            Record.backupProfiles.Add(donor);
        }
        (Record.lastReceived, Record.receivedAs) = (last, App.Player.id);
        SocialManager.Instance.ExpectNewDonors(PlayerMember.Me);
        Handover.Note();
        // Saves only after amounts and number are both set: a number stored without its amounts
        // would stop the server from sending them again.
        App.Player.SaveState(true);
    }

    static bool Claim(DonationModel donation)
    {
        if (!UncollectedDonations.Remove(donation)) return false;
        Record.backupProfiles.RemoveAll(donor => donor.ServerId == donation.id);
        if (!Record.donationReceivedFromIds.Contains(donation.id)) Record.donationReceivedFromIds.Add(donation.id);
        // The count never falls: with 12 stored and 3 ids in the list it stays 12.
        Record.totalDonatedToUser = Math.Max(Record.totalDonatedToUser, Record.donationReceivedFromIds.Count);
        Record.totalDonationsReceived += donation.Credits;
        Record.lifeTimeDonationRecived += donation.Credits;
        return true;
    }
}
