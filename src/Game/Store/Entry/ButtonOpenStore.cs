namespace Brightwin;

/// <summary>A button that opens the store. It rests while a spin runs, and through the spins that one has won.</summary>
public sealed class ButtonOpenStore : Component
{
    public Consumable category;
    public Button button;

    static bool NextSpinIsPaid => SlotsEngine.Instance.machine.NextToken() is SpinType.NONE or SpinType.NORMAL;

    protected override void OnCreate() => NotificationCenter.Observe(this, "OnSpinStarted", "OnSpinEnded");

    protected override void OnEnable() =>
        button.interactable = !GameLevelLoadLogic.InGame || (ReelsManager.Instance is not { spinState: not ReelsManager.SpinState.Idle } && NextSpinIsPaid);

    void OnSpinStarted() => button.interactable = false;

    void OnSpinEnded() => button.interactable = NextSpinIsPaid;

    void OnClick()
    {
        StoreController.ShowBuyWindow(category);
        TrackerManager.Instance.track("Buy Button");
    }
}
