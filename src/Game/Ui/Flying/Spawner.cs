using System.Numerics;

namespace Brightwin;

/// <summary>Sends a copy of a template along a way whenever it is asked to.</summary>
public sealed class Spawner : Component
{
    public Template prefab;
    public SceneObject parent;

    /// <summary>Points in the world; the copy begins at the first.</summary>
    public List<Vector3> path = [];

    /// <summary>Makes the next one in the next frame.</summary>
    public bool spawnNow;

    protected override void OnUpdate()
    {
        if (!spawnNow) return;
        spawnNow = false;
        var made = prefab.Copy(parent);
        made.Position = path[0];
        made.Get<FlyToTarget>()?.Fly(path);
    }
}
