namespace Brightwin;

/// <summary>What this device knows of the player's own profile, and of his accounts elsewhere.</summary>
public sealed class OwnProfileRecord : StoredRecord<OwnProfileRecord>
{
    [Stored("player_profile_name")] public string profile_name = "";

    /// <summary>-1 until one is chosen.</summary>
    [Stored("player_profile_avatar_id")] public int profile_avatar_id = -1;

    [Stored("player_profile_location")] public string profile_location = "Zudedovizu, USA";

    /// <summary>His ids in the social network and with the device's maker; empty without a sign-in.</summary>
    [Stored("player_offline_fb_id")] public string offline_fb_id = "";
    [Stored("player_apple_user_id")] public string appleUserId = "";

    /// <summary>The name that came with the latter.</summary>
    [Stored("player_apple_name")] public string appleName = "";

    /// <summary>He has changed name, home town or picture, and the server hasn't confirmed it yet.</summary>
    [Stored("profile_edited")] public bool isEdited;

    /// <summary>Another progress was asked for and hasn't come: what the server tells of the player may be that one's.</summary>
    [Stored("profile_held")] public bool isHeld;
    [Stored("profile_use_fb")] public bool usesNetworkPicture;

    /// <summary>His first name and picture from the social network are still welcome: he has chosen none since he signed in there.</summary>
    [Stored("profile_awaits_fb")] public bool awaitsNetwork = true;
}

/// <summary>The client of the profile server: the player's own profile, those of others, and who is online.</summary>
public sealed class ProfileServerController
{
    public const string PROFILE_UPDATE_NOTIFICATION = "OnMyProfileUpdateRecieved";

    /// <summary>Letters of a name or a home town.</summary>
    public const int LongestName = 40;

    const string PP_MAIN_URL = "/api/profiles/";

    readonly Dictionary<string, List<Profile>> onlinePlayers = [];
    bool isSyncing, mustSyncAgain;

    /// <summary>Counts the player's changes: the answer to an earlier request must not undo a later one.</summary>
    int edits;

    public ProfileServerController()
    {
        Inbox = new(this);
        if (Record.profile_name == "") Record.profile_name = AvatarManager.getRandomName();
        Record.usesNetworkPicture |= Record.profile_avatar_id == AvatarManager.FB_INDEX;
        if (Record.profile_avatar_id < 0) Record.profile_avatar_id = AvatarManager.FaceFor(Record.profile_name);
        MyProfile = new()
        {
            Name = Record.profile_name,
            AvatarId = Record.profile_avatar_id,
            FacebookId = Record.offline_fb_id,
            UseFacebook = Record.usesNetworkPicture,
        };
        if (Record.profile_location != "") MyProfile.Hometown = Record.profile_location;
    }

    /// <summary>With the player's present levels and biggest win.</summary>
    public Profile MyProfile
    {
        get
        {
            field.Level = App.Player.level;
            field.VipLevel = VipHandler.EarnedLevel;
            field.AchievementLevel = AchievementLevelingManager.Instance?.CurrentLevelIndex ?? 0;
            field.biggest_win = StoredText.Whole(PlayStatistics.Current.biggest_win);
            return field;
        }
    }

    public Profiles KnownProfiles { get; } = [];

    public List<Profile> GetAllKnownProfiles => [.. KnownProfiles.Values];

    public InboxClient Inbox { get; }

    static OwnProfileRecord Record => OwnProfileRecord.Current;

    public static bool IsMe(int memberId) => Json.TextOf(memberId) == App.Player.id;

    /// <summary>Changes the player's name, home town or picture. The change is kept until the server has it.</summary>
    public void Edit(Action<Profile> change)
    {
        change(MyProfile);
        edits++;
        (Record.isEdited, Record.awaitsNetwork) = (true, false);
        KeepOnDevice();
        App.Player.SaveState(true);
        SendMyProfile();
    }

    /// <summary>Sends the profile, after fetching it if this run hasn't yet. One exchange is under way at a time.</summary>
    public void SendMyProfile()
    {
        // it would replace the one that the server has just taken over with another progress
        if (ServerHandler.IsImporting) return;
        if (isSyncing)
        {
            mustSyncAgain = true;
            return;
        }
        var (sends, editsBefore) = (IsMe(MyProfile.ServerId), edits);
        (isSyncing, mustSyncAgain) = (true, false);
        if (!sends && ServerSecret.MustRegister) Log.Warn("PROFILE: Attempt to do Get My Profile request with empty Player.id");
        if (sends) DoRequest(JsonRequest.PUT, App.Player.id, MyProfile.Encode(TemplateModel.Server), Answered);
        else DoRequest(JsonRequest.GET, "", new() { ["id"] = App.Player.id }, Answered);

        void Answered(JsonDictionary? reply)
        {
            isSyncing = false;
            if (reply is not null) OnMyProfileUpdate(reply, sends, isCurrent: edits == editsBefore);
            if (mustSyncAgain) SendMyProfile();
        }
    }

    /// <summary>Answers what is known of a member, and asks the server.</summary>
    /// <param name="answered">Gets null after a failure.</param>
    public Profile? GetProfile(int memberId, Action<Profile?>? answered = null)
    {
        DoRequest(JsonRequest.GET, "", new() { ["m_id"] = memberId, ["id"] = App.Player.id }, reply =>
        {
            var profile = Profile.Read(reply?.getDictionary("profile")) is { } told ? KnownProfiles.AddProfile(told) : null;
            answered?.Invoke(profile);
        });
        return KnownProfiles.GetValueOrDefault(memberId);
    }

    /// <summary>Asks for the player's league points, which also come while no exchange is due. All else in his profile is his own to say.</summary>
    public void GetOwnPoints(Action changed) =>
        DoRequest(JsonRequest.GET, "", new() { ["id"] = App.Player.id }, reply =>
        {
            var own = MyProfile;
            if (Profile.Read(reply?.getDictionary("profile")) is not { } told || told.ServerId != own.ServerId || told.LifetimeLeaguePoints <= own.LifetimeLeaguePoints) return;
            own.LifetimeLeaguePoints = told.LifetimeLeaguePoints;
            changed();
        });

    /// <param name="done">Is told whether the lists have come.</param>
    /// <param name="friendIds">The player's friends on the social network.</param>
    public void GetOnlinePlayers(Action<bool>? done, IEnumerable<string>? friendIds) =>
        DoRequest(JsonRequest.GET, App.Player.id + "/online/", friendIds is null ? null : new() { ["frnds"] = string.Join(',', friendIds) }, reply =>
        {
            var hasCome = reply?.getList("all") is not null;
            if (hasCome)
            {
                onlinePlayers["all"] = KnownProfiles.Update(reply!.getRecords("all"));
                onlinePlayers["vip"] = KnownProfiles.Update(reply.getRecords("vip"));
                if (friendIds is not null) onlinePlayers["friends"] = KnownProfiles.Update(reply.getRecords("frnds"));
            }
            done?.Invoke(hasCome);
        });

    /// <param name="list">"all", "vip" or "friends".</param>
    public List<Profile> GetOnlinePlayersList(string list) => [.. (onlinePlayers.GetValueOrDefault(list) ?? []).Where(SocialManager.IsVisible)];

    /// <summary>A request below the profiles' address. It outlives the scene, and is answered with null when it fails or can't be sent.</summary>
    public static void DoRequest(string method, string path, Dictionary<string, object?>? parameters, Action<JsonDictionary?>? answered)
    {
        if (ServerSecret.MustRegister || App.ApiRequester is not { } server)
        {
            if (Logger.Profile) Log.Warn($"PROFILE: Attempt to {method}{PP_MAIN_URL}{path} with empty Player.id");
            answered?.Invoke(null);
        }
        else if (method == JsonRequest.GET) server.DoGet(PP_MAIN_URL + path, Filter, getParams: parameters);
        else if (method == JsonRequest.PUT) server.DoPut(PP_MAIN_URL + path, parameters, Filter);
        else server.DoPost(PP_MAIN_URL + path, parameters, Filter);

        void Filter(string url, Dictionary<string, object?>? reply)
        {
            if (Logger.Profile) Log.Info($"PROFILE: {url} :: {Json.Serialize(reply)}");
            var refused = reply?.GetValueOrDefault("success") is false;
            if (reply is null) Log.Info("PROFILE ERROR: null response");
            if (refused && reply!.GetValueOrDefault("errors") is List<object?> errors)
                KSGLogger.LogError($"PROFILE ERROR: {string.Concat(errors.Select(error => Json.TextOf(error) + "\n"))}\nAPI Call: {url}");
            answered?.Invoke(reply is null || refused ? null : new(reply));
        }
    }

    /// <summary>Takes over what a sign-in has written into the player's properties.</summary>
    internal void TakeSignIn()
    {
        var wantsPicture = Record.profile_avatar_id == AvatarManager.FB_INDEX;
        var name = Record.profile_name == "" ? MyProfile.Name : Record.profile_name;
        if (!wantsPicture && name == MyProfile.Name) return;
        Edit(own =>
        {
            own.Name = name;
            if (wantsPicture) (own.FacebookId, own.UseFacebook) = (Record.offline_fb_id, true);
        });
    }

    /// <summary>The server may take over another player's profile with his progress. Until this device has that progress, too, its own profile counts.</summary>
    internal void HoldOnToProfile()
    {
        edits++;
        (Record.isEdited, Record.isHeld) = (true, true);
        Record.Save();
    }

    /// <summary>The server's profile is now that of the restored progress: it is fetched before anything is sent.</summary>
    internal void TakeRestoredProfile()
    {
        edits++;
        (Record.isEdited, Record.isHeld, MyProfile.ServerId) = (false, false, 0);
        // the account of a progress before this one: nobody has signed in with it here
        if (!FacebookPlugin.IsLoggedIn) Record.offline_fb_id = "";
        SendMyProfile();
    }

    void OnMyProfileUpdate(JsonDictionary reply, bool wasSent, bool isCurrent)
    {
        if (reply.Contains("error"))
        {
            Log.Error("Something went wrong with le server");
            return;
        }
        if (Profile.Read(reply.getDictionary("profile")) is not { } told || !isCurrent) return;
        var own = MyProfile;
        if (!wasSent && (Record.isEdited || reply.getBool("new")))
            (told.Name, told.Hometown, told.AvatarId, told.FacebookId, told.UseFacebook) = (own.Name, own.Hometown, own.AvatarId, own.FacebookId, own.UseFacebook);
        if (!Record.isHeld) PlayStatistics.Current.biggest_win = Math.Max(PlayStatistics.Current.biggest_win, told.BiggestWin);
        if (!wasSent && !Record.isHeld) AchievementLevelingManager.Instance?.AdoptLevel(told.AchievementLevel);
        own.Merge(told);
        if (!wasSent && own.FacebookId != "" && own.FacebookId != Record.offline_fb_id)
        {
            // he has signed in there on another device, or before this one lost his record, and has had the reward for that
            Record.offline_fb_id = own.FacebookId;
            SignInReward.NotePaid();
        }
        if (!wasSent && own.AvatarId == AvatarManager.FB_INDEX) (own.UseFacebook, own.AvatarId) = (true, AvatarManager.FaceFor(own.Name));
        KnownProfiles[own.ServerId] = own;
        if (Logger.Profile) Log.Warn($"Synched My profile: {own}");
        KeepOnDevice();
        if (!wasSent)
        {
            mustSyncAgain |= IsMe(own.ServerId);
            return;
        }
        if (Record.isEdited)
        {
            (Record.isEdited, Record.isHeld) = (false, false);
            App.Player.SaveState(true);
        }
        NotificationCenter.Post(PROFILE_UPDATE_NOTIFICATION, ProfilesManager.Instance);
    }

    void KeepOnDevice()
    {
        var own = MyProfile;
        (Record.profile_name, Record.profile_location, Record.profile_avatar_id) = (own.Name, own.Hometown, own.AvatarId);
        Record.usesNetworkPicture = own.UseFacebook;
    }
}
