namespace Brightwin;

/// <summary>Shows what lies directly below it to players of certain levels, both ends included.</summary>
public sealed class ShowChildrenBasedOnPlayerLevel : Component
{
    public int showIfAboveLevel;
    public int showIfBelowLevel = 999;

    bool ranOnce;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnDataReady");

    void OnDataReady()
    {
        if (ranOnce) return;
        ranOnce = true;
        if (App.Player.level < showIfAboveLevel || App.Player.level > showIfBelowLevel) return;
        foreach (var child in Object.Children.ToArray()) child.SetActive(true);
    }
}
