namespace Brightwin;

/// <summary>Shows how full the vault is, shakes when it grows, and tells by how many dollars or how long it still lasts.</summary>
public sealed class TheVaultButton : FrameSkipper
{
    const float ShakeDegrees = 12, ShakeSeconds = 0.5f, TooltipSeconds = 3;

    /// <summary>A tip that has to go sooner comes again.</summary>
    const float SecondsToRead = 1.5f;

    public enum TooltipType { NONE, LEFT_TIME, BADGE_PRICE }

    public FeatureButtonFace face;
    public ParticleSystem particlesHighlight;
    public SceneObject tooltipGroup;

    /// <summary>Off, the button only shakes.</summary>
    public bool showTooltips = true;

    public Label tooltipLabel;

    decimal prevValueBadge, valueBeforeTip;
    float tipShownAt;
    int lastNotifiedTime;
    TooltipType currentTooltip;
    bool showOnStoreClose, owesGrowth;

    /// <summary>
    /// Like a notice, the tip waits for windows, such as one that follows the store. On the machine screen it stands where notices
    /// slide down. High bets bring one with each spin, so it gives way to them.
    /// </summary>
    static bool HasPlace => !ToastNotificationManager.IsPlaceTaken;

    static VaultEconomy Vault => TheVaultController.Instance.VaultEcon;

    public static string GetSpriteNameForVault(int progress) => "graphic_Vault_state" + progress switch { < 4 => 1, < 7 => 2, 7 => 3, _ => 4 };

    protected override void OnCreate() => NotificationCenter.Observe(this, News.IncreaseVaultPrize, News.OnStoreClose);

    protected override void OnEnable() => (lastNotifiedTime, prevValueBadge) = ((int)Vault.TimeLeft.TotalHours, Vault.Value);

    protected override void OnUpdate()
    {
        if (currentTooltip != TooltipType.NONE && !HasPlace) GiveWay();
        base.OnUpdate();
    }

    protected override void UpdateLogic()
    {
        var vault = Vault;
        face.medal.sprite = GetSpriteNameForVault(vault.VaultProgress);
        face.ShowBadge(vault.ShouldShowCriticalMassVaultIcon ? "!" : "");
        // a new vault begins lower
        prevValueBadge = Math.Min(prevValueBadge, vault.Value);
        if (owesGrowth) TellGrowth();
        if (!vault.ShouldShowTimer) return;

        var hours = (int)vault.TimeLeft.TotalHours;
        if (hours != lastNotifiedTime && HasPlace)
        {
            ShowToolTip(TooltipType.LEFT_TIME);
            lastNotifiedTime = hours;
        }
        if (currentTooltip == TooltipType.LEFT_TIME) tooltipLabel.text = TimeTool.FormatTimeRemainingHour(vault.TimeLeft);
    }

    void IncreaseVaultPrize(Notification news)
    {
        if (news.Get<bool>("isSpin")) ShowGrowth();
        else showOnStoreClose = true;
    }

    void OnStoreClose()
    {
        if (showOnStoreClose) ShowGrowth();
        showOnStoreClose = false;
    }

    void ShowGrowth()
    {
        if (!Running) return;
        UpdateLogic();
        face.ShakeMedal(ShakeDegrees, ShakeSeconds);
        particlesHighlight.Play();
        owesGrowth = true;
        TellGrowth();
    }

    void TellGrowth()
    {
        owesGrowth = Vault.Value > prevValueBadge;
        if (!owesGrowth || !HasPlace) return;
        owesGrowth = false;
        tooltipLabel.ShowAmount(Vault.Value - prevValueBadge, "$##", "+");
        ShowToolTip(TooltipType.BADGE_PRICE);
        (valueBeforeTip, prevValueBadge) = (prevValueBadge, Vault.Value);
    }

    void ShowToolTip(TooltipType type)
    {
        if (!showTooltips) return;
        (currentTooltip, tipShownAt) = (type, Time.Now);
        tooltipGroup.SetActive(true);
        CancelCalls();
        CallLater(nameof(HideToolTip), TooltipSeconds);
    }

    void GiveWay()
    {
        if (Time.Now < tipShownAt + SecondsToRead)
        {
            if (currentTooltip == TooltipType.BADGE_PRICE) (prevValueBadge, owesGrowth) = (valueBeforeTip, true);
            else lastNotifiedTime = -1;
        }
        HideToolTip();
    }

    void HideToolTip()
    {
        currentTooltip = TooltipType.NONE;
        tooltipGroup.SetActive(false);
    }
}

/// <summary>What a purchase has added to the vault.</summary>
public sealed class RecieptSectionVault : ReceiptSection
{
    public Label vaultIncrease;

    public override bool ShowReceipt(PurchaseModel purchased)
    {
        vaultIncrease.text = "+" + MetricSystem.Abbreviate(purchased.VaultContribution, round: false, maxValueWithoutAbbr: 1000);
        return purchased.VaultContribution > 0;
    }
}
