namespace Brightwin;

/// <summary>Stands for all canvas windows in the main window queue.</summary>
[ShowsNothing]
public sealed class UGUIMonolithTrigger : Component
{
    public void CloseTrigger() => Object.SetActive(false);

    protected override void OnEnable()
    {
        if (UGUIWindowManager.Instance is { } windows) windows.MonolithTriggerEnabled();
        else CloseTrigger();
    }

    protected override void OnDisable() => UGUIWindowManager.Instance?.EndTurn();
}
