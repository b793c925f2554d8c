using System.Numerics;

namespace Brightwin;

/// <summary>The stack of coins on one spawn point. Its coins are made once and used again.</summary>
public sealed class CoinStack : Component
{
    readonly List<FallingCoin> coins = [];
    CoinStackProperties properties = new();

    /// <summary>How stacks fall and leave.</summary>
    public sealed record CoinStackProperties
    {
        public int highLimit = 48, lowLimit = 24;

        /// <summary>Worked out by each fall.</summary>
        public int numberOfCoins = 15;

        public int baseDepth = 16;

        /// <summary>How far a coin may lie off the middle.</summary>
        public int randomX = 3;

        public float coinSpacing = 8;
        public float totalFallDuration = 1, flyTime = 0.8f;

        /// <summary>The greater, the closer the coins follow each other.</summary>
        public float cashOutSpeed = 5;

        public Vector3 fallStartOffset = new(0, 400, 0);
        public Ease easeType = Ease.Linear;
        public SceneObject? cashOutTarget;

        /// <summary>The reward that fills a stack.</summary>
        public decimal lowCreditAmount = 100_000_000;

        public decimal reward;
    }

    /// <summary>True from a fall to the next cash-out.</summary>
    public bool canCashOut { get; private set; }

    public bool IsLeaving => coins.Exists(static coin => coin != null && coin.IsLeaving);

    public int CoinsShown => coins.Count(coin => coin != null && coin.Object.ActiveSelf);

    /// <summary>Makes as many coins as a fall may need, which is too much work for the moment of a win.</summary>
    public void Prepare(int most, Template coinPrefab)
    {
        coins.RemoveAll(coin => coin == null);
        while (coins.Count < most)
        {
            coins.Add(coinPrefab.Copy(Object).GetOrAdd<FallingCoin>());
            coins[^1].Object.SetActive(false);
        }
    }

    public CoinStack FallStack(CoinStackProperties wanted, Template coinPrefab)
    {
        const int mostMissing = 9;
        var worth = (float)wanted.reward / (float)wanted.lowCreditAmount * wanted.highLimit;
        var most = wanted.highLimit - Chance.Range(1, mostMissing + 1);
        // each stack keeps a record of its own, for their heights differ
        properties = wanted with { numberOfCoins = (int)Math.Max(Math.Min(worth, most), wanted.lowLimit) };

        Prepare(properties.numberOfCoins, coinPrefab);
        for (var i = 0; i < coins.Count; i++)
        {
            coins[i].Object.SetActive(i < properties.numberOfCoins);
            if (i < properties.numberOfCoins) coins[i].SetupEnter(properties, i);
        }
        canCashOut = true;
        return this;
    }

    /// <summary>Sends the coins off, once for each fall. False when none flies.</summary>
    public bool CashOutStack(SceneObject? targetOverride = null)
    {
        if (!canCashOut) return false;
        var target = targetOverride == null ? properties.cashOutTarget : targetOverride;
        if (target == null || !Object.Active)
        {
            Hide();
            return false;
        }
        canCashOut = false;
        for (var i = 0; i < properties.numberOfCoins; i++)
            if (coins[i] != null) coins[i].SetupExit(Ease.QuadIn, i, target);
        return true;
    }

    public void Hide()
    {
        canCashOut = false;
        foreach (var coin in coins)
            if (coin != null) coin.Object.SetActive(false);
    }
}
