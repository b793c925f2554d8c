/*
 * Creates a second player on the game's server and uses the two codes of that player to restore
 * progress. WriteCodes puts them into the open window, while Restore passes them straight to the
 * save game manager. Both get them from CodesOfAnother, which speaks to the server over HTTP with
 * a client of its own, apart from the game's requests.
 */
using System.Text;
using System.Text.Json.Nodes;
using Brightwin.Platform;

namespace Brightwin.Desktop;

/// <summary>The steps that bring a player to the progress of another device.</summary>
static class ProgressSteps
{
    [Step("codes 30 5000000", "writes the codes of another player, who has this level and balance, into the window that restores progress")]
    static string? WriteCodes(DriveRun run, string progress)
    {
        if (Find.One<RestoreProgressPopUp>() is not { Running: true } window) return "the window that restores progress isn't open";
        var (support, link) = CodesOfAnother(run, progress);
        // Raises the fields' change events, so that the window takes the codes through its own
        // handlers.
        window.supportIdInput.OnChange.Raise(support);
        window.linkCodeInput.OnChange.Raise(link);
        return null;
    }

    [Step("restore 30 5000000", "restores the progress of another player, who has this level and balance, as that window does")]
    static string? Restore(DriveRun run, string progress)
    {
        // The codes come from real requests to this server, which must answer normally for them.
        if (run.Host.Server.Mood != ServerMood.Normal) return "the server can't tell the codes";
        var (support, link) = CodesOfAnother(run, progress);
        SaveGameManager.Instance.Restore(support, link);
        return null;
    }

    static (string Support, string Link) CodesOfAnother(DriveRun run, string progress)
    {
        if (progress.Split(' ') is not [var level, var credits]) throw new ArgumentException("Expected a level and a balance, such as: 30 5000000.");

        using var client = new HttpClient { BaseAddress = new(run.Host.Server.Address) };
        // The user has to be created first: the reply brings the id and the credential that the
        // second request needs.
        var other = Ask(HttpMethod.Post, "/api/users", "");
        client.DefaultRequestHeaders.Authorization = new("Bearer", (string)other["secret"]!);
        // The fragment ends with a comma because Ask puts it before the other properties; the
        // empty one above leaves the body valid as well. The level goes in as a number, the
        // credits as a string.
        Ask(HttpMethod.Put, $"/api/users/{other["id"]}", $$""" "user":{"level":{{level}},"credits":"{{credits}}"}, """);
        return ((string)other["support"]!, (string)other["link_code"]!);

        JsonNode Ask(HttpMethod method, string path, string user)
        {
            var body = $$"""{ {{user}} "device":"another","bucket":"A","device_properties":{} }""";
            using var request = new HttpRequestMessage(method, path) { Content = new StringContent(body, Encoding.UTF8, "application/json") };
            // Any status but success throws, so a refused request ends the step with an exception,
            // not a message.
            using var response = client.Send(request).EnsureSuccessStatusCode();
            return JsonNode.Parse(response.Content.ReadAsStream())!["user"]!;
        }
    }
}
