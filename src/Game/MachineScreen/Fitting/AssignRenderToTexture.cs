namespace Brightwin;

/// <summary>Shows the scene that a symbol plays when it wins.</summary>
public sealed class AssignRenderToTexture : Component
{
    public string symbolToCapture = SlotMachine.SYMBOL_WILD;

    /// <summary>Takes the picture in the next frame.</summary>
    public bool update;

    /// <summary>Empty = the one on its object.</summary>
    public Texture? rawImage;

    public void UpdateImage()
    {
        if (symbolToCapture.Length < 2) return;
        if (SymbolFXRenderManager.Instance?.GetSymbolFXRenderToTexture(symbolToCapture) is { } scene) rawImage!.mainTexture = scene.renderTexture;
    }

    protected override void OnStart()
    {
        if (rawImage == null) rawImage = Get<Texture>();
    }

    protected override void OnUpdate()
    {
        if (!update) return;
        update = false;
        UpdateImage();
    }
}
