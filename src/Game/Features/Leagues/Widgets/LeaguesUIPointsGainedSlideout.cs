using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Slides up over the lower bar with the league points won since it last showed, as soon as nothing else is going on.</summary>
public sealed class LeaguesUIPointsGainedSlideout : Component
{
    const float SecondsShown = 2.5f, SecondsToRead = 1;

    public Panel panel;

    /// <summary>What slides, when that isn't the panel itself.</summary>
    public SceneObject? slideRoot;
    public Vector3 positionWhenHiding, positionWhenShowing = new(0, -50, 0);
    public float slideDuration = 0.5f;
    public Label pointsLabel;

    /// <summary>Those that hold while the panel is out, and those that hold while it is hidden.</summary>
    public UIAnchor[] anchorToActivate = [], anchorToDeactivate = [];

    /// <summary>What has come since it was last out of sight, and the part of it that no slide has brought yet.</summary>
    long pointsToShow, unseenPoints;

    Routine? waiting;
    float outSince;

    protected override void OnCreate() => NotificationCenter.Observe(this, LeaguePoints.Earned, LeaguesManager.GuildStatusChanged, News.OnSpinStarted, News.OnSpinEnded, News.OnFullScreenToggle);

    protected override void OnStart() => HideInstantly();

    /// <summary>They come before their win has been told, so the label takes them only with the next slide.</summary>
    void OnContributeLeaguePointsFromWinnings(Notification earned)
    {
        unseenPoints += earned.Get<int>("points");
        pointsToShow += earned.Get<int>("points");
    }

    /// <summary>Whoever has left his club meanwhile, or was put out of it, earns nothing for it.</summary>
    void OnGuildStatusChanged(Notification change)
    {
        if (change.Get<LeaguesManager.GuildStateChange>("state") != LeaguesManager.GuildStateChange.leaveGuild) return;
        StopRoutine(waiting);
        unseenPoints = 0;
        HideInstantly();
    }

    void OnSpinEnded()
    {
        if (unseenPoints > 0 && Running && waiting is not { IsDone: false }) waiting = StartRoutine(ShowWhenPossible());
    }

    /// <summary>A spin sends it away, but not unread: under auto-spin the next one often begins just as it is out.</summary>
    void OnSpinStarted()
    {
        if (IsCallWaiting(nameof(Hide))) HideAt(outSince + SecondsToRead);
    }

    void OnFullScreenToggle()
    {
        if (FullScreenManager.isFullScreenView) HideInstantly();
    }

    IEnumerator ShowWhenPossible()
    {
        yield return null;
        yield return null;
        while (!SlideOuts.MayCome(Object)) yield return null;

        unseenPoints = 0;
        ToggleAnchors(shown: true);
        pointsLabel.text = "+" + pointsToShow.InFull();
        SlideTo(1).Then(() => HideAt((outSince = Time.Now) + SecondsShown));
    }

    void HideAt(float time)
    {
        CancelCalls();
        CallLater(nameof(Hide), Math.Max(time - Time.Now, 0));
    }

    void Hide() => SlideTo(0).Then(HideInstantly);

    void HideInstantly()
    {
        Halt();
        Place(0);
        ToggleAnchors(shown: false);
        pointsToShow = unseenPoints;
    }

    Tween SlideTo(float shown)
    {
        Halt();
        return Tweens.Value(panel.alpha, shown, slideDuration, Place).For(this);
    }

    void Halt()
    {
        this.StopTweens();
        CancelCalls();
    }

    void ToggleAnchors(bool shown)
    {
        foreach (var anchor in anchorToActivate) anchor.Enabled = shown;
        foreach (var anchor in anchorToDeactivate) anchor.Enabled = !shown;
    }

    void Place(float shown)
    {
        panel.alpha = shown;
        (slideRoot ?? panel.Object).LocalPosition = Vector3.Lerp(positionWhenHiding, positionWhenShowing, shown);
        panel.Object.SetActive(shown > 0);
    }
}
