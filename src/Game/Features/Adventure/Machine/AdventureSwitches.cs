namespace Brightwin;

/// <summary>Takes its object away unless the machine is played for a challenge.</summary>
public sealed class DestroyIfNotInAdventure : Component
{
    protected override void OnEnable()
    {
        if (!AdventureModeManager.MachineRunning) Object.Destroy();
    }
}

/// <summary>Shows or hides its object while the machine is played for a challenge.</summary>
public sealed class ToggleBasedOnGameEvent : Component
{
    public bool defaultState = true, stateWhenAdventureModeActive;

    protected override void OnEnable()
    {
        var isActive = AdventureModeManager.IsUnlocked && AdventureModeManager.Instance?.EnabledForLevel(LevelManager.currentLevelName) == true;
        Object.SetActive(isActive ? stateWhenAdventureModeActive : defaultState);
    }
}
