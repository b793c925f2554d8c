using System.Numerics;

namespace Brightwin.Engine;

/// <summary>Fades, clips and brings forward everything below its object.</summary>
public class Panel : Component
{
    float visible = 1;

    /// <summary>Visible area in the object's units: x and y of its centre, width and height. All 0 = no clipping.</summary>
    public Vector4 clip;

    /// <summary>Greater ones bring all widgets below forward.</summary>
    public int depth;

    /// <summary>Called with the new alpha, only when it has changed.</summary>
    public event Action<float>? AlphaChangedCallback;

    /// <summary>Multiplies the alpha of everything below; kept between 0 and 1.</summary>
    [FromContent]
    public float alpha
    {
        get => visible;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == visible) return;
            visible = value;
            AlphaChangedCallback?.Invoke(value);
        }
    }

    public bool Clips => clip != Vector4.Zero;
}
