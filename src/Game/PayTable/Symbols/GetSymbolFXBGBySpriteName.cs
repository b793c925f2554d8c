namespace Brightwin;

/// <summary>Shows the background that belongs to a symbol's effect; a machine may have others for its free spins.</summary>
public sealed class GetSymbolFXBGBySpriteName : GetAtlasByName
{
    public override void SetSprite() => Show(SlotsEngine.Instance.machine.SymbolGround(spriteName), 0);
}
