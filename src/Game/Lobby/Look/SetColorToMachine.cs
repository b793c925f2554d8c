namespace Brightwin;

/// <summary>Gives its widget the colour of the current machine whenever it is shown.</summary>
public sealed class SetColorToMachine : Component
{
    protected override void OnEnable() => Get<Widget>()!.color = LevelManager.CurrentLevel.reelsBG with { A = 1 };
}
