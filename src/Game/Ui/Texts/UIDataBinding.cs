namespace Brightwin;

/// <summary>Facts about the player and the game that a label can show.</summary>
public enum DefaultDataType { NONE, SUPPORT_ID, VERSION, EMAIL }

/// <summary>Looks up what data-bound labels show.</summary>
public static class UIDataBinding
{
    public static string BindData(DefaultDataType type) => type switch
    {
        DefaultDataType.SUPPORT_ID => App.Player.support,
        DefaultDataType.VERSION => DeviceIdPlugin.GetClientVersion(),
        DefaultDataType.EMAIL => App.Configuration?.appConfig.GetSupportEmail((int)App.Player.TotalPurchase) ?? "",
        _ => "No Data",
    };
}
