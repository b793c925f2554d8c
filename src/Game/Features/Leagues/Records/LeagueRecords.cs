using Reply = System.Collections.Generic.Dictionary<string, object?>;

namespace Brightwin;

/// <summary>Reads what the league's replies hold. What is missing, or of another kind, reads as nothing.</summary>
static class LeagueJson
{
    public static decimal Amount(string? text) => StoredText.TryDecimal(text, out var amount) ? amount : 0;

    public static T Read<T>(Reply sent) where T : EncodableModel, new()
    {
        var record = new T();
        record.Decode(sent, TemplateModel.Server);
        return record;
    }

    public static Reply? Part(this Reply reply, string key) => reply.GetValueOrDefault(key) as Reply;

    public static IEnumerable<T> Listed<T>(this Reply reply, string key) => (reply.GetValueOrDefault(key) as List<object?> ?? []).OfType<T>();

    public static IEnumerable<Reply> Listed(this Reply reply, string key) => reply.Listed<Reply>(key);

    public static bool? Flag(this Reply reply, string key) => StoredText.TryFlag(Json.TextOf(reply.GetValueOrDefault(key)), out var flag) ? flag : null;

    public static decimal? Number(this Reply reply, string key) => StoredText.TryDecimal(Json.TextOf(reply.GetValueOrDefault(key)), out var number) ? number : null;

    public static int? Whole(this Reply reply, string key) => reply.Number(key) is { } number and >= int.MinValue and <= int.MaxValue ? (int)number : null;
}

/// <summary>Records by their id, in the order in which they came. One that comes again is merged into the one that is held.</summary>
public abstract class RecordsById<T> : OrderedDictionary<int, T> where T : EncodableModel, new()
{
    public void AddOrMerge(int id, T record)
    {
        if (!TryAdd(id, record)) this[id].Merge(record);
    }

    /// <param name="excludeId">The record of this id is left as it is.</param>
    public void Update(IEnumerable<Reply> list, int excludeId = GuildMember.None)
    {
        foreach (var sent in list)
            if (sent.Whole("id") is { } id && id != excludeId) AddOrMerge(id, LeagueJson.Read<T>(sent));
    }

    public void Refill(IEnumerable<Reply> list)
    {
        Clear();
        Update(list);
    }
}

/// <summary>Clubs by their id.</summary>
public sealed class Guilds : RecordsById<Guild>
{
    public void RemoveKnownGuild(int id) => Remove(id);
}

/// <summary>Members by their id.</summary>
public sealed class GuildMembers : RecordsById<GuildMember>
{
    public static GuildMembers Of(IEnumerable<Reply> list)
    {
        var members = new GuildMembers();
        members.Update(list);
        return members;
    }

    /// <summary>Takes in those who ask to join a club.</summary>
    public void UpdateMembers(IEnumerable<GuildJoinRequest> requests)
    {
        foreach (var request in requests) AddOrMerge(request.sender.GuildMemberId, request.sender);
    }

    public override string ToString() => $"[GuildMembers] {Json.Serialize(Values.ToDictionary(member => member.GuildMemberId.ToString(), object? (member) => member.Encode(TemplateModel.Server)))}";
}
