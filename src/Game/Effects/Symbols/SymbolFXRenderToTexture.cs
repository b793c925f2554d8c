namespace Brightwin;

/// <summary>Plays the scene of one symbol out of sight, and films it into a picture that any number of boxes show.</summary>
public sealed class SymbolFXRenderToTexture : Component
{
    /// <summary>The clip with which a scene begins, anew for each win that has its turn.</summary>
    const string Beginning = "Reset";

    public Camera renderCamera;
    public SceneObject contentsRoot;

    List<Animator> animators = [];
    List<ParticleSystem> particles = [];

    public SymbolFXDefinition symbolFXDefinition { get; private set; }

    public Picture renderTexture { get; private set; }

    /// <summary>Number of the displays that show it.</summary>
    public int useageCount { get; internal set; }

    public void Initialize(string code, SymbolFXDefinition definition, int resolution)
    {
        symbolFXDefinition = definition;
        Object.SetLayer("SymbolFX-" + code);
        renderCamera.layers = [Object.Layer];
        renderCamera.orthographicSize = definition.renderScale;
        CreateTextures(resolution);

        foreach (var prefab in definition.prefabs) prefab.Copy(contentsRoot);
        foreach (var picture in contentsRoot.GetAllBelow<SymbolPicture>(withInactive: true))
            if (picture.symbol == "") picture.symbol = code;
        animators = contentsRoot.GetAllBelow<Animator>(withInactive: true);
        particles = contentsRoot.GetAllBelow<ParticleSystem>(withInactive: true);
    }

    public void CreateTextures(int resolution)
    {
        renderCamera.target?.Dispose();
        renderCamera.target = renderTexture = Picture.Target(resolution, resolution, Object.Layer);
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

    protected override void OnDestroy() => renderTexture.Dispose();
}
