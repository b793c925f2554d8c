namespace Brightwin;

/// <summary>Gives its texture one of the pictures that every machine has.</summary>
public sealed class MachinePicture : Component
{
    /// <summary>"hero", "logo", "title", "tile" or "BG".</summary>
    public string kind = "hero";

    string machine = "";

    /// <summary>Of this machine instead of the one that is played.</summary>
    public void Show(string levelName)
    {
        machine = levelName;
        Get<Texture>()!.picture = $"{levelName}_{kind}";
    }

    protected override void OnEnable()
    {
        if (machine == "") Get<Texture>()!.picture = $"{LevelManager.CurrentLevel.levelName}_{kind}";
    }
}
