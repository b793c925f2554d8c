namespace Brightwin;

/// <summary>
/// Keeps the player's record in step with the game server. One flush is under way at a time; another one asked for
/// meanwhile is dropped, and nothing is repeated: the next occasion sends again.
/// </summary>
public sealed partial class ServerHandler : DefaultHandler<ServerHandler>
{
    public const string ONSERVERRESPONDED = "OnServerResponded";
    public const string ONSERVERFAILED = "OnServerFailed";
    public const string ONSERVERIMPORTASKED = "OnServerImportAsked";
    public const string ONSERVERIMPORTRESPONDED = "OnServerImportResponded";
    public const string ONSERVERIMPORTFAILED = "OnServerImportFailed";

    /// <summary>The kind of copy that <see cref="SendServerUpdate"/> knows.</summary>
    public const int PlayerCopy = 1;

    const int Timeout = 10;
    const string Users = "/api/users";

    /// <summary>Where a device of the maker keeps the code that restores any progress without its link code.</summary>
    const string CompanyCodeKey = "company_device_code";

    const string WelcomedKey = "server_welcomed";

    /// <summary>Counts the resets until the server has taken the record of the latest one in place of its own.</summary>
    const string ResetKey = "server_reset";

    /// <summary>The progress of another player has taken the place of this one's.</summary>
    internal static readonly StepTable<ServerHandler, Player> playerReplaced = new("another player's progress is restored");

    static readonly PerGame<bool> initialized = new(false);
    static readonly PerGame<ServerOffset> serverOffset = new(() => new());

    /// <summary>The latest reply was to a registration: a server that refuses its own secret is not asked again at once.</summary>
    static readonly PerGame<bool> justRegistered = new(false);

    /// <summary>Other progresses on their way: this one, sent now, would count as played on further and undo them.</summary>
    static readonly PerGame<int> imports = new(0);

    /// <summary>With two progresses asked for, the later one stays, as on the server: its answer may have overtaken the other's.</summary>
    static readonly PerGame<LatestReply> restored = new(() => new());

    /// <summary>A second registration would make another player, to whom the welcome of the first doesn't come.</summary>
    static readonly PerGame<bool> isRegistering = new(false);

    bool inRequest;

    /// <summary>The server's clock, as far as it has told; UTC.</summary>
    public static DateTime serverTime => DateTimeCheat.UtcNow + serverOffset.Value.Ahead;

    public bool IsFlushing => inRequest;

    /// <summary>What is bought now would go with this progress: it waits for the other one.</summary>
    public static bool IsImporting => imports.Value > 0;

    /// <summary>The server may still tell of the player as he was before a reset.</summary>
    public static bool OwesReset => Prefs.HasKey(ResetKey);

    internal static void OweReset() => Prefs.SetInt(ResetKey, Prefs.GetInt(ResetKey) + 1);

    protected override void AwakeLogic()
    {
        if (initialized.Value) return;
        initialized.Value = true;
        LoadAwards();
        LoadNotices();
    }

    /// <summary>For whoever tells the player that no server answers: until it knows him it answers nothing else, and the connection may have come since.</summary>
    public static void RegisterNow()
    {
        if (ServerSecret.MustRegister) Instance.RequestDataFlush();
    }

    /// <summary>Sends the player's record and merges the reply.</summary>
    /// <param name="immediate">Sends only: the reply is not merged.</param>
    /// <param name="reset">The server takes the record whatever it holds itself. It is told again until it has answered.</param>
    public void RequestDataFlush(bool immediate = false, bool reset = false)
    {
        if (reset) OweReset();
        var player = App.Player;
        if (App.ApiRequester is not { Reachable: true } api || inRequest || IsImporting || player.uuid == DeviceIdPlugin.UNIDENTIFIABLE_ANDROID_DEVICE) return;
        var isNew = ServerSecret.MustRegister;
        if (!Handover.IsSafe() || (isNew && isRegistering.Value)) return;

        var once = new SentOnce(player);
        var body = new Dictionary<string, object?>();
        if (immediate) body["no_update"] = true;
        var resets = Prefs.GetInt(ResetKey);
        if (resets > 0) body["hard_reset"] = true;
        if (player.WantsLostRecord) body["record_lost"] = true;
        body["versions"] = App.Storage?.EncodeInitialVersions();
        if (isNew) body["device"] = player.uuid;
        else body["user"] = InjectAdditionalPlayerData(player.Encode());
        body["bucket"] = player.playerBucket;
        body["device_properties"] = Player.GetDeviceProperties();
        body["ps_knobs"] = true;
        // a server that has lost its records would else welcome him again, with a gift
        if (Prefs.GetInt(WelcomedKey) == 1) body["welcomed"] = true;
        if (!isNew) body["_method"] = JsonRequest.PUT;
        once.AddTo(body);

        inRequest = !immediate;
        if (isNew) isRegistering.Value = true;
        var asked = DateTimeCheat.UtcNow;
        JsonRequest? request = null;
        void Finish(string url, Dictionary<string, object?>? reply)
        {
            if (isNew) isRegistering.Value = false;
            if (IsUserReply(reply)) once.Arrived();
            else once.PutBack();
            if (IsUserReply(reply) && Prefs.GetInt(ResetKey) == resets) Prefs.DeleteKey(ResetKey);
            if (immediate) return;
            if (request!.SecretRefused && request.Secret == ServerSecret.Value && !justRegistered.Value) RegisterAgain();
            else OnRequestResponse(url, reply, asked);
        }
        request = isNew ? api.DoPost(Users, body, Finish, Timeout) : api.DoPut($"{Users}/{player.id}", body, Finish, Timeout);
    }

    /// <summary>Leaves a copy of a record with the server, for its staff to look into. The player's is the only kind.</summary>
    public void SendServerUpdate(int tipo)
    {
        if (tipo != PlayerCopy) return;
        var body = new Dictionary<string, object?> { ["type"] = "player", ["user_id"] = App.Player.id, ["data"] = Json.Serialize(App.Player.Encode()) };
        App.ApiRequester?.PostInTurn("/api/blobs", body, Timeout);
    }

    /// <summary>The server has lost the player, who goes on with the record of this device under a new id.</summary>
    void RegisterAgain()
    {
        inRequest = false;
        ServerSecret.Value = "";
        Instance.RequestDataFlush();
    }

    /// <summary>Asks for the progress of another device. The answer comes as a notification.</summary>
    public void importProgress(string supportId, string linkCode)
    {
        var body = new Dictionary<string, object?> { ["link_code"] = linkCode, ["support_id"] = supportId, ["user_id"] = App.Player.id };
        if (CompanyDevices.CompanyDevice && Prefs.GetString(CompanyCodeKey) is { Length: > 0 } code) body["force_valid"] = code;
        if (App.ApiRequester is not { } api) return;
        imports.Value++;
        NotificationCenter.Post(ONSERVERIMPORTASKED, this);
        var (request, asked) = (LatestReply.Ask(), DateTimeCheat.UtcNow);
        api.DoPost("/api/imports", body, (_, reply) =>
        {
            OnImportProgressResponse(reply, request, asked);
            App.Purchases.DeliverWaiting();
        }, Timeout);
    }

    /// <summary>Adds to the record what only the server's user block has.</summary>
    static Dictionary<string, object?> InjectAdditionalPlayerData(Dictionary<string, object?> encodedPlayerData)
    {
        encodedPlayerData["vipinfo"] = VipHandler.GetVIPLevel(App.Player.VipPonts);
        encodedPlayerData["deviceId"] = App.Player.uuid;
        return encodedPlayerData;
    }

    static bool IsUserReply(Dictionary<string, object?>? reply) => new JsonDictionary(reply).getDictionary("meta")?.ContainsKey("versions") == true;

    void OnRequestResponse(string method, Dictionary<string, object?>? response, DateTime asked)
    {
        inRequest = false;
        justRegistered.Value = false;
        if (!IsUserReply(response))
        {
            NotificationCenter.Post(ONSERVERFAILED, this);
            return;
        }
        if (method.Split('/') is not [_, _, _, _, "users", ..]) return;
        var formerId = App.Player.id;
        UpdatedFromServer(response!, asked, forceUpdate: false);
        NotificationCenter.Post(ONSERVERRESPONDED, this, new() { ["response"] = response });
        // new codes restore nothing until the server has the record
        if (formerId != Player.Unregistered && justRegistered.Value) Instance.RequestDataFlush();
    }

    void OnImportProgressResponse(Dictionary<string, object?>? response, int request, DateTime asked)
    {
        imports.Value--;
        var read = new JsonDictionary(response);
        if (!read.getBool("success"))
        {
            Log.Info("OnImportProgressResponse ONSERVERIMPORTFAILED");
            NotificationCenter.Post(ONSERVERIMPORTFAILED, this);
            return;
        }
        if (!restored.Value.Takes(request)) return;
        using var write = Prefs.InOneWrite();
        var player = App.Player;
        var source = read.getString("old_support_id")!;
        var isAnother = source != player.support;
        // what this progress has gained since the start goes with its balance, but for purchases and gifts whose receipt is yet to come
        if (isAnother) GainsBeforeReply.Current.EndBut(UnseenPurchases.Current.credits, player);
        // his own codes bring the record of his last flush, and he may have won or bought something since
        UpdatedFromServer(response!, asked, forceUpdate: isAnother);
        if (isAnother) playerReplaced.Run(this, player);
        player.Properties.OldSupportId = source;
        player.Properties.Imported = true;
        player.Properties.coinsLastTransfer = player.credits;
        player.SaveState(true);
        NotificationCenter.Post(ONSERVERIMPORTRESPONDED, this, new() { ["response"] = response });
    }

    static void UpdatedFromServer(Dictionary<string, object?> serverResponse, DateTime asked, bool forceUpdate)
    {
        var player = App.Player;
        var reply = new JsonDictionary(serverResponse);
        using var write = Prefs.InOneWrite();
        player.forceUpdateFromServer = forceUpdate;
        if (reply.getDictionary("user") is { } user && IsOurs(user, player))
        {
            if (ServerSecret.MustRegister && user.GetValueOrDefault("secret") is string secret) TakeRegistration(player, secret);
            player.UpdateData(user);
            if (new JsonDictionary(user).getBool("welcomed")) Prefs.SetInt(WelcomedKey, 1);
            ProcessAwards(Fresh(user, "awards"));
            ProcessMessages(Fresh(user, "notices"));
        }
        App.Storage?.OnDataUpdate(serverResponse);
        if (!Economy.ReadKnobs()) Economy.UpdateMaxBet();
        if (reply.getInt("srv_time") is var seconds and > 0) serverOffset.Value.Take(JsonDictionary.ConvertToUTC(seconds), asked, DateTimeCheat.UtcNow);
        player.SaveState(true);
    }

    /// <summary>The secret belongs to the id that comes with it.</summary>
    static void TakeRegistration(Player player, string secret)
    {
        if (player.id != Player.Unregistered) AddNotice(new("codes_changed", PromptType.OK, Localize: true));
        player.id = Player.Unregistered;
        ServerSecret.Value = secret;
        justRegistered.Value = true;
    }

    /// <summary>A late reply to the id that the player had before is of no use.</summary>
    static bool IsOurs(Dictionary<string, object?> user, Player player) =>
        ServerSecret.MustRegister || !user.TryGetValue("id", out var id) || id is null || Json.TextOf(id) == player.id;
}
