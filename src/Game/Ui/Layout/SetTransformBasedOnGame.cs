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

    /// <summary>Takes the object's present pose as a setting.</summary>
    public void SaveNow(TransformSetting setting)
    {
        (setting.position, setting.rotation) = (Object.LocalPosition, Object.LocalRotation);
        if (applyScale) setting.scale = Object.LocalScale;
    }
}

/// <summary>Place, turn in the world and scale of an object.</summary>
public sealed class TransformSetting
{
    public Vector3 position, rotation;
    public Vector3 scale = Vector3.One;
}

/// <summary>The pose of an object in some games.</summary>
public sealed class ScaleSetting
{
    public List<GlobalGameNames.GameNames> gameNames = [];
    public TransformSetting setting = new();
}

/// <summary>In some games the view in a frame fits its width, however high the frame is.</summary>
public class UseSizeByWidthBasedOnGame : Component
{
    public UIViewport viewport;
    public List<GlobalGameNames.GameNames> games = [];

    /// <summary>Gives the screen around it a fixed height.</summary>
    public bool forceFixedManualHeight = true;

    public int manualHeight = 1080;

    protected override void OnStart()
    {
        if (!games.Contains(App.game)) return;
        viewport.sizeByWidth = true;
        if (!forceFixedManualHeight || Object.GetAbove<UIRoot>() is not { } root) return;
        root.Get<UISavedLayoutUIRoot>()?.Destroy();
        root.manualHeight = manualHeight;
    }
}
