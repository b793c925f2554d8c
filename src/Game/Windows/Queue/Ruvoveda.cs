namespace Brightwin;

/// <summary>Brings the container of all windows into the game, which outlives the scenes.</summary>
public sealed class Ruvoveda : Component
{
    const string ContainerPath = "prefabs/Ruvoveda";

    static readonly PerGame<Ruvoveda?> instance = new((Ruvoveda?)null);

    bool loaded;

    /// <summary>Makes the container when it is missing. Null only without its content file.</summary>
    public static Ruvoveda? Instance
    {
        get
        {
            if (instance.Value == null) instance.Value = new SceneObject("MonolithInstantiator (self-instantiated)").Add<Ruvoveda>();
            return instance.Value is { loaded: true } made ? made : null;
        }
    }

    protected override void OnCreate()
    {
        Object.Keep();
        if (Resources.Load<Template>(ContainerPath) is { } template)
        {
            var container = template.Copy();
            container.Name = "Ruvoveda Singleton (self-instantiated)";
            container.Keep();
            loaded = true;
        }
        Enabled = false;
    }
}
