namespace Brightwin;

/// <summary>Answers a tap on a machine that is still on its way, until it has come.</summary>
public sealed class DownloadInProgressWindow : Component, HasSample, HasEnd
{
    string machineName = "";

    public Label descLabel;
    public Texture tile;

    public bool IsOver => machineName != "" && !MachineLoader.IsDownloading(machineName);

    public void Init(string machineName)
    {
        this.machineName = machineName;
        Describe(machineName);
    }

    public void FillWithSample() => Describe(LevelManager.currentLevelName);

    void Describe(string machineName)
    {
        tile.picture = machineName + "_tile";
        descLabel.text = Localization.Format("game_being_downloaded", LevelManager.Instance!.GetLevelDefinition(machineName).displayName);
    }
}
