namespace Brightwin;

/// <summary>The buttons of a window that pays a gift. They work once; the coins fly to the balance, and the window closes.</summary>
public sealed class CollectingButtons : Component
{
    const float SecondsUntilClosed = 2;

    public Button[] collectButtons = [];

    /// <summary>Names the sum: the coins come from there.</summary>
    public Label amount;

    public bool HasPaid { get; private set; }

    public void Pay(Action pay)
    {
        if (HasPaid) return;
        HasPaid = true;
        Unlock(false);
        CoinsEffects.Collect(amount.Object, pay);
        CallLater(nameof(ClosePopup), SecondsUntilClosed);
    }

    public void Unlock(bool works)
    {
        foreach (var button in collectButtons) button.interactable = works;
    }

    protected override void OnEnable()
    {
        HasPaid = false;
        Unlock(true);
    }

    protected override void OnDisable()
    {
        CancelCalls();
        if (HasPaid) Wallet.ShowBalance();
    }

    void ClosePopup() => Object.GetAbove<UGUIMonolithWindow>()!.CloseWindow();
}
