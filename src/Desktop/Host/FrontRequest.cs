using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Lets a second start bring the game that runs to the front: it leaves a file in their data folder, which that game deletes as its answer.</summary>
public sealed class FrontRequest(string dataFolder)
{
    const string Name = "come-to-front";

    static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(0.3), patience = TimeSpan.FromSeconds(5);

    readonly string file = Path.Combine(dataFolder, Name);
    readonly Stopwatch sinceLook = Stopwatch.StartNew();

    /// <summary>False when nobody answers, as a game without a window doesn't.</summary>
    public bool Ask()
    {
        File.Create(file).Dispose();
        while (File.Exists(file))
        {
            if (sinceLook.Elapsed > patience)
            {
                TryTake();
                return false;
            }
            Thread.Sleep(50);
        }
        return true;
    }

    /// <summary>For the running game, in every frame: whether it has just been asked.</summary>
    public bool IsAsked()
    {
        if (sinceLook.Elapsed < betweenLooks) return false;
        sinceLook.Restart();
        return TryTake();
    }

    bool TryTake()
    {
        if (!File.Exists(file)) return false;
        try
        {
            File.Delete(file);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // on Windows the other one may still hold it: the next look will do
            return false;
        }
    }
}
