using System.Numerics;

namespace Brightwin;

/// <summary>Stretches a part of an effect, which is made for a usual reel, to what is seen of its own.</summary>
sealed class ReelHeightFit(SceneObject part)
{
    readonly Vector3 position = part.LocalPosition, scale = part.LocalScale;

    public void Apply(int reelNumber)
    {
        if (ReelsManager.Instance?.reels.ElementAtOrDefault(reelNumber) is not { shownHeight: > 0 } reel) return;
        var width = LevelManager.CurrentLevel.gridColumnWidth / BoardLayout.UsualCellWidth;
        part.LocalPosition = position + new Vector3(0, reel.shownMiddle, 0);
        part.LocalScale = scale * new Vector3(width, reel.shownHeight / BoardLayout.UsualReelHeight, 1);
    }
}
