using System.Numerics;

namespace Brightwin;

/// <summary>A column background of two sprites that each take the size of the column.</summary>
public class ReelColumCrispEdge : Component
{
    public Sprite[] reelBG;
    public SceneObject parent;

    protected override void OnStart()
    {
        parent.LocalScale = Vector3.One;
        var level = LevelManager.CurrentLevel;
        foreach (var part in reelBG) part.Size = new(level.reelColumnBGWidth, level.reelColumnBGHeight);
    }
}
