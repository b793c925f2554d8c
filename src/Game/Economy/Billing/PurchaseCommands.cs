namespace Brightwin;

/// <summary>What a purchase asks of the steps of its completion. Stored by number: new ones go to the end.</summary>
public enum PurchaseCommands
{
    Show_Store_After_Receipts,
    Do_Not_Fast_Lane,
    Show_Remove_Ads_Message,
    Process_Multiplier_Wheel,
    Process_Sale,
    Show_Sale_After_Store,
    Track_200_Percent_Sale,
    Do_Not_Add_VIP_Bonus,
    Do_Not_Add_To_Vault,
    RoroVazezorChallenge_More_Time,
    Do_Rebuy_Bonus,
    Do_Sweepstakes_Draw,
    Recoup_Purchased,
    Do_HousePrize_Reset,
    Add_30_Percent_Credits,
    CashBack_LastChance_Purchased,
    Promo_Code_Package,
    Waterfall_Package,
    Process_Comps,
    Tournament_Result_Sale,
}
