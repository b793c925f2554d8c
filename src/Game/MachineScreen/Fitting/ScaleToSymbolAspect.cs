namespace Brightwin;

/// <summary>Grows and shrinks with the machine's symbols.</summary>
public sealed class ScaleToSymbolAspect : Component
{
    protected override void OnStart() => Object.LocalScale = new(LevelManager.CurrentLevel.symbolScale);
}
