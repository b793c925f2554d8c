using System.Runtime;

namespace Brightwin.Desktop;

/// <summary>
/// Keeps the collector away while the game starts: almost all that is made then stays, and going through it again and again
/// costs more than the whole lobby. What is left over goes back to the system in one go while the loader still covers the screen.
/// </summary>
static class QuietStart
{
    /// <summary>Twice what a start takes. One that has to paint takes more and is collected as usual.</summary>
    const long Room = 160 << 20, RoomForLargeBlocks = 64 << 20;

    /// <summary>So soon after its buttons the lobby appears, unless its pictures have to be painted: then each frame of the loader takes cores from that.</summary>
    const int FramesToAppear = 3;

    const int FramesPerSecondWhilePainting = 20;

    public static void Begin()
    {
        try
        {
            LargePages.AskFor(Room);
            GC.TryStartNoGCRegion(Room, RoomForLargeBlocks);
        }
        catch (ArgumentOutOfRangeException)
        {
            Log.Info("This system has too little memory for a start without collections.");
        }
    }

    /// <summary>Ends it, and the haste, with the loader of the game that has just been opened.</summary>
    public static void EndWithLoader(GameHost host, Display display, string dataFolder)
    {
        // the bonus wheel comes before it, and a scene by itself has none
        if (Find.One<MainSceneLoaderWindow>() is null)
        {
            display.IsInHaste = false;
            CollectAgain();
        }

        var buttonsStand = long.MaxValue;
        host.Stepped += LeaveCoresToPainter;
        NotificationCenter.DefaultCenter!.Posted += note =>
        {
            if (note.name == News.OnCarouselReady) buttonsStand = Math.Min(buttonsStand, host.Frames);
            if (note.name != News.OnLobbyLoadingComplete) return;
            CollectAgain();
            Clearance.Collect();
            host.Stepped += End;
        };

        void LeaveCoresToPainter()
        {
            if (host.Frames - FramesToAppear > buttonsStand) display.MostFramesPerSecond = FramesPerSecondWhilePainting;
        }

        // the lobby has been drawn, but the window still shows the loader
        void End()
        {
            host.Stepped -= End;
            host.Stepped -= LeaveCoresToPainter;
            display.IsInHaste = false;
            NativeHeap.ReturnPages();
            Clearance.FollowMachines(World.Current);
            StartProfile.End(dataFolder);
        }
    }

    static void CollectAgain()
    {
        if (GCSettings.LatencyMode == GCLatencyMode.NoGCRegion) GC.EndNoGCRegion();
    }
}
