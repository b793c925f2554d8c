/*
 * Keeps the adventure's lobby tile in step with the player's level and the state of the
 * challenges, and opens the map on a click. The tile is redrawn as a whole at the start and again
 * whenever data arrives or the player gains a level.
 */
namespace Brightwin;

/// <summary>The adventure among the machines of the lobby.</summary>
public sealed class AdventureModeMachineButton : Component
{
    public SceneObject statusLabel, lockObject;
    public Label statusText, levelLockText;

    /// <summary>
    /// Show and OnClick need an existing manager; GoesLast asks Instance itself and answers false
    /// without one.
    /// </summary>
    static AdventureModeManager Manager => AdventureModeManager.Instance!;

    /// <summary>An adventure that has nothing more to offer stands behind all machines.</summary>
    public static bool GoesLast(SceneObject tile) =>
        AdventureModeManager.Instance is { currentChallenge: null, IsAdventueUpdatedNewLevels: false } && tile.Get<AdventureModeMachineButton>() is not null;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnDataReady, News.OnLevelUp);

    protected override void OnStart() => Show();

    void OnDataReady() => Show();

    void OnLevelUp() => Show();

    void Show()
    {
        lockObject.SetActive(Manager.IsAdventureModeLocked);
        levelLockText.text = $"{Localization.Localize("level")} {Manager.unlockLevel}";

        // The first match wins: no badge below the unlock level, then new challenges, and
        // "completed" only when none are new.
        var badge = App.Player.level < Manager.unlockLevel ? null
            : Manager.IsAdventueUpdatedNewLevels ? "new_challenges_upper"
            : Manager.currentChallenge is null ? "completed_upper" : null;
        statusLabel.SetActive(badge is not null);
        if (badge is not null) statusText.text = Localization.Localize(badge);
    }

    void OnClick()
    {
        if (Manager.IsAdventureModeLocked)
        {
            AdventureModeLevelLockPopup.Show();
            return;
        }
        Manager.UpdateTotalChallengeCount();
        Manager.OpenMapScene();
    }
}
