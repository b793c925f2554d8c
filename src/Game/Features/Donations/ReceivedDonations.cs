namespace Brightwin;

/// <summary>What others have donated to the player. It is kept on the device from its arrival until he collects it.</summary>
public static class ReceivedDonations
{
    public static Donations UncollectedDonations => Record.uncollectedDonations;

    /// <summary>The server sends a donation until it hears this number, or a later one.</summary>
    internal static int LastReceived => Record.receivedAs == App.Player.id ? Record.lastReceived : 0;

    static DonationRecord Record => DonationRecord.Current;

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
            foreach (var donation in collected.ToArray())
                if (Wallet.PayOnce(donation.Credits, "DonationReceived", () => Claim(donation), Wallet.ShownByCaller)) paid.Add(donation.id);
        }
        KSGLogger.Log(PrettyPrint.printJSON(Record.donationReceivedFromIds));
        if (thankMessage is null || paid.Count == 0) return;
        ProfileServerController.DoRequest(
            JsonRequest.POST, App.Player.id + "/mass_message", new() { ["message"] = thankMessage, ["m_ids"] = string.Join(',', paid) }, null);
    }

    internal static void Take(JsonDictionary reply, Profiles known)
    {
        var last = reply.getInt("last");
        if (last <= LastReceived) return;
        foreach (var donation in reply.getRecords("uncollected").Select(DonationModel.Read).OfType<DonationModel>())
        {
            UncollectedDonations.AddDonation(donation, additive: true);
            if (!known.TryGetValue(donation.id, out var donor))
            {
                Log.Info("Donations25Manager.SaveUncollectedRewardsAndProfiles:: Failed to back up profile for uncollected donation due to can not find the profile:\n"
                    + $"{RecordJson.Write(donation)}\nwith donorProfiles\n{RecordJson.Write(known.Values.ToList())}");
                continue;
            }
            Record.backupProfiles.RemoveAll(kept => kept.ServerId == donation.id);
            Record.backupProfiles.Add(donor);
        }
        (Record.lastReceived, Record.receivedAs) = (last, App.Player.id);
        SocialManager.Instance.ExpectNewDonors(PlayerMember.Me);
        Handover.Note();
        App.Player.SaveState(true);
    }

    static bool Claim(DonationModel donation)
    {
        if (!UncollectedDonations.Remove(donation)) return false;
        Record.backupProfiles.RemoveAll(donor => donor.ServerId == donation.id);
        if (!Record.donationReceivedFromIds.Contains(donation.id)) Record.donationReceivedFromIds.Add(donation.id);
        Record.totalDonatedToUser = Math.Max(Record.totalDonatedToUser, Record.donationReceivedFromIds.Count);
        Record.totalDonationsReceived += donation.Credits;
        Record.lifeTimeDonationRecived += donation.Credits;
        return true;
    }
}
