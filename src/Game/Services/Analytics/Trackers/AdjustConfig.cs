namespace Brightwin;

/// <summary>The tokens that the attribution service has issued for one product: each role of an event with its token.</summary>
public sealed class AdjustProductConfig : Dictionary<string, string>;

/// <summary>The tokens of all products, in content/config/attribution-tokens.json. Only the first is being made.</summary>
public sealed class AdjustConfig
{
    const string Tokens = "config/attribution-tokens";

    public AdjustProductConfig Free_Android = [], Free_Ios = [], Free_Kindle = [], Hd_Android = [], Hd_Ios = [], Hd_Kindle = [], Free_Ipad = [];

    public static AdjustConfig Load() => RecordJson.Read<AdjustConfig>(Resources.Load<string>(Tokens)!);

    public AdjustProductConfig ChooseConfig() => Free_Android;

    public void LinkTokens(AdjustTracking tracker)
    {
        foreach (var (role, token) in ChooseConfig()) tracker.AddEventToken(role, token);
    }
}
