namespace Brightwin.Desktop;

/// <summary>Gives back to the system what the game no longer uses, at moments in which something covers the screen anyway.</summary>
static class Clearance
{
    public static void Collect() => GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);

    /// <summary>Runs it whenever a machine has been left for the lobby: the curtain still hangs then.</summary>
    public static void FollowMachines(World world) => world.Scenes.Loaded += scene =>
    {
        if (GameLevelLoadLogic.GetCurrentLoadedScene(scene.Name) != Game.GameScenes.mainMenu) return;
        Collect();
        NativeHeap.ReturnPages();
    };
}
