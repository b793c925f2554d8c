namespace Brightwin;

/// <summary>Answers a tap on a machine that is still on its way, until it has come.</summary>
public sealed class DownloadInProgressWindow : FrameSkipper, HasSample
{
    string machineName = "";

    public Label descLabel;
    public Texture tile;

    public void Init(string machineName)
    {
        this.machineName = machineName;
        Describe(machineName);
    }

    public void FillWithSample() => Describe(LevelManager.currentLevelName);

    protected override void UpdateLogic()
    {
        if (machineName != "" && !MachineLoader.IsDownloading(machineName)) Object.SetActive(false);
    }

    void Describe(string machineName)
    {
        tile.picture = machineName + "_tile";
        descLabel.text = Localization.Format("game_being_downloaded", LevelManager.Instance!.GetLevelDefinition(machineName).displayName);
    }
}
