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

    protected override void OnLateUpdate()
    {
        // the next machine, whose board may be larger, is there while this screen still stands
        if (machine != SlotMachine.Current)
        {
            Stop();
            return;
        }

        for (var reel = 0; reel < debugReels.Count; reel++)
        {
            var column = debugReels[reel].Object;
            column.Position = (BoardSpace.Over(reel, 0, column) + BoardSpace.Over(reel, RowsOf(reel) - 1, column)) / 2;
        }
    }

    /// <summary>The column stands over the middle of so many rows.</summary>
    protected virtual int RowsOf(int reel) => BoardSpace.RowsInSight(reel);

    // one that staff have only stopped from updating still shows
    protected override void OnDisable() => isPlaying &= Object.Active;
}

/// <summary>Says what the reels presentation and each reel are doing.</summary>
public sealed class ReelFXTypeDebugReelsManager : ReelFXTypeDebugOverlay<DebugReelInfoDisplay>
{
    public Label reelsManagerInfoLabel;

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        var reels = ReelsManager.Instance!;
        reelsManagerInfoLabel.text = reels.GetDebugText();
        foreach (var (column, reel) in debugReels.Zip(reels.reels)) column.label.text = reel.GetDebugText();
    }
}

public sealed class DebugReelInfoDisplay : Component
{
    public Label label;
}
