/*
 * Checks that layout components pick the settings for the present screen shape and that other
 * parts take size and place from the level and its cells. The constructor sets a landscape screen
 * before it creates the layouts manager, so each test starts in landscape. Turn changes the screen
 * and runs the desk for a moment so that the components can react. Parts are built from markup by
 * Make, and their resulting values are then compared.
 */
using System.Numerics;
using static Brightwin.Tests.ContentPieces;

namespace Brightwin.Tests;

public sealed class SavedLayoutTests : IDisposable
{
    readonly ReelsDesk desk = new();

    public SavedLayoutTests()
    {
        Screen.Resize(1920, 1080);
        new SceneObject("layouts").Add<UISavedLayoutsManager>();
        desk.Run(0.1f);
    }

    public void Dispose() => desk.Dispose();

    void Turn(int width, int height)
    {
        Screen.Resize(width, height);
        desk.Run(0.1f);
    }

    [Fact]
    public void Everything_takes_the_settings_of_the_present_shape()
    {
        var parts = Make("""
            <Object>
              <Object name="Place" pos="5 6"><UISavedLayoutTransform><portraitLayout position="1 2 0" scale="3 3 1"/></UISavedLayoutTransform></Object>
              <UISavedLayoutSetActive target="#Switched"><portraitLayout activeState="false"/></UISavedLayoutSetActive><Object name="Switched"/>
              <UIGrid name="Cells" maxPerLine="4"><UISavedLayoutUIGrid repositionOnLayoutChange="true"><portraitLayout maxPerLine="2"/></UISavedLayoutUIGrid></UIGrid>
              <Sprite name="Corner" size="9 9" pos="7 0" pivot="Left"><UISavedLayoutTransformPivot zeroX="true"><portraitLayout pivot="Top"/></UISavedLayoutTransformPivot></Sprite>
              <Object name="Taps"><BoxCollider size="8 8 1"/><UISavedLayoutBoxCollider><portraitLayout size="4 4 1"/></UISavedLayoutBoxCollider></Object>
            </Object>
            """);
        // One string gathers a value from each kind of component, so a single comparison shows
        // which of them failed to follow the turn.
        string State() => $"{parts.FindBelow("Place")!.LocalPosition.X} {parts.FindBelow("Place")!.LocalScale.X} {parts.FindBelow("Switched")!.Active} "
            + $"{parts.FindBelow("Cells")!.Get<UIGrid>()!.maxPerLine} {parts.FindBelow("Corner")!.Get<Sprite>()!.pivot} {parts.FindBelow("Taps")!.Get<BoxCollider>()!.size.X}";

        // The markup has portrait settings only, so landscape has to show what the parts were made
        // with.
        Assert.Equal("5 1 True 4 Left 8", State());
        Turn(1080, 1920);
        Assert.Equal("1 3 False 2 Top 4", State());

        // The turn happens while the parts are inactive, and no frame passes after they come back,
        // so they have to be up to date as soon as they are active. The square screen also shows
        // that equal sides do not count as portrait.
        parts.SetActive(false);
        Turn(1080, 1080);
        parts.SetActive(true);
        Assert.Equal("5 1 True 4 Left 8", State());
        Turn(1080, 1920);
        Assert.Equal("1 3 False 2 Top 4", State());
    }

    [Fact]
    public void A_machine_has_a_place_of_its_own_except_in_full_screen()
    {
        var part = Make("""
            <UISavedLayoutTransformBasedOnReelSet name="Part">
              <defaultLayout position="9 0 0"/>
              <additionalLayouts applyIfReelSet="Knight"><landscapeLayout position="1 0 0"/></additionalLayouts>
              <additionalLayouts applyIfReelSet="Knight"><landscapeLayout position="2 0 0"/><portraitLayout position="3 0 0"/></additionalLayouts>
            </UISavedLayoutTransformBasedOnReelSet>
            """);
        desk.Run(0.1f);
        // Both additional layouts name this machine and have a landscape position; the later one
        // wins, so x is 2 and not 1.
        Assert.Equal(2, part.LocalPosition.X);
        Turn(1080, 1920);
        Assert.Equal(3, part.LocalPosition.X);

        // Full screen goes to the default layout, x 9, although the screen is portrait; leaving it
        // brings back the machine's portrait place, x 3. Each run is longer than the 0.2 second
        // tween, so the end value is compared.
        UISavedLayoutTransformBasedOnReelSet.TweenAllToNormal(full: true, 0.2f, Ease.Linear);
        desk.Run(0.3f);
        Assert.Equal(9, part.LocalPosition.X);
        UISavedLayoutTransformBasedOnReelSet.TweenAllToNormal(full: false, 0.2f, Ease.Linear);
        desk.Run(0.3f);
        Assert.Equal(3, part.LocalPosition.X);
    }

    [Fact]
    public void A_root_grows_with_the_height_of_the_screen()
    {
        var root = new SceneObject("root").Add<UIRoot>();
        var layout = root.Object.Add<UISavedLayoutUIRoot>();
        Assert.Equal(480, root.manualHeight);
        Turn(1024, 768);
        Assert.Equal(540, root.manualHeight);
        // The argument is a share added to the height of the present shape: 540 × 1.1 = 594. The
        // turn to portrait must not lose it.
        layout.AdjustSize(0.1f);
        Assert.Equal(594, root.manualHeight);
        Turn(768, 1024);
        Assert.Equal(594, root.manualHeight);
    }

    [Theory]
    [InlineData(MachineType.Knight, "6 2.7", "2 2", "200 200")]
    public void Parts_take_their_size_from_the_board(MachineType type, string board, string aspect, string symbol)
    {
        // The expected board follows from these numbers: five columns of 1.2 are 6 wide and three
        // rows of 0.9 are 2.7 high. The symbol scale of 2 gives the aspect 2 and the dimensions
        // 200.
        LevelManager.CurrentLevel = new() { machineType = type, gridColumnWidth = 1.2f, symbolSpacing = 0.9f, symbolScale = 2 };
        var parts = Make("""
            <Object>
              <ScaleWidthToMatchReelGridWidth name="Board"/><ScaleToSymbolAspect name="Aspect"/><ScaleToSymbolDimensions name="Symbol"/>
              <AnchorToSymbolPosition2D name="Cell" cameraSpace="REELS" reel="2" pointIndex="3" y="false" offset="0.5 0 0" pos="0 7"/>
            </Object>
            """);
        desk.Run(0.1f);
        // The invariant format keeps the decimal point in "2.7" whatever the culture of the
        // computer.
        string Scale(string name) => FormattableString.Invariant($"{parts.FindBelow(name)!.LocalScale.X:0.##} {parts.FindBelow(name)!.LocalScale.Y:0.##}");
        Assert.Equal((board, aspect, symbol), (Scale("Board"), Scale("Aspect"), Scale("Symbol")));

        // it waits until the cells have their places
        Assert.Equal(new Vector3(0, 7, 0), parts.FindBelow("Cell")!.Position);
        desk.PlaceCells();
        desk.Run(0.1f);
        // The offset adds 0.5 to the cell's x of 2, while y="false" leaves the part's own y of 7.
        Assert.Equal(new Vector3(2.5f, 7, 0), parts.FindBelow("Cell")!.Position);
    }
}
