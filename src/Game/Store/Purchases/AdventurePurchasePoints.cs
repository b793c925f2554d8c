/*
 * Maps a purchase point to its challenge counterpart through one fixed table, reading whether a
 * challenge runs at the moment of the call.
 */
using static Brightwin.TrackerPurchasePoints;

namespace Brightwin;

/// <summary>Purchases that begin during a challenge are reported under points of their own.</summary>
public static class AdventurePurchasePoints
{
    /// <summary>
    /// A point without a row, such as one already translated, comes back unchanged, so applying
    /// this twice does no more than once. During a challenge Quick_Buy becomes
    /// Adventure_Mode_Top_Up; outside one it stays Quick_Buy.
    /// </summary>
    public static TrackerPurchasePoints OrInAdventure(this TrackerPurchasePoints point) => !LevelManager.IsChallengeRunning ? point : point switch
    {
        Sale_Game => Adventure_sale_popup_button,
        Store_Game_Button => Adventure_store_plus_button,
        Multiplier_Wheel => Adventure_multiplier_wheel,
        Respin_Freespin => Adventure_respin_freespins,
        Auto_Sale_Popup_Game => Adventure_OOC_sale_popup,
        Auto_Store_Popup_OOC => Adventure_OOC_store_popup,
        Daily_Goals_Popup => Adventure_daily_goals_store,
        Top_Up_Credits => Adventure_Mode_Low_Credits,
        Quick_Buy => Adventure_Mode_Top_Up,
        _ => point,
    };
}
