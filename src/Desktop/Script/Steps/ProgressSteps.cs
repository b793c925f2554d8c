using System.Text;
using System.Text.Json.Nodes;

namespace Brightwin.Desktop;

/// <summary>The step that brings a player to the progress of another device.</summary>
static class ProgressSteps
{
    [Step("codes 30 5000000", "writes the codes of another player, who has this level and balance, into the window that restores progress")]
    static string? WriteCodes(DriveRun run, string progress)
    {
        if (progress.Split(' ') is not [var level, var credits]) throw new ArgumentException("codes needs a level and a balance, such as: codes 30 5000000.");
        if (Find.One<RestoreProgressPopUp>() is not { Running: true } window) return "the window that restores progress isn't open";

        using var client = new HttpClient { BaseAddress = new(run.Host.Server.Address) };
        var other = Ask(HttpMethod.Post, "/api/users", "");
        client.DefaultRequestHeaders.Authorization = new("Bearer", (string)other["secret"]!);
        Ask(HttpMethod.Put, $"/api/users/{other["id"]}", $$""" "user":{"level":{{level}},"credits":"{{credits}}"}, """);
        window.supportIdInput.OnChange.Raise((string)other["support"]!);
        window.linkCodeInput.OnChange.Raise((string)other["link_code"]!);
        return null;

        JsonNode Ask(HttpMethod method, string path, string user)
        {
            var body = $$"""{ {{user}} "device":"another","bucket":"A","device_properties":{} }""";
            using var request = new HttpRequestMessage(method, path) { Content = new StringContent(body, Encoding.UTF8, "application/json") };
            using var response = client.Send(request).EnsureSuccessStatusCode();
            return JsonNode.Parse(response.Content.ReadAsStream())!["user"]!;
        }
    }
}
