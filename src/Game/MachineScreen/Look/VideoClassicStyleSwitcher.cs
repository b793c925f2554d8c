/*
 * Switches groups of objects on or off by two facts read once in OnStart: whether the game has the
 * classic look, and whether the level has combo wins. The setters are independent of each other
 * and can be called later to change one group.
 */
namespace Brightwin;

/// <summary>Shows what belongs to modern machines, or what belongs to classic ones, as the game and the machine want it.</summary>
public sealed class VideoClassicStyleSwitcher : Component
{
    public List<SceneObject> videoStyleObjects = [], videoGridDetail = [];
    public List<SceneObject> classicStyleObjects = [], classicGoldDetail = [], classicSilverDetail = [];

    /// <summary>
    /// Leaves the grid, gold and silver details as they are; they need their own calls.
    /// </summary>
    public void SwitchToClasic(bool isClassic)
    {
        SetVideoStyle(!isClassic);
        SetClassicStyle(isClassic);
    }

    public void SetVideoStyle(bool isActive) => videoStyleObjects.SetActiveAll(isActive);

    public void SetVideoGrid(bool isActive) => videoGridDetail.SetActiveAll(isActive);

    public void SetClassicStyle(bool isActive) => classicStyleObjects.SetActiveAll(isActive);

    public void SetClassicGold(bool isActive) => classicGoldDetail.SetActiveAll(isActive);

    public void SetClassicSilver(bool isActive) => classicSilverDetail.SetActiveAll(isActive);

    protected override void OnStart()
    {
        var (isClassic, combines) = (GameVariant.Current.classicLook, LevelManager.CurrentLevel.hasComboWins);
        // A classic look gives silver, whatever the level; otherwise combo wins give gold and
        // their absence gives the grid.
        SwitchToClasic(isClassic);
        SetVideoGrid(!isClassic && !combines);
        SetClassicGold(!isClassic && combines);
        SetClassicSilver(isClassic);
    }
}
