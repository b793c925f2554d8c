namespace Brightwin;

/// <summary>What purchases and rewards can consist of.</summary>
public enum Consumable
{
    credits,
    powerups,
    keys,
    eggs,
    powerspins,
    coupons,
    bundles,
    special,
    subscription,
    sale,
    special_ticket_01,
    special_ticket_02,
}
