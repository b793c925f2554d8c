namespace Brightwin;

/// <summary>Lets the player write to the staff by e-mail, with all that they need to know of him already in it.</summary>
public static class EmailSupport
{
    const string LineBreak = "%0D%0A", Gap = LineBreak + LineBreak + LineBreak;

    public static void OpenEmail(string subjectDetail, string body)
    {
        var config = App.Configuration!.appConfig;
        var subject = $"[{config.Free_Android?.appName}] {subjectDetail}";
        var facts = $"===DO NOT DELETE THIS INFORMATION===\nDevice ID: {DeviceIdPlugin.GetDeviceId()} Platform: {DeviceProperties.OSVersion} Model: {DeviceProperties.DeviceModel}"
            + $"\n Version:{DeviceIdPlugin.GetClientVersion()}\nSupport ID: {App.Player.support}";
        Browser.Write(config.GetSupportEmail((int)App.Player.TotalPurchase) ?? "", $"subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}{Gap}{Uri.EscapeDataString(facts)}{Gap}");
    }
}
