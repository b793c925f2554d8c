namespace Brightwin;

/// <summary>The sign-in with the device's own account, where the game offers it. The plugin answers with messages to this object.</summary>
public sealed class SignInWithApplePlugin : MonoSingletonSelfGenerating<SignInWithApplePlugin>
{
    public const string OnApplePluginUpdate = "OnApplePluginUpdate";

    const string Plugin = "SignInWithApple";

    public static bool IsSignInAvailable => GameVariant.Current.platformSignIn && App.Knobs?.PlatformSignInEnabled != false;

    public static bool IsLoggedIn => IsSignInAvailable && Profile.appleUserId != "";

    static OwnProfileRecord Profile => OwnProfileRecord.Current;

    public static void LogIn()
    {
        if (IsSignInAvailable) Native.Call(Plugin, "logIn", Instance.Name);
    }

    /// <summary>Only the first two words count: "Mary Ann Smith" becomes "Mary A.".</summary>
    public static string GetShortName(string displayName) =>
        displayName.Split(' ') is [var first, var second, ..] ? FacebookPlugin.ShortName(first, second) : displayName;

    protected override void OnCreate()
    {
        Object.Keep();
        NotificationCenter.Observe(this, ServerHandler.ONSERVERRESPONDED);
    }

    void OnServerResponded()
    {
        NotificationCenter.DefaultCenter!.RemoveObserver(this, ServerHandler.ONSERVERRESPONDED);
        if (IsLoggedIn) Native.Call(Plugin, "getCredentialState", Name, Profile.appleUserId);
    }

    void OnLogin(string json)
    {
        var user = new JsonDictionary(Json.Deserialize(json) as Dictionary<string, object?>);
        if (CompanyDevices.CompanyDevice) Log.Info($"args.userInfo.userId: {user.getString("userId")} name: {user.getString("displayName")}");
        if (user.getString("displayName") is { Length: > 0 } name) Profile.profile_name = Profile.appleName = GetShortName(name);
        Keep(user.getString("userId")!, user.getString("email")!);
        ProfilesManager.PROFILES.TakeSignIn();
        ServerHandler.Instance.RequestDataFlush();
        NotificationCenter.Post(OnApplePluginUpdate, this);
    }

    void OnCredentialState(string state)
    {
        if (CompanyDevices.CompanyDevice) Log.Info("args.credentialState: " + state);
        if (state is not ("Revoked" or "NotFound")) return;
        // one that he has chosen since is his own
        if (Profile.appleName != "" && Profile.profile_name == Profile.appleName) Profile.profile_name = AvatarManager.getRandomName();
        Profile.appleName = "";
        Keep("", "");
        ProfilesManager.PROFILES.TakeSignIn();
    }

    // who cancels stays signed in as before
    void OnError(string error) => Log.Warn("SiginWithApple: Somethig went wrong: " + error);

    static void Keep(string userId, string email)
    {
        (Profile.appleUserId, App.Player.email) = (userId, email);
        App.Player.SaveState(true);
    }
}

/// <summary>The button of that sign-in; it is covered where the game doesn't offer it.</summary>
public sealed class LoginWithAppleButton : Component
{
    public SceneObject overlayButton;

    protected override void OnEnable() => overlayButton.SetActive(!SignInWithApplePlugin.IsSignInAvailable);

    void OnClick() => SignInWithApplePlugin.LogIn();
}
