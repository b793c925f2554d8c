/*
 * FacebookComponent starts the bridge, and FacebookPlugin then talks to the native plugin in two
 * halves: static methods send a request, and private methods receive the reply as JSON or plain
 * text. InitComplete opens the way for sharing, page likes and a new sign-in. It and LoginComplete
 * both go through TakeLogin, which reads the user's id and token and then asks for friends, name
 * and picture. Their replies are stored here or in the player's profile and announced through
 * NotificationCenter, where buttons and rewards listen.
 */
using System.Diagnostics;

namespace Brightwin;

/// <summary>
/// TASK_NONE is neither available nor complete, so PerformTask drops it.
/// </summary>
public enum FBTasks { TASK_NONE, TASK_LOGIN }

/// <summary>
/// Goes out as "request" in the notification. Page likes and posts have no value here: the likes
/// are read from PageLikesCount, and a post answers its own callback.
/// </summary>
public enum FBRequest { LOGIN, USER_INFO, GET_FRIENDS }

/// <summary>Starts the bridge to the social network with the app.</summary>
public sealed class FacebookComponent : AppComponent
{
    public FacebookComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName) => componentName = nameof(FacebookComponent);

    public override bool RunInMainThread => true;

    public override void initializeOnMainThread()
    {
        var start = Stopwatch.GetTimestamp();
        Log.Info("InitFacebookComponent!");
        FacebookPlugin.init();
        // Measures only the call that asks for the start; the network's software is ready later,
        // when InitComplete arrives.
        Log.Info($"PROFILING, Facebook ends in {Stopwatch.GetElapsedTime(start).TotalMilliseconds}");
    }
}

/// <summary>
/// The one way to the social network: sign-in, name, picture, friends and posts. The plugin answers with messages to this
/// object, and each finished request is announced with "success" and "request".
/// </summary>
public sealed class FacebookPlugin : MonoSingletonSelfGenerating<FacebookPlugin>
{
    public const string OnFacebookPluginUpdate = "OnFacebookPluginUpdate", Plugin = "FacebookPlugin";

    const string LoginReadPermissions = "email,user_friends", BasicInfo = "/me?fields=first_name,last_name,picture";
    const string ShareTitle = "Check It Out!", ShareText = "Check out my duckets!";

    readonly Queue<Action<bool>> feedCallbacks = [];
    /// <summary>
    /// Empty means signed out. TakeLogin alone writes it, and IsLoggedIn rests on it.
    /// </summary>
    string _userFbid = "";
    string[]? appFriendsIdsArray;
    /// <summary>
    /// Starts at -1 so that "not told yet" differs from a real count of 0.
    /// </summary>
    int _pageLikesCount = -1;
    bool initialized, isReady, isLoggingIn, accessTokenRefreshed, forceUpdateInfo;

    /// <summary>The network's own software has started.</summary>
    public static bool PluginInitialized => Exists && Instance.isReady;

    public static bool IsLoggedIn => Exists && Instance._userFbid != "";

    /// <summary>The player's id there, from an earlier visit if need be; empty when he has never signed in.</summary>
    public static string userFbid => IsLoggedIn ? Instance._userFbid : Profile.offline_fb_id;

    /// <summary>His friends who play too; null until the network has told.</summary>
    public static IReadOnlyList<string>? userFriendsIds => Instance.appFriendsIdsArray;

    /// <summary>How many like the game's page there; -1 until the network has told.</summary>
    public static int PageLikesCount => Exists ? Instance._pageLikesCount : -1;

    static string AppPageID => App.Configuration!.appConfig.facebook_page_id;

    static OwnProfileRecord Profile => OwnProfileRecord.Current;

    public static void init()
    {
        // The object's name goes along so that the plugin knows where to send its replies. A
        // refused start leaves the flag false, so a later call tries again.
        if (!Instance.initialized) Instance.initialized = Native.AskFlag(Plugin, "init", Instance.Name);
    }

    public static bool TaskAvailable(FBTasks task) => task == FBTasks.TASK_LOGIN && PluginInitialized && !IsLoggedIn;

    public static bool TaskComplete(FBTasks task) => task == FBTasks.TASK_LOGIN && IsLoggedIn;

    public static void PerformTask(FBTasks task)
    {
        // Drops a second tap while a sign-in is under way. LoginComplete lowers that flag on
        // success and failure alike; without it no further sign-in could start.
        if (!TaskAvailable(task) || Instance.isLoggingIn) return;
        Log.Info("FbSDK - Fire FB.Login with permissions " + LoginReadPermissions);
        Instance.isLoggingIn = true;
        TrackingComponent.CurrentIntent = AppPauseIntent.Facebook;
        Native.Call(Plugin, "logIn", LoginReadPermissions);
    }

    public static void PerformFirstAvailableTask() => PerformTask(FBTasks.TASK_LOGIN);

    /// <param name="forceUpdateInfo">Takes name and picture even from a player who has chosen others since he signed in.</param>
    public static void RetrieveBasicInfo(bool forceUpdateInfo)
    {
        if (!IsLoggedIn) return;
        // The wish isn't sent with the request but kept until BasicInfoArrived reads it, so the
        // latest call decides.
        Instance.forceUpdateInfo = forceUpdateInfo;
        Native.Call(Plugin, "graph", BasicInfo, nameof(BasicInfoArrived));
    }

    public static void GetUserFriends()
    {
        if (IsLoggedIn) Native.Call(Plugin, "graph", "/me/friends", nameof(FriendsArrived));
    }

    /// <param name="successCallback">Is told once whether the player has posted.</param>
    public static void FeedDialog(string toId, string linkToShare, Action<bool> successCallback)
    {
        // Replies carry no sign of their request, so callbacks are matched by order: the first
        // asked is the first told. It is queued before the call so that it is waiting when the
        // reply comes.
        Instance.feedCallbacks.Enqueue(successCallback);
        Native.Call(Plugin, "feed", toId, linkToShare);
    }

    /// <summary>Lets the player tell all his friends of the game.</summary>
    public static void ShareDialog()
    {
        if (PluginInitialized) Native.Call(Plugin, "share", App.Configuration!.gameConfig.facebookRecommenderUrl, ShareTitle, ShareText);
    }

    public static void GetGamePageLikes()
    {
        if (PluginInitialized) Native.Call(Plugin, "graph", AppPageID + "/?fields=fan_count", nameof(GamePageLikesArrived));
    }

    /// <summary>"John Smith" becomes "John S.".</summary>
    public static string ShortName(string first, string last) =>
        string.Concat($"{first} {(last == "" ? "" : last.EnumerateRunes().First() + ".")}".Trim().Take(ProfileServerController.LongestName));

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, News.OnDataReady);
    }

    void OnDataReady() => SendAccessToken();

    void SendAccessToken()
    {
        // A new token waits here until the game's data is ready and the player is registered; when
        // either fails to hold, the flag stays up for the next OnDataReady.
        if (!accessTokenRefreshed || ServerSecret.MustRegister) return;
        accessTokenRefreshed = false;
        var body = new Dictionary<string, object?> { ["user_id"] = App.Player.id, ["access_token"] = App.Player.Properties.fb_access_token };
        App.ApiRequester?.DoPost("/facebook/credentials", body, null);
    }

    void InitComplete()
    {
        // Must come before the tracking below, because FacebookTracker drops events until
        // PluginInitialized is true.
        isReady = true;
        Native.Call(Plugin, "getAppLink", nameof(GetAppLink));
        TakeLogin();
        App.Tracker.track(FacebookTracker.Launched);
    }

    void GetAppLink(string json)
    {
        var link = Read(json);
        Log.Info($"Facebook - I got the FB deeplink url:{link.getString("url")} targetUrl:{link.getString("target_url")}");
        // The target address goes first and the plain one fills in for it; when both are empty no
        // deeplink is followed.
        var address = link.getString("target_url") is { Length: > 0 } target ? target : link.getString("url")!;
        if (address != "") DeeplinkComponent.Instance.CheckForDeeplinkUrl(address, DeeplinkSource.Facebook);
    }

    void LoginComplete(string error)
    {
        isLoggingIn = false;
        // This mark lets BasicInfoArrived write name and picture. InitComplete doesn't set it, so
        // resuming an earlier session doesn't by itself overwrite the profile.
        if (TakeLogin()) Profile.awaitsNetwork = true;
        else Log.Info($"FbSDK NOT Logged in! (result.Error: {error}) ");
        NotifyRequestCompleted(FBRequest.LOGIN, IsLoggedIn);
    }

    /// <summary>False when nobody is signed in.</summary>
    bool TakeLogin()
    {
        // Comes first, since GetUserFriends and RetrieveBasicInfo do nothing while the id is
        // empty.
        _userFbid = Native.AskText(Plugin, "userId");
        if (_userFbid == "") return false;
        // Only a token that differs from the stored one is marked for SendAccessToken, so an
        // unchanged one isn't posted again.
        if (Native.AskText(Plugin, "accessToken") is var token && token != App.Player.Properties.fb_access_token) (App.Player.Properties.fb_access_token, accessTokenRefreshed) = (token, true);
        ChallengeTracker.Instance.FacebookAction();
        GetUserFriends();
        RetrieveBasicInfo(false);
        return true;
    }

    void FriendsArrived(string json)
    {
        var reply = Read(json);
        var hasCome = reply.getList("data") is not null;
        if (reply.Contains("error") && CompanyDevices.CompanyDevice) Log.Error("FbSDK GetUserFriends response.Error: " + reply.getString("error"));
        // A failed reply keeps the earlier list. A reply with no friends gives an empty list, not
        // null, and counts as a success.
        if (hasCome) appFriendsIdsArray = [.. reply.getRecords("data").Select(friend => friend.getString("id")!)];
        NotifyRequestCompleted(FBRequest.GET_FRIENDS, hasCome);
    }

    void BasicInfoArrived(string json)
    {
        var info = Read(json);
        if (info.Contains("error"))
        {
            Log.Error($"FBSDK {BasicInfo} error: {info.getString("error")}");
            NotifyRequestCompleted(FBRequest.USER_INFO, false);
            return;
        }
        // it comes at every start, and must not undo what the player has chosen since
        if ((Profile.awaitsNetwork && Profile.offline_fb_id == "") || forceUpdateInfo)
        {
            // Lowered once used, so that the replies at later starts leave the profile alone
            // unless forced.
            Profile.awaitsNetwork = false;
            // ShortName gives "John" for "John" without a last name, and nothing when both are
            // empty; then the present name stays.
            if (ShortName(info.getString("first_name")!, info.getString("last_name")!) is { Length: > 0 } name) Profile.profile_name = name;
            // A silhouette means he has no picture there, so avatar and stored id stay as they
            // are. A reply that doesn't mention it counts as a real picture.
            if (info.getJsonDictionary("picture")?.getJsonDictionary("data")?.getBool("is_silhouette") != true)
                (Profile.profile_avatar_id, Profile.offline_fb_id) = (AvatarManager.FB_INDEX, _userFbid);
        }
        NotifyRequestCompleted(FBRequest.USER_INFO, true);
    }

    void GamePageLikesArrived(string json)
    {
        var reply = Read(json);
        // An error or a missing count keeps the last known number. Nothing is announced;
        // FacebookInvitePopup reads the number again in its UpdateLogic.
        if (reply.Contains("error")) D.LogClientError("FbSDK Get Likes response.Error: " + reply.getString("error"));
        else _pageLikesCount = reply.getInt("fan_count", _pageLikesCount);
    }

    void FeedComplete(string json)
    {
        var result = Read(json);
        // Takes the callback that has waited longest and removes it, so each is told once; a reply
        // with none waiting is ignored.
        if (feedCallbacks.TryDequeue(out var callback)) callback(result.getBool("posted") || result.getString("postId") != "");
    }

    static JsonDictionary Read(string json) => new(Json.Deserialize(json) as Dictionary<string, object?>);

    /// <summary>
    /// Listeners depend on these two keys: SignInReward reads "request" and acts only on LOGIN.
    /// </summary>
    static void NotifyRequestCompleted(FBRequest request, bool success) =>
        NotificationCenter.Post(OnFacebookPluginUpdate, null, new() { ["success"] = success, ["request"] = request });
}
