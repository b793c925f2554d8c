using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>A stack of large coins for a celebration: they fall one by one, and leave from the top, faster and faster.</summary>
public sealed class CoinStacks3D : Component
{
    const float FirstGap = 0.1f, GapFactor = 0.75f, FlySeconds = 0.75f;

    public Template<Coin3D> coin3DPrefab;
    public int numberOfCoins = 16;

    /// <summary>Where the fall begins, seen from the coin's place in the stack.</summary>
    public Vector3 initialPosition = new(0, 1200, 0);

    public float coinHeight = 20;
    public float delay, delayBetweenCoins = 0.2f;

    /// <summary>Part of the way over the part of the time.</summary>
    public Curve fallCurve = Curve.Line(0, 0, 1, 1);

    /// <summary>Seconds of one coin's fall.</summary>
    public float duration = 3;

    public Vector3 randomRotation = new(0, 0, 3), randomPosition = new(6, 0, 0);

    /// <summary>Plays in the next frame.</summary>
    public bool playNow;

    public Widget? shadowSprite;

    /// <summary>Empty = the coin of the balance.</summary>
    public SceneObject? cashOutDestination;

    public Coin3DGlowEffect? coin3DGlowEffect;
    public bool playShineOnComplete;

    /// <summary>Sends out a particle wherever a coin lands.</summary>
    public ParticleSystem? sparkleRing;

    public FlyingParticles? cashOutParticleSystem;

    Coin3D[]? made;

    /// <summary>From the bottom up.</summary>
    public IReadOnlyList<Coin3D> coins => made ??= [.. Enumerable.Range(0, numberOfCoins).Select(MakeCoin)];

    public void Play()
    {
        Reset();
        foreach (var coin in coins) coin.TweenPosition(fallCurve);
    }

    /// <summary>Hides all coins, back at their start.</summary>
    public void Reset()
    {
        StopAllRoutines();
        foreach (var coin in coins) coin.Reset();
        HideGlow();
    }

    public void CashOutNoAnimation() => Reset();

    /// <summary>Without any destination the coins shrink away.</summary>
    public void CashOutFlying()
    {
        var target = cashOutDestination == null ? TransformPositionManager.CoinDestination : cashOutDestination;
        if (target == null) CashOutAsParticles();
        else StartRoutine(TakeFromTop(coin => coin.FlyTo(target.SeenBeside(coin.Object), FlySeconds)));
    }

    public void ShrinkAway() => StartRoutine(TakeFromTop(coin => coin.ScaleOut()));

    /// <summary>Each coin shrinks and leaves a particle, which its emitter can send to the balance.</summary>
    public void CashOutAsParticles(FlyingParticles? emitter = null)
    {
        if (emitter != null) cashOutParticleSystem = emitter;
        StartRoutine(TakeFromTop(coin =>
        {
            coin.ScaleOut();
            if (cashOutParticleSystem != null) cashOutParticleSystem.AddParticle(coin.Object.Position);
        }));
    }

    protected override void OnCreate()
    {
        if (coin3DGlowEffect != null) coin3DGlowEffect.SetNumberOfCoins(numberOfCoins, coinHeight);
        Reset();
    }

    protected override void OnUpdate()
    {
        if (!playNow) return;
        playNow = false;
        Play();
    }

    Coin3D MakeCoin(int index)
    {
        var coin = coin3DPrefab.Copy(Object);
        (coin.tweenDelay, coin.tweenDuration) = (delay + delayBetweenCoins * index, duration);
        var rest = new Vector3(0, coinHeight * index, 0) + RandomVector.Within(randomPosition);
        coin.Object.LocalRotation += RandomVector.Within(randomRotation);
        coin.SetupOriginalPositon(initialPosition + rest, rest);
        if (index == 0 && shadowSprite != null)
        {
            coin.shadowSprite = shadowSprite;
            shadowSprite.Object.LocalPosition = shadowSprite.Object.LocalPosition with { X = rest.X };
        }
        coin.onCoinLanded += OnCoinLanded;
        return coin;
    }

    void OnCoinLanded(Coin3D coin)
    {
        if (sparkleRing != null) sparkleRing.EmitAt(coin.Object.Position);
        if (coin == coins[^1] && coin3DGlowEffect != null) coin3DGlowEffect.Shine(playShineOnComplete);
    }

    void HideGlow()
    {
        if (coin3DGlowEffect != null) coin3DGlowEffect.Hide();
    }

    IEnumerator TakeFromTop(Action<Coin3D> take)
    {
        HideGlow();
        var (gap, due) = (FirstGap, Time.Now);
        for (var i = coins.Count - 1; i >= 0; i--)
        {
            // the gaps soon get shorter than a frame
            while (Time.Now < due) yield return null;
            if (coins[i].Object.ActiveSelf) take(coins[i]);
            gap *= GapFactor;
            due += gap + Chance.Range(0, gap);
        }
    }
}
