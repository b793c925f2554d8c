namespace Brightwin;

/// <summary>Fetches the game's sounds without holding up the start, once a game.</summary>
public sealed class SlotsSoundsLoader : Component
{
    static readonly PerGame<SlotsSoundsLoader?> _instance = new((SlotsSoundsLoader?)null);

    ResourceLoad<Template>? request;
    double start_time;

    /// <summary>Whoever needs sounds later asks for this, which makes sure that they get loaded.</summary>
    public static SlotsSoundsLoader Instance
    {
        get
        {
            if (_instance.Value == null) _instance.Value = new SceneObject("SlotsSoundsLoader (self-instantiated)").Add<SlotsSoundsLoader>();
            return _instance.Value!;
        }
    }

    /// <summary>True once the sounds are there, or can't be had.</summary>
    public bool loaded { get; private set; }

    protected override void OnCreate()
    {
        if (_instance.Value == null) _instance.Value = this;
        Object.Keep();
    }

    protected override void OnStart()
    {
        start_time = World.Current.RealNow;
        request = Resources.LoadAsync<Template>("sounds/SlotsSounds_" + App.GamePathName);
    }

    protected override void OnUpdate()
    {
        if (!request!.IsDone) return;
        loaded = true;
        Enabled = false;
        if (request.Asset is null)
        {
            Log.Error("The game's sounds are missing: " + request.Path);
            return;
        }
        var made = request.Asset.Copy();
        made.Name = "SlotsSounds (instanced)";
        Log.Info($"VVVVVVV SlotsSounds :: Loaded in {(World.Current.RealNow - start_time) * 1000:0}ms");
    }
}
