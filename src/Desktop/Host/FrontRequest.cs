using System.Diagnostics;

namespace Brightwin.Desktop;

/// <summary>Lets a second start bring the game that runs to the front: it leaves a file in their data folder, which that game deletes as its answer.</summary>
public sealed class FrontRequest(string dataFolder)
{
    const string Name = "come-to-front";

    static readonly TimeSpan betweenLooks = TimeSpan.FromSeconds(0.3), patience = TimeSpan.FromSeconds(5);

    readonly string file = Path.Combine(dataFolder, Name);
    readonly Stopwatch sinceLook = Stopwatch.StartNew();

    /// <summary>The game that runs has come to the front. One without a window doesn't.</summary>
    public bool HasCome { get; private set; }

    /// <summary>Claims the data folder for this start, or asks the game that has it. That one may also be about to end: then it is this start's turn.</summary>
    public IDisposable? ClaimOrAsk()
    {
        if (Folders.TryClaim(dataFolder) is { } free) return free;
        File.Create(file).Dispose();
        var asked = Stopwatch.StartNew();
        IDisposable? claim = null;
        while (claim is null && !HasCome && asked.Elapsed < patience)
        {
            Thread.Sleep(50);
            claim = Folders.TryClaim(dataFolder);
            HasCome = claim is null && !File.Exists(file);
        }
        TryTake();
        return claim;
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
