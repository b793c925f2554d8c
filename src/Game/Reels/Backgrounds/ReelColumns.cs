using System.Numerics;

namespace Brightwin;

/// <summary>What all rows of columns behind and before the reels have in common.</summary>
static class ReelColumns
{
    /// <summary>Puts the columns where the reels are, and keeps each as high as its reel.</summary>
    public static void LayOut(UIGrid grid)
    {
        ReelsManager.Instance!.SetUpGridForReels(grid);
        grid.Reposition();

        var reels = ReelsManager.Instance.reels;
        var tallest = reels.Max(reel => reel.shownHeight);
        foreach (var (column, reel) in grid.Object.Children.Zip(reels))
        {
            var full = column.LocalScale;
            reel.onResized.Add(Fit);
            Fit();

            void Fit() => column.LocalScale = full * new Vector3(1, reel.shownHeight / tallest, 1);
        }
    }
}
