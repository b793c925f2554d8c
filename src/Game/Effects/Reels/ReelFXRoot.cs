using System.Numerics;

namespace Brightwin;

/// <summary>
/// Root of the effects on the reels. While the scene starts it collects the effects that the machine needs and makes them
/// all; from then on anybody plays and stops them by their class and the number of a reel.
/// </summary>
public sealed class ReelFXRoot : Component
{
    const string OnDemand = "prefabs/ReelFX-LoadOnDemand/", ForAll = "prefabs/ReelFX";

    static readonly PerGame<int> forcedLook = new(-1);

    public ReelFXPanel foregroundOnTop, foregroundMiddle, background;

    readonly List<LoadedReelFX> loadedReelFX = [];
    ReelFXPanel? mainGamePanel, freeSpinPanel;
    bool created;

    /// <summary>Debug choice of the look of all anticipations; -1 leaves it to the machine.</summary>
    public static ref int reelFXAnticipationDebugOverride => ref forcedLook.Value;

    /// <summary>Forces the next look of all anticipations; after the last one the machine chooses again.</summary>
    public static void SetNextAnticipationOverride()
    {
        const int lastLook = 14;
        reelFXAnticipationDebugOverride = reelFXAnticipationDebugOverride >= lastLook ? -1 : reelFXAnticipationDebugOverride + 1;
    }

    /// <summary>Panel of the effects before the machine's control bar.</summary>
    public ReelFXPanel? mainGameUI => mainGamePanel ??= CreatePanel("ReelFX-MainGameUI (Panel)", GameControlUI.Instance);

    /// <summary>Panel of the effects before the displays of the free spins.</summary>
    public ReelFXPanel? freeSpinUI => freeSpinPanel ??= CreatePanel("ReelFX-FreeSpinUI (Panel)", FreeSpinUI.Instance);

    /// <summary>Registers an effect that only some machines use.</summary>
    public void LoadOnDemand(string assetName)
    {
        if (created)
            Log.Error("Cannot load deferred ReelFX, because its after Start! Try to do it on Awake.");
        else if (SlotsResources.Load<Template>(OnDemand + assetName)?.Original.Get<ReelFXType>() is { } effect)
            LoadReelFX(effect);
        else
            Log.Error("Could not load " + OnDemand + "/" + assetName);
    }

    /// <summary>Registers an effect by the component of its template. The first of a class counts, so a machine can bring its own look.</summary>
    public void LoadReelFX(ReelFXType reelFXPrefab)
    {
        if (!loadedReelFX.Exists(effect => effect.type == reelFXPrefab.GetType())) loadedReelFX.Add(new(reelFXPrefab));
    }

    protected override int StartRank => -2;

    protected override void OnStart()
    {
        LoadForAllMachines();

        foreach (var effect in loadedReelFX)
        {
            var layer = effect.reelFXPrefab.panel;
            if (PanelOf(layer) is not { } panel) continue;
            panel.SetPanelType(layer);
            effect.instances = panel.AddReelFX(effect.reelFXPrefab);
        }

        created = true;
    }

    void LoadForAllMachines()
    {
        var known = new HashSet<Type>();

        foreach (var template in SlotsResources.LoadAll<Template>(ForAll))
        {
            if (template.Original.Get<ReelFXType>() is not { } effect)
                Log.Error($"{template.Name} in {ForAll} is no ReelFX.");
            else if (known.Add(effect.GetType()))
                LoadReelFX(effect);
            else
                Log.Error($"Duplicate ReelFXType detected ({effect.GetType().FullName}); Cannot load two of the same type. Make sure there is only one in the prefabs/ReelFX folder");
        }
    }

    ReelFXPanel? PanelOf(ReelFXType.PanelLayers layer)
    {
        switch (layer)
        {
            case ReelFXType.PanelLayers.ReelsForegroundOnTop: return foregroundOnTop;
            case ReelFXType.PanelLayers.ReelsForegroundMiddle: return foregroundMiddle;
            case ReelFXType.PanelLayers.ReelsBackground: return background;
            case ReelFXType.PanelLayers.MainGameUI: return mainGameUI;
            case ReelFXType.PanelLayers.FreeSpin: return freeSpinUI;
            default:
                Log.Error($"{layer} panel type not implemented.");
                return null;
        }
    }

    static ReelFXPanel? CreatePanel(string name, Component? before)
    {
        if (before == null || Camera.Showing(before.Object) is not { } camera)
        {
            Log.Error($"{name}: there is no camera to put it under.");
            return null;
        }

        var made = new SceneObject(name);
        // effects are measured in the units of the widgets, which a root beside the camera gives them
        made.SetParent(before.Object.GetAbove<UIRoot>()?.Object ?? camera.Object, Pose.World);
        made.SetLayer(before.Object.Layer);
        made.LocalScale = Vector3.One;
        made.Add<Panel>();
        made.Add<SetAlphaOnFullScreen>();
        var panel = made.Add<ReelFXPanel>();
        panel.reelsCamera = false;
        return panel;
    }

    /// <summary>The effect of exactly that class for a reel.</summary>
    public T? GetReelFX<T>(int reelNumber) where T : ReelFXType
    {
        foreach (var effect in loadedReelFX)
            if (effect.type == typeof(T) && effect.For(reelNumber) is T found) return found;

        Log.Error($"GetReelFX({reelNumber}) Did not find ReelFX type {typeof(T).FullName} (reel number: {reelNumber}). Are you sure there is one in Resources/Prefabs/ReelFX?");
        return null;
    }

    public void Play<T>(int reelNumber) where T : ReelFXType => Aim<T>(reelNumber)?.Play();

    public void Play<T>(int reelNumber, float timeScale) where T : ReelFXType => Aim<T>(reelNumber)?.PlayWithTimeScale(timeScale);

    T? Aim<T>(int reelNumber) where T : ReelFXType
    {
        var effect = reelNumber < 0 ? null : GetReelFX<T>(reelNumber);
        effect?.SetReel(reelNumber);
        return effect;
    }

    /// <summary>Stops an effect on one reel, or on all when the number is below 0.</summary>
    public void Stop<T>(int reelNumber) where T : ReelFXType
    {
        if (reelNumber >= 0)
        {
            GetReelFX<T>(reelNumber)?.Stop();
            return;
        }

        if (GetReelFX<T>(0) is null) return;
        foreach (var copy in loadedReelFX.First(static effect => effect.type == typeof(T)).instances) copy.Stop();
    }

    public void StopAll<T>() where T : ReelFXType => Stop<T>(-1);
}
