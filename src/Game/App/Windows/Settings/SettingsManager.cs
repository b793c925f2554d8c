namespace Brightwin;

/// <summary>Knows what the settings window may offer to this player.</summary>
public sealed class SettingsManager : MonoSingleton<SettingsManager>
{
    /// <summary>Whether the player may write to the support: those who bought something lately may.</summary>
    public static bool CanShowContactUsBtn
    {
        get
        {
            if (App.Player.IsTroll) return false;
            var days = (DateTimeCheat.UtcNow.ToLocalTime().Date - App.Player.last_purchase.ToLocalTime().Date).Days;
            return days < (App.Knobs?.LapsedPurchaserDaysHideCSBtn ?? 0);
        }
    }

    /// <summary>Tells all who care that the player has bought something.</summary>
    public void MadePurchase() => NotificationCenter.Post("PurchaseMade", this);
}
