/*
 * Turns a data type into text: three are answered here, the others by functions in ofFeatures, and
 * a missing function or a null result gives "No Data".
 */
namespace Brightwin;

/// <summary>The texts behind data that screens may show.</summary>
public static class UIDataBinding
{
    internal static readonly KindTable<DefaultDataType, Func<string>> ofFeatures = new("data of features");

    public static string BindData(DefaultDataType type) => type switch
    {
        DefaultDataType.SUPPORT_ID => App.Player.support,
        DefaultDataType.VERSION => DeviceIdPlugin.GetClientVersion(),
        DefaultDataType.EMAIL => App.Configuration?.appConfig.GetSupportEmail((int)App.Player.TotalPurchase) ?? "",
        _ => ofFeatures.Find(type)?.Invoke() ?? "No Data",
    };
}
