/*
 * Copies the dark sprite once per reel under the grid when the reels are initialized, then has
 * ReelColumns place the copies and fit their heights. Without a sprite it switches itself off.
 */
namespace Brightwin;

/// <summary>A dark column before each reel.</summary>
public class ReelColumnsDarkener : Component
{
    public UIGrid grid;

    public Template? columnSprite;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnReelsInitialized);

    void OnReelsInitialized()
    {
        if (columnSprite is null)
        {
            Enabled = false;
            return;
        }

        var level = LevelManager.CurrentLevel;
        for (var i = 0; i < SlotMachine.Current.numberOfReels; i++)
        {
            var column = columnSprite.Copy(grid.Object);
            column.Name = columnSprite.Name + i;
            // BoardLayout makes this the whole cell's width, so unlike the backgrounds these
            // columns leave no gap for the ribs.
            column.LocalScale = new(level.gridColumnWidth, level.reelColumnBGHeight, 1);
            column.SetActive(true);
        }
        ReelColumns.LayOut(grid);
    }
}
