using System.Numerics;

namespace Brightwin;

/// <summary>Base of what sets a value whenever its object is shown, so that it begins alike each time.</summary>
public abstract class SetOnEnable : Component
{
    /// <summary>Only the first time.</summary>
    public bool runOnce;

    bool ranAlready;

    protected abstract void Set();

    protected override void OnEnable()
    {
        if (runOnce && ranAlready) return;
        ranAlready = true;
        Set();
    }
}

/// <summary>Sets the alpha of its panel and its widget.</summary>
public sealed class SetAlphaOnEnable : SetOnEnable
{
    public float alpha;

    protected override void Set() => Look.SetAlpha(Object, alpha);
}

/// <summary>Sets the colour of its widget.</summary>
public sealed class SetColorOnEnable : SetOnEnable
{
    public Color color = Color.White;

    protected override void Set() => Look.SetColor(Object, color);
}

/// <summary>Puts its object in a place below its parent.</summary>
public sealed class SetPositionOnStart : SetOnEnable
{
    public Vector3 setPositon;

    protected override void Set() => Object.LocalPosition = setPositon;
}

/// <summary>Puts its object in a place when it is made.</summary>
public sealed class SetPositionOnAwake : Component
{
    /// <summary>Below the parent, not in the world.</summary>
    public bool localPosition = true;

    public Vector3 position;

    protected override void OnCreate()
    {
        if (localPosition) Object.LocalPosition = position;
        else Object.Position = position;
    }
}

/// <summary>Sets the turn of its object.</summary>
public sealed class SetRotationOnEnable : SetOnEnable
{
    public Vector3 setRotation;

    protected override void Set() => Object.LocalRotation = setRotation;
}

/// <summary>Sets the scale of its object.</summary>
public sealed class SetScaleOnEnable : SetOnEnable
{
    public Vector3 setScale = Vector3.One;

    protected override void Set() => Object.LocalScale = setScale;
}

/// <summary>Gives the camera above it another depth for as long as its object shows.</summary>
public sealed class OnEnableChangeCameraDepth : Component
{
    public int depthValue;

    int cachedValue;

    protected override void OnEnable()
    {
        if (Object.GetAbove<Camera>() is { } camera) (cachedValue, camera.depth) = (camera.depth, depthValue);
    }

    protected override void OnDisable()
    {
        if (Object.GetAbove<Camera>() is { } camera) camera.depth = cachedValue;
    }
}

/// <summary>Keeps an object upright, however its parents turn.</summary>
public sealed class KeepWorldNormal : Component
{
    public SceneObject target;

    protected override void OnLateUpdate() => target.Rotation = Vector3.Zero;
}
