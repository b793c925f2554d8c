namespace Brightwin.Desktop;

/// <summary>Gives back to the system what the game no longer uses, at moments in which something covers the screen anyway.</summary>
static class Clearance
{
    /// <summary>By then a scene has let go of what the one before it showed, and the curtain still covers most of it.</summary>
    static readonly TimeSpan untilPicturesAreGone = TimeSpan.FromSeconds(0.3);

    static readonly System.Threading.Timer pause = new(_ => NativeHeap.ReturnPages());

    public static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    /// <summary>Runs it whenever a machine has been left for the lobby: the curtain still hangs then. What pictures leave behind goes after each change, on another thread.</summary>
    public static void FollowMachines(World world) => world.Scenes.Loaded += scene =>
    {
        ReturnPagesSoon();
        if (GameLevelLoadLogic.GetCurrentLoadedScene(scene.Name) != Game.GameScenes.mainMenu) return;
        Collect();
        NativeHeap.ReturnPages();
    };

    /// <summary>On another thread, once nobody has asked for it again for a moment.</summary>
    public static void ReturnPagesSoon() => pause.Change(untilPicturesAreGone, Timeout.InfiniteTimeSpan);
}
