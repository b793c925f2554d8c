namespace Brightwin.Desktop;

/// <summary>
/// Under scripts and for pictures: sends the bonus wheel away unspun when it comes by itself, before the lobby or on the way
/// back to it, as a player in a hurry would. One that a tap has opened stays.
/// </summary>
sealed class WheelDecliner : Component
{
    GameHost host;
    bool isOffered;

    public static void Install(GameHost host)
    {
        var place = new SceneObject(nameof(WheelDecliner));
        place.Keep();
        NotificationCenter.Observe(place.Add<WheelDecliner>(), BonusWheelManager.Offered);
        place.Get<WheelDecliner>()!.host = host;
    }

    protected override void OnUpdate()
    {
        if (!isOffered || Find.One<BonusWheelWindowV2>() is not { Running: true } wheel) return;
        isOffered = false;
        wheel.homeButton.Object.Send("OnClick");
    }

    void OnBonusWheelOffered() => isOffered = !host.WantsWheel;

    [Step("want-wheel", "lets the bonus wheel stay when it comes by itself; otherwise a script sends it away unspun")]
    static string? WantWheel(DriveRun run, string rest)
    {
        run.Host.WantsWheel = true;
        return null;
    }
}
