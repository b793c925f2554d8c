using System.Text.Json.Serialization;

namespace Brightwin;

/// <summary>A player as the profile server describes him.</summary>
public sealed class Profile : EncodableModel
{
    /// <summary>What is kept of a player who has entered none.</summary>
    public const string NoHometown = "Zudedovizu, USA";

    public const int NoClub = -1;

    /// <summary>The member id; 0 until the server has answered.</summary>
    [EncodeToSource("m_id"), JsonPropertyName("m_id")] public int ServerId;
    [EncodeToSource("name"), JsonPropertyName("name")] public string Name = "Player";
    [EncodeToSource("hometown"), JsonPropertyName("hometown")] public string Hometown = NoHometown;
    [EncodeToSource("level"), JsonPropertyName("level")] public int Level = 1;
    [EncodeToSource("vip"), JsonPropertyName("vip")] public int VipLevel;
    [EncodeToSource("abl"), JsonPropertyName("abl")] public int AchievementLevel = 1;
    [EncodeToSource("big_win"), JsonPropertyName("big_win")] public string biggest_win = "0";
    [EncodeToSource("llp"), JsonPropertyName("llp")] public int LifetimeLeaguePoints;
    [EncodeToSource("avatar"), JsonPropertyName("avatar")] public int AvatarId;
    [EncodeToSource("fbid"), JsonPropertyName("fbid")] public string FacebookId = "";
    [EncodeToSource("use_fb"), JsonPropertyName("use_fb")] public bool UseFacebook;

    /// <summary>The game's support.</summary>
    [EncodeToSource("ksg_cs"), JsonPropertyName("ksg_cs")] public bool IsAdmin;
    [EncodeToSource("guild_id"), JsonPropertyName("guild_id")] public int GuildServerId = NoClub;
    [EncodeToSource("u_id"), JsonPropertyName("u_id")] public int UserId;

    public decimal BiggestWin => StoredText.TryDecimal(biggest_win, out var win) ? win : 0;

    /// <summary>Empty until the player has entered one.</summary>
    public string EnteredHometown => Entered(Hometown);

    public static string Entered(string hometown) => hometown == NoHometown ? "" : hometown;

    /// <summary>What the league knows of a player; his records, level and home town are missing.</summary>
    public static Profile Of(GuildMember member) => new()
    {
        ServerId = member.GuildMemberId,
        Name = member.name,
        Hometown = "",
        AvatarId = member.avatarId,
        FacebookId = member.FacebookId ?? "",
        UseFacebook = member.UseFacebook,
        VipLevel = member.vipLevel,
        GuildServerId = member.GuildServerId,
    };

    public override string ToString() => $"[Profile: {RecordJson.Write(this, indent: true)}]";

    /// <summary>Null for what is no record, or one without its id.</summary>
    public static Profile? Read(Dictionary<string, object?>? fields)
    {
        if (fields?.GetValueOrDefault("m_id") is not int) return null;
        var profile = new Profile();
        profile.Decode(fields.Where(entry => entry.Value is not null).ToDictionary(), TemplateModel.Server);
        return profile;
    }
}

/// <summary>Profiles by member id. A record stays the same object, so that whoever holds it sees the newest values.</summary>
public sealed class Profiles : Dictionary<int, Profile>
{
    /// <summary>Answers the record that is held.</summary>
    public Profile AddProfile(Profile profile)
    {
        if (!TryAdd(profile.ServerId, profile)) this[profile.ServerId].Merge(profile);
        return this[profile.ServerId];
    }

    public void RemoveKnownProfile(int memberId) => Remove(memberId);

    /// <summary>Adds a list of the server's, and answers the held records in its order.</summary>
    public List<Profile> Update(IEnumerable<JsonDictionary> records) => [.. records.Select(record => Profile.Read(record.getData())).OfType<Profile>().Select(AddProfile)];
}
