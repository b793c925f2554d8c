namespace Brightwin;

/// <summary>Dims the reels while its object shows.</summary>
public sealed class DarkenReelsOnActivate : Component
{
    protected override void OnEnable() => WinBoxes.Instance?.DarkenReels();

    protected override void OnDisable() => WinBoxes.Instance?.Undarken();
}
