namespace Brightwin;

/// <summary>Answers a tap on a machine that is still on its way.</summary>
public sealed class DownloadInProgressWindow : Component, HasSample
{
    public Label descLabel;
    public Texture tile;

    public void Init(string machineName)
    {
        tile.picture = machineName + "_tile";
        descLabel.text = Localization.Format("game_being_downloaded", LevelManager.Instance!.GetLevelDefinition(machineName).displayName);
    }

    public void FillWithSample() => Init(LevelManager.currentLevelName);
}
