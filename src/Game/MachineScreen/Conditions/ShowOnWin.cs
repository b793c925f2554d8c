namespace Brightwin;

/// <summary>Shows something after a spin that has paid. It stays until someone hides it.</summary>
public class ShowOnWin : Component
{
    public enum ShowType { ShowByAlpha, ShowByActive, ShowByFadeAlpha }

    /// <summary>Empty = its own object.</summary>
    public SceneObject? target;
    public ShowType showType;
    public float fadeTime = 1;

    SceneObject Target => target == null ? Object : target;

    public virtual void Show() => SetVisible(true);

    public void Hide() => SetVisible(false);

    protected void SetVisible(bool visible) => Visibility.Set(Target, Object, (HideType)showType, visible, fadeTime);

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.OnSpinEnded);
        if (showType != ShowType.ShowByActive && Target.Get<Panel>() == null && Target.Get<Widget>() == null) Log.Error("Didn't find panel or widget");
    }

    void OnSpinEnded()
    {
        if (SlotMachine.Current.finalCreditPayout > 0) Show();
    }
}

/// <summary>Shows something after a win that is drawn in one style of lines, and hides it after one in the other.</summary>
public sealed class ShowOnWinLineStyle : ShowOnWin
{
    public LinesManager.WINLINE_STYLE winLineStyle;

    public override void Show() => SetVisible(LevelManager.CurrentLevel.GetWinLineStyleFromSpinType(SlotMachine.Current.spinType) == winLineStyle);
}
