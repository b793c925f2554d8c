namespace Brightwin;

/// <summary>The logo above the reels gives way to the machine's meter, and to a tall board.</summary>
public sealed class StripLogo : Component
{
    public static bool HasRoom => LevelManager.CurrentLevel is { meterUI: [], boardRise: 0 };

    protected override void OnStart() => GiveWay(false);

    /// <summary>Leaves its place to a sign, or takes it again.</summary>
    public void GiveWay(bool toSign) => Object.SetActive(HasRoom && !toSign);
}
