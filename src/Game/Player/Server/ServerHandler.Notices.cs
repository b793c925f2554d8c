namespace Brightwin;

public sealed partial class ServerHandler
{
    const string missed_msgs_key = "missed_messages";

    static readonly PerGame<List<MessageParams>> _ParsedMessages = new(() => []);

    /// <summary>The server's notices that the player has not dismissed yet, oldest first.</summary>
    public static IReadOnlyList<MessageParams> ParsedMessages => _ParsedMessages.Value;

    /// <summary>Forgets the first notice: the player has dismissed it.</summary>
    public static void PopFirstMessage()
    {
        if (_ParsedMessages.Value.Count > 0) _ParsedMessages.Value.RemoveAt(0);
        StoreNotices();
    }

    /// <summary>Forgets notices whose text this game doesn't have. Another version has stored them, or the server is of another age.</summary>
    public static void ForgetWordlessMessages()
    {
        if (_ParsedMessages.Value.RemoveAll(notice => notice.Localize && Localization.TextOrNone(notice.Message) is null) > 0) StoreNotices();
    }

    static void AddNotice(MessageParams notice)
    {
        _ParsedMessages.Value.Add(notice);
        StoreNotices();
    }

    static void LoadNotices() => _ParsedMessages.Value = [.. StoredList(missed_msgs_key).Select(ReadNotice)];

    internal static void ProcessMessages(List<Dictionary<string, object?>> notices)
    {
        if (notices.Count == 0) return;
        _ParsedMessages.Value.AddRange(notices.Select(ReadNotice));
        StoreNotices();
    }

    /// <summary>A notice whose buttons can't be read gets the OK button.</summary>
    static MessageParams ReadNotice(Dictionary<string, object?> notice)
    {
        var read = new JsonDictionary(notice);
        var prompt = Enum.TryParse<PromptType>(read.getString("ack"), out var known) && Enum.IsDefined(known) ? known : PromptType.OK;
        return new(read.getString("msg")!, prompt, read.getBool("loc"));
    }

    static void StoreNotices()
    {
        var list = _ParsedMessages.Value.ConvertAll(notice => new Dictionary<string, object?>
        {
            ["msg"] = notice.Message, ["ack"] = notice.Prompt.ToString(), ["loc"] = notice.Localize,
        });
        Prefs.SetString(missed_msgs_key, Json.Serialize(list));
        PrefsSerializationManager.SavePlayerPrefs();
    }
}
