namespace Brightwin;

/// <summary>Collects links at the start and at each return to the game, and keeps what other features read of them later.</summary>
public sealed class DeeplinkComponent : AppComponent
{
    readonly DeeplinkDelegate listener;

    public DeeplinkComponent(string gameName, string gameObjectName) : base(gameName, gameObjectName)
    {
        componentName = nameof(DeeplinkComponent);
        listener = new SceneObject(nameof(DeeplinkDelegate)).Add<DeeplinkDelegate>();
    }

    public static DeeplinkComponent Instance => App.GetComponent<DeeplinkComponent>()!;

    public override bool RunInMainThread => true;

    /// <summary>The sale that a link has promised; it stays until the player sees it, also over a restart.</summary>
    public static (SaleType Type, float Price)? Promo
    {
        get => LinkRecord.Current is { promo: not SaleType.KSG_default_saletype } links ? (links.promo, links.promoPrice) : null;
        set
        {
            (LinkRecord.Current.promo, LinkRecord.Current.promoPrice) = value ?? default;
            LinkRecord.Current.Save();
        }
    }

    /// <summary>The link that was followed last, until the report of the login has read it.</summary>
    public DeeplinkPayload? Followed { get; set; }

    public override void initializeOnMainThread() => PerformAction();

    public override void onApplicationPause(bool pauseStatus)
    {
        if (!pauseStatus) PerformAction();
    }

    /// <summary>For links that come another way than through the plugin.</summary>
    public void CheckForDeeplinkUrl(string url, DeeplinkSource source) => listener.Add(DeeplinkAction.Read(url, source));

    void PerformAction()
    {
        var action = DeeplinkPlugin.GetAction();
        if (action.IsValidAction) Log.Info($"DeeplinkAction found: {action}");
        listener.Add(action);
        if (DeeplinkPlugin.GetNotificationData() is { Length: > 0 } data) listener.Add(DeeplinkAction.OfJson(data, DeeplinkSource.LPNs));
    }
}
