using System.Numerics;

namespace Brightwin;

/// <summary>An overlay for the staff, with one column over each reel.</summary>
public abstract class ReelFXTypeDebugOverlay<TColumn> : ReelFXType where TColumn : Component
{
    public Template<TColumn> debugReelPrefab;

    protected List<TColumn> debugReels { get; } = [];

    SlotMachine? machine;

    public override void Play()
    {
        machine = SlotMachine.Current;
        base.Play();
        while (debugReels.Count < SlotMachine.Current.numberOfReels) debugReels.Add(debugReelPrefab.Copy(Object));
    }

    public virtual void ApplyOptionsAndClose() => Stop();

    protected sealed override void OnLateUpdate()
    {
        // the next machine, whose board may be larger, is there while this screen still stands
        if (machine != SlotMachine.Current)
        {
            Stop();
            return;
        }

        for (var reel = 0; reel < debugReels.Count; reel++)
        {
            var (column, (first, last)) = (debugReels[reel].Object, RowsOf(reel));
            column.Position = (BoardSpace.Over(reel, first, column) + BoardSpace.Over(reel, last, column)) / 2;
        }
        ShowState();
    }

    /// <summary>Writes what may change with each frame.</summary>
    protected virtual void ShowState() { }

    /// <summary>The column stands over the middle of these rows.</summary>
    protected virtual (int First, int Last) RowsOf(int reel)
    {
        var first = BoardSpace.FirstRowInSight(reel);
        return (first, first + BoardSpace.RowsInSight(reel) - 1);
    }

    // one that staff have only stopped from updating still shows
    protected override void OnDisable() => isPlaying &= Object.Active;
}

/// <summary>Says what the reels presentation and each reel are doing.</summary>
public sealed class ReelFXTypeDebugReelsManager : ReelFXTypeDebugOverlay<DebugReelInfoDisplay>
{
    public Label reelsManagerInfoLabel;

    public override void Play()
    {
        base.Play();
        foreach (var (reel, column) in debugReels.Index()) column.FitInto(BoardSpace.ReelSize(reel).Y);
    }

    protected override void ShowState()
    {
        var reels = ReelsManager.Instance!;
        reelsManagerInfoLabel.text = reels.GetDebugText();
        foreach (var (column, reel) in debugReels.Zip(reels.reels)) column.label.text = reel.GetDebugText();
    }
}

public sealed class DebugReelInfoDisplay : Component
{
    public Label label;

    public Sprite background;

    /// <summary>A reel of a single cell is lower than its text, of which the next reel would cover the end.</summary>
    public void FitInto(float height) => background.Object.Parent!.LocalScale = new Vector3(Math.Min(1, height / background.Size.Y));
}
