using System.Collections;
using System.Diagnostics;

namespace Brightwin;

/// <summary>Fetches the overlay for scene changes at the start, once a game. The first tap in the lobby needs it, so the loader waits for it.</summary>
public sealed class TransitionUILoader : Component, SceneInitComponent
{
    static readonly PerGame<TransitionUILoader?> _instance = new((TransitionUILoader?)null);

    /// <summary>Whoever needs the overlay later asks for this, which makes sure that it gets loaded.</summary>
    public static TransitionUILoader Instance
    {
        get
        {
            if (_instance.Value == null) _instance.Value = new SceneObject("TransitionUILoader (self-instantiated)").Add<TransitionUILoader>();
            return _instance.Value!;
        }
    }

    /// <summary>True once the overlay is there, or can't be had.</summary>
    public bool IsComplete { get; private set; }

    protected override void OnCreate()
    {
        if (_instance.Value == null) _instance.Value = this;
        Object.Keep();
        StaticSceneLoadProgress.AddInitComponent(this);
    }

    protected override void OnStart() => StartRoutine(Load());

    IEnumerator Load()
    {
        var start = Stopwatch.GetTimestamp();
        var game = App.GamePathName;
        var request = Resources.LoadAsync<Template>($"game/{game}/TransitionUI_{game}");
        yield return request;
        IsComplete = true;
        if (request.Asset is null)
        {
            Log.Error("The overlay for scene changes is missing: " + request.Path);
            yield break;
        }
        var made = request.Asset.Copy();
        made.Name = "TransitionUI (instanced)";
        made.Keep();
        Log.Info($"VVVVVVV TransitionUI :: Loaded in {(long)Stopwatch.GetElapsedTime(start).TotalMilliseconds}ms");
        Enabled = false;
    }
}
