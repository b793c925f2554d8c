namespace Brightwin;

/// <summary>The other machines that are open, to go there at once: favourites first, and last those that wait for a higher VIP level.</summary>
public sealed class MachineSwitchWindow : FrameSkipper, HasSample
{
    List<string> shown = [];

    public UIGrid grid;
    public Template<InGameLoadLevel> tile;

    public bool SampleNeedsMachine => true;

    static IEnumerable<LevelDefinition> Machines => LevelManager.Instance!.GetTruelyAvailableMachines()
        .Where(level => level.levelName != LevelManager.currentLevelName && !LevelManager.isMachineComingsoon(level))
        .OrderBy(level => level.IsVipLocked)
        .ThenByDescending(level => App.Player.Properties.favorite_machines.Contains(level.levelName));

    protected override void OnEnable() => UpdateLogic();

    // a new level opens machines behind the window, and a club's come and go with the membership
    protected override void UpdateLogic()
    {
        var names = Machines.Select(level => level.levelName).ToList();
        if (names.SequenceEqual(shown)) return;
        shown = names;
        foreach (var old in grid.Object.Children.ToArray()) old.DestroyNow();
        foreach (var name in names) tile.Copy(grid.Object).SetLevel(name);
        grid.Reposition();
    }
}
