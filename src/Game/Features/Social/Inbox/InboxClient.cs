namespace Brightwin;

/// <summary>Up to which message the player has read each conversation.</summary>
public sealed class ConversationReadTimes : StoredRecord<ConversationReadTimes>
{
    /// <summary>Ticks of the server's clock, by the other's member id.</summary>
    [Stored("convo_read_times")] public Dictionary<int, long> ticks = [];
}

/// <summary>The player's conversations: their previews, their messages, and what is unread.</summary>
public sealed class InboxClient(ProfileServerController profiles)
{
    public const string CONVERSATION_UPDATE_NOTIFICATION = "OnConversationUpdateRecieved", HEADLINES_UPDATE_NOTIFICATION = "OnHeadlinesUpdateRecieved";

    readonly Dictionary<int, List<Message>> myConversations = [];
    readonly LatestReply toldOfPreviews = new();
    Dictionary<int, Message> previews = [];

    /// <summary>So many conversations without a waiting gift are listed.</summary>
    int InboxSizeLimit = 25;

    /// <summary>They may have come before the player blocked somebody.</summary>
    IEnumerable<KeyValuePair<int, Message>> Visible => previews.Where(entry => IsVisible(entry.Key));

    static string Address => App.Player.id + "/inbox/";

    static InboxGifts Gifts => InboxGifts.Current;

    /// <summary>The conversations to list with the other's id, the newest first.</summary>
    public List<(int Other, Message Preview)> Listed
    {
        get
        {
            var ordinary = 0;
            return [.. Visible.OrderByDescending(entry => entry.Value.Timestamp)
                .Where(entry => entry.Value is { IsGift: true, Claimed: false } || HasGiftFrom(entry.Key) || (!entry.Value.Expired && ordinary++ < InboxSizeLimit))
                .Select(entry => (entry.Key, entry.Value))];
        }
    }

    /// <summary>Unread conversations, of those that are listed, and waiting gifts together.</summary>
    public int GetUnreadConversationCount() => Listed.Count(talk => !talk.Preview.Expired && MessageIsUnread(talk.Preview)) + Gifts.Waiting.Count(gift => IsVisible(gift.SenderId));

    public bool NewMessageFromSender(int memberId) => HasGiftFrom(memberId) || (previews.TryGetValue(memberId, out var preview) && MessageIsUnread(preview));

    /// <summary>One that waits for a tap.</summary>
    public static bool HasGiftFrom(int memberId) => Gifts.Waiting.Any(gift => gift.SenderId == memberId);

    /// <summary>Null while none has been received.</summary>
    public List<Message>? KnownConversation(int memberId) => myConversations.GetValueOrDefault(memberId);

    /// <param name="done">Is told whether the previews have come.</param>
    public void GetHeadlines(Action<bool>? done = null)
    {
        var request = LatestReply.Ask();
        ProfileServerController.DoRequest(JsonRequest.GET, Address, null, reply =>
        {
            var hasCome = reply?.getList("headlines") is not null;
            if (hasCome && !toldOfPreviews.Takes(request))
            {
                // a conversation has brought a later message since
                GetHeadlines(done);
                return;
            }
            if (hasCome) TakeHeadlines(reply!);
            else if (reply?.getData().ContainsKey("headlines") == true)
            {
                previews = [];
                Log.Error("ProfileServerController.GetHeadlines request response: headlines is null! Aborting, but this is probably not good.");
            }
            done?.Invoke(hasCome);
        });
    }

    public void GetConversation(int memberId, Action<bool> done) =>
        ProfileServerController.DoRequest(JsonRequest.GET, Address, new() { ["m_id"] = memberId }, reply => done(ProcessConversation(reply)));

    /// <param name="done">Is told whether the message has arrived. When the answer is lost, the conversation tells.</param>
    public void SendPrivateMessage(int memberId, string text, Action<bool> done)
    {
        var before = KnownConversation(memberId);
        ProfileServerController.DoRequest(JsonRequest.POST, Address, new() { ["m_id"] = memberId, ["message"] = text }, reply =>
        {
            if (ProcessConversation(reply)) done(true);
            else GetConversation(memberId, _ => done(before is not null && TimesWritten(KnownConversation(memberId)!) > TimesWritten(before)));
        });

        int TimesWritten(List<Message> talk) => talk.Count(message => message.IsMine && message.MessageText == text);
    }

    static bool IsVisible(int memberId) => SocialManager.Instance.IsVisiblePlayer(Json.TextOf(memberId));

    static bool MessageIsUnread(Message message) =>
        !message.IsMine && message.Timestamp.Ticks > ConversationReadTimes.Current.ticks.GetValueOrDefault(message.SenderId);

    void TakeHeadlines(JsonDictionary reply)
    {
        previews = [];
        // without the list itself, which holds the player's messages
        if (reply.getList("headlines")!.Exists(entry => entry is not Dictionary<string, object?>))
            Log.Error("ProfileServerController.GetHeadlines request response: Found a null headlines json! Skipping this headline, but this is probably not good.");
        foreach (var headline in reply.getRecords("headlines"))
        {
            if (Profile.Read(headline.getDictionary("profile")) is not { } other) continue;
            profiles.KnownProfiles.AddProfile(other);
            if (Message.Read(new(headline.getDictionary("message"))) is not { } message) continue;
            if (message.IsGift && !PlayerProfileWindow.CanShowProfileWindow) Gifts.Receive(message, atOnce: true);
            else previews[other.ServerId] = message;
        }
        // those that came while the player still had an inbox
        if (!PlayerProfileWindow.CanShowProfileWindow) Gifts.CollectAllAwards([.. Gifts.Waiting]);
        if (reply.getInt("limit") is var limit and > 0) InboxSizeLimit = limit;
        NotificationCenter.Post(HEADLINES_UPDATE_NOTIFICATION, ProfilesManager.Instance);
    }

    bool ProcessConversation(JsonDictionary? reply)
    {
        if (reply?.getList("messages") is null || !reply.Contains("m_id")) return false;
        var other = reply.getInt("m_id");
        List<Message> talk = [.. reply.getRecords("messages").Concat(reply.getRecords("awards")).Select(Message.Read).OfType<Message>()
            .Where(message => !message.Expired).OrderBy(message => message.Timestamp)];
        foreach (var message in talk.Where(message => message.SenderId == other)) Gifts.Receive(message, atOnce: false);

        // a reply that a later one has overtaken must not take messages away
        if (KnownConversation(other) is [.., { Expired: false } known] && (talk.Count == 0 || known.Timestamp > talk[^1].Timestamp)) return true;
        myConversations[other] = talk;
        if (talk.Count > 0) MarkRead(other, talk[^1]);
        NotificationCenter.Post(CONVERSATION_UPDATE_NOTIFICATION, ProfilesManager.Instance);
        return true;
    }

    void MarkRead(int other, Message latest)
    {
        previews[other] = latest;
        toldOfPreviews.Change();
        ConversationReadTimes.Current.ticks[other] = latest.Timestamp.Ticks;
        ConversationReadTimes.Current.Save();
    }
}
