namespace Brightwin;

/// <summary>Takes its object away unless the machine is played for a challenge.</summary>
public sealed class DestroyIfNotInAdventure : Component
{
    protected override void OnEnable()
    {
        if (!LevelManager.IsChallengeRunning) Object.Destroy();
    }
}

/// <summary>Shows or hides its object while the machine is played for a challenge.</summary>
public sealed class ToggleBasedOnGameEvent : Component
{
    public bool defaultState = true, stateWhenAdventureModeActive;

    protected override void OnEnable()
    {
        var isActive = AdventureModeManager.Instance?.EnabledForLevel(LevelManager.currentLevelName) == true && AdventureModeManager.IsUnlocked;
        Object.SetActive(isActive ? stateWhenAdventureModeActive : defaultState);
    }
}
