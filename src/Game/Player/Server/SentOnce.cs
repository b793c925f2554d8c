namespace Brightwin;

/// <summary>What travels with exactly one flush, and is put back when that flush fails.</summary>
sealed class SentOnce(Player player)
{
    const string AppUserIdKey = "facebook_app_user_id";
    const string AppUserIdSentKey = "sent_facebook_app_user_id";
    const string ReceivedKey = "server_received", ConfirmedKey = "server_confirmed";
    const int MostRemembered = 100;

    // an unregistered player's record isn't sent yet, and its jackpot waits with it
    readonly decimal jackpot = ServerSecret.MustRegister ? -1 : player.Properties.SyncJackpot;
    readonly List<object?> received = Received;
    readonly string appUserId = WaitingAppUserId;

    /// <summary>Ids of the awards and notices that have arrived here and that the server still keeps.</summary>
    static List<object?> Received
    {
        get => Ids(ReceivedKey);
        set => Prefs.SetString(ReceivedKey, Json.Serialize(value));
    }

    /// <summary>The latest that it was told of. A server that has lost its last minutes, or was set back, sends them again.</summary>
    static List<object?> Confirmed
    {
        get => Ids(ConfirmedKey);
        set => Prefs.SetString(ConfirmedKey, Json.Serialize(value));
    }

    static string WaitingAppUserId =>
        Prefs.GetString(AppUserIdSentKey, "default") == "default" && Prefs.GetString(AppUserIdKey, "default") is not ("default" or "sent") and var known ? known : "";

    /// <summary>Completes a body that holds the encoded record already.</summary>
    public void AddTo(Dictionary<string, object?> body)
    {
        if (jackpot != -1) player.Properties.SyncJackpot = -1;
        if (received.Count > 0) body["received"] = received;
        if (appUserId == "") return;
        body["fb_auid"] = appUserId;
        Prefs.SetString(AppUserIdSentKey, "sent");
    }

    public void Arrived()
    {
        if (received.Count == 0) return;
        Received = Received.FindAll(id => !received.Contains(id));
        Confirmed = [.. Confirmed.Except(received).Concat(received).TakeLast(MostRemembered)];
    }

    public void PutBack()
    {
        if (player.Properties.SyncJackpot == -1) player.Properties.SyncJackpot = jackpot;
        if (appUserId != "") Prefs.SetString(AppUserIdSentKey, "default");
    }

    /// <summary>False when this award or notice came before; one without an id is always new.</summary>
    public static bool IsNew(Dictionary<string, object?> delivery)
    {
        if (delivery.GetValueOrDefault("id") is not { } id) return true;
        if (!IsId(id))
        {
            Log.Warn($"A delivery of the server can't be confirmed and is left out: {Json.Serialize(delivery)}");
            return false;
        }
        var known = Received;
        if (known.Contains(id)) return false;
        known.Add(id);
        Received = known;
        Handover.Note();
        return !Confirmed.Contains(id);
    }

    static List<object?> Ids(string key) => (Json.Deserialize(Prefs.GetString(key, "[]")) as List<object?> ?? []).FindAll(IsId);

    /// <summary>The server refuses a flush that names anything else.</summary>
    static bool IsId(object? id) => id is int || (id is decimal large && decimal.IsInteger(large));
}
