namespace Brightwin;

/// <summary>Lets a piece of a symbol's scene show only where a picture is. Its material must be one that takes a mask.</summary>
public sealed class SymbolFXBaseHighlightTextureSetting : Component
{
    [Names("picture")]
    public string highlightTexture = "";

    public Renderer highlightRenderer;

    protected override void OnStart() => highlightRenderer.OwnMaterial.SetPicture("_Mask", Sprites.FindPicture(highlightTexture));
}
