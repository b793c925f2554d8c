/*
 * Looks up the current level's name in the logo atlas and, if it is missing there, falls back to
 * the level's own picture on a texture. SetGame does the work, and doWhen decides which one of the
 * three lifecycle hooks calls it.
 */
namespace Brightwin;

/// <summary>Shows the current machine's logo: from the atlas of all, else the machine's own picture.</summary>
public sealed class CurrentMachineLogo : Component
{
    public enum When { Awake, Start, Enable }

    public Texture machineTexture;
    public Sprite machineSprite, machineTitleSprite;
    /// <summary>
    /// With Enable the logo is chosen anew at each activation; Awake and Start do it once.
    /// </summary>
    public When doWhen;

    public void SetGame()
    {
        var level = LevelManager.CurrentLevel;
        var hasLogo = Show(machineSprite, level.levelName);
        // The result is dropped on purpose: a missing title hides only the title and doesn't bring
        // up the texture.
        Show(machineTitleSprite, level.levelName + MachineLogos.TitleSuffix);
        machineTitleSprite.depth = machineSprite.depth + 1;
        machineTitleSprite.MakePixelPerfect();

        machineTexture.Object.SetActive(!hasLogo);
        if (hasLogo) return;
        if (level.gameLogo == "")
        {
            Log.Error("No Game Logo defined in " + level.levelName);
            return;
        }
        machineTexture.picture = level.gameLogo;
        machineTexture.MakePixelPerfect();
    }

    static bool Show(Sprite sprite, string name)
    {
        var atlas = MachineLogos.Atlas;
        // Without an atlas this is false, so the sprite is hidden.
        var found = atlas?.Has(name) == true;
        if (atlas is not null) (sprite.atlas, sprite.sprite) = (atlas, name);
        sprite.Object.SetActive(found);
        return found;
    }

    protected override void OnCreate()
    {
        if (doWhen == When.Awake) SetGame();
    }

    protected override void OnStart()
    {
        if (doWhen == When.Start) SetGame();
    }

    protected override void OnEnable()
    {
        if (doWhen == When.Enable) SetGame();
    }
}
