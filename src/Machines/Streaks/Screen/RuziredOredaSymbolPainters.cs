using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Backs every scatter, and lights the bonus symbols of the free spins. A look with a colour scheme tints its four low symbols instead.</summary>
public sealed class RuziredOredaSymbolBackground : SymbolBackground
{
    public Sprite LockedBack, bonus_BackLight, BgBlocker;

    public override void SetBackground(string spriteName, int depth)
    {
        var isTinted = LevelManager.CurrentLevel.colorScheme.Length > 0;
        var isBacked = !isTinted && !reelSymbol.IsInPayTablePage;
        var tint = MergingEffect.TintOf(spriteName);
        BgBlocker.color = tint ?? Color.White;
        Show(BgBlocker, tint is not null);
        Show(LockedBack, isBacked && spriteName == SlotMachine.SYMBOL_MINIGAME);
        Show(bonus_BackLight, isBacked && spriteName == SlotMachine.SYMBOL_FREESPIN && SlotMachine.Current.isInRound);

        void Show(Sprite sprite, bool on)
        {
            sprite.Object.SetActive(on);
            sprite.depth = depth - 1;
        }
    }

    public override void SetAlpha(float alpha) => LockedBack.alpha = bonus_BackLight.alpha = BgBlocker.alpha = alpha;
}

/// <summary>Writes on each scatter of the board what it is worth.</summary>
public sealed class RuziredOredaSymbolDecoration : SymbolDecoration
{
    public Label number;

    public override void SetDecoration(string spriteName, int depth)
    {
        var (reel, row) = (reelSymbol.reelPosX, reelSymbol.reelPosY);
        var isOnBoard = !reelSymbol.IsInPayTablePage && row >= 0 && row < SlotMachine.Current.numberOfRows;
        var credits = isOnBoard && spriteName == SlotMachine.SYMBOL_MINIGAME ? ((RuziredOredaSlotMachine)SlotMachine.Current).scatterDisplayValues[reel, row] : 0;
        number.text = credits == 0 ? "" : MetricSystem.Abbreviate(credits, 3, round: true, useColor: false, maxValueWithoutAbbr: 1000);
        number.depth = depth + Lead;
    }
}

/// <summary>Lies over a held scatter, and lets one that is newly held swell and spray.</summary>
public sealed class TopSymbolLockedEffectRuziredOreda : Component
{
    const float Swollen = 1.4f, SecondsToSwell = 0.6f, SecondsToSettle = 0.3f;

    public SceneObject spreyEffect;

    protected override void OnEnable()
    {
        spreyEffect.SetActive(false);
        if (Object.GetAbove<WinBoxHighlighter>() is not { locked: true, wasLocked: false } box) return;

        // not the sum on it: those of neighbours would run into each other
        var symbol = box.GetTopReelSymbol();
        Swell(symbol.scaleToWinBox);
        if (symbol.symbolBackground is { } back) Swell(back.Object);
    }

    void Swell(SceneObject part) => part.ScaleTo(new(Swollen, Swollen, 1), SecondsToSwell).Then(() =>
    {
        spreyEffect.SetActive(true);
        part.ScaleTo(Vector3.One, SecondsToSettle);
    });
}
