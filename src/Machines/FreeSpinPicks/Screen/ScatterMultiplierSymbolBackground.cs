/*
 * Puts a coloured light behind a symbol, chosen anew each time SetBackground gets a sprite name.
 */
namespace Brightwin.Machines;

/// <summary>Lights the multiplier symbols from behind, and the bonus symbols while they count for a round.</summary>
public sealed class ScatterMultiplierSymbolBackground : SymbolBackground
{
    public Sprite BGSprite;
    public Color multiplierLight, bonusLight;

    public override void SetBackground(string spriteName, int depth)
    {
        var isMultiplier = spriteName == SlotMachine.SYMBOL_MINIGAME;
        var isOnReels = reelSymbol.Mode is ReelSymbol.ReelSymbolMode.INSTRIP or ReelSymbol.ReelSymbolMode.INWINBOX;
        // A multiplier symbol is lit in a strip or win box at any time, a bonus symbol there only
        // within a round; in other modes both stay dark.
        BGSprite.Object.SetActive(isOnReels && (isMultiplier || (spriteName == SlotMachine.SYMBOL_FREESPIN && SlotMachine.Current.isInRound)));
        BGSprite.color = isMultiplier ? multiplierLight : bonusLight;
        // One step below the symbol's own depth, so that the light lies behind it.
        BGSprite.depth = depth - 1;
    }

    public override void SetAlpha(float alpha) => BGSprite.alpha = alpha;
}
