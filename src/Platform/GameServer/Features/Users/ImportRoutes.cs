/*
 * Lets a player take over another's progress while keeping his own id and secret. Source finds and
 * checks the player to copy from, and Import then replaces the record, has the other features copy
 * their part, and builds the usual user reply. The wrong attempts of the last minute are held in
 * memory only.
 */
using System.Net;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Copies the progress that a support id and a link code name to the player who asks.</summary>
sealed class ImportRoutes : ServerFeature
{
    /// <summary>Counted for all players together, since anybody can register as often as he likes.</summary>
    const int WrongCodesAMinute = 5;

    readonly List<DateTime> wrongCodes = [];

    protected internal override void AddRoutes(RouteTable routes) => routes.Add("POST", "/api/imports", Import);

    JsonObject Import(ServerRequest request)
    {
        request.MustBeFrom(request.Text("user_id", 20));
        // Duration drops the sign, so entries that a clock set back has left over a minute ahead
        // go too.
        wrongCodes.RemoveAll(time => (Now - time).Duration() >= TimeSpan.FromMinutes(1));
        if (wrongCodes.Count >= WrongCodesAMinute) throw new Refusal(HttpStatusCode.TooManyRequests, "Too many wrong codes: wait a minute.");
        if (Source(request) is not { } source)
        {
            wrongCodes.Add(Now);
            return new() { ["success"] = false };
        }

        var player = Server.Players.Keep(request.Player, PlayerFields.Restored(source.Record));
        Server.Feature<Population>().CopyProfile(source, player);
        Server.Feature<SocialRoutes>().CopyBestBalance(source, player);
        Server.Feature<LeagueMemberships>().TakeOver(source, player);
        // Given the source's record, not the player's new one, which carries the mark that
        // Restored adds.
        var reply = Server.Feature<UserRoutes>().Reply(player, request.Secret, source.Record);
        reply["success"] = true;
        reply["old_support_id"] = source.Support;
        return reply;
    }

    ServerPlayer? Source(ServerRequest request)
    {
        var linkCode = request.Text("link_code", 20);
        var companyCode = request.Text("force_valid", 100, required: false);
        // An unknown id, an empty record and a wrong code all end in null, so the reply doesn't
        // tell them apart.
        if (Server.Players.Supported(request.Text("support_id", 20).Trim()) is not { Record.Count: > 0 } source) return null;
        var trusted = companyCode != "" && companyCode == Server.CompanyDeviceCode;
        return trusted || Server.Players.HasLinkCode(source, linkCode) ? source : null;
    }
}
