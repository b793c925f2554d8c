namespace Brightwin.Machines;

/// <summary>Lists beside the reels what each cluster has paid, until the next spin.</summary>
public sealed class ClusterWinsPanel : BaseMachineAnimationEffects
{
    public ClusterWinRow[] rows = [];

    public void Show(IReadOnlyList<Zeve5SlotMachine.ClusterWin> wins)
    {
        for (var place = 0; place < rows.Length; place++)
        {
            rows[place].Object.SetActive(place < wins.Count);
            if (place < wins.Count) rows[place].Show(wins[place]);
        }
    }

    protected override void Init() => Show([]);

    /// <summary>A celebration that counts the sum up is the first to name it.</summary>
    protected override void OnUpdate()
    {
        var areSumsTold = WinTelling.Instance is not { IsCelebrating: true };
        foreach (var row in rows) row.credits.Object.SetActive(areSumsTold);
    }

    protected override void OnSlotsEngine_SpinStarted(Notification notification) => Show([]);
}

/// <summary>Size, symbol and pay of one cluster.</summary>
public sealed class ClusterWinRow : Component
{
    public Label count, credits;
    public Sprite symbol;

    public void Show(Zeve5SlotMachine.ClusterWin win)
    {
        count.text = $"{win.Size}×";
        symbol.ShowSymbol(win.Symbol);
        credits.text = MetricSystem.Abbreviate(win.Credits, maxSigFigs: 4, round: false, useColor: false, maxValueWithoutAbbr: 1000);
    }
}
