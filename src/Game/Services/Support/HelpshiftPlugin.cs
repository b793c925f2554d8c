namespace Brightwin;

/// <summary>Opens the screens of the support desk, and tells its staff who is asking. The desk's events are messages to this object.</summary>
public sealed class HelpshiftPlugin : MonoSingletonSelfGenerating<HelpshiftPlugin>
{
    const string Plugin = "SupportDesk";
    const int VipLevelsInBucket = 10;

    const string Yes = "yes";

    bool initialized, isActive;

    /// <summary>What the player was known as when the desk was installed.</summary>
    List<string> firstTags = [];

    /// <summary>Gets true when one of the desk's screens has opened, and false when it has closed.</summary>
    public event Action<bool>? SessionStateChanged;

    /// <summary>One of the desk's screens is showing.</summary>
    public static bool IsActive => Exists && Instance.isActive;

    public static List<string> GetTags(int vipLevel)
    {
        List<string> tags = [];
        if (App.Player.TotalPurchase > 0) tags.Add("purchaser");
        if (Prefs.GetInt("reward_watcher") >= 1) tags.Add("watcher");
        if (ErrorReporter.HasEverReported) tags.Add(ErrorReporter.CrashFlag);
        tags.Add($"vip_{vipLevel:00}");
        if (vipLevel >= VipLevelsInBucket) tags.Add($"vip_{vipLevel / VipLevelsInBucket}0+");
        return tags;
    }

    public void Init(AndroidConfig keys)
    {
        if (initialized) return;
        var settings = new Dictionary<string, object?> { ["enableInAppNotification"] = Yes, ["enableLogging"] = Yes, ["hideNameAndEmail"] = Yes };
        Native.Call(Plugin, "install", Name, keys.helpshiftApiKey, keys.helpshiftDomainName, keys.helpshiftAppId, Json.Serialize(settings));
        (initialized, firstTags) = (true, GetTags(VipHandler.GetVIPLevel()));
        UpdateMetadata();
        Native.Call(Plugin, "login", App.Player.uuid, "");
        Native.Call(Plugin, "requestUnreadMessagesCount");
    }

    public void ShowSupport(string prefillText = "")
    {
        var settings = new Dictionary<string, object?> { ["showSearchOnNewConversation"] = Yes };
        if (prefillText != "") settings["conversationPrefillText"] = prefillText;
        Show(AppPauseIntent.HelpShift, "showConversation", Json.Serialize(settings));
    }

    /// <param name="section">What the player is likely to ask about; empty for everything.</param>
    public void ShowFAQs(string section = "") => Show(AppPauseIntent.FAQ, "showFAQs", section);

    /// <param name="faqId">A section of content/data/faq.json.</param>
    public void ShowSingleFAQ(string faqId) => Show(AppPauseIntent.HelpShift, "showFAQs", faqId);

    /// <summary>Lets the desk reach the device; false while that has no token, or there is no desk.</summary>
    public bool UpdateDeviceToken()
    {
        if (!initialized || DeviceProperties.notificationToken is not { Length: > 0 } token) return false;
        Native.Call(Plugin, "registerDeviceToken", token);
        return true;
    }

    /// <summary>Tells the desk's staff who the player is by now.</summary>
    public void UpdateMetadata()
    {
        if (!initialized) return;
        var vipLevel = VipHandler.GetVIPLevel();
        Native.Call(Plugin, "updateMetadata", Json.Serialize(new Dictionary<string, object?>
        {
            ["supportId"] = App.Player.support,
            ["deviceId"] = App.Player.uuid,
            ["gameVersion"] = DeviceIdPlugin.GetClientVersion(),
            ["osVersion"] = DeviceProperties.Platform,
            ["deviceType"] = DeviceProperties.DeviceModel,
            // the desk has a column for what a player owns, which this game leaves blank
            ["currencies"] = "",
            ["level"] = Json.TextOf(App.Player.level),
            ["vipLevel"] = Json.TextOf(vipLevel),
            ["hs-tags"] = firstTags,
            ["tags"] = GetTags(vipLevel),
        }));
    }

    /// <summary>The player leaves the game: nobody waits for the desk's answers any more.</summary>
    public static void TellQuit()
    {
        if (Exists && Instance.initialized) Native.Call(Plugin, "onApplicationQuit");
    }

    internal static void FollowLink(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.NotificationType == "helpshift") Attention.ShowOverGame(static () => Instance.ShowSupport());
    }

    protected override void OnCreate() => Object.Keep();

    void Show(AppPauseIntent intent, string screen, string detail)
    {
        if (!initialized)
        {
            D.LogClientError("[HelpshiftPlugin] trying to show support before initializing! call HelpshiftPlugin.Instance.Init(apiKey, domain, appId);");
            return;
        }
        TrackingComponent.CurrentIntent = intent;
        UpdateMetadata();
        Native.Call(Plugin, screen, detail);
    }

    void helpshiftSessionBegan() => TellSession(true);

    void helpshiftSessionEnded() => TellSession(false);

    void TellSession(bool isOpen)
    {
        isActive = isOpen;
        SessionStateChanged?.Invoke(isOpen);
    }
}
