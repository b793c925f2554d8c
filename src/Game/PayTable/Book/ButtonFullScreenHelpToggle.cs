namespace Brightwin;

/// <summary>A button that opens or closes the help. While the machine spins by itself, a tap only ends that.</summary>
public sealed class ButtonFullScreenHelpToggle : Component
{
    public enum Mode { toggle, forceOFF, forceON }

    public Mode action;

    void OnClick()
    {
        if (ButtonAutoSpin.Instance is { autoSpinActive: true } autoSpin)
        {
            autoSpin.CancelAutoSpin();
            return;
        }

        switch (action)
        {
            case Mode.forceON: ConnectionlessPopupManager.EnableWindow<FullScreenHelpInstantiator>(); break;
            case Mode.forceOFF: FullScreenHelpInstantiator.Instance?.HideHelp(); break;
            default: Log.Error("ButtonFullScreenHelpToggle toggle mode does nothing. :)"); break;
        }
    }
}
