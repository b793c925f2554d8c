/*
 * Play stores the amounts, shows the start and schedules two calls by name: StartCountingUp hands
 * the stored amounts to the text tween, and ConcludeAnimation reports the close and may hide the
 * object.
 */
namespace Brightwin;

/// <summary>Lets coins fly to an amount that counts up as they arrive.</summary>
public class UGUIGenericCoinsGainedAnim : Component
{
    const float ConcludeDelay = 1.5f;

    public TweenCoinsText textTween;

    /// <summary>Seconds until the first coin arrives.</summary>
    public float firstParticleReachCountupTime = 0.5f;

    /// <summary>Seconds until the last coin arrives.</summary>
    public float lastParticleReachCountupTime = 1.5f;

    public bool disableWhenComplete = true;

    public Action? OnClosedCallback { get; set; }

    public decimal startCoins { get; private set; }

    public decimal finalCoins { get; private set; }

    public float coinCountDuration { get; private set; } = 3;

    public void Play(decimal start, decimal final, float duration)
    {
        (startCoins, finalCoins, coinCountDuration) = (start, final, duration);
        // Drops what an earlier Play left pending, or its conclusion would cut this run short.
        CancelCalls();
        textTween.Stop();
        Set(start);
        Object.SetActive(true);
        CallLater(nameof(StartCountingUp), firstParticleReachCountupTime);
        // Doesn't depend on duration: by default it comes 1.5 + 1.5 = 3 seconds after Play.
        CallLater(nameof(ConcludeAnimation), lastParticleReachCountupTime + ConcludeDelay);
    }

    public void Set(decimal amount) => textTween.Set(amount);

    /// <summary>
    /// Disabling midway drops the pending conclusion too, so OnClosedCallback isn't invoked for
    /// that run.
    /// </summary>
    protected override void OnDisable() => CancelCalls();

    void StartCountingUp() => textTween.Tween(startCoins, finalCoins, coinCountDuration);

    void ConcludeAnimation()
    {
        OnClosedCallback?.Invoke();
        if (disableWhenComplete) Object.SetActive(false);
    }
}
