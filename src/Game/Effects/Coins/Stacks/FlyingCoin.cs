/*
 * Works out a coin's drop and departure from its index and its GeneralCoinStack's live settings,
 * so Init must hand over that owner before either setup runs.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>A coin of the stacks in a reward window. Number 0 is the bottom one, which lands first and leaves last.</summary>
public sealed class FlyingCoin : StackCoin
{
    const float LeastLateness = 0.01f, MostLateness = 0.05f;

    GeneralCoinStack stack = null!;

    public void Init(GeneralCoinStack owner) => stack = owner;

    public void SetupEnter(Ease method, float fallInterval, int index)
    {
        sprite.depth = stack.baseDepth + index;
        // The pile narrows upwards: with 15 coins and randomX 3, index 0 gets 3 and index 14 gets
        // 0.2.
        var spread = (1 - index / (float)stack.numberOfCoins) * stack.randomX;
        var place = new Vector3(Chance.Range(-spread, spread + 1) + stack.fallStartOffset.X, stack.coinSpacing * index, 0);
        var delay = (index + 1) * fallInterval + Chance.Range(LeastLateness, MostLateness);
        Drop(place + new Vector3(0, stack.fallStartOffset.Y, 0), place, stack.fallTime, delay, method);
    }

    public void SetupExit(Ease method, int index, SceneObject target)
    {
        var count = stack.numberOfCoins;
        // Index 0 waits the full 1 / CashOutSpeed beyond cashOutDelay, higher coins less.
        Leave(target, stack.flyTime, stack.cashOutDelay + (count - index) / (stack.CashOutSpeed * count), method);
    }

    protected override void OnArrived() => stack.PlayEffect();
}
