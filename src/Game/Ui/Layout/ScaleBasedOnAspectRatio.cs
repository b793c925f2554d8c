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

    /// <summary>Tells in every frame what it does, for whoever sets the shapes.</summary>
    public bool debugLog;

    public float scale { get; private set; } = 1;

    public float currentAspectRatio { get; private set; } = 1.33f;

    // whoever measures places before the first frame needs it by then
    protected override void OnEnable() => Rescale();

    protected override void OnUpdate()
    {
        var part = Rescale();
        if (debugLog) Log.Error(Describe(part));
        if (onlyUpdateOnce) Destroy();
    }

    float Rescale()
    {
        currentAspectRatio = Screen.Aspect;
        var part = Math.Clamp((currentAspectRatio - aspectRatioMin) / (aspectRatioMax - aspectRatioMin), 0, 1);
        scale = scaleToAtMin + (scaleToAtMax - scaleToAtMin) * part;
        Object.LocalScale = new(scale, scale, alsoScaleZAxis ? scale : 1);
        return part;
    }

    string Describe(float part) => part switch
    {
        <= 0 => $"currentAspectRatio {currentAspectRatio}, under min {aspectRatioMin} scale set to {scale}",
        >= 1 => $"currentAspectRatio {currentAspectRatio},  past max {aspectRatioMax} scale set to {scale}",
        _ => $"currentAspectRatio = {currentAspectRatio}  (t = {part})  scale: {scale}",
    };
}
