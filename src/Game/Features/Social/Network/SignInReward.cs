namespace Brightwin;

/// <summary>Half a first pack for signing in to the social network; it is offered until it has been collected, once.</summary>
public sealed class SignInReward : Component
{
    const string PaidKey = "sign_in_reward_paid";

    public static decimal Credits => Math.Round(CreditPacks.First / 2);

    public static string Text => "+" + Credits.InFull();

    public static bool IsPaid => Prefs.HasKey(PaidKey);

    public static bool IsOwed => FacebookPlugin.IsLoggedIn && !IsPaid;

    public static void Pay() => Wallet.Pay(Credits, "Award", claim: NotePaid);

    internal static void NotePaid() => Prefs.SetInt(PaidKey, 1);

    protected override void OnCreate() => NotificationCenter.Observe(this, FacebookPlugin.OnFacebookPluginUpdate, News.OnDataReady);

    void OnFacebookPluginUpdate(Notification news)
    {
        if (news.Get<FBRequest>("request") == FBRequest.LOGIN) OnDataReady();
    }

    void OnDataReady()
    {
        if (IsOwed) ConnectionlessPopupManager.EnableWindow<FacebookLoginReceiptPopup>();
    }
}

/// <summary>Hands over the reward for the sign-in.</summary>
public sealed class FacebookLoginReceiptPopup : Component
{
    public Label creditsAmountLabel;

    protected override void OnEnable() => creditsAmountLabel.text = SignInReward.Text;

    void Collect()
    {
        if (SignInReward.IsOwed) CoinsEffects.Collect(creditsAmountLabel.Object, SignInReward.Pay);
        Object.SetActive(false);
    }
}
