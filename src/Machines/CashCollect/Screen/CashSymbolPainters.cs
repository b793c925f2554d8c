/*
 * Paints what goes with a symbol's sprite: a tinted plate behind it and, on cash symbols, the
 * prize. Both painters are given the sprite name and a depth. The decoration looks up its prize by
 * reel and row in the machine's symbolDisplays and symbolValues and hands it to a CashPrizeTag,
 * which decides between amount, named plate and nothing. The express bonus window and the
 * suitcases of the prize pick use the same tag.
 */
using System.Numerics;
using static Brightwin.Machines.ZuveRizudozaroSlotMachine;

namespace Brightwin.Machines;

/// <summary>Lays a coloured plate behind every symbol but the letters.</summary>
public sealed class ZuveRizudozaroSymbolBackground : SymbolBackground
{
    const int Behind = 5;
    const float Dimmed = 0.3f;

    public Sprite bgSprite;

    /// <summary>The plates of cash symbols are a little smaller than the others.</summary>
    public Vector2 cashShare = new(0.95f, 0.87f);

    public override void SetBackground(string spriteName, int depth)
    {
        var (plate, tint) = PlateOf(spriteName);
        // An empty plate name means no background, as for a symbol that PlateOf does not list. The
        // sprite is then switched off and keeps its former look, so the rest must be set again
        // whenever a plate returns.
        bgSprite.Enabled = plate != "";
        if (!bgSprite.Enabled) return;

        (bgSprite.sprite, bgSprite.color, bgSprite.depth) = (plate, tint, depth - Behind);
        // On the reels a plate fills a cell, in the pay table the symbol's own size. Cash symbols
        // take 95% of that width and 87% of that height.
        bgSprite.Size = (reelSymbol.IsInPayTablePage ? reelSymbol.sprite.Size : BoardSpace.Cell) * (IsCash(spriteName) ? cashShare : Vector2.One);
        if (SlotMachine.Current.DimsSymbol(spriteName) && !reelSymbol.IsInPayTablePage) SetAlpha(Dimmed);
    }

    public override void SetColor(Color color) => bgSprite.color = color;

    public override void SetAlpha(float alpha) => bgSprite.alpha = alpha;

    static (string Plate, Color Tint) PlateOf(string symbol) => symbol switch
    {
        SlotMachine.SYMBOL_FREESPIN => ("wild_bg", Color.Black),
        SlotMachine.SYMBOL_WILD => ("wild_bg", Color.White),
        SlotMachine.SYMBOL_SCATTER => ("sc_bg", Color.White),
        SlotMachine.SYMBOL_MINIGAME => ("mg_bg", Color.White),
        "10" => ("high_bg", new(0, 0, 1)),
        "09" => ("high_bg", new(0, 1, 0)),
        "08" => ("high_bg", new(1, 0, 1)),
        "07" => ("high_bg", new(1, 0, 0)),
        _ => ("", Color.White),
    };
}

/// <summary>Writes on a coin or a star what it is worth.</summary>
public sealed class ZuveRizudozaroSymbolScMgDecoration : SymbolDecoration
{
    public CashPrizeTag prize;
    public Color textOutlineColorSc = Color.Black, textOutlineColorMg = Color.Black;

    public override void SetDecoration(string spriteName, int depth)
    {
        var (reel, row) = (reelSymbol.reelPosX, reelSymbol.reelPosY);
        // The row check must come before the arrays are read, because a symbol can stand above or
        // below the visible rows, where it has no entry. Such a symbol, like one in the pay table,
        // gets an empty tag, which also clears what it showed before.
        if (!IsCash(spriteName) || reelSymbol.IsInPayTablePage || SlotMachine.Current is not ZuveRizudozaroSlotMachine drawn || row < 0 || row >= drawn.numberOfRows)
        {
            prize.Show(PrizeDisplay.NOTHING);
            return;
        }

        prize.Show(drawn.symbolDisplays[reel, row], drawn.symbolValues[reel, row]);
        prize.amount.effectColor = spriteName == SlotMachine.SYMBOL_SCATTER ? textOutlineColorSc : textOutlineColorMg;
        // Amount and plate can share a depth because Show never enables both; the title lies one
        // above its plate.
        prize.amount.depth = prize.plate.depth = depth;
        prize.title.depth = depth + 1;
    }

    public override void SetAlpha(float alpha) => prize.amount.alpha = prize.plate.alpha = prize.title.alpha = alpha;
}

/// <summary>Shows a prize: its amount in short, or its name on the plate of its step of the ladder.</summary>
public sealed class CashPrizeTag : Component
{
    public Label amount, title;
    public Sprite plate;

    public void Show(PrizeDisplay display, decimal credits = 0)
    {
        // Only the four named prizes give a step. CREDIT_VALUE and NOTHING both leave it null, and
        // the amount's own test then tells them apart, so NOTHING hides all three parts.
        var step = display switch
        {
            PrizeDisplay.MINI_BONUS_LABEL => "mini",
            PrizeDisplay.MINOR_BONUS_LABEL => "minor",
            PrizeDisplay.MAJOR_JACKPOT_LABEL => "major",
            PrizeDisplay.GRAND_JACKPOT_LABEL => "grand",
            _ => null,
        };

        amount.Enabled = display == PrizeDisplay.CREDIT_VALUE;
        plate.Enabled = title.Enabled = step is not null;
        if (amount.Enabled) amount.text = MetricSystem.Abbreviate(credits, useColor: false, maxValueWithoutAbbr: 1000);
        if (step is not null) (plate.sprite, title.text) = ("ladder_" + step, Localization.Localize("sleeper_" + step));
    }
}
