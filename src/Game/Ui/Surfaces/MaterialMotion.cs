using System.Numerics;

namespace Brightwin;

/// <summary>Base of what changes the material of the renderer on its object.</summary>
public abstract class MaterialChanger : Component
{
    protected const string MainTexture = "_MainTex";

    public Renderer renderer;

    /// <summary>Changes all that have this material.</summary>
    public bool useSharedMaterial;

    protected Material mMat => useSharedMaterial && renderer.SharedMaterial is { } shared ? shared : renderer.OwnMaterial;
}

/// <summary>Lets the picture of a material run by.</summary>
public class TextureScrollUV : MaterialChanger
{
    /// <summary>Whole pictures a second.</summary>
    public Vector2 scrollSpeed;

    public bool resetOnEnable;

    Vector2 currentUV, originalUV;

    /// <summary>Goes back to the first offset, so that several that are told together run in step.</summary>
    public void SynchronizeUVs() => currentUV = originalUV;

    protected virtual Vector2 Step() => scrollSpeed * Time.Delta;

    protected override void OnCreate() => currentUV = originalUV = mMat.GetOffset(MainTexture);

    protected override void OnEnable()
    {
        if (resetOnEnable) SynchronizeUVs();
    }

    protected override void OnUpdate()
    {
        currentUV = UITextureScrollUV.Restarted(currentUV + Step());
        mMat.SetOffset(MainTexture, currentUV);
    }
}

/// <summary>Lets a picture of several rows run by, and jumps from row to row: flickering lightning, flames.</summary>
public sealed class TextureUpdateUV : TextureScrollUV
{
    public Vector2 TextureScale = Vector2.One;
    public Color color = Color.White;

    /// <summary>Rows of the picture.</summary>
    public float sheetCount = 1;

    /// <summary>Seconds of one row.</summary>
    public float updateSpeed = 0.05f;

    /// <summary>Takes the rows in order instead of by chance.</summary>
    public bool Consecutive = true;

    float updateSpeedTimer;

    protected override void OnCreate()
    {
        base.OnCreate();
        mMat.SetColor("_TintColor", color);
        mMat.SetScale(MainTexture, TextureScale);
    }

    protected override Vector2 Step()
    {
        updateSpeedTimer += Time.Delta;
        if (sheetCount <= 1 || updateSpeedTimer <= updateSpeed) return base.Step();
        updateSpeedTimer = 0;
        var rows = Consecutive ? 1 : (int)Chance.Range(1, sheetCount - 1);
        return base.Step() + new Vector2(0, rows / sheetCount);
    }
}

/// <summary>Lets any picture of a material drift or sway, and begin again now and then: a shine that passes.</summary>
public sealed class ScrollUV : MaterialChanger
{
    const float LeastExtraCooldown = 0.5f, MostExtraCooldown = 3;

    public string shaderProperty = MainTexture;
    public Vector2 uvAnimationRate = Vector2.One;
    public Vector2 initialUVOffset;
    public bool useSine;
    public bool resetOnEnable;

    /// <summary>Begins again after <see cref="cooldown"/> seconds.</summary>
    public bool loop;

    public int cooldown = 5;
    public bool randomizeCooldown;

    Vector2 uvOffset;

    public void ResetUV()
    {
        uvOffset = initialUVOffset;
        PlanReset();
    }

    protected override void OnCreate() => uvOffset = mMat.GetOffset(shaderProperty);

    protected override void OnEnable()
    {
        if (resetOnEnable) uvOffset = initialUVOffset;
        PlanReset();
    }

    protected override void OnDisable() => CancelCalls();

    protected override void OnLateUpdate()
    {
        uvOffset += uvAnimationRate * Time.Delta;
        mMat.SetOffset(shaderProperty, useSine ? Vector2.Sin(uvOffset) : uvOffset);
    }

    void PlanReset()
    {
        CancelCalls();
        if (loop) CallLater(nameof(ResetUV), cooldown + (randomizeCooldown ? Chance.Range(LeastExtraCooldown, MostExtraCooldown) : 0));
    }
}

/// <summary>Changes how often the picture of a material repeats.</summary>
public sealed class TweenTextureTiling : MaterialChanger
{
    public string shaderProperty = MainTexture;
    public Vector2 startTiling = Vector2.One, endTiling = new(2);
    public Curve animCurveU = Curve.Parse("smooth 0:0 1:1");
    public float duration = 3;
    public bool resetOnEnable = true;

    float currentTime;

    /// <summary>Shows the picture once until the next step of the curve.</summary>
    public void ResetTiling() => mMat.SetScale(shaderProperty, Vector2.One);

    protected override void OnEnable()
    {
        if (resetOnEnable) currentTime = 0;
    }

    protected override void OnLateUpdate()
    {
        currentTime += Time.Delta / duration;
        mMat.SetScale(shaderProperty, Vector2.Lerp(startTiling, endTiling, animCurveU.At(currentTime)));
    }
}

/// <summary>Gives a material a colour whenever its object is shown.</summary>
public sealed class SetMaterialColorOnEnable : MaterialChanger
{
    public Color color = Color.White;

    /// <summary>Sets <see cref="propertyName"/> instead of the main colour.</summary>
    public bool setProperty;

    public string propertyName = "_TintColor";
    public bool onlyRunOnce;

    bool ranAlready;

    protected override void OnEnable()
    {
        if (onlyRunOnce && ranAlready) return;
        ranAlready = true;
        mMat.SetColor(setProperty ? propertyName : "_Color", color);
    }
}

/// <summary>Moves a material forward or back in the order of drawing.</summary>
public sealed class SetMeshRenderQueue : MaterialChanger
{
    public int renderQueue = 2999;

    public SetMeshRenderQueue() => useSharedMaterial = true;

    protected override void OnStart() => mMat.RenderQueue = renderQueue;
}
