namespace Brightwin;

/// <summary>Names the machine at the head of the left rail when there is no room for its logo above the reels.</summary>
public sealed class RailTitle : Component
{
    public SceneObject title;

    /// <summary>What has the first right to this place.</summary>
    public SceneObject givesWayTo;

    protected override void OnStart() => Object.SetActive(!StripLogo.HasRoom && !LevelManager.CurrentLevel.meterShowsName);

    protected override void OnUpdate() => title.SetActive(!givesWayTo.ActiveSelf);
}
