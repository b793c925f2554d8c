namespace Brightwin;

/// <summary>Gives its texture a machine's logo, that of the current one whenever it is shown.</summary>
public sealed class SetUITextureToMachineLogo : Component
{
    public bool setToCurrentMachineOnEnable;
    public Texture texture;

    public void SetLogoToMachine(string machineName)
    {
        if (LevelManager.getLevelDefinition(machineName, true) is not { } level) return;
        texture.Enabled = level.gameLogo != "";
        texture.picture = level.gameLogo;
        if (!texture.Enabled) Log.Warn("No Game Logo for " + level.levelName);
    }

    protected override void OnEnable()
    {
        if (setToCurrentMachineOnEnable) SetLogoToMachine(LevelManager.currentLevelName);
    }
}
