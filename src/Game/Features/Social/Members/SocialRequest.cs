/*
 * Describes one call to the social server and sends it. SocialManager fills the parameters, has
 * Serialize number and sign them where ShouldSerializeRequest holds, drops the request if a
 * pending one Repeats it, and then calls Execute. Serialize has to come after the signed
 * parameters are in place, because the digest covers their values. When the reply comes,
 * Announcement picks the notification to post.
 */
using System.Security.Cryptography;
using System.Text;

namespace Brightwin;

public enum SocialAction { GET, UPDATE, DELETE, CREATE }

/// <summary>Named like the paths of the social server.</summary>
public enum SocialObject { profile, follows, wall_posts, blocks, online, donations, new_player_gifts, reset }

/// <summary>
/// InvalidRequest means a reply that carries "success" without it being true; NoReachable means a
/// reply with no "success" at all.
/// </summary>
public enum SRequestStatus { InvalidRequest, Success, NoReachable }

/// <summary>One request to the social server: what is asked, and about whom.</summary>
public sealed record SocialRequest(SocialAction action, SocialObject socialObject, string MemberId, Dictionary<string, object?> RequestParams)
{
    const string SocialUrl = "/api/social/";

    /// <summary>The notification that tells of its end.</summary>
    public string Announcement => socialObject switch
    {
        SocialObject.follows => SocialManager.OnFollowsResponse,
        SocialObject.wall_posts => SocialManager.OnWallPostResponse,
        SocialObject.blocks => SocialManager.OnBlockedResponse,
        SocialObject.online => SocialManager.OnOnlineResponse,
        SocialObject.donations => SocialManager.OnDonationsResponse,
        SocialObject.new_player_gifts => SocialManager.OnNewPlayerGiftsResponse,
        _ => SocialManager.OnProfileResponse,
    };

    public bool ShouldSerializeRequest => socialObject != SocialObject.online && (action, socialObject) != (SocialAction.CREATE, SocialObject.profile);

    /// <summary>It is answered with a member's page, and changes nothing.</summary>
    public bool AsksForPage => socialObject == SocialObject.profile || (action, socialObject) == (SocialAction.GET, SocialObject.donations);

    /// <summary>The post that it is about; 1 for all else.</summary>
    public int Timestamp => RequestParams.GetValueOrDefault("timestamp") as int? ?? 1;

    public override string ToString() => $"[SocialRequest action={action} socialObject={socialObject} memberId={MemberId}]";

    /// <summary>Gives the request its number, and the digest of its values.</summary>
    public void Serialize(int number)
    {
        RequestParams.TryAdd("ser", number);
        // Ordinal key order makes the digest independent of insertion order: membership_id "ab",
        // ser 7 and user_id "42" are hashed as "ab742". "fields" stays out, as SocialManager adds
        // it to profile requests only after this step.
        var values = RequestParams.Where(entry => entry.Key is not ("fields" or "hsh")).OrderBy(entry => entry.Key, StringComparer.Ordinal);
        RequestParams["hsh"] = Md5Sum(string.Concat(values.Select(entry => Json.TextOf(entry.Value))));
    }

    /// <summary>
    /// Other parameters don't count, so a second message to the same wall repeats the first while
    /// that is pending.
    /// </summary>
    public bool Repeats(SocialRequest other) =>
        (action, socialObject, MemberId) == (other.action, other.socialObject, other.MemberId) && Timestamp == other.Timestamp;

    public void Execute(JsonApiRequester server, Action<string, Dictionary<string, object?>?> answered)
    {
        var path = SocialUrl + socialObject;
        if (action == SocialAction.GET) server.DoGet(path, answered, getParams: RequestParams);
        else if (action == SocialAction.DELETE) server.DoDelete($"{path}/{Timestamp}", answered, deleteParams: RequestParams);
        else if (action == SocialAction.UPDATE && socialObject is SocialObject.profile or SocialObject.reset) server.DoPut(path, RequestParams, answered);
        else server.DoPost(path, RequestParams, answered);
    }

    static string Md5Sum(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
