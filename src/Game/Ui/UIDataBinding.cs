namespace Brightwin;

/// <summary>The texts behind data that screens may show.</summary>
public static class UIDataBinding
{
    public static string BindData(DefaultDataType type) => type switch
    {
        DefaultDataType.SUPPORT_ID => App.Player.support,
        DefaultDataType.VERSION => DeviceIdPlugin.GetClientVersion(),
        DefaultDataType.EMAIL => App.Configuration?.appConfig.GetSupportEmail((int)App.Player.TotalPurchase) ?? "",
        DefaultDataType.CLUB_BONUS_CREDITS => Json.TextOf(ClubManager.ClubPointsEarned_CollectBonus),
        DefaultDataType.CLUB_LEVELUP => Json.TextOf(ClubManager.ClubPointsEarned_LevelUp),
        DefaultDataType.CLUB_BIGWIN => Json.TextOf(ClubManager.ClubPointsEarned_BigWin),
        _ => "No Data",
    };
}
