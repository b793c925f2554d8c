/*
 * Fills the popup from BigWinCollectionsManager for the machine in lastMachineName, so that name
 * has to be set before the window is enabled. OnEnable does the whole fill, and a reload of the
 * collection data runs it again while the window is running.
 */
namespace Brightwin;

/// <summary>Tells of one machine's collection: the best win, what it has earned, and what the next prize takes.</summary>
public sealed class BigWinCollectionInfoWindow : ConnectionlessPopupSingleton<BigWinCollectionInfoWindow>, HasSample
{
    public BigWinCollectionDisplay collectionDisplay;
    public Label bestBigWinLabel, machineNameLabel, howToGetStuffLabel, biggestBigWin;

    public void FillWithSample()
    {
        var machineName = BigWinCollectionsManager.lastMachineName = LevelManager.currentLevelName;
        // Level 1 is the second star, so the sample shows at least two stars. It is stored as a
        // real win is, and a higher best win stays.
        BigWinCollectionsManager.saveWin(machineName, BigWinCollectionsManager.getMachineLevelAmount(machineName, 1));
    }

    protected override void OnCreate() => NotificationCenter.Observe(this, BigWinCollectionsManager.OnBigWinsReloaded);

    void OnBigWinsReloaded()
    {
        if (Running) OnEnable();
    }

    protected override void OnEnable()
    {
        var machineName = BigWinCollectionsManager.lastMachineName;
        // This comes before the texts, since ShowsDiamonds reads which row updateUI has just made
        // active.
        collectionDisplay.updateUI();
        var prizes = collectionDisplay.ShowsDiamonds ? Localization.Localize("diamonds_lower", "diamonds") : Localization.Localize("stars_lower", "stars");
        // Levels count from 0, so the last of six is 5.
        var isFull = BigWinCollectionDisplay.GetCollectionLevel() == BigWinCollectionDataItem.Levels - 1;
        howToGetStuffLabel.text = Localization.Localize(isFull ? "WinCollection_full" : "WinCollection_info").Replace("{0}", prizes);

        var best = BigWinCollectionsManager.getLastSavedBigWin(machineName);
        bestBigWinLabel.text = best > 0 ? best.InFull() : Localization.Localize("bigWinCollection_noBigWin");
        machineNameLabel.text = BigWinCollectionsManager.getPrettyNameForMachine(machineName);
        biggestBigWin.text = Localization.Localize("biggest_win").Replace('\n', ' ');
    }
}
