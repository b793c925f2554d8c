namespace Brightwin;

/// <summary>What the settings screen may offer to this player.</summary>
public sealed class SettingsManager : MonoSingleton<SettingsManager>
{
    public void MadePurchase() => NotificationCenter.Post(News.PurchaseMade, this);

    /// <summary>Help by people is for those who have bought something not too long ago.</summary>
    public bool CanShowContactUsBtn()
    {
        if (App.Player.IsTroll) return false;
        var days = (DateTimeCheat.Today - App.Player.last_purchase.ToLocalTime().Date).Days;
        return days < (App.Knobs ?? new KnobsModel(null)).LapsedPurchaserDaysHideCSBtn;
    }
}
