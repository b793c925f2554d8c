namespace Brightwin;

/// <summary>The logo above the reels gives way to the machine's meter, and to a tall board.</summary>
public sealed class StripLogo : Component
{
    protected override void OnStart() => Object.SetActive(LevelManager.CurrentLevel is { meterUI: [], boardRise: 0 });
}
