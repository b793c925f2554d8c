namespace Brightwin;

/// <summary>The moment at which a full-screen ad is asked for.</summary>
public enum InterstitialContext { OnMinimize = 1, OnLevelComplete, OnAppQuit, OnOutOfCredits, OnAppStart, OnSpinComplete, OnIdle }

/// <summary>Who sees one kind of ad, and how often.</summary>
public sealed class AdConfig
{
    public int UnlockLevel = 26;

    /// <summary>Least time between two ads at a change of scene.</summary>
    public int InterstitialSeconds = 60;

    public int InterstitialSpins = -1;
    public int InterstitialIdleMinutes = -1;

    /// <summary>Days after a purchase from which its buyer is offered videos again, if <see cref="PayEnabled"/>.</summary>
    public int RewardedVideoLapsedDays = 8;

    public bool PayEnabled = true;
    public bool Enabled = true;
    public DateTime LastInterstitial = DateTimeCheat.UtcNow.AddDays(-1);

    public List<InterstitialContext> AllowedContext =
        [InterstitialContext.OnMinimize, InterstitialContext.OnLevelComplete, InterstitialContext.OnAppQuit];

    public bool IsOpenToPlayer => Enabled && App.Player.level >= UnlockLevel;

    public override string ToString() =>
        $"[AdConfig] Enabled: {Enabled}, UnlockLevel: {UnlockLevel}, Seconds: {InterstitialSeconds}, AllowedContext: {Json.Serialize(AllowedContext.ConvertAll(context => (int)context))}";
}
