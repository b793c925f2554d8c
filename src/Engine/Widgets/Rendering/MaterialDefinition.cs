namespace Brightwin.Engine;

/// <summary>A material as a content file under "materials" describes it.</summary>
public sealed class MaterialDefinition
{
    /// <summary>Name of the program that draws it, such as "additive" or "dissolve".</summary>
    public string shader = "sprite";

    public Color color = Color.White;

    public Color tintColor = Color.White;

    public float progress;

    [Names("picture")]
    public string picture = "";

    [Names("picture")]
    public string mask = "";

    public int renderQueue = 3000;

    public Material Make()
    {
        var made = new Material(shader) { RenderQueue = renderQueue };
        if (color != Color.White) made.SetColor("_Color", color);
        if (tintColor != Color.White) made.SetColor("_TintColor", tintColor);
        if (progress != 0) made.SetFloat("_Progress", progress);
        if (picture != "") made.SetPicture("_MainTex", Sprites.FindPicture(picture));
        if (mask != "") made.SetPicture("_Mask", Sprites.FindPicture(mask));
        return made;
    }
}
