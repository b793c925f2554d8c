namespace Brightwin;

/// <summary>Says for a scene whether the music belongs to somebody else than the mixer.</summary>
public sealed class SMPSetIgnoreLeveLoad : Component
{
    public bool ignoreLeveLoad;

    protected override void OnStart() => SlotsSoundManager.SetIgnoreLevelLoad(ignoreLeveLoad);
}
