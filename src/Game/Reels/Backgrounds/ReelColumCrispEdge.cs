using System.Numerics;

namespace Brightwin;

/// <summary>A column behind a reel that is made of two sprites. They take the reel's size, not the column, so that their edges stay crisp.</summary>
public sealed class ReelColumCrispEdge : Component
{
    public Sprite[] reelBG = [];

    /// <summary>Holds both.</summary>
    public SceneObject parent;

    protected override void OnStart()
    {
        var level = LevelManager.CurrentLevel;
        parent.LocalScale = Vector3.One;
        foreach (var sprite in reelBG) sprite.Size = new(level.reelColumnBGWidth, level.reelColumnBGHeight);
    }
}
