namespace Brightwin;

/// <summary>Adds what only the current machine has on the screen.</summary>
public sealed class LoadUIFromLevelDefinition : Component
{
    public Layer layer;

    /// <summary>What is added keeps its place and size while a banner shows.</summary>
    public bool disableUIReactToBannerOnLoad;

    public enum Layer { Game_UI, Background, Meter, Panel }

    protected override void OnStart() => LoadSpecificMachineUI();

    public void LoadSpecificMachineUI()
    {
        foreach (var template in TemplatesOf(LevelManager.CurrentLevel))
        {
            var added = template.Copy(Object);
            added.SetLayer(Object.Layer);
            if (disableUIReactToBannerOnLoad) DisableUIReactToBanner(added);
        }
    }

    public static void DisableUIReactToBanner(SceneObject it)
    {
        foreach (var reaction in it.GetAll<UIReactToBanner>()) reaction.SetMode(UIReactToBanner.ComponentMode.None);
    }

    Template[] TemplatesOf(LevelDefinition level) => layer switch
    {
        Layer.Background => level.AdditionalMachineUI_Background,
        Layer.Meter => level.meterUI,
        Layer.Panel => level.panelUI,
        _ => level.AdditionalMachineUI,
    };
}
