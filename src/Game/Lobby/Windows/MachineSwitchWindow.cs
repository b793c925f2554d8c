namespace Brightwin;

/// <summary>The other machines that are open, to go there at once: favourites first, and last those that wait for a higher VIP level.</summary>
public sealed class MachineSwitchWindow : Component, HasSample
{
    public UIGrid grid;
    public Template<InGameLoadLevel> tile;

    public bool SampleNeedsMachine => true;

    static IEnumerable<LevelDefinition> Machines => LevelManager.Instance!.GetTruelyAvailableMachines()
        .Where(level => level.levelName != LevelManager.currentLevelName && !LevelManager.isMachineComingsoon(level))
        .OrderBy(level => level.IsVipLocked)
        .ThenByDescending(level => App.Player.Properties.favorite_machines.Contains(level.levelName));

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnLevelUp);

    protected override void OnEnable() => Fill();

    // the spin behind the window may open another machine
    void OnLevelUp()
    {
        if (Running) Fill();
    }

    void Fill()
    {
        foreach (var old in grid.Object.Children.ToArray()) old.DestroyNow();
        foreach (var level in Machines) tile.Copy(grid.Object).SetLevel(level.levelName);
        grid.Reposition();
    }
}
