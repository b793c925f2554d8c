namespace Brightwin.Machines;

/// <summary>Shows how the outer reels fill with the highest symbol.</summary>
public sealed class DodezeDeraviSymbolShiftHandler() : FeatureEffectHandler<ReelFXTypeDodezeDeraviSymbolShift>("DodezeDeraviSymbolShiftEffect (ReelFX)")
{
    public void Show()
    {
        var reels = ReelsManager.Instance!.reels;
        var topOff = reels[0].GetSymbolName(0) != HeldCellsSlotMachine.SYMBOL_HIGH;
        var bottomOff = reels[0].GetSymbolName(SlotMachine.Current.numberOfRows - 1) != HeldCellsSlotMachine.SYMBOL_HIGH;

        if (topOff || bottomOff) Shift(0, rows: 1, downwards: !topOff);
        else FlipRest(reels[0]);
        Shift(reels.Length - 1, SlotMachine.Current.numberOfRows, downwards: true);

        // on the other reels whatever takes no part goes dim
        foreach (var cell in reels[1..^1].SelectMany(static reel => reel.GetSymbolStrip().getSymbols()))
            if (cell.sprite.sprite != HeldCellsSlotMachine.SYMBOL_HIGH) cell.sprite.color = SlotMachine.Current.dimmedSymbolColor;
    }

    /// <summary>Until that reel is back.</summary>
    public float SecondsLeft(int reel) => IsShowing(reel) ? Effect(reel).SecondsLeft : 0;

    /// <summary>No slide covers a symbol that lies between the highest ones, such as a jackpot's.</summary>
    static void FlipRest(Reel reel)
    {
        for (var row = 0; row < SlotMachine.Current.numberOfRows; row++)
            if (reel.GetSymbolName(row) != HeldCellsSlotMachine.SYMBOL_HIGH)
                WinBoxes.Instance?.GetWinBoxHighlighter(reel.reelNumber, row)?.DoSwapAnimation(HeldCellsSlotMachine.SYMBOL_HIGH);
    }

    void Shift(int reel, int rows, bool downwards)
    {
        Play(reel);
        Effect(reel).Setup(rows, downwards);
    }
}

/// <summary>A copy of a reel between two stacks of the highest symbol, which slides while the reel itself is hidden.</summary>
public sealed class ReelFXTypeDodezeDeraviSymbolShift : ReelFXType
{
    const float SecondsOfFirstRow = 0.56f, ShareOfFurtherRow = 0.35f, ShareBeforeBounce = 0.95f, SecondsToBounce = 0.7f, SecondsAtRest = 0.5f;
    const float SecondsToHide = 0.2f;

    public Panel window;
    public SceneObject symbolParent;

    /// <summary>From the top: as many above the reel, on it and below it as it has rows.</summary>
    public Sprite[] symbols = [];

    float end;

    public float SecondsLeft => Math.Max(0, end - Time.Now);

    Reel Reel => ReelsManager.Instance!.reels[reelNumber];

    public void Setup(int shiftSymbolsCount, bool downwards)
    {
        var rows = symbols.Length / 3;
        window.clip = new(0, 0, 2 * BoardSpace.Cell.X, BoardSpace.ReelSize(reelNumber).Y);
        symbolParent.LocalPosition = default;

        for (var row = -rows; row < 2 * rows; row++)
        {
            var sprite = symbols[row + rows];
            sprite.ShowSymbol(row >= 0 && row < rows ? Reel.GetSymbolName(row) : HeldCellsSlotMachine.SYMBOL_HIGH);
            sprite.Object.LocalPosition = new(0, BoardSpace.RowMiddle(row), 0);
        }

        // the copy covers the reel exactly, but has no ground that would hide it once it moves
        Reel.GetSymbolStrip().Object.SetActive(false);
        Reel.UpdateNextSymbolStripSprites();
        ShiftReel(shiftSymbolsCount, downwards);
    }

    void ShiftReel(int rows, bool downwards)
    {
        var target = rows * BoardSpace.Cell.Y * (downwards ? -1 : 1);
        var seconds = ((rows - 1) * ShareOfFurtherRow + 1) * SecondsOfFirstRow;

        var shift = new Sequence(symbolParent)
            .Add(symbolParent.MoveLocalYTo(ShareBeforeBounce * target, seconds).Ease(Ease.ExpoIn))
            .Call(() => SlotsSoundManager.PlaySFX(MachineSoundNormalType.respin))
            .Add(symbolParent.MoveLocalYTo(target, SecondsToBounce).Ease(Ease.ElasticOut))
            .Wait(SecondsAtRest)
            .Call(() => Reel.GetSymbolStrip().Object.SetActive(true))
            .Wait(SecondsToHide)
            .Call(Stop);
        end = Time.Now + shift.TotalLength;
    }
}
