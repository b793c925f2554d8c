namespace Brightwin.Machines;

/// <summary>A glowing twin of the machine's background, which burns its way in over that and out again.</summary>
public sealed class FireBackground : Component
{
    /// <summary>The light is strongest where the board stands; a window higher than wide shows much of that below it.</summary>
    const float LightInHighWindow = 0.4f;

    public Texture picture;

    /// <summary>Light over the picture, which comes and goes with it.</summary>
    public Panel heat;

    /// <summary>Colour of the picture, and of the edge at which it burns: with fire, and with magic.</summary>
    public Color[] fireColors = [], magicColors = [];

    public Widget[] lights = [];

    SceneObject machineBackground;
    Tween? fade;

    /// <summary>1 while nothing is seen of it, 0 when it is whole.</summary>
    public float progress { get; private set; } = 1;

    public static FireBackground? Create(Template<FireBackground> template)
    {
        var tagged = Find.AllTagged("ReelBG");
        if (tagged is not [{ Parent: { } place } background])
        {
            Log.Error(tagged.Count > 1
                ? "More than one scene background is tagged ReelBG: the hot streak can't tell which to set on fire."
                : "No scene background is tagged ReelBG: the hot streak has nothing to set on fire.");
            return null;
        }

        var made = template.Copy(place);
        made.Object.SetLayer(background.Layer);
        made.machineBackground = background;
        return made;
    }

    /// <summary>Goes on from wherever the last fade has got to.</summary>
    public void FadeFire(bool burns, float seconds)
    {
        fade?.Stop();
        machineBackground.SetActive(true);
        Object.SetActive(true);
        Dress(LevelManager.CurrentLevel.burnsWithMagic ? magicColors : fireColors);
        Show(progress);
        fade = Tweens.Value(progress, burns ? 0 : 1, seconds, Show).For(this).Then(() => (burns ? machineBackground : Object).SetActive(false));
    }

    void Dress(Color[] colors)
    {
        picture.color = colors[0];
        picture.OwnMaterial.SetColor("_TintColor", colors[1]);
        foreach (var light in lights) MachineTint.Paint(light, colors[1]);
    }

    void Show(float to)
    {
        progress = to;
        picture.OwnMaterial.SetFloat("_Progress", to);
    }

    protected override void OnUpdate() => heat.alpha = (1 - progress) * (Screen.Aspect < 1 ? LightInHighWindow : 1);
}
