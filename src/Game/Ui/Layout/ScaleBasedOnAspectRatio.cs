namespace Brightwin;

/// <summary>Scales its object by the shape of the screen, between two shapes.</summary>
public class ScaleBasedOnAspectRatio : Component
{
    public float aspectRatioMin = 1;
    public float aspectRatioMax = 1.33f;
    public float scaleToAtMin = 1;
    public float scaleToAtMax = 1.2f;
    public bool alsoScaleZAxis;
    public bool onlyUpdateOnce;

    public float scale { get; private set; } = 1;

    public float currentAspectRatio { get; private set; } = 1.33f;

    protected override void OnUpdate()
    {
        currentAspectRatio = Screen.Aspect;
        var part = Math.Clamp((currentAspectRatio - aspectRatioMin) / (aspectRatioMax - aspectRatioMin), 0, 1);
        scale = scaleToAtMin + (scaleToAtMax - scaleToAtMin) * part;
        Object.LocalScale = new(scale, scale, alsoScaleZAxis ? scale : 1);
        if (onlyUpdateOnce) Destroy();
    }
}
