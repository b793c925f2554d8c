namespace Brightwin;

/// <summary>Plays the scene of one symbol out of sight, and films it into pictures that any number of boxes show.</summary>
public sealed class SymbolFXRenderToTexture : Component
{
    /// <summary>The clip with which a scene begins, anew for each win that has its turn.</summary>
    const string Beginning = "Reset";

    /// <summary>Tag of the objects that are light alone.</summary>
    const string Light = "Light";

    /// <summary>Light is soft: a smaller picture does.</summary>
    const int LightPart = 2;

    public Camera renderCamera, renderCameraAdditive;
    public SceneObject contentsRoot;

    List<Animator> animators = [];
    List<ParticleSystem> particles = [];

    /// <summary>Height of what is filmed, in symbols.</summary>
    int rows;

    public SymbolFXDefinition symbolFXDefinition { get; private set; }

    public Picture renderTexture { get; private set; }

    /// <summary>The light of the scene, where it is filmed apart.</summary>
    public Picture? renderTextureAdditive { get; private set; }

    /// <summary>The first moment, where the scene wants it behind itself.</summary>
    public Picture? transitionTexture { get; private set; }

    /// <summary>Number of the displays that show it.</summary>
    public int useageCount { get; internal set; }

    public bool HasLight => symbolFXDefinition.additiveLayer != SymbolFXDefinition.AdditiveLayerOption.DontShowAdditive;

    float SymbolAspectRatio => (float)rows * LevelManager.CurrentLevel.symbolHeight / LevelManager.CurrentLevel.symbolWidth;

    public void Initialize(string code, SymbolFXDefinition definition, int filmedRows, int resolution)
    {
        (symbolFXDefinition, rows) = (definition, filmedRows);
        Object.SetLayer("SymbolFX-" + code);
        foreach (var prefab in definition.prefabs) prefab.Copy(contentsRoot);
        foreach (var picture in contentsRoot.GetAllBelow<SymbolPicture>(withInactive: true))
            if (picture.symbol == "") picture.symbol = code;
        animators = contentsRoot.GetAllBelow<Animator>(withInactive: true);
        particles = contentsRoot.GetAllBelow<ParticleSystem>(withInactive: true);

        Aim(renderCamera, Object.Layer, 1);
        renderCameraAdditive.Object.SetActive(HasLight);
        if (HasLight)
        {
            var apart = Object.Layer + " " + Light;
            MoveLight(contentsRoot, apart);
            Aim(renderCameraAdditive, apart, definition.additiveRenderScale.Y / definition.renderScale.Y);
        }
        CreateTextures(resolution);
    }

    static void MoveLight(SceneObject at, string layer)
    {
        if (at.Tag == Light) at.SetLayer(layer);
        else foreach (var child in at.Children) MoveLight(child, layer);
    }

    void Aim(Camera camera, string layer, float scale)
    {
        camera.layers = [layer];
        camera.orthographic = symbolFXDefinition.cameraProjection == SymbolFXDefinition.CameraProjection.Orthographic;
        camera.orthographicSize = symbolFXDefinition.orthographicSize * SymbolAspectRatio * scale;
        camera.fieldOfView = symbolFXDefinition.fieldOfView;
    }

    public void CreateTextures(int resolution)
    {
        DisposeTextures();
        renderCamera.target = renderTexture = Picture.Target(resolution, (int)(resolution * SymbolAspectRatio), Object.Layer);
        if (HasLight) renderCameraAdditive.target = renderTextureAdditive = Picture.Target(resolution / LightPart, (int)(resolution * SymbolAspectRatio) / LightPart, Object.Layer);
        if (symbolFXDefinition.useLoopingTransition) RenderTransitionTexture(resolution);
    }

    void RenderTransitionTexture(int resolution)
    {
        ResetAnimation(1);
        renderCamera.target = transitionTexture = Picture.Target(resolution, (int)(resolution * SymbolAspectRatio), Object.Layer);
        renderCamera.Render();
        renderCamera.target = renderTexture;
    }

    void DisposeTextures()
    {
        renderCamera.target?.Dispose();
        renderTextureAdditive?.Dispose();
        transitionTexture?.Dispose();
    }

    public void ResetAnimation(float speed)
    {
        SetSpeed(speed);
        foreach (var animator in animators) animator.SetTrigger(Beginning);
        foreach (var system in particles)
        {
            system.Clear();
            system.Play();
        }
    }

    public void SetSpeed(float speed)
    {
        foreach (var animator in animators) animator.speed = speed;
        foreach (var system in particles) system.simulationSpeed = speed;
    }

    protected override void OnDestroy() => DisposeTextures();
}
