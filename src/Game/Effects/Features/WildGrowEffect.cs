using System.Numerics;

namespace Brightwin;

/// <summary>A wild of several cells on a reel. Whenever it is shown, it opens from one cell to its full height.</summary>
public abstract class WildGrowEffect : LargeSymbol
{
    /// <summary>Its clip is what is seen of the wild.</summary>
    public Panel targetPanel;

    public TallWild card;

    /// <summary>The light around it.</summary>
    public StretchingPlate energyBG;

    public float duration = 1;

    Reel? reel;

    protected int ReelNumber => Object.GetAbove<ReelFXType>()!.reelNumber;

    /// <summary>The reel that it covers now; it may have slid there from its own.</summary>
    public int ReelBelow => ReelNumber + (int)MathF.Round(Object.LocalPosition.X / BoardSpace.Cell.X);

    /// <summary>What it covers in the end; unless told otherwise, the whole reel.</summary>
    protected virtual (float Middle, float Height) Span => (BoardSpace.ReelMiddle(ReelNumber), BoardSpace.ReelSize(ReelNumber).Y);

    /// <summary>Middle of the cell that it opens from; unless told otherwise, its uppermost one.</summary>
    protected virtual float StartMiddle => Span.Middle + (Span.Height - BoardSpace.Cell.Y) / 2;

    protected override bool LiesOver(int reel, int row) =>
        ReelBelow == reel && MathF.Abs(BoardSpace.RowMiddle(row) - Span.Middle) < Span.Height / 2;

    public void SetActiveEnergyBG(bool on) => energyBG.Object.SetActive(on);

    protected override void OnEnable()
    {
        base.OnEnable();
        card.Object.LocalPosition = new(0, Span.Middle, 0);
        card.Fit(BoardSpace.Cell with { Y = Span.Height });
        SetActiveEnergyBG(true);
        reel = ReelsManager.Instance!.reels[ReelNumber];
        reel.onStopped.Add(FinishGrowth);
        Reveal();
    }

    // a quick player stops the reel under it: what has landed there would show around it
    void FinishGrowth() => this.CompleteTweens();

    protected override void OnDisable()
    {
        base.OnDisable();
        reel?.onStopped.Remove(FinishGrowth);
        this.StopTweens();
    }

    protected virtual void Reveal()
    {
        ShowGrown(0);
        Tweens.Value(0f, 1f, duration, ShowGrown).For(this);
    }

    protected virtual void ShowGrown(float part)
    {
        var middle = float.Lerp(StartMiddle, Span.Middle, part);
        var size = new Vector2(BoardSpace.Cell.X, float.Lerp(BoardSpace.Cell.Y, Span.Height, part));
        targetPanel.clip = new(0, middle, size.X, size.Y);
        energyBG.Object.LocalPosition = new(0, middle, 0);
        energyBG.Fit(size);
    }
}
