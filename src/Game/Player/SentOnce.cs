namespace Brightwin;

/// <summary>What travels with exactly one flush, and is put back when that flush fails.</summary>
sealed class SentOnce
{
    const string AppUserIdKey = "facebook_app_user_id";
    const string AppUserIdSentKey = "sent_facebook_app_user_id";

    readonly decimal jackpot;
    readonly List<object?> received = Received;
    readonly string appUserId = "";

    /// <summary>Takes note before the record is encoded, which forgets the jackpot.</summary>
    public SentOnce(Player player)
    {
        jackpot = player.id == Player.Unregistered ? -1 : player.Properties.SyncJackpot;
        var known = Prefs.GetString(AppUserIdKey, "default");
        if (known is not ("default" or "sent") && Prefs.GetString(AppUserIdSentKey, "default") == "default") appUserId = known;
    }

    /// <summary>Ids of the awards and notices that have arrived here and that the server still keeps.</summary>
    static List<object?> Received
    {
        get => Json.Deserialize(Prefs.GetString(ReceivedKey, "[]")) as List<object?> ?? [];
        set => Prefs.SetString(ReceivedKey, Json.Serialize(value));
    }

    const string ReceivedKey = "server_received";

    public void AddTo(Dictionary<string, object?> body)
    {
        if (received.Count > 0) body["received"] = received;
        if (appUserId == "") return;
        body["fb_auid"] = appUserId;
        Prefs.SetString(AppUserIdSentKey, "sent");
    }

    /// <summary>The server has forgotten what was confirmed, and so may we.</summary>
    public void Arrived()
    {
        if (received.Count > 0) Received = Received.FindAll(id => !received.Contains(id));
    }

    public void PutBack(Player player)
    {
        if (player.Properties.SyncJackpot == -1) player.Properties.SyncJackpot = jackpot;
        if (appUserId != "") Prefs.SetString(AppUserIdSentKey, "default");
    }

    /// <summary>False when this award or notice came before; one without an id is always new.</summary>
    public static bool IsNew(Dictionary<string, object?> delivery)
    {
        if (delivery.GetValueOrDefault("id") is not { } id) return true;
        var known = Received;
        if (known.Contains(id)) return false;
        known.Add(id);
        Received = known;
        return true;
    }
}
