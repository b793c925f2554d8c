namespace Brightwin;

/// <summary>Lists the perks that run, with the time that each has left.</summary>
public sealed class LimitedTimePerksWindow : FrameSkipper, HasSample
{
    public LimitedTimePerksDisplay[] rows = [];
    public UIGrid gridContiner;
    public SceneObject emptyGroup;

    public void FillWithSample()
    {
        foreach (var perk in SalesHandler.GameTimedSalesPerks.Take(3)) TimedSalesHandler.Instance.GrantSale(perk);
    }

    protected override void OnEnable() => UpdateLogic();

    protected override void UpdateLogic()
    {
        var running = PerkLook.Running.ToArray();
        foreach (var (i, row) in rows.Index())
        {
            row.Object.SetActive(i < running.Length);
            if (i < running.Length) row.Show(running[i]);
        }
        gridContiner.Reposition();
        emptyGroup.SetActive(running.Length == 0);
    }
}

/// <summary>The row of a perk that runs.</summary>
public sealed class LimitedTimePerksDisplay : Component
{
    public Sprite iconSprite;
    public Label titleLabel, detailLabel, timeLabel;

    public void Show(SaleType type)
    {
        var look = PerkLook.Of(type);
        (iconSprite.sprite, titleLabel.text, detailLabel.text) = (look.Icon, look.Title, look.Detail);
        timeLabel.text = PerkLook.Time(TimedSalesHandler.Instance.GetRemainingTimeForLTO(type));
    }
}

/// <summary>Stands in the machine's upper bar while a perk runs, and counts down the one that ends first.</summary>
public sealed class PerksButton : FrameSkipper
{
    public SceneObject button;
    public Sprite perksSprite;
    public Label timerLabel;

    protected override void UpdateLogic()
    {
        var first = PerkLook.Running.FirstOrDefault();
        button.SetActive(first != default);
        if (first == default) return;
        perksSprite.sprite = PerkLook.Of(first).Icon;
        timerLabel.text = PerkLook.Time(TimedSalesHandler.Instance.GetRemainingTimeForLTO(first));
    }
}
