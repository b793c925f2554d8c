namespace Brightwin.Desktop;

/// <summary>Takes a picture of every window and toast that comes up, with the spins played and the level reached until then.</summary>
sealed class Album(DriveRun run, string folder)
{
    /// <summary>By then a window has opened; whoever looks at it goes on after the second time.</summary>
    const double UntilOpen = 1.5;
    const float LookedAt = 2;

    const int FramesBetweenLooks = 6;

    readonly Dictionary<SceneObject, double> openSince = [];
    readonly List<string> pictures = [];
    long paidBefore;

    [Step("album FOLDER", "from then on takes a picture of every window and toast that comes up, and puts them on contact sheets at the end")]
    static string? Begin(DriveRun run, string folder)
    {
        if (folder == "") throw new ArgumentException("album needs the name of a folder.");
        Directory.CreateDirectory(folder);
        var album = new Album(run, folder) { paidBefore = PaidSpins };
        run.UseDisplay();
        run.Answers.Pause = LookedAt;
        run.Host.Stepped += album.Look;
        run.Closed += () => ContactSheets.Draw(album.pictures, folder);
        return null;
    }

    static long PaidSpins => (long)PlayStatistics.Current.PaidSpins;

    static IEnumerable<SceneObject> Shown =>
        Find.All<QueuedWindow>().Where(window => window.Object.Get<UGUIMonolithTrigger>() is null).Select(window => window.Object)
            .Concat(Find.All<UGUIMonolithWindow>().Select(window => window.Object))
            .Concat(Find.All<QueuedToast>().Select(toast => toast.Object))
            .Concat(StoreViewUI.IsOpen && StoreViewUI.GetInstance().OnShow is { } page ? [page] : [])
            .Where(ListedWindow.IsOnScreen);

    void Look()
    {
        if (run.Host.Frames % FramesBetweenLooks != 0) return;
        var now = World.Current.RealNow;
        var shown = Shown.ToHashSet();
        foreach (var gone in openSince.Keys.Where(window => !shown.Contains(window)).ToArray()) openSince.Remove(gone);
        foreach (var window in shown)
        {
            if (openSince.TryAdd(window, now) || now - openSince[window] < UntilOpen) continue;
            // it stays in the album, and isn't taken a second time
            openSince[window] = double.MaxValue;
            pictures.Add(Path.Combine(folder, $"{pictures.Count + 1:000}, {PaidSpins - paidBefore} spins, level {App.Player.level}, {window.Name}.png"));
            run.Shoot(pictures[^1]);
        }
    }
}
