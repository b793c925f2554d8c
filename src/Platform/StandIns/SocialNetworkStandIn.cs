using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>An account that a pretend sign-in has made on this device.</summary>
public sealed class PretendAccount
{
    const int LongestName = 30, IdLength = 15;

    public string id = "", name = "";

    /// <summary>Asks for a name and gives the account its id.</summary>
    internal static void SignIn(DeviceFile<PretendAccount> file, string service, Action<bool> done) => StandInSheet.Ask(
        "PRETEND SIGN-IN",
        $"Any name will do for {service}. No password is asked for and nothing leaves this machine.",
        "Your name",
        "Sign in",
        written =>
        {
            if (file.Value.id == "") file.Value.id = RandomNumberGenerator.GetString("123456789", IdLength);
            file.Value.name = string.Concat(written.Trim().EnumerateRunes().Take(LongestName));
            file.Save();
            done(true);
        },
        () => done(false));
}

/// <summary>How the social network answers, for scripts and tests.</summary>
public enum SocialNetworkMood
{
    Normal,

    /// <summary>It lets the player sign in, and then tells nothing about him or his friends.</summary>
    Failing,
}

/// <summary>The social network: a sign-in that brings eight simulated friends, posts for the outbox, and events for the analytics file.</summary>
public sealed class SocialNetworkStandIn : StandIn
{
    const int PageLikes = 48_213;

    string listener = "";

    DeviceFile<PretendAccount> Account => field ??= new("social-network");

    protected override string[] Plugins => ["FacebookPlugin"];

    public SocialNetworkMood Mood { get; set; }

    /// <summary>True tells the game that the plugin is there.</summary>
    public bool init(string listenerName)
    {
        Answer(listener = listenerName, "InitComplete");
        return true;
    }

    /// <param name="message">Gets each link that waits.</param>
    public void getAppLink(string message)
    {
        while (Of<DeeplinkStandIn>().TakeAppLink() is { } address) Answer(listener, message, new JsonObject { ["target_url"] = address }.ToJsonString());
    }

    /// <summary>Empty while nobody is signed in.</summary>
    public string userId() => Account.Value.id;

    public string accessToken() => "pretend-" + userId();

    public void logIn(string permissions) => PretendAccount.SignIn(Account, "the social network", signedIn =>
    {
        if (signedIn) Answer("NativeCallbacks", "OnFacebookRequestAppUserId", userId());
        Answer(listener, "LoginComplete", signedIn ? "" : "cancelled");
    });

    /// <param name="message">Gets the answer.</param>
    public void graph(string path, string message) => Answer(listener, message, Reply(path).ToJsonString());

    public void feed(string toId, string link) => StandInSheet.Show(
        "PRETEND POST",
        "A post to your friend goes to the outbox in the data folder. Nobody receives it.",
        new("Post", () => Answer(listener, "FeedComplete", Outbox.Put("feed", $"{toId}\n{link}") ? """{"posted":true}""" : "{}")),
        new("Cancel", () => Answer(listener, "FeedComplete", "{}")));

    public void share(string link, string title, string text) => StandInSheet.Show(
        "PRETEND POST",
        "A post to all your friends goes to the outbox in the data folder. Nobody receives it.",
        new("Post", () => Outbox.Put("share", $"{title}\n{text}\n{link}")),
        new("Cancel"));

    public void invite(string receiver, string text) => StandInSheet.Ask(
        "PRETEND INVITATION",
        "It goes to the outbox in the data folder. Nobody receives it.",
        "Names, with commas between them",
        "Invite",
        written =>
        {
            var count = written.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Length;
            if (count > 0 && !Outbox.Put("invitation", $"{written}\n{text}")) return;
            Answer(receiver, "inviteResult", (count > 0 ? new JsonObject { ["sms"] = 0, ["email"] = count } : new() { ["no_contacts"] = true }).ToJsonString());
        });

    public void logAppEvent(string name, string value, string json)
    {
        var line = AnalyticsFile.Line("social", name, JsonNode.Parse(json));
        line["value"] = value;
        AnalyticsFile.Append(line);
    }

    public void logPurchase(string amount, string currency, string json)
    {
        var line = AnalyticsFile.Line("social", "purchase", JsonNode.Parse(json));
        (line["amount"], line["currency"]) = (amount, currency);
        AnalyticsFile.Append(line);
    }

    JsonObject Reply(string path) =>
        Mood == SocialNetworkMood.Failing ? new() { ["error"] = "The pretend network doesn't answer." } : path == "/me/friends" ? Friends() : path.EndsWith("fan_count", StringComparison.Ordinal) ? new() { ["fan_count"] = PageLikes } : BasicInfo();

    static JsonObject Friends() => new() { ["data"] = new JsonArray([.. SimulatedMembers.NetworkIds.Select(id => new JsonObject { ["id"] = id })]) };

    JsonObject BasicInfo()
    {
        var names = Account.Value.name.Split(' ', 2, StringSplitOptions.TrimEntries);
        return new()
        {
            ["first_name"] = names[0],
            ["last_name"] = names.ElementAtOrDefault(1) ?? "",
            ["picture"] = new JsonObject { ["data"] = new JsonObject { ["is_silhouette"] = false } },
        };
    }
}

/// <summary>The sign-in with the device's own account.</summary>
public sealed class PlatformSignInStandIn : StandIn
{
    DeviceFile<PretendAccount> Account => field ??= new("platform-account");

    protected override string[] Plugins => ["SignInWithApple"];

    public void logIn(string receiver) => PretendAccount.SignIn(Account, "the device's account", signedIn =>
    {
        var user = new JsonObject { ["userId"] = Account.Value.id, ["displayName"] = Account.Value.name, ["email"] = "player@brightwin.example" };
        if (signedIn) Answer(receiver, "OnLogin", user.ToJsonString());
        else Answer(receiver, "OnError", "cancelled");
    });

    /// <summary>The player takes the account from the game, in the settings of his device. The game hears of it when it asks.</summary>
    public void Revoke()
    {
        Account.Value.id = "";
        Account.Save();
    }

    public void getCredentialState(string receiver, string userId) => Answer(receiver, "OnCredentialState", userId == Account.Value.id ? "Authorized" : "NotFound");
}
