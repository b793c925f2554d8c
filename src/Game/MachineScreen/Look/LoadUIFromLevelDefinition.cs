namespace Brightwin;

/// <summary>Adds what only the current machine has on the screen.</summary>
public sealed class LoadUIFromLevelDefinition : Component
{
    public Layer layer;

    public enum Layer { Game_UI, Background, Meter, Panel }

    protected override void OnStart() => LoadSpecificMachineUI();

    public void LoadSpecificMachineUI()
    {
        foreach (var template in TemplatesOf(LevelManager.CurrentLevel)) template.Copy(Object).SetLayer(Object.Layer);
    }

    Template[] TemplatesOf(LevelDefinition level) => layer switch
    {
        Layer.Background => level.AdditionalMachineUI_Background,
        Layer.Meter => level.meterUI,
        Layer.Panel => level.panelUI,
        _ => level.AdditionalMachineUI,
    };
}
