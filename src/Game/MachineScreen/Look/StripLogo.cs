namespace Brightwin;

/// <summary>The logo above the reels gives way to the machine's meter.</summary>
public sealed class StripLogo : Component
{
    protected override void OnStart() => Object.SetActive(LevelManager.CurrentLevel.meterUI.Length == 0);
}
