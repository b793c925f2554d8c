using System.Collections;

namespace Brightwin;

/// <summary>Follows the received links, one at a time and not before the player has given his consent.</summary>
public sealed class DeeplinkDelegate : Component
{
    const string OneTimeKeys = "onetimekeys";
    const float SecondsBeforeRun = 1.75f, SecondsBetweenTries = 3;
    const int maxTries = 10;

    /// <summary>What a link sets off; LinkSteps has the list.</summary>
    internal static readonly StepTable<DeeplinkDelegate, DeeplinkPayload> linkSteps = new("a link is followed");

    static readonly StepTable<DeeplinkAction, DeeplinkPayload> reports = new("a link is reported", Track);

    static List<DeeplinkAction> Waiting => LinkRecord.Current.waiting;

    bool mustUpdate;

    /// <summary>When the latest link came; it is followed a little later.</summary>
    public float CameAt { get; private set; }

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, GdprPopup.GDPRConsent);
    }

    public void Add(DeeplinkAction action)
    {
        if (!action.IsValidAction) DeeplinkPlugin.NotifyActionConsumed(action.identifier);
        else
        {
            CameAt = Time.Now;
            LinkRecord.Current.Add(action);
        }
        QueryDeeplinkComponent();
    }

    /// <summary>For staff: a login as at a start, or one with a gift that only a newer version of the game can claim.</summary>
    public static void SimulateStart(bool forceShow)
    {
        if (Find.One<DeeplinkDelegate>() is not { } links) return;
        links.mustUpdate = forceShow;
        links.QueryDeeplinkComponent();
    }

    void GDPRConsent() => QueryDeeplinkComponent();

    void QueryDeeplinkComponent()
    {
        if (!App.Player.Properties.ShouldShowGdprConsent && !IsCallWaiting(nameof(DoDeeplinkLogic))) CallLater(nameof(DoDeeplinkLogic), SecondsBeforeRun);
    }

    void DoDeeplinkLogic()
    {
        if (mustUpdate)
        {
            mustUpdate = false;
            UpdateAppPrompt.Show(Localization.Localize("update_to_claim_gift"), Localization.Localize("OK"), UpdatePrompt.StoreUrl);
            return;
        }
        if (Waiting is [var action, ..]) Follow(action);
        if (Waiting.Count > 0)
        {
            CallLater(nameof(DoDeeplinkLogic), SecondsBeforeRun);
            return;
        }
        TrackingComponent.TrackLogin(DeeplinkComponent.Instance.Followed);
        DeeplinkComponent.Instance.Followed = null;
        App.Tracker.flush();
    }

    void Follow(DeeplinkAction action)
    {
        using (Prefs.InOneWrite())
        {
            if (LinkRecord.Current.Take(action) && Accept(action) is { } payload)
            {
                if (payload.OneTimeKey is { } key) Prefs.SetString(OneTimeKeys, $"{Prefs.GetString(OneTimeKeys)},{key}");
                // the player wants to see what it brings
                TransitionUI.CloseInfo();
                linkSteps.Run(this, payload);
                reports.Run(action, payload);
            }
            Handover.Note();
        }
        // else the plugin tells of it again
        if (Handover.IsSafe()) DeeplinkPlugin.NotifyActionConsumed(action.identifier);
    }

    static DeeplinkPayload? Accept(DeeplinkAction action)
    {
        try
        {
            var payload = new DeeplinkPayload(action.decodedAction);
            // a key that is part of one that was used counts as used too
            if (payload.OneTimeKey is { } key && Prefs.GetString(OneTimeKeys).Contains(key)) Log.Warn("DeeplinkComponentHelper: Already claimed");
            else if (JsonDictionary.TotalSeconds(DateTimeCheat.UtcNow) > payload.Expires) Log.Warn("DeeplinkComponentHelper: Expired");
            else return payload;
        }
        catch (FormatException e)
        {
            Log.Warn($"A link is dropped. {e.Message}");
        }
        return null;
    }

    static void Track(DeeplinkAction action, DeeplinkPayload payload)
    {
        var facts = new Dictionary<string, object?>
        {
            ["encoded"] = action.encodedAction,
            ["source"] = payload.Text("source") ?? (payload.IsRemotePush ? DeeplinkSource.RPNs : action.source).ToString(),
            ["deeplink data"] = action.decodedAction,
        };
        var campaign = payload.Text("campaign_type");
        if (campaign is not null) facts["campaign_type"] = campaign;
        App.Tracker.track(Events.DEEPLINK_PARSED, facts);
        if (campaign == "user_retargetted") App.Tracker.track(campaign);
    }

    internal static void KeepForOthers(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        DeeplinkComponent.Instance.Followed = payload;
        if (payload.Promo is { } promo and not SaleType.KSG_default_saletype) DeeplinkComponent.Promo = (promo, payload.PromoPrice);
    }

    internal static void GiveRewards(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.Rewards.Count > 0) AwardController.AddAward(payload.Rewards);
    }

    internal static void ShowMachine(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.Scene is { } machine) links.StartRoutine(TryToShow(machine));
    }

    internal static void OpenPage(DeeplinkDelegate links, DeeplinkPayload payload)
    {
        if (payload.OpenUrl is { } address) Attention.ShowOverGame(() => Browser.Open(address));
    }

    static IEnumerator TryToShow(string machine)
    {
        // the bonus wheel or another machine may keep the player from the lobby for as long as he likes
        while (MainSceneLoaderWindow.IsStarting || ShowSceneManager.NeedsLobby(machine)) yield return null;
        for (var tries = 1; !ShowSceneManager.ShowScene(machine) && tries < maxTries; tries++) yield return Wait.Seconds(SecondsBetweenTries);
    }
}
