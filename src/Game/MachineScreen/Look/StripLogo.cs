namespace Brightwin;

/// <summary>The logo above the reels gives way to the machine's meter, and to a tall board.</summary>
public sealed class StripLogo : Component
{
    const float SecondsToFade = 0.15f;

    public static bool HasRoom => LevelManager.CurrentLevel is { meterUI: [], boardRise: 0 };

    protected override void OnStart() => GiveWay(false);

    // the sign may have gone while the logo was away
    protected override void OnEnable() => Cover(bySign: false);

    /// <summary>Leaves its place to a sign, or takes it again.</summary>
    public void GiveWay(bool toSign) => Object.SetActive(HasRoom && !toSign);

    /// <summary>Fades under a passing sign, which may be lower than the logo.</summary>
    public void Cover(bool bySign) => Object.FadeTo(bySign ? 0 : 1, SecondsToFade);
}
