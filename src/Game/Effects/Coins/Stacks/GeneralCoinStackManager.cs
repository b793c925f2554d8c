using System.Numerics;

namespace Brightwin;

/// <summary>Shows a reward as stacks of coins that drop, glow, and then fly to the balance, which follows when the first coin arrives.</summary>
public sealed class GeneralCoinStackManager : Component
{
    const float CoinsPerCredit = 0.04f, IdleGlow = 1.7f, NoGlow = 0.001f, SecondsToCashOut = 1.4f;

    /// <summary>Amounts for the sizes that windows can ask for by number, with their glow.</summary>
    static readonly IReadOnlyList<(decimal Credits, float Glow)> presets = [(400, 0.5f), (700, 1), (1000, 1.5f), (1500, 1.7f), (2200, 1.9f), (3500, 2.4f)];

    /// <summary>The highest first.</summary>
    public GeneralCoinStack[] coinStacks = [];

    public Waveform? groundHitSound, coinEndSound, cashOutSound;
    public int minAmt = 25, maxAmt = 48;
    public float stackVariance = 5;

    /// <summary>Above 0 the stacks drop at the start, as high as their file has them.</summary>
    public float defaultCoins;

    public ParticleSystem? sparkles;

    /// <summary>Sparkles a second for a glow of 1.</summary>
    public float particleStrength = 10;

    /// <summary>Grows behind the stacks.</summary>
    public SceneObject? coinGlow;

    /// <summary>Hears "GlowOn" when stacks are built.</summary>
    public SceneObject? buttonGlow;

    /// <summary>Hidden after a cash-out, if wanted; empty = the object above.</summary>
    public Panel? parentPanel;

    public bool disableParentPanelWhenFinished;

    /// <summary>False for coins that only lead the eye: the balance follows when their owner pays, and until then gives nothing else away.</summary>
    public bool tellsBalance = true;

    Voice? rattle;
    bool keepDefaultCoins, owesUpdate;

    public void PlayDefaultStackAnimation()
    {
        keepDefaultCoins = true;
        BuildStacks((decimal)defaultCoins, IdleGlow);
    }

    /// <summary>Builds the stacks of a win and cashes them out: in a moment, or at once for a player who has cut the spin short.</summary>
    public void PlayStackAnimation(decimal credits)
    {
        BuildStacks(credits, 1);
        var isWatched = SlotMachine.Current is { bigWin: true } || ReelsManager.Instance is not { spinCancelled: true };
        if (isWatched) CashOutStacks(SecondsToCashOut);
        else CashOutStacks();
    }

    /// <param name="preset">From 1 to 6.</param>
    public void BuildStacksPreset(int preset) => BuildStacks(presets[preset - 1].Credits, presets[preset - 1].Glow);

    public void ClearStacks()
    {
        CancelCalls();
        rattle?.Stop();
        foreach (var stack in coinStacks) stack.Clear();
        SetCoinGlow(NoGlow);
        if (sparkles == null) return;
        sparkles.Stop();
        sparkles.Clear();
    }

    /// <summary>Lets the coins fly elsewhere until the target is reset.</summary>
    public void ChangeCashOutTarget(SceneObject target)
    {
        foreach (var stack in coinStacks) stack.ChangeCashOutTarget(target);
    }

    public void ResetToDefaultPosition()
    {
        foreach (var stack in coinStacks) stack.ResetToDefaultPosition();
    }

    public void BuildStacks(decimal credits, float glow)
    {
        CancelCalls();
        FirstCoinInAStackReachedDestination();
        for (var i = 0; i < coinStacks.Length; i++)
        {
            if (!keepDefaultCoins) coinStacks[i].numberOfCoins = HeightOf(i, credits);
            coinStacks[i].Init();
        }
        SetCoinGlow(glow);
        if (sparkles != null)
        {
            sparkles.Clear();
            sparkles.Play();
        }
        if (buttonGlow != null) buttonGlow.Send("GlowOn");
        PlanSounds();
    }

    public void CashOutStacks(float delay) => CallLater(nameof(CashOutNow), delay);

    public void CashOutStacks() => CashOutNow();

    public void CancelAutoCashOut() => CancelCalls(nameof(CashOutNow));

    public void SetCoinGlow(float strength)
    {
        const float growSeconds = 0.8f, growDelay = 0.45f, risePerStrength = 15, rise = 32, secondsAfterFall = 0.3f;
        if (sparkles != null && !keepDefaultCoins) sparkles.OwnEffect.rate = particleStrength * strength;
        if (coinGlow == null) return;

        coinGlow.StopTweens();
        coinGlow.LocalScale = new(NoGlow, NoGlow, 1);
        coinGlow.ScaleTo(new Vector3(strength, strength, 1), growSeconds).Delay(growDelay);
        // it comes down with the coins
        var (first, third) = (coinStacks[0], coinStacks[Math.Min(2, coinStacks.Length - 1)]);
        var start = third.fallStartOffset.Y + rise;
        coinGlow.LocalPosition = new(0, start, 0);
        coinGlow.MoveTo(new(0, strength * risePerStrength + start - first.fallStartOffset.Y, 0), third.fallTime + secondsAfterFall).Ease(Ease.QuadIn);
    }

    /// <summary>Tells the displays, once for each cash-out.</summary>
    public void FirstCoinInAStackReachedDestination()
    {
        if (!owesUpdate) return;
        owesUpdate = false;
        NotificationCenter.Post(News.UpdatePlayerStats, this);
    }

    protected override void OnStart()
    {
        if (defaultCoins > 0 && !keepDefaultCoins) PlayDefaultStackAnimation();
    }

    // coins that are hidden on their way never arrive
    protected override void OnDisable()
    {
        CancelCalls();
        rattle?.Stop();
        FirstCoinInAStackReachedDestination();
    }

    int HeightOf(int stack, decimal credits)
    {
        const int mostMissing = 5;
        var size = Math.Max((float)credits * CoinsPerCredit, minAmt);
        var height = MathF.Floor(size * CoinsPerCredit * stackVariance * (coinStacks.Length - stack) / coinStacks.Length + 0.0001f);
        return height > maxAmt ? maxAmt - Chance.Range(1, mostMissing + 1) : (int)height;
    }

    void CashOutNow()
    {
        const float secondsAfterFlight = 1.25f;
        CancelAutoCashOut();
        if (!coinStacks.Any(stack => stack.ready)) return;

        owesUpdate = tellsBalance;
        foreach (var stack in coinStacks) stack.CashOut();
        SlotsSoundManager.PlaySFX(cashOutSound);
        SetCoinGlow(NoGlow);
        if (sparkles != null) sparkles.Stop();
        if (disableParentPanelWhenFinished) CallLater(nameof(DisableParentPanel), coinStacks.Max(stack => stack.flyTime) + secondsAfterFlight);
    }

    void PlanSounds()
    {
        const float secondsPerCoin = 0.02f, early = 0.2f;
        rattle?.Stop();
        if (coinStacks.Length == 0) return;
        CallLater(nameof(PlayGroundHitSound), coinStacks.Min(stack => stack.cashOutDelay + stack.fallTime));
        CallLater(nameof(StopSound), coinStacks.Max(stack => stack.cashOutDelay + stack.fallTime + stack.numberOfCoins * secondsPerCoin - early));
    }

    void PlayGroundHitSound() => rattle = SlotsSoundManager.PlaySFX(groundHitSound);

    void StopSound()
    {
        CancelCalls(nameof(PlayGroundHitSound));
        rattle?.Stop();
        SlotsSoundManager.PlaySFX(coinEndSound);
    }

    void DisableParentPanel() => (parentPanel == null ? Object.Parent : parentPanel.Object)?.SetActive(false);
}
