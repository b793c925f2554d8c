namespace Brightwin;

/// <summary>Shows the player's balance of one currency.</summary>
public sealed class CurrencyStatView : Component
{
    /// <summary>While true the display keeps its number, whatever the balance does.</summary>
    public bool holdDisplayValue { get; private set; }

    public void HoldDisplayValue(bool hold) => holdDisplayValue = hold;
}
