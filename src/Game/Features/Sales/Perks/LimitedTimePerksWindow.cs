namespace Brightwin;

/// <summary>Lists the perks: those that run with their time and a way to renew them, the others in grey.</summary>
public sealed class LimitedTimePerksWindow : FrameSkipper, HasSample
{
    const int Lines = 2, ColumnsAtFullSize = 5;

    public LimitedTimePerksDisplay[] rows = [];
    public UIGrid gridContiner;

    SaleType[] perks = [];

    /// <summary>
    /// Before offers and news, for the player has tapped for it, or collected or bought one; over the results of free spins at
    /// once, for their turn lasts until he has chosen.
    /// </summary>
    public static void Show()
    {
        var isOverResults = GameLevelLoadLogic.InGame && FreeSpinUI.Instance is { status: FreeSpinStatus.Ended };
        ConnectionlessPopupManager.EnableWindow<LimitedTimePerksWindow>(QConsts.AskedFor, queue: !isOverResults);
    }

    public void FillWithSample()
    {
        App.Player.level = Math.Max(App.Player.level, 2);
        foreach (var perk in SalesHandler.GameTimedSalesPerks.Take(3)) TimedSalesHandler.Instance.GrantSale(perk);
    }

    protected override void OnEnable()
    {
        perks = [];
        UpdateLogic();
    }

    /// <summary>What is granted while the window is open joins the list at its end, so that no button slips from under a tap.</summary>
    protected override void UpdateLogic()
    {
        var all = perks.Union(PerkLook.Running).Union(SalesHandler.GameTimedSalesPerks).ToArray();
        if (all.Length == perks.Length) return;
        perks = all;
        foreach (var (i, row) in rows.Index())
        {
            if (i < perks.Length) row.Show(perks[i]);
            row.Object.SetActive(i < perks.Length);
        }
        gridContiner.maxPerLine = Math.Max((perks.Length + Lines - 1) / Lines, 1);
        gridContiner.Reposition();
        var scale = Math.Min((float)ColumnsAtFullSize / gridContiner.maxPerLine, 1);
        gridContiner.Object.LocalScale = new(scale, scale, 1);
    }
}

/// <summary>The card of one perk.</summary>
public sealed class LimitedTimePerksDisplay : FrameSkipper
{
    public Sprite iconSprite;
    public Label titleLabel, detailLabel, timeLabel;
    public SceneObject enableGroup, saleButton, idleLabel;
    public UIGrid timeAndRenewal;
    public Panel fade;
    public float idleAlpha = 0.6f;
    public Color greyIconColor;

    public SaleType currentPerkType { get; private set; }

    public void Show(SaleType type)
    {
        currentPerkType = type;
        UpdateLogic();
    }

    protected override void UpdateLogic()
    {
        // the server may change what a power play brings
        var look = PerkLook.Of(currentPerkType);
        (iconSprite.sprite, titleLabel.text, detailLabel.text) = (look.Icon, PerkTitles.InList(currentPerkType), look.Detail);
        var runs = TimedSalesHandler.Instance.IsTimedSaleActive(currentPerkType);
        enableGroup.SetActive(runs);
        saleButton.SetActive(SalesHandler.IsEnabled && SalesHandler.GameAllowsSale(currentPerkType));
        timeAndRenewal.repositionNow = true;
        idleLabel.SetActive(!runs);
        fade.alpha = runs ? 1 : idleAlpha;
        iconSprite.color = runs ? Color.White : greyIconColor;
        if (runs) timeLabel.text = PerkLook.TimeLeft(currentPerkType);
    }

    void ExtendTiming()
    {
        var window = Object.GetAbove<QueuedWindow>()!;
        var isOverAnother = window.IsOverAnother;
        window.Close();
        PurchaseProxy.CurrentPurchasePoint = TrackerPurchasePoints.Renew_Perk;
        SaleWindowManager.Instance?.SetSaleAndShow(currentPerkType, isOverAnother);
    }
}
