namespace Brightwin;

/// <summary>Gives the widget, particles or line on its object the colour of the machine. Their alpha stays.</summary>
public sealed class MachineTint : Component
{
    /// <summary>Towards white up to 1, towards black down to -1.</summary>
    public float light;

    /// <summary>Takes the machine's deep colour, for plates, in place of its bright one.</summary>
    public bool ground;

    /// <summary>Entry of the machine's colorScheme; without such an entry its own colour serves.</summary>
    public int scheme = -1;

    /// <summary>Paints a renderer of any kind.</summary>
    public static void Paint(Renderer renderer, Color color)
    {
        switch (renderer)
        {
            case Widget widget: widget.color = color with { A = widget.alpha }; break;
            case LineRenderer line: line.color = color with { A = line.color.A }; break;
            case TrailRenderer trail: trail.color = color with { A = trail.color.A }; break;
            case ParticleSystem particles: particles.OwnEffect.color = color with { A = particles.OwnEffect.color.A }; break;
        }
    }

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        var own = ground ? level.reelsBG : level.machineLevelColor;
        var color = scheme >= 0 && scheme < level.colorScheme.Length ? level.colorScheme[scheme] : own;
        var renderer = Get<Renderer>() ?? throw new InvalidOperationException("There is nothing to tint on this object.");
        Paint(renderer, Color.Lerp(color, light < 0 ? Color.Black : Color.White, Math.Abs(light)));
    }
}
