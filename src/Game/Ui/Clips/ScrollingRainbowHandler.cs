using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>Drops a column of wilds into place, spaced and sized like the symbols of the current machine.</summary>
public sealed class ScrollingRainbowHandler : Component
{
    /// <summary>Its children mark the rows.</summary>
    public UIGrid grid;

    public SceneObject wildOut;
    public TweenPosition[] dropdowns = [];
    public SceneObject[] scales = [];

    public void SetUp()
    {
        grid.cellHeight = LevelManager.CurrentLevel.symbolSpacing;
        wildOut.LocalPosition = new(0, grid.cellHeight, 0);
        grid.Reposition();
    }

    protected override void OnEnable()
    {
        SetUp();
        StartRoutine(Drop());
    }

    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Drop()
    {
        yield return Wait.FrameEnd;
        foreach (var (drop, row) in dropdowns.Zip(grid.Object.Children)) drop.to = new(0, row.LocalPosition.Y, 0);
        foreach (var symbol in scales) symbol.LocalScale = new(new Vector2(LevelManager.CurrentLevel.symbolScale), 1);
        foreach (var drop in dropdowns) drop.Replay();
    }
}
