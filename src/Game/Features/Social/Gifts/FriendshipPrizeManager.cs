namespace Brightwin;

/// <summary>The friendship prizes that have arrived.</summary>
public sealed class FriendshipRecord : StoredRecord<FriendshipRecord>
{
    /// <summary>The senders of those that wait, the oldest first. Who has sent two is in it twice.</summary>
    [Stored("frndshp_prz_pndng_gifts")] public List<Profile> friendsSentToYou = [];

    /// <summary>The ids of the latest reply; the server sends a prize until it has heard its id.</summary>
    [Stored("frndshp_prz_received")] public List<int> received = [];
}

/// <summary>Coins that the player and a friend from the social network give each other. The sender has his once he has posted about it.</summary>
public sealed class FriendshipPrizeManager : MonoSingleton<FriendshipPrizeManager>
{
    public const string Synced = "OnFriendshipPrizeSync";

    const int UsualDenominator = 20;

    float timeSinceSlowSyncAttempt, refreshInterval = float.MaxValue;
    bool showResumedPrize = true, isSyncing, hasFailed, isSending;

    /// <summary>Counts the sends: a refresh that was asked for before one may still name its friend.</summary>
    int sends;

    /// <summary>To whom a prize may be sent now.</summary>
    public Profile? eligibleFriend { get; private set; }

    public static decimal FriendshipPrizeValue => CreditPacks.First / (App.Knobs?.GetFriendshipPrizeDenominator() is > 0 and var share ? share : UsualDenominator);

    public static bool IsUnlocked => FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.FRIENDSHIP_PRIZE);

    public static bool IsAvailable => Instance != null && FacebookPlugin.PluginInitialized && FacebookPlugin.TaskComplete(FBTasks.TASK_LOGIN) && IsUnlocked;

    public static bool HasPrizeToCollect => Record.friendsSentToYou.Count > 0;

    public static bool IsReady => IsAvailable && GetFriendToShow() is not null;

    static FriendshipRecord Record => FriendshipRecord.Current;

    static string Address => "/api/prizes/" + App.Player.id;

    /// <summary>Collecting comes before sending.</summary>
    public static Profile? GetFriendToShow() =>
        Record.friendsSentToYou.FirstOrDefault() ?? (Instance?.eligibleFriend is { } friend && SocialManager.IsVisible(friend) ? friend : null);

    public static void SetupAndShowWindow()
    {
        if (GetFriendToShow() is { } friend && ConnectionlessPopupManager.EnableWindow<FriendshipPrizeWindow>() is { Running: false } window)
            window.Setup(isSender: !HasPrizeToCollect, friend);
    }

    public static void CollectFriendshipPrize(Profile friend) =>
        Wallet.PayOnce(FriendshipPrizeValue, "FriendshipPrizeReceived", () => Record.friendsSentToYou.Remove(friend), Wallet.ShownByCaller);

    /// <param name="posted">Gets the way to pay the player when he has posted, and null when he hasn't.</param>
    /// <param name="failed">Gets the reason.</param>
    public void SendFriendshipPrize(Profile friend, Action<Action?> posted, Action<string> failed)
    {
        (eligibleFriend, isSending) = (null, true);
        sends++;
        Ask(tries: 3);

        // the prize may have gone though its answer was lost, and the server counts it once
        void Ask(int tries) => App.ApiRequester!.DoPost(Address, new Dictionary<string, object?> { ["frnd"] = friend.FacebookId }, (url, fields) =>
        {
            LogReply(url, fields);
            if (fields is null && tries > 1)
            {
                Ask(tries - 1);
                return;
            }
            var reply = new JsonDictionary(fields);
            isSending = false;
            // it may not have gone: he can try again at once, unless a refresh says that he has sent today's
            if (fields is null) eligibleFriend = friend;
            if (reply.getBool("success")) PostAbout(friend, posted);
            else failed(reply.getList("errors") is [_, ..] errors ? string.Join('\n', errors.Select(Json.TextOf)) : Localization.Localize("fshp_prz_not_sent"));
            TrySyncFriendshipPrize();
        });
    }

    public void TrySyncFriendshipPrize()
    {
        timeSinceSlowSyncAttempt = 0;
        refreshInterval = App.Knobs?.GetFriendshipPrizeRefreshRate() ?? refreshInterval;
        if (FacebookPlugin.userFbid == "") return;
        var friends = string.Join(',', FacebookPlugin.userFriendsIds ?? []);
        Log.Warn("FriendshipPrizeManager.MyFriendsWhoPlay: (FacebookPlugin.userFriendsIds) " + friends);
        if (isSyncing || isSending || ServerSecret.MustRegister || friends == "" || !Handover.IsSafe()) return;
        isSyncing = true;
        var sendsBefore = sends;
        App.ApiRequester!.DoGet(Address, (url, reply) =>
        {
            LogReply(url, reply);
            OnSyncResponse(new(reply), isCurrent: sends == sendsBefore);
        }, getParams: new() { ["frnds"] = friends, ["received"] = string.Join(',', Record.received) });
    }

    static void LogReply(string url, Dictionary<string, object?>? reply) => Log.Info($"FRIENDSHIP PRIZES: {url} :: {Json.Serialize(reply)}");

    static void PostAbout(Profile friend, Action<Action?> posted)
    {
        var link = FeedLink(friend);
        Log.Info("FEED DIALOG URL: " + link);
        FacebookPlugin.FeedDialog(friend.FacebookId, link, hasPosted =>
        {
            Log.Info($"FeedDialog response: {hasPosted}");
            posted(hasPosted ? PaySender : null);
        });
    }

    static void PaySender() => Wallet.Pay(FriendshipPrizeValue, "FriendshipPrizeSent");

    static string FeedLink(Profile friend) =>
        $"{App.Configuration!.gameConfig.PublicAddressOf(App.ApiRequester!.ServerURL)}/friends/prizes"
        + $"?s={Uri.EscapeDataString(ProfilesManager.PROFILES.MyProfile.Name)}&r={Uri.EscapeDataString(friend.Name)}&q={StoredText.Of(FriendshipPrizeValue)}";

    static Profile? Friend(Dictionary<string, object?>? fields)
    {
        var friend = Profile.Read(fields);
        friend?.UseFacebook = true;
        return friend;
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate, News.OnLobbyLoadingComplete, ServerHandler.ONSERVERRESPONDED);
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        timeSinceSlowSyncAttempt += Time.Delta;
        if (timeSinceSlowSyncAttempt > refreshInterval) TrySyncFriendshipPrize();
    }

    protected override void OnPause(bool paused) => showResumedPrize |= !paused;

    void OnFacebookPluginUpdate() => TrySyncFriendshipPrize();

    void OnLobbyLoadingComplete() => FacebookPlugin.GetUserFriends();

    // the server is back: until then the bonus menu knows of no friend
    void OnServerResponded()
    {
        if (hasFailed) TrySyncFriendshipPrize();
    }

    void OnSceneLoaded(LoadedScene scene)
    {
        if (GameLevelLoadLogic.InLobby && MainSceneLoaderWindow.hasLoadedMainMenuOnce) FacebookPlugin.GetUserFriends();
    }

    void OnSyncResponse(JsonDictionary reply, bool isCurrent)
    {
        (isSyncing, hasFailed) = (false, !reply.getBool("success"));
        if (hasFailed) return;
        if (isCurrent && reply.getData().GetValueOrDefault("frnd") is { } named)
            eligibleFriend = Friend(named as Dictionary<string, object?>) is { FacebookId: not "" } friend ? friend : null;
        if (reply.getList("prizes") is not null) TakePrizes([.. reply.getRecords("prizes")]);
        NotificationCenter.Post(Synced);

        // a window that is queued before the lobby stands would be dropped with the boot scene
        if (!MainSceneLoaderWindow.hasLoadedMainMenuOnce) return;
        if (showResumedPrize && HasPrizeToCollect) SetupAndShowWindow();
        showResumedPrize = false;
    }

    static void TakePrizes(List<JsonDictionary> prizes)
    {
        foreach (var prize in prizes.Where(prize => !Record.received.Contains(prize.getInt("id"))))
        {
            if (Friend(prize.getDictionary("sndr")) is { } sender) Record.friendsSentToYou.Add(sender);
        }
        Record.received = prizes.ConvertAll(prize => prize.getInt("id"));
        if (prizes.Count > 0) Handover.Note();
        App.Player.SaveState(true);
    }
}
