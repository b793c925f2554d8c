/*
 * Looks up a machine's level definition by name and puts its logo picture on a texture, on request
 * or for the current machine when created or enabled.
 */
namespace Brightwin;

/// <summary>Gives its texture a machine's logo, that of the current one if wanted.</summary>
public sealed class SetUITextureToMachineLogo : Component
{
    public bool setToCurrentMachineOnAwake, setToCurrentMachineOnEnable;

    /// <summary>Empty = the one on its object.</summary>
    public Texture? texture;

    public void SetLogoToMachine(string machineName)
    {
        texture ??= Get<Texture>();
        if (texture is null)
        {
            Log.Error(machineName + " texture is null");
            return;
        }
        // For a name without a definition the texture keeps its former picture and state.
        if (LevelManager.getLevelDefinition(machineName, true) is not { } level) return;
        // Set both ways, so a texture hidden for a machine without a logo shows again for the next
        // one that has one.
        texture.Enabled = level.gameLogo != "";
        texture.picture = level.gameLogo;
        if (!texture.Enabled) Log.Warn("No Game Logo for " + level.levelName);
    }

    protected override void OnCreate()
    {
        if (setToCurrentMachineOnAwake) SetLogoToMachine(LevelManager.currentLevelName);
    }

    protected override void OnEnable()
    {
        if (setToCurrentMachineOnEnable) SetLogoToMachine(LevelManager.currentLevelName);
    }
}
