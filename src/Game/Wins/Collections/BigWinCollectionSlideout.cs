using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Slides down over the upper bar when a spin has earned a star or a diamond, as soon as nothing else is going on.</summary>
public sealed class BigWinCollectionSlideout : Component
{
    const float SecondsShown = 4.5f;

    public Panel panel;
    public Vector3 positionShown, positionHidden = new(0, -50, 0);

    /// <summary>Seconds of a slide.</summary>
    public float duration = 0.5f;

    public BigWinCollectionDisplay bigWinCollectionDisplay;
    public Waveform? earnedSound;

    /// <summary>The level that has been announced.</summary>
    int lastCollected;

    /// <summary>How far it is out, from 0 to 1.</summary>
    float shown;

    Routine? announcement;

    bool GetsItsTurn() => SlideOuts.MayCome(Object)
        && !(SlotMachine.Current.spinType == SpinType.RESPIN && ReelsManager.Instance?.GetReelsSpinning() > 0)
        && ToastNotificationManager.TakesPlace(SecondsShown + duration);

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinEnded, News.OnFullScreenToggle, BigWinCollectionsManager.OnBigWinsReloaded);

    protected override void OnStart()
    {
        lastCollected = BigWinCollectionDisplay.GetCollectionLevel();
        bigWinCollectionDisplay.updateUI();
        Place(LevelManager.IsChallengeRunning ? 0 : 1);
        Hide();
    }

    void OnBigWinsReloaded() => lastCollected = BigWinCollectionDisplay.GetCollectionLevel();

    void OnSpinEnded()
    {
        if (LevelManager.IsChallengeRunning) return;
        var level = BigWinCollectionDisplay.GetCollectionLevel();
        if (level > lastCollected && announcement is not { IsDone: false }) announcement = StartRoutine(Announce());
        if (level < lastCollected) Log.Error($"Something's weird, last collection was {lastCollected} but new collection is {level}");
    }

    void OnFullScreenToggle()
    {
        if (!FullScreenManager.isFullScreenView) return;
        this.StopTweens();
        Place(0);
    }

    IEnumerator Announce()
    {
        yield return null;
        yield return null;
        while (!GetsItsTurn()) yield return null;

        lastCollected = BigWinCollectionDisplay.GetCollectionLevel();
        SlideTo(1).Then(ShowEarned);
        CancelCalls();
        CallLater(nameof(Hide), SecondsShown);
    }

    void ShowEarned()
    {
        bigWinCollectionDisplay.updateUI();
        SlotsSoundManager.PlaySFX(earnedSound);
    }

    void Hide() => SlideTo(0);

    Tween SlideTo(float to)
    {
        this.StopTweens();
        return Tweens.Value(shown, to, duration, Place).Ease(Ease.Linear).For(this);
    }

    void Place(float part)
    {
        shown = part;
        // above the bar may be an ad, behind which it mustn't be seen to fly
        panel.alpha = shown;
        panel.Object.LocalPosition = Vector3.Lerp(positionHidden, positionShown, shown);
        panel.Object.SetActive(shown > 0);
    }
}
