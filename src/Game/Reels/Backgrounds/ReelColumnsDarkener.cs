namespace Brightwin;

/// <summary>A dark column before each reel.</summary>
public class ReelColumnsDarkener : Component
{
    public UIGrid grid;

    public Template? columnSprite;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnReelsInitialized");

    void OnReelsInitialized()
    {
        if (columnSprite is null)
        {
            Enabled = false;
            return;
        }

        for (var i = 0; i < SlotsEngine.Instance.machine.numberOfReels; i++)
        {
            var column = columnSprite.Copy(grid.Object);
            column.Name = columnSprite.Name + i;
            if (!ReelColumns.SizesItself(column)) column.LocalScale = new(WidthFor(LevelManager.CurrentLevel), LevelManager.CurrentLevel.reelColumnBGHeight, 1);
            column.SetActive(true);
        }
        ReelColumns.LayOut(grid);
    }

    static float WidthFor(LevelDefinition level) => level.machineType switch
    {
        MachineType.ZizAdozi or MachineType.ZidazirFactory or MachineType.ZozodaVazer => level.reelColumnBGWidth,
        _ => level.symbolScale * level.symbolWidth * 1.05f,
    };
}
