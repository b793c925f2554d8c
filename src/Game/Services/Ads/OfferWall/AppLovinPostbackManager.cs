namespace Brightwin;

/// <summary>By these facts an ad network recognises a player whom its ads have brought. The game puts the question together and sends it to nobody.</summary>
public static class AppLovinPostbackManager
{
    const string UnknownBrand = "mobile";

    public static string PACKAGE_NAME => App.Configuration?.appConfig.Key("packageName") ?? "";

    /// <summary>The first word of the model.</summary>
    public static string DEVICE_BRAND => DEVICE_MODEL.Split(' ') is [{ Length: > 0 } brand, ..] ? brand : UnknownBrand;

    public static string DEVICE_MODEL => DeviceProperties.DeviceModel;

    public static string DEVICE_IP => "";

    public static string ANDROID_ID => DeviceIdPlugin.GetDeviceId();

    public static string GOOGLE_AID => "";

    /// <summary>The question that would tell the network of an installation; empty without a connection.</summary>
    public static string Startup() => !Network.IsReachable ? "" :
        $"/2.0/pix?event=landing&package_name={PACKAGE_NAME}&sdk_key={App.Configuration?.appConfig.APPLOVIN_SDK_KEY}&android_id={ANDROID_ID}"
        + $"&gaid={GOOGLE_AID}&platform=android&brand={DEVICE_BRAND}&model={DEVICE_MODEL}&device_ip={DEVICE_IP}";

    /// <summary>The network is told of nothing that follows.</summary>
    public static void FirstSpin() { }

    public static void BeginPurchase() { }

    public static void CompletePurchase(float revenue) { }

    public static void OnRequestResponse() { }
}
