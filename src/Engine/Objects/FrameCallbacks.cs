namespace Brightwin.Engine;

/// <summary>What a component may do in every frame. The engine calls only what its class overrides.</summary>
public abstract class FrameCallbacks : EngineObject
{
    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    protected virtual void OnFixedStep() { }
}
