using System.Numerics;

namespace Brightwin;

/// <summary>Puts its object where the running game wants it.</summary>
public class SetTransformBasedOnGame : Component
{
    public TransformSetting defaultSettings = new();

    /// <summary>Of several for one game the last counts.</summary>
    public List<ScaleSetting> gameSpecificSettings = [];

    public bool applyScale = true;

    protected override void OnStart() =>
        ApplyTransform(gameSpecificSettings.FindLast(one => one.gameNames.Contains(App.game))?.setting ?? defaultSettings);

    public void ApplyTransform(TransformSetting setting)
    {
        Object.LocalPosition = setting.position;
        Object.Rotation = setting.rotation;
        if (applyScale) Object.LocalScale = setting.scale;
    }
}

/// <summary>Place, turn in the world and scale of an object.</summary>
public sealed class TransformSetting
{
    public Vector3 position, rotation;
    public Vector3 scale = Vector3.One;
}

/// <summary>The same for some games.</summary>
public sealed class ScaleSetting
{
    public List<GlobalGameNames.GameNames> gameNames = [];
    public TransformSetting setting = new();
}
