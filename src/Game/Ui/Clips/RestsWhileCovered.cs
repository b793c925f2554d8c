namespace Brightwin;

/// <summary>Holds the clip beside it while a window lies over the scene: a sign that goes by itself is read by who comes back.</summary>
public sealed class RestsWhileCovered : Component
{
    protected override void OnUpdate() => Get<Animator>()!.speed = AbstractWindowsManager.CoversScene ? 0 : 1;
}
