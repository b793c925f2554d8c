namespace Brightwin;

/// <summary>Becomes visible after a spin that has won something, and stays so.</summary>
public class ShowOnWin : Component
{
    /// <summary>Empty = its own object.</summary>
    public SceneObject? target;

    public HideType showType;
    public float fadeTime = 1;

    protected override void OnCreate()
    {
        if (target == null) target = Object;
        NotificationCenter.Observe(this, "OnSpinEnded");
        if (showType != HideType.HideByActive && target.Get<Panel>() is null && target.Get<Widget>() is null) Log.Warn("Didn't find panel or widget");
    }

    public virtual void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected void SetVisible(bool visible) => target!.SetVisible(visible, showType, fadeTime);

    void OnSpinEnded()
    {
        if (SlotsEngine.Instance.machine.finalCreditPayout > 0) Show();
    }
}

/// <summary>Becomes visible after a win if the machine shows its wins in that style.</summary>
public sealed class ShowOnWinLineStyle : ShowOnWin
{
    public LinesManager.WINLINE_STYLE winLineStyle;

    public override void Show() =>
        SetVisible(winLineStyle == LevelManager.CurrentLevel.GetWinLineStyleFromSpinType(SlotsEngine.Instance.machine.spinType));
}
