namespace Brightwin;

/// <summary>A machine's tile in the plain lobby: a tap opens the machine.</summary>
public sealed class PlainMachineButton : Component
{
    public string machine = "";

    void OnClick()
    {
        if (LevelManager.Instance is not { } catalogue || !catalogue.SetCurrentLevel(machine, true)) return;
        catalogue.StartTransitionToLevel();
        NotificationCenter.Post("OnLevelLoadingSoon", this, []);
    }
}
