namespace Brightwin;

/// <summary>Comes up for a moment when the bet changes.</summary>
public sealed class UIChangeBetTipInfo : MonoSingleton<UIChangeBetTipInfo>
{
    public SceneObject effect;
    public SetLabelToPlayingXLines xlinesLabel;

    /// <summary>Only in games with experience symbols.</summary>
    public SetLabelToRubyExpValue rubyExpLabel;

    public WidgetTween tween;
    public float timeToShowBar = 2;

    public void Refresh()
    {
        xlinesLabel.Refresh();
        rubyExpLabel.Refresh();
        tween.PlayForward();
        CancelCalls(nameof(doTweenOut));
        CallLater(nameof(doTweenOut), timeToShowBar);
    }

    protected override void InitMonoSingleton()
    {
        rubyExpLabel.Object.Parent!.SetActive(Economy.rubySymbolsPerSpinPercent > 0);
        NotificationCenter.Observe(this, News.OnBetSelectionChange);
    }

    void OnBetSelectionChange()
    {
        effect.SetActive(true);
        Refresh();
    }

    void doTweenOut() => tween.PlayBackward();
}
