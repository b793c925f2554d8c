/*
 * Feeds two kinds of list with made-up people. The ranking hands its grid a thousand entries at
 * the start, and rows show the rank of whichever entry they are given; the guest list uses the
 * same row class but writes the text itself.
 */
namespace Brightwin.Desktop;

/// <summary>Gives a pooled list a thousand players.</summary>
public sealed class GalleryRanking : Component
{
    const int Players = 1000;

    public DynamicGrid grid;

    /// <summary>A place in the ranking.</summary>
    public sealed class Entry(int rank) : IProfileCellData
    {
        public int Rank { get; private set; } = rank;

        public int cellType => 0;

        public void LoadData(JsonDictionary data) => Rank = (int)data.getDecimal("rank");
    }

    protected override void OnStart() => grid.dataInfo = Enumerable.Range(1, Players).Select(rank => new Entry(rank)).ToList();
}

/// <summary>A row of that list.</summary>
public sealed class GalleryRankingRow : DynamicGridObject
{
    public Label Text;

    /// <summary>
    /// The cast ties this row to GalleryRanking.Entry; other cell data would throw.
    /// </summary>
    public override void UpdateInfo(IProfileCellData data) => Text.text = $"Place {((GalleryRanking.Entry)data).Rank}";
}

/// <summary>A list that grows and shrinks.</summary>
public sealed class GalleryGuestList : UIListViewController
{
    public SceneObject spinner;

    public void Invite(int guests)
    {
        OnToggleLoadingUI = spinner.SetActive;
        curr_total = guests;
        // Ends routines still running from an earlier call before the grid is updated for the new
        // total.
        StopCoroutines();
        UpdateMembersGrid();
    }

    protected override void SetupGridItem(int index)
    {
        // Rows past the total are hidden, not removed: with 5 guests, indexes 0 to 4 show and
        // index 5 doesn't.
        memberGridItems[index].SetActive(index < curr_total);
        memberGridItems[index].Get<GalleryRankingRow>()!.Text.text = $"Guest {index + 1}";
    }
}
