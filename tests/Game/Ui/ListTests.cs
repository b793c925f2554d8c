/*
 * Checks what shows many things in rows or columns: recycling and scrolling lists, a list view
 * filled over several frames, centred grids and tables, a snapping strip and a menu. Small
 * subclasses record what the lists ask of them, such as the item a row was given or the indexes
 * filled. Tests give data, advance the shared World by frames of 0.02 s, and compare these records
 * with the layout or scroll position.
 */
using System.Numerics;

namespace Brightwin.Tests;

public sealed class ListTests : IDisposable
{
    readonly World world = new();

    /// <summary>
    /// The number serves as the item's identity: a row hands it back through Shows. Items are built
    /// directly, so there is nothing to load.
    /// </summary>
    sealed record Item(int cellType) : IProfileCellData
    {
        public void LoadData(JsonDictionary data) { }
    }

    sealed class Row : DynamicGridObject
    {
        public int Shows { get; private set; }

        public override void UpdateInfo(IProfileCellData data) => Shows = data.cellType;
    }

    sealed class Guests : UIListViewController
    {
        public List<int> Filled { get; } = [];

        /// <summary>
        /// Repeats are kept, so the list tells both the order of filling and whether a row was
        /// filled twice.
        /// </summary>
        protected override void SetupGridItem(int index) => Filled.Add(index);
    }

    sealed class Players : ScrollingList<int, Row>
    {
        public int Filled { get; private set; }

        protected override bool NewestFirst => true;

        public void ShowTab(int first, int count = 60)
        {
            // Cleared before the new items are shown, so the count of the former tab can't satisfy
            // the checks.
            Filled = 0;
            ShowAnother();
            Show(first, count);
        }

        public void Show(int first, int count) => ShowItems([.. Enumerable.Range(first, count)]);

        /// <summary>
        /// Holds the place after the last row filled, not a number of calls; it equals the rows
        /// done as long as they are filled from the top.
        /// </summary>
        protected override void Fill(Row row, int item, int index) => Filled = index + 1;
    }

    public void Dispose() => world.Dispose();

    void Step(int frames)
    {
        for (var i = 0; i < frames; i++) world.Step(0.02f);
    }

    static Template RowTemplate() => new(SceneObject.Store("row").Add<Row>().Object);

    static SceneObject WithChildren(int count, Vector2 size = default)
    {
        var parent = new SceneObject("parent");
        for (var i = 0; i < count; i++) new SceneObject("", parent).Add<Sprite>().Size = size;
        return parent;
    }

    [Fact]
    public void A_long_list_has_rows_only_in_view_and_uses_them_again()
    {
        var window = new SceneObject("window");
        window.Add<Panel>().clip = new(0, 0, 400, 300);
        var scroller = window.Add<ScrollPanel>();
        var cells = new SceneObject("cells", window).Add<UIGrid>();
        (cells.maxPerLine, cells.cellHeight) = (2, 100);
        var row = SceneObject.Store("row").Add<Row>().Object;
        // its light stands out of its cell, which makes the list no longer
        row.Add<Sprite>().Size = new(100, 300);
        var list = new DynamicGrid { mgrid = cells, dynamicObject = new(row), UpdateOnPanelChange = true };
        cells.Object.Add(list);
        // Inactive rows are left out here; the count with withInactive below is what would reveal
        // spare ones.
        int[] Shown() => [.. window.GetAllBelow<Row>().Select(row => row.Shows)];

        list.dataInfo = Enumerable.Range(0, 100).Select(i => new Item(i)).ToList();
        Step(11);
        // 100 items in two columns are 50 lines of 100. The sprite of 300 in each row must not add
        // to that.
        Assert.Equal(5000, scroller.Content.Height, 1);
        // The window is 300 high and holds three lines; a fourth is kept ready, which makes eight
        // rows.
        Assert.Equal(Enumerable.Range(0, 8), Shown());

        // however quickly it is pulled, nobody sees a gap
        scroller.VerticalPosition = 0;
        Step(1);
        Assert.Equal(Enumerable.Range(92, 8), Shown());
        // Still eight rows with the inactive ones counted: the jump reused those at hand and made
        // none.
        Assert.Equal(8, window.GetAllBelow<Row>(withInactive: true).Count);

        // news of what is on show doesn't take the player back to the beginning
        list.Renew(Enumerable.Range(500, 100).Select(i => new Item(i)).ToList());
        // 500 + 92 = 592, so the list is still at its end. Reused rows needn't follow one another
        // in the scene, hence the sorting.
        Assert.Equal(Enumerable.Range(592, 8), Shown().Order());

        list.dataInfo = new List<Item> { new(7) };
        list.AddData(new Item(8));
        Step(11);
        Assert.Equal([7, 8], Shown());
        // The rows that the shorter list doesn't need are gone from the grid, not just hidden.
        Assert.Equal(2, cells.Object.Children.Count);
    }

    [Fact]
    public void Another_tab_of_a_long_list_shows_as_soon_as_the_rows_in_sight_are_filled()
    {
        var window = new SceneObject("window");
        var panel = window.Add<Panel>();
        // 350 cuts the fourth line of 100 in half. Four lines of four rows are in sight, 16 in
        // all, and the bound of 20 below allows one line more.
        panel.clip = new(0, 0, 400, 350);
        var rows = new SceneObject("rows", window).Add<UIGrid>();
        (rows.maxPerLine, rows.cellHeight) = (4, 100);
        var row = SceneObject.Store("row").Add<Row>().Object;
        row.Add<Sprite>().Size = new(100, 100);
        var list = new Players { scroll = window.Add<ScrollPanel>(), gridRootTransform = rows.Object, memberItemPrefab = new(row) };
        new SceneObject("list").Add(list);
        list.ShowTab(0);
        Step(30);

        list.ShowTab(100);
        // Hidden within the call itself, before any frame, so no half filled tab is seen.
        Assert.Equal(0, panel.alpha);
        while (panel.alpha == 0) Step(1);
        // The panel is back while most of the 60 rows are still to be filled.
        Assert.InRange(list.Filled, 16, 20);
        Step(30);
        // The rest were filled out of sight in later frames, and the list stands at its beginning.
        Assert.Equal((60, 1, 1), (list.Filled, panel.alpha, list.scroll.VerticalPosition));

        // also when it has fewer rows than the last one
        list.ShowTab(200, 20);
        while (panel.alpha == 0) Step(1);
        Assert.InRange(list.Filled, 16, 20);

        // who has pulled it and closed it finds its beginning later, also when there are new ones
        list.scroll.VerticalPosition = 0.5f;
        list.Object.SetActive(false);
        list.Object.SetActive(true);
        // Shown without ShowAnother, as when data is renewed: closing the list must have been
        // enough to bring it back to the beginning.
        list.Show(92, 68);
        Step(60);
        Assert.Equal(1, list.scroll.VerticalPosition, 3);
    }

    [Fact]
    public void A_list_view_makes_rows_over_several_frames_and_never_stays_loading()
    {
        var view = new Guests { gridRootTransform = new("rows"), memberItemPrefab = RowTemplate(), curr_total = 10 };
        new SceneObject("view").Add(view);
        var loading = false;
        view.OnToggleLoadingUI = shows => loading = shows;

        view.UpdateMembersGrid();
        view.UpdateMembersGrid();
        // Two calls in one frame have made one row: the second neither starts a filling beside the
        // first nor adds to it.
        Assert.Equal((1, true), (view.memberGridItems.Count, loading));
        Step(4);
        Assert.Equal(Enumerable.Range(0, 10), view.Filled);

        // rows that aren't needed any more go at once: a sentence may stand in their place
        view.curr_total = 3;
        view.UpdateMembersGrid();
        // With the total cut from 10 to 3, rows 3 to 9 are set up again within the call, then the
        // filling begins anew at 0. That is 10 + 8 = 18 entries; rows 1 and 2 follow later and
        // make 20.
        Assert.Equal([3, 4, 5, 6, 7, 8, 9, 0], view.Filled.Skip(10));
        Step(4);
        Assert.Equal((20, false), (view.Filled.Count, loading));

        view.UpdateMembersGrid();
        view.Object.SetActive(false);
        // Switching off in the middle of a filling must still report the end of loading, since no
        // later frame will.
        Assert.False(loading);
    }

    /// <summary>
    /// Cells are 200 wide. An odd line of three starts in the middle and goes left, then right.
    /// With perLine 0 the four children form one line; being even, it has no middle child and
    /// starts half a cell aside, at 100.
    /// </summary>
    [Theory]
    [InlineData(3, 5, "0,0 -200,0 200,0 0,-200 -200,-200")]
    [InlineData(0, 4, "100,0 -100,0 300,0 -300,0")]
    public void A_centred_grid_grows_to_both_sides(int perLine, int count, string places)
    {
        var grid = WithChildren(count).Add<UICenterableGrid>();
        grid.maxPerLine = perLine;
        grid.Reposition();
        // The cast to int also turns a negative zero into 0, which as a float would be written as
        // -0.
        Assert.Equal(places, string.Join(' ', grid.Object.Children.Select(child => $"{(int)child.LocalPosition.X},{(int)child.LocalPosition.Y}")));
    }

    [Fact]
    public void A_centred_table_stays_put_when_it_is_laid_out_again()
    {
        var table = WithChildren(4, new(100, 50)).Add<UICenterableTable>();
        (table.columns, table.centerOption) = (2, UICenterableTable.CenterOptions.Both);
        table.Reposition();
        // The second call is the point: centring on top of places that are already centred would
        // move the children again.
        table.Reposition();
        // Two columns of 100 and two lines of 50 make 200 by 100, so the middles of the outer
        // cells lie 50 and 25 from the centre.
        Assert.Equal(new(-50, 25, 0), table.Object.Children[0].LocalPosition);
        Assert.Equal(new(50, -25, 0), table.Object.Children[3].LocalPosition);
    }

    /// <summary>
    /// The pages are multiples of 320. -1000 goes to the nearest, -800 lies halfway between two and
    /// goes to -640, and positions beyond either end are held at -640 and -1920.
    /// </summary>
    [Theory]
    [InlineData(-1000, -960)]
    [InlineData(-800, -640)]
    [InlineData(0, -640)]
    [InlineData(-9000, -1920)]
    public void A_strip_snaps_to_an_allowed_page(float position, float page) => Assert.Equal(page, new DragPanelSnap().getPage(position));

    [Fact]
    public void The_top_menu_sorts_its_buttons_and_closes_up()
    {
        var grid = new SceneObject("menu").Add<UIGrid>();
        (grid.sorted, grid.useGrandChildren) = (true, true);
        grid.Object.Add(new UILobbyTopMenuController { myGrid = grid });
        var buttons = Array.ConvertAll([5, 1, 2], rank =>
        {
            var button = new SceneObject("", grid.Object).Add<UILobbyTopMenuButton>();
            (button.sortOrder, button.UIObject) = (rank, new SceneObject("face", button.Object));
            return button;
        });
        Step(2);
        // Ranks 5, 1 and 2 take the third, first and second cell of 200, though the buttons were
        // made in another order.
        Assert.Equal([400, 0, 200], buttons.Select(button => button.Object.LocalPosition.X));
        buttons[1].SetActiveStateAndHanldeGrid(false);
        Step(1);
        // Without rank 1 the others move up by one cell and leave no gap.
        Assert.Equal((200, 0), (buttons[0].Object.LocalPosition.X, buttons[2].Object.LocalPosition.X));
    }
}
