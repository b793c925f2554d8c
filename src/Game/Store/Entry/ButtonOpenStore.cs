namespace Brightwin;

/// <summary>A button that opens the store. It rests while a spin runs, and through the spins that one has won.</summary>
public sealed class ButtonOpenStore : Component
{
    public Consumable category;
    public Button button;

    /// <summary>What else the store opens with, see <see cref="StoreViewUI"/>.</summary>
    public string specialMode = "";

    /// <summary>Lets all such buttons of the scene take taps, or none.</summary>
    public static void SetActiveAll(bool state)
    {
        foreach (var one in Find.All<ButtonOpenStore>())
            if (one.button != null) one.button.interactable = state;
            else Log.Error($"No UIButton found on object {one.Object.Name}");
    }

    public static void EnableAll() => SetActiveAll(true);

    public static void DisableAll() => SetActiveAll(false);

    // not only when the reels turn: a machine may wind up for a second before
    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSpinEnded);

    protected override void OnEnable() =>
        button.interactable = !GameLevelLoadLogic.InGame || (ReelsManager.Instance is not { spinState: not ReelsManager.SpinState.Idle } && SlotMachine.Current.IsNextSpinPaid);

    void OnSlotsEngine_SpinStarted() => button.interactable = false;

    void OnSpinEnded() => button.interactable = SlotMachine.Current.IsNextSpinPaid;

    void OnPress(bool isHeld)
    {
        if (isHeld) StoreViewUI.Expect();
    }

    void OnClick() => Open(category, specialMode);

    internal static void Open(Consumable tab, string mode)
    {
        ButtonAutoSpin.Instance?.CancelAutoSpin();
        StoreController.ShowBuyWindow(tab, mode);
        TrackerManager.Instance.track("Buy Button");
    }
}

/// <summary>Opens the store on its credits when another control's event calls it.</summary>
public sealed class OpenStore : Component
{
    public string specialMode = "";

    public void Execute() => ButtonOpenStore.Open(Consumable.credits, specialMode);
}
