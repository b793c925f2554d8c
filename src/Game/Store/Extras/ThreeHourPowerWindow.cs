namespace Brightwin;

/// <summary>Explains the power of a purchase.</summary>
public sealed class ThreeHourPowerWindow : Component, HasSample
{
    public void FillWithSample() => (App.Player.NumPurchase, App.Player.last_purchase) = (1, DateTimeCheat.UtcNow.AddHours(-9));
}
