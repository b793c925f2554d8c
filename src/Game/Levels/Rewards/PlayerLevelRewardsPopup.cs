using static Brightwin.PlayerLevelUpEconomy;

namespace Brightwin;

/// <summary>The window that shows what the present run of ten levels brings, and the level that ends it.</summary>
public sealed class PlayerLevelRewardsPopup : FrameSkipper
{
    /// <summary>The levels of the run; they lie in grids, for the first run has no level 0.</summary>
    public PlayerLevelRewardGroup[] RewardGroups = [];

    public PlayerLevelRewardGroup BigRewardGroup;

    /// <summary>What only the star rewards have: the row of stars, and the way to their wheel.</summary>
    public SceneObject[] starGroups = [];

    /// <summary>They stand higher with the row of stars below them.</summary>
    public SceneObject tiles;

    protected override void OnEnable() => UpdateLogic();

    // the reels may bring the next level under the window, and the perk that doubles the coins may end
    protected override void UpdateLogic()
    {
        const int run = 10;
        var first = App.Player.level / run * run;
        for (var i = 0; i < RewardGroups.Length; i++)
        {
            RewardGroups[i].Setup(GetRewardForLevel(Math.Max(first + i, 1)));
            RewardGroups[i].Object.SetActive(first + i > 0);
        }
        foreach (var line in Object.GetAllBelow<UIGrid>()) line.Reposition();
        BigRewardGroup.Setup(GetRewardForLevel(first + RewardGroups.Length));
        starGroups.SetActiveAll(UseStarJackpot);
        tiles.LocalPosition = new(0, UseStarJackpot ? 62 : 8, 0);
    }

    void ShowWheel()
    {
        StarJackpotWheelWindow.Show();
        Object.SetActive(false);
    }
}
