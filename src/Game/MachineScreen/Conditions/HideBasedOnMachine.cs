namespace Brightwin;

/// <summary>Takes a piece of the shared machine screen away for good, on machines that don't want it.</summary>
public abstract class HideBasedOnMachine : Component
{
    /// <summary>Hides the piece on all other machines instead.</summary>
    public bool invertNormalLogic;

    protected abstract bool HideIfSatisfied(LevelDefinition level);

    protected override void OnStart()
    {
        if (HideIfSatisfied(LevelManager.CurrentLevel) != invertNormalLogic) Object.SetActive(false);
    }
}

/// <summary>Hides its object on machines that look like old three-reel ones.</summary>
public sealed class HideBasedOnIsClassicStyle : HideBasedOnMachine
{
    protected override bool HideIfSatisfied(LevelDefinition level) => level.usesMechanicalReels;
}

/// <summary>Hides its object on the machines of these names.</summary>
public sealed class HideBasedOnLevelName : HideBasedOnMachine
{
    public List<string> levelNames = [];

    protected override bool HideIfSatisfied(LevelDefinition level) => levelNames.Contains(level.levelName);
}
