using System.Collections.ObjectModel;
using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>The figures of the donations between the player and one other, in first credit packs.</summary>
public sealed class DonationModel : EncodableModel
{
    [EncodeToSource("m_id"), JsonPropertyName("m_id")] public int id;

    /// <summary>What the player has given him this month; of a received donation, what its deliveries have said of all that he has given.</summary>
    [EncodeToSource("total")] public decimal total;

    /// <summary>What waits to be collected.</summary>
    [EncodeToSource("donation")] public decimal donation;

    [JsonIgnore] public decimal Credits => Donations25Manager.ToCredits(donation);

    /// <summary>Null without an id; an amount that can't be read counts as 0.</summary>
    public static DonationModel? Read(JsonDictionary? record)
    {
        if (record?.getData().GetValueOrDefault("m_id") is not int) return null;
        var read = new DonationModel();
        read.Decode(record.getData(), TemplateModel.Server);
        (read.total, read.donation) = (Math.Max(read.total, 0), Math.Max(read.donation, 0));
        return read;
    }
}

/// <summary>Donation figures by member id, in the order in which they came.</summary>
public sealed class Donations : KeyedCollection<int, DonationModel>
{
    /// <param name="additive">The amounts are added to those that are held, in place of replacing them.</param>
    public void AddDonation(DonationModel toAdd, bool additive = false)
    {
        if (!TryGetValue(toAdd.id, out var kept)) Add(toAdd);
        else if (additive) (kept.total, kept.donation) = (kept.total + toAdd.total, kept.donation + toAdd.donation);
        else (kept.total, kept.donation) = (toAdd.total, toAdd.donation);
    }

    /// <summary>Becomes a list of the reply, if that has it.</summary>
    public void Update(JsonDictionary reply, string key)
    {
        if (reply.getList(key) is null) return;
        Clear();
        foreach (var record in reply.getRecords(key).Select(DonationModel.Read).OfType<DonationModel>()) AddDonation(record);
    }

    protected override int GetKeyForItem(DonationModel item) => item.id;
}

/// <summary>A share of a win that is taken from the balance, and that the server hasn't confirmed yet.</summary>
/// <param name="Number">Lets the server count it once, however often it is sent.</param>
/// <param name="Donation">In first credit packs.</param>
/// <param name="VipLevel">The player's as it was taken: the limit follows from that, also when a boost has ended since.</param>
public sealed record PendingDonation(int Number, int TargetId, decimal Credits, decimal Donation, string Relation, int VipLevel);

/// <summary>Words for those whose donations the player has collected, which the server hasn't confirmed yet.</summary>
/// <param name="Parcel">Lets the server pass them on once, however often they are sent.</param>
/// <param name="Donors">Their member ids, with commas between them.</param>
public sealed record DonationThanks(string Parcel, string Message, string Donors);

/// <summary>All credits that are on their way from or to the player. They reach the disk together with his balance.</summary>
public sealed class DonationRecord : StoredRecord<DonationRecord>
{
    [Stored("pp_received_donation")] public bool ReceivedNewbDonation;
    [Stored("pp_num_donations_collected", AsText = true)] public int NumDonationsCollected;

    [Stored("donor_target_id")] public int targetId = ADonationsHandler.Nobody;
    [Stored("donor_target_vipLevel")] public int targetVipLevel = 1;
    [Stored("donor_target_profile")] public Profile? targetProfile;

    /// <summary>Credits taken from a round of free spins that can still be replayed.</summary>
    [Stored("donation_held_back")] public decimal pendingDonationToPlayer;
    [Stored("donation_held_back_vip")] public int pendingVipLevel;
    [Stored("donation_queue")] public List<PendingDonation> pendingDonationList = [];

    /// <summary>Tells this device's numbers from those of the player's others.</summary>
    [Stored("donation_book")] public string book = Guid.NewGuid().ToString("N");
    [Stored("donation_last_sent")] public int lastNumber;

    [Stored("pp_uncollected_donation")] public Donations uncollectedDonations = [];
    [Stored("pp_uncllctd_dnr_prfl")] public List<Profile> backupProfiles = [];

    /// <summary>The server's number of the last donation that has arrived, and under which id it knew the player then.</summary>
    [Stored("donation_last_received")] public int lastReceived;
    [Stored("donation_received_as")] public string receivedAs = "";

    [Stored("donation_thanks")] public List<DonationThanks> unsentThanks = [];

    [Stored("donation_received_ids")] public List<int> donationReceivedFromIds = [];
    [Stored("donor_to_ids")] public List<int> donatedToUserIds = [];
    [Stored("LifeTimeDonationRecived")] public decimal lifeTimeDonationRecived;

    [Stored("totalDonRec")] public decimal totalDonationsReceived;
    [Stored("totalDonSent")] public decimal totalDonationsSent;
    [Stored("totalDonToUsr")] public int totalDonatedToUser;
    [Stored("totalUsrDonTo")] public int totalUserDonatedTo;

    internal static void AddTotals(Player player, Dictionary<string, object?> facts)
    {
        facts["total_donations_received_over_time"] = Current.totalDonationsReceived;
        facts["total_donations_sent_over_time"] = Current.totalDonationsSent;
        facts["total_people_who_donated_to_this_user"] = Current.totalDonatedToUser;
        facts["total_people_user_donated_to"] = Current.totalUserDonatedTo;
    }
}
