using System.Collections;

namespace Brightwin;

/// <summary>Drops stacks of coins for a win and cashes them out. The balance displays hear of the win when the coins arrive.</summary>
public sealed class CoinStackManager : MonoSingleton<CoinStackManager>
{
    public Waveform? coinEndSound, coinStackSound, cashOutSound;

    /// <summary>Fewest and most coins of a stack.</summary>
    public int minAmt = 25, maxAmt = 48;

    public float fallTime = 1;
    public float cashOutSpeed = 5;
    public Ease easeType = Ease.Linear;

    readonly Dictionary<SceneObject, CoinStack> coinStacks = [];
    Voice? stackSound;
    bool canPostUpdate;
    float shape;

    /// <summary>Coins that stand or fly.</summary>
    public int CoinsShown => coinStacks.Values.Sum(stack => stack == null ? 0 : stack.CoinsShown);

    /// <summary>Some stand or fly, and have yet to bring the balance their win.</summary>
    public bool HasUntoldCoins => coinStacks.Values.Any(stack => stack is { Destroyed: false, Object.Active: true } && (stack.canCashOut || (canPostUpdate && stack.IsLeaving)));

    /// <summary>From the cash-out of what stands now until the displays hear of it; 0 when nothing stands.</summary>
    public float SecondsOfFlight => CoinsShown > 0 ? new CoinStack.CoinStackProperties().flyTime + 1 / cashOutSpeed : 0;

    /// <summary>Makes the coins of these points ahead.</summary>
    public void Prepare(IEnumerable<SceneObject> spawnPoints)
    {
        if (GameCurrencyTheme.Current.GetCurrencyStackPrefab() is not { } coin) return;
        foreach (var point in spawnPoints) BuildStack(point).Prepare(maxAmt, coin);
    }

    public void FallStacks(decimal reward, IEnumerable<SceneObject> spawnPoints, SceneObject? cashOutTarget) => FallStacks(spawnPoints, PropertiesOf(reward, cashOutTarget));

    public CoinStack? FallStack(decimal reward, SceneObject spawnPoint, SceneObject? cashOutTarget)
    {
        FallStacks(reward, [spawnPoint], cashOutTarget);
        return GetStack(spawnPoint);
    }

    /// <summary>Drops one stack after the other.</summary>
    public IEnumerator FallStacksSequential(decimal reward, IEnumerable<SceneObject> spawnPoints, SceneObject? cashOutTarget, float delayBetween)
    {
        foreach (var point in spawnPoints)
        {
            FallStack(reward, point, cashOutTarget);
            yield return Wait.Seconds(delayBetween);
        }
    }

    /// <summary>Drops stacks that fall and leave in a way of their own.</summary>
    public void FallStacks(IEnumerable<SceneObject> spawnPoints, CoinStack.CoinStackProperties properties)
    {
        if (GameCurrencyTheme.Current.GetCurrencyStackPrefab() is not { } coin) return;
        // coins that are still on their way are called back, and would never tell of their win
        UpdatePlayerStats();
        foreach (var point in spawnPoints) BuildStack(point).FallStack(properties, coin);
        PlayStackSound(true);
    }

    /// <summary>The stack of a spawn point, made when there is none.</summary>
    public CoinStack BuildStack(SceneObject spawnPoint) =>
        GetStack(spawnPoint) ?? (coinStacks[spawnPoint] = new SceneObject("generated Coin Stack", spawnPoint).Add<CoinStack>());

    public CoinStack? GetStack(SceneObject spawnPoint) => coinStacks.GetValueOrDefault(spawnPoint) is { Destroyed: false } stack ? stack : null;

    public bool StackExists(SceneObject spawnPoint) => GetStack(spawnPoint) is not null;

    public void CashOutAllStacks(SceneObject? target = null) => CashOutStacks([.. coinStacks.Keys], target);

    public void CashOutStack(SceneObject spawnPoint, SceneObject? target = null) => CashOutStacks([spawnPoint], target);

    /// <summary>Sends off what stands on these points. When nothing does, the displays hear of the balance at once.</summary>
    /// <param name="target">Takes the place of the one that the stacks fell with.</param>
    public void CashOutStacks(IEnumerable<SceneObject>? spawnPoints, SceneObject? target = null)
    {
        if (spawnPoints is null) return;
        var flies = false;
        foreach (var point in spawnPoints) flies |= GetStack(point)?.CashOutStack(target) == true;
        // an impatient player sends them off while they still pile up
        PlayStackSound(false);

        var othersFly = canPostUpdate;
        canPostUpdate = true;
        if (flies) SlotsSoundManager.PlaySFX(cashOutSound);
        else if (!othersFly) UpdatePlayerStats();
    }

    CoinStack.CoinStackProperties PropertiesOf(decimal reward, SceneObject? cashOutTarget) => new()
    {
        reward = reward,
        cashOutTarget = cashOutTarget,
        lowLimit = minAmt,
        highLimit = maxAmt,
        totalFallDuration = fallTime,
        cashOutSpeed = cashOutSpeed,
        easeType = easeType,
    };

    /// <summary>Tells the displays, once for each cash-out.</summary>
    public void UpdatePlayerStats()
    {
        if (!canPostUpdate) return;
        canPostUpdate = false;
        // a last respin may have won nothing
        if (GameControlUI.Instance is { scoreParticle: { } sparkle } && CurrencyStatView.InSight is { IsBehind: true }) sparkle.Play();
        NotificationCenter.Post(News.UpdatePlayerStats, this);
    }

    public void PlayStackSound(bool playing)
    {
        stackSound?.Stop();
        stackSound = playing ? SlotsSoundManager.PlaySFX(coinStackSound) : null;
    }

    /// <summary>The first stack that is complete ends the rattle.</summary>
    public void PlayLastCoinSound()
    {
        if (stackSound is null) return;
        PlayStackSound(false);
        SlotsSoundManager.PlaySFX(coinEndSound);
    }

    protected override void InitMonoSingleton()
    {
        NotificationCenter.Observe(this, News.OnHideBottomStatusBar);
        shape = Screen.Aspect;
    }

    // in a window of another shape the field that they stand at is elsewhere
    protected override void OnUpdate()
    {
        if (shape == Screen.Aspect) return;
        shape = Screen.Aspect;
        TakeAway();
    }

    /// <summary>The stacks stand on the lower bar and go with it.</summary>
    void OnHideBottomStatusBar() => TakeAway();

    /// <summary>Ends all stacks and flights; the displays hear of what was on its way.</summary>
    public void TakeAway()
    {
        foreach (var stack in coinStacks.Values)
            if (stack != null) stack.Hide();
        PlayStackSound(false);
        UpdatePlayerStats();
    }
}
