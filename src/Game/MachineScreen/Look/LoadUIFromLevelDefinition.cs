namespace Brightwin;

/// <summary>Adds what only the current machine has on the screen.</summary>
public sealed class LoadUIFromLevelDefinition : Component
{
    public Layer layer;

    public enum Layer { Game_UI, Background }

    protected override void OnStart() => LoadSpecificMachineUI();

    public void LoadSpecificMachineUI()
    {
        var level = LevelManager.CurrentLevel;
        foreach (var template in layer == Layer.Background ? level.AdditionalMachineUI_Background : level.AdditionalMachineUI)
            template.Copy(Object).SetLayer(Object.Layer);
    }
}
