namespace Brightwin;

/// <summary>Reminds the player that his profile can be changed, and forgets that it had to be.</summary>
public sealed class UpdateProfilePopup : Component
{
    const string ChangeKey = "changeProfile";

    protected override void OnCreate() => Prefs.SetString(ChangeKey, "");
}
