namespace Brightwin;

/// <summary>A machine's stars, or its diamonds once those are full. What isn't reached yet shows the win that it takes.</summary>
public sealed class BigWinCollectionDisplay : Component
{
    const int Digits = 3, WrittenInFullBelow = 1000;

    public BigWinCollectionRow starHolderGroup, diamondHolderGroup;

    /// <summary>Keeps the full row of stars until the first diamond is there.</summary>
    public bool dontShowEmptyGroup;

    public bool ShowsDiamonds => diamondHolderGroup.Object.ActiveSelf;

    public static int GetCollectionLevel() => BigWinCollectionsManager.LevelOf(BigWinCollectionsManager.lastMachineName);

    public void updateUI() => Show(BigWinCollectionsManager.lastMachineName);

    public void Show(string machineName)
    {
        const int stars = BigWinCollectionDataItem.Stars;
        var reached = BigWinCollectionsManager.LevelOf(machineName) + 1;
        var diamonds = dontShowEmptyGroup ? reached > stars : reached >= stars;
        starHolderGroup.Object.SetActive(!diamonds);
        diamondHolderGroup.Object.SetActive(diamonds);

        var (row, first) = diamonds ? (diamondHolderGroup, stars) : (starHolderGroup, 0);
        foreach (var (i, prize) in row.prizes.Index()) prize.SetActive(first + i < reached);
        foreach (var (i, label) in row.labels.Index())
        {
            var threshold = BigWinCollectionsManager.getMachineLevelAmount(machineName, first + i);
            label.text = first + i < reached ? "" : MetricSystem.Abbreviate(threshold, Digits, round: false, useColor: false, WrittenInFullBelow);
        }
    }
}

/// <summary>Three places for stars or diamonds.</summary>
public sealed class BigWinCollectionRow : Component
{
    /// <summary>Each shows once its place is reached, with its check mark if it has one.</summary>
    public SceneObject[] prizes = [];

    /// <summary>A row too small for them has none.</summary>
    public Label[] labels = [];
}
