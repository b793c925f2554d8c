using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Shows the amount of the latest win, or a short text, and takes it away when the next paid spin starts.</summary>
public sealed class LastWinLabel : Component
{
    const float SecondsBeforeShowing = 0.02f, SecondsOnShow = 2, SecondsOfFullGlow = 0.1f, SecondsOfGlow = 0.3f;

    /// <summary>The label that shows the text; without one that of its own object.</summary>
    public Label? lastWinLabel;

    /// <summary>A caption beside the amount, which comes and goes with it.</summary>
    public Label? winDecriptionLabel;

    /// <summary>Lets an amount go by itself after some time.</summary>
    public bool autoFadeOutAfterDuration;

    /// <summary>Where amounts stand: with their right edge at the label's place, or in the middle of its parent.</summary>
    public TextAlignment alignment = TextAlignment.Right;

    public bool fadeOnSpin = true;
    public bool dontClearOnSpin;
    public float winFadeOutDuration = 1;

    /// <summary>Lets the outline flash when a value comes up.</summary>
    public bool animateOutline;

    Vector3? home;
    Routine? display, fade, glow;

    public enum TextAlignment { Left, Center, Right }

    /// <summary>Whether a value stands here, or is about to.</summary>
    public bool showingWin { get; private set; }

    Label Shown => lastWinLabel == null ? lastWinLabel = Get<Label>() ?? throw new InvalidOperationException($"{Object.Path} has no label.") : lastWinLabel;

    bool IsFading => fade is { IsDone: false };

    protected override void OnCreate()
    {
        home ??= Object.LocalPosition;
        NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinStarted);
    }

    protected override void OnStart()
    {
        if (!showingWin) SetWinningsTextToZero();
    }

    /// <summary>Shows an amount; nothing for 0 or less.</summary>
    public void UpdateLastWin(decimal val, string prefix, string suffix)
    {
        var text = prefix + val.InFull() + suffix;
        if (val <= 0) SetWinningsTextToZero();
        else if (Object.Active)
        {
            glow?.Stop();
            display?.Stop();
            fade?.Stop();
            showingWin = true;
            display = StartRoutine(Display(text));
        }
        else Shown.text = text;
        Align(alignment);
    }

    /// <summary>Shows a text at once.</summary>
    /// <param name="hideDescLabel">Takes away the caption beside it.</param>
    public void UpdateLastWinText(string text, TextAlignment align, bool hideDescLabel)
    {
        fade?.Stop();
        showingWin = true;
        Shown.text = text;
        Shown.alpha = 1;
        if (hideDescLabel && winDecriptionLabel != null) winDecriptionLabel.alpha = 0;
        Flash();
        Align(align);
    }

    /// <summary>Takes the value away; one that is fading already may finish.</summary>
    public void SetWinningsTextToZero()
    {
        showingWin = false;
        glow?.Stop();
        display?.Stop();
        if (!IsFading)
        {
            Shown.text = "0";
            Shown.alpha = 0;
        }
        if (winDecriptionLabel != null) winDecriptionLabel.alpha = 0;
        if (animateOutline) Shown.effectColor.A = 0;
    }

    /// <summary>Takes the value away after some seconds.</summary>
    public IEnumerator SetWinningsTextToZeroDelayed(float delay)
    {
        yield return Wait.Seconds(delay);
        SetWinningsTextToZero();
    }

    /// <summary>Leaves a value that fades as pale as it is.</summary>
    public void StopAlphaFade() => fade?.Stop();

    // what a machine announces before its reels turn would seem to have paid it
    void OnSlotsEngine_SpinStarted() => OnSpinStarted();

    void OnSpinStarted()
    {
        if (SlotMachine.Current.spinType is SpinType.BONUS or SpinType.FREESPIN or SpinType.RESPIN) return;
        if (dontClearOnSpin || !showingWin || !fadeOnSpin || IsFading) return;
        showingWin = false;
        fade = StartRoutine(FadeOut());
    }

    void Align(TextAlignment align)
    {
        home ??= Object.LocalPosition;
        Shown.pivot = align == TextAlignment.Center ? Pivot.Center : Pivot.Right;
        Object.LocalPosition = align == TextAlignment.Center ? Vector3.Zero : home.Value;
    }

    IEnumerator Display(string text)
    {
        yield return Wait.Seconds(SecondsBeforeShowing);
        Shown.text = text;
        SetAlpha(1);
        Flash();

        if (!autoFadeOutAfterDuration) yield break;
        yield return Wait.Seconds(SecondsOnShow);
        if (showingWin && !IsFading) fade = StartRoutine(FadeOut());
    }

    IEnumerator FadeOut()
    {
        for (var left = 1f; left > 0 && Shown.alpha > 0.001f;)
        {
            left -= Time.Delta / winFadeOutDuration;
            SetAlpha(Math.Max(left, 0));
            yield return null;
        }
        SetAlpha(0);
    }

    void SetAlpha(float alpha)
    {
        Shown.alpha = alpha;
        if (winDecriptionLabel != null) winDecriptionLabel.alpha = alpha;
    }

    void Flash()
    {
        if (!animateOutline) return;
        glow?.Stop();
        glow = StartRoutine(Glow());
    }

    IEnumerator Glow()
    {
        Shown.effectColor.A = 1;
        yield return Wait.Seconds(SecondsOfFullGlow);
        for (var left = 1f; left > 0;)
        {
            left -= Time.Delta / SecondsOfGlow;
            Shown.effectColor.A = Math.Max(left, 0);
            yield return null;
        }
    }
}
