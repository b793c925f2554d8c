namespace Brightwin;

/// <summary>Comes up for a moment when the player changes his bet.</summary>
public sealed class UIChangeBetTipInfo : MonoSingleton<UIChangeBetTipInfo>
{
    public SceneObject effect;
    public SetLabelToPlayingXLines xlinesLabel;

    /// <summary>Only in games with experience symbols.</summary>
    public SetLabelToRubyExpValue rubyExpLabel;

    public WidgetTween tween;
    public float timeToShowBar = 2;

    SlotMachine? machine;
    decimal knownBet;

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
        (machine, knownBet) = (SlotMachine.Current, SlotsEngine.SelectedBet);
        NotificationCenter.Observe(this, News.OnBetSelectionChange);
    }

    void OnBetSelectionChange()
    {
        // the next machine sets its bet while this screen still stands
        if (machine != SlotMachine.Current || knownBet == SlotsEngine.SelectedBet) return;
        knownBet = SlotsEngine.SelectedBet;
        effect.SetActive(true);
        Refresh();
    }

    void doTweenOut() => tween.PlayBackward();
}
