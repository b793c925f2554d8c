/*
 * Turns a coin's index into place and timing for Drop and Leave; SetupEnter comes before
 * SetupExit, which reads the record kept there, and the top coin alone reports to
 * CoinStackManager.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>A coin of the stacks on the machine screen. Number 0 is the top one, which lands and leaves last.</summary>
public sealed class FallingCoin : StackCoin
{
    const float MostLateness = 0.06f;

    CoinStack.CoinStackProperties stack = new();
    bool isTop;

    public void SetupEnter(CoinStack.CoinStackProperties properties, int index)
    {
        (stack, isTop) = (properties, index == 0);
        var height = stack.numberOfCoins - index;
        sprite.depth = stack.baseDepth + height;

        var offset = stack.fallStartOffset;
        var place = new Vector3(offset.X + Chance.Range(-stack.randomX, stack.randomX + 1), stack.coinSpacing * height, offset.Z);
        // All coins start at once, so the stagger lengthens the fall of higher ones instead of
        // delaying it.
        var seconds = stack.totalFallDuration + Chance.Range(0, MostLateness) + Stagger(index);
        Drop(place + new Vector3(0, 2 * offset.Y, 0), place, seconds, delay: 0, stack.easeType);
    }

    public void SetupExit(Ease method, int index, SceneObject target) => Leave(target, stack.flyTime, Stagger(index), method);

    protected override void OnLanded()
    {
        if (isTop) CoinStackManager.Instance?.PlayLastCoinSound();
    }

    protected override void OnArrived()
    {
        if (isTop) CoinStackManager.Instance?.UpdatePlayerStats();
    }

    /// <summary>
    /// At speed 5 with 15 coins, index 0 gets 0.2 seconds and index 14 about 0.013.
    /// </summary>
    float Stagger(int index) => (stack.numberOfCoins - index) / (stack.cashOutSpeed * stack.numberOfCoins);
}
