using System.Numerics;

namespace Brightwin;

/// <summary>One stack of coins in a reward window.</summary>
public sealed class GeneralCoinStack : Component
{
    public int numberOfCoins = 15;
    public int baseDepth = 16;
    public float coinSpacing = 8;

    /// <summary>Seconds before this stack begins to leave.</summary>
    public float cashOutDelay;

    /// <summary>The greater, the closer the coins follow each other.</summary>
    public float CashOutSpeed = 5;

    public float flyTime = 0.8f, fallTime = 1;

    /// <summary>Seconds from the drop of the first coin to that of the last.</summary>
    public float fallInterval = 0.05f;

    public Ease fallEase = Ease.Linear;
    public Vector3 fallStartOffset = new(0, 400, 0);

    /// <summary>How far the bottom coin may lie off the middle.</summary>
    public int randomX = 3;

    /// <summary>Empty = the coin of the currency.</summary>
    public Template? coinPrefab;

    /// <summary>Empty = the coin of the balance.</summary>
    public SceneObject? cashOutTarget;

    /// <summary>Plays as coins arrive; empty = the sparkle on their target.</summary>
    public ParticleSystem? coinCollectedParticle;

    /// <summary>Takes the place of the usual target until it is reset.</summary>
    SceneObject? otherTarget;

    readonly List<FlyingCoin> coins = [];
    ParticleSystem? sparkle;

    /// <summary>True while the stack stands and can be cashed out.</summary>
    public bool ready { get; private set; }

    GeneralCoinStackManager? GCSM => Object.GetAbove<GeneralCoinStackManager>();

    // looked up for each flight: windows outlive the scene that has the balance
    SceneObject? Target => otherTarget != null ? otherTarget : cashOutTarget != null ? cashOutTarget : Find.Tagged(PlayCoinHighlight.Tag);

    public void ChangeCashOutTarget(SceneObject target) => otherTarget = target;

    public void ResetToDefaultPosition() => otherTarget = null;

    /// <summary>Lets the coins drop into their places.</summary>
    public void Init()
    {
        CheckIntegrity();
        for (var i = 0; i < coins.Count; i++)
        {
            coins[i].Object.SetActive(i < numberOfCoins);
            if (i < numberOfCoins) coins[i].SetupEnter(fallEase, fallInterval / numberOfCoins, i);
        }
        ready = true;
    }

    /// <summary>Builds the stack when a bonus is ready to be collected.</summary>
    public void OnCollectBonusReady()
    {
        if (GCSM is { sparkles: { } sparkles }) sparkles.Play();
        Init();
    }

    /// <summary>Sends the coins off, the top one first. Without a target they just go.</summary>
    public void CashOut()
    {
        if (!ready) return;
        ready = false;
        if (Target is not { } target)
        {
            Clear();
            GCSM?.FirstCoinInAStackReachedDestination();
            return;
        }
        sparkle = coinCollectedParticle == null ? target.Get<ParticleSystem>() : coinCollectedParticle;
        for (var i = 0; i < Math.Min(numberOfCoins, coins.Count); i++)
            if (coins[i] != null) coins[i].SetupExit(Ease.QuadIn, i, target);
    }

    public void Clear()
    {
        ready = false;
        foreach (var coin in coins)
            if (coin != null) coin.Object.SetActive(false);
    }

    /// <summary>A coin has arrived.</summary>
    public void PlayEffect()
    {
        if (sparkle != null && !sparkle.IsPlaying) sparkle.Play(withChildren: false);
        GCSM?.FirstCoinInAStackReachedDestination();
    }

    /// <summary>Makes the coins that are missing.</summary>
    void CheckIntegrity()
    {
        if (coins.RemoveAll(coin => coin == null) > 0) Log.Error("GeneralCoinStack has flying coins missing in the coin array. Repairing Coin Pool");
        coinPrefab ??= GameCurrencyTheme.Current.GetCurrencyStackPrefab();
        while (coinPrefab is not null && coins.Count < numberOfCoins)
        {
            coins.Add(coinPrefab.Copy(Object).GetOrAdd<FlyingCoin>());
            coins[^1].Init(this);
        }
    }
}
