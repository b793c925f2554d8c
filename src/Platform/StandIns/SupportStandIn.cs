using System.Text.Json.Nodes;

namespace Brightwin.Platform;

/// <summary>Answers the common questions, one a sheet, and takes messages that nobody receives.</summary>
public sealed class SupportStandIn : StandIn
{
    const string Questions = "data/faq";

    string listener = "", metadata = "";

    sealed class Question
    {
        public string section = "", question = "", answer = "";
    }

    protected override string[] Plugins => ["SupportDesk"];

    public void install(string listenerName, string apiKey, string domain, string appId, string settings) => listener = listenerName;

    /// <summary>Whoever writes is known by his device, and has no address.</summary>
    public void login(string identifier, string email) { }

    /// <summary>Nobody answers, so there is nothing unread to tell.</summary>
    public void requestUnreadMessagesCount() { }

    public void registerDeviceToken(string token) { }

    public void onApplicationQuit() => listener = "";

    public void updateMetadata(string json) => metadata = json;

    public void showConversation(string settings)
    {
        Answer(listener, "helpshiftSessionBegan");
        AskForMessage((string?)JsonNode.Parse(settings)?["conversationPrefillText"] ?? "");
    }

    /// <param name="section">Empty for all.</param>
    public void showFAQs(string section)
    {
        var found = RecordJson.Read<List<Question>>(Resources.Load<string>(Questions)!).FindAll(one => section == "" || one.section == section);
        if (found.Count == 0)
        {
            Log.Error($"Expected questions of the section \"{section}\" in {Questions}.json.");
            return;
        }
        Answer(listener, "helpshiftSessionBegan");
        ShowQuestion(found, 0);
    }

    void ShowQuestion(List<Question> all, int index)
    {
        // a way that leads nowhere leaves its place empty, so that the next tap hits the same button
        SheetChoice Turn(string caption, int to) => new(to >= 0 && to < all.Count ? caption : "", () => ShowQuestion(all, to)) { IsUsual = to > index };

        SheetChoice[] turns = all.Count > 1 ? [Turn("Previous", index - 1), Turn("Next", index + 1)] : [];
        StandInSheet.Show(
            all[index].question,
            $"{all[index].answer}\n\n{index + 1} of {all.Count}",
            [.. turns, new("Write", () => AskForMessage("")), new("Close", End)]);
    }

    void AskForMessage(string prefillText) => StandInSheet.Ask(
        "WRITE TO SUPPORT",
        $"{prefillText}\nYour message goes to the outbox in the data folder. Nobody receives it.".Trim(),
        "Your message",
        "Send",
        written => Send($"{prefillText}\n{written}".Trim()),
        End);

    void Send(string message)
    {
        if (message != "") Outbox.Put("support", $"{message}\n\n{metadata}\n");
        End();
    }

    void End() => Answer(listener, "helpshiftSessionEnded");
}
