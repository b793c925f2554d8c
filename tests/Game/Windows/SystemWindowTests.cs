/*
 * Covers windows of the game's own: settings, update prompt, connection popup, e-mail address and
 * consent. Each test has a game that starts in the lobby; Tap clicks a button by name and steps
 * three frames, and Showing gives the names of the active windows. What leaves the game is read
 * from Browser.Latest, Clipboard and Prefs. Some tests feed announcements or messages in a fixed
 * order, where each step relies on what the earlier ones were answered.
 */
using static Brightwin.ConnectionlessWindowType;

namespace Brightwin.Tests;

public sealed class SystemWindowTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    static string Showing => OtherWindowsManager.Instance!.GetActiveWindowNames();

    public SystemWindowTests()
    {
        App.Player.id = "7";
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The frames after the click let one window close and the next come up before the test looks.
    /// </summary>
    void Tap(string name)
    {
        game.Click(name);
        game.Step(3);
    }

    [Fact]
    public void Only_the_open_window_can_be_tapped()
    {
        // Shows that the lobby can be tapped beforehand, so its absence later is the work of the
        // window.
        Assert.Contains(Taps.All(), t => t.Target.Name == "MachineButton");
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Run(0.5f);
        var window = OtherWindowsManager.Instance!.CurrentActiveWindow!;
        // Assert.All passes on an empty list, so there must be something to tap for the next check
        // to mean anything.
        Assert.NotEmpty(Taps.All());
        Assert.All(Taps.All(), t => Assert.StartsWith(window.Path, t.Target.Path));
    }

    [Fact]
    public void Every_window_that_a_button_can_name_is_there()
    {
        var button = new SceneObject("button").Add<ConnectionlessPopupButton>();
        // Kinds for which a button opens nothing. A value added to the enum lands in byName below
        // and needs a window, unless it is listed here.
        ConnectionlessWindowType[] givenUp =
            [MoreGamesWindow_d, DailyTresure_d, ConnectionlessWindowType.BonusCollect, ClubsDailyReport_d, ClubsHowToPlay_d, ConfirmJoinClub_d, DonateListFlyout, TopDonorsFlyout,
                ConnectionlessWindowType.MaxBetTooltip, GooglePlusWindow, LikePromptWindow];
        Assert.All(givenUp, kind =>
        {
            button.windowType = kind;
            button.Object.Send("OnClick");
            game.Step(3);
            Assert.Equal("", Showing);
        });

        // that one is opened by its own class
        var byName = Enum.GetValues<ConnectionlessWindowType>().Except([.. givenUp, VIPTiersStatusScreen]);
        Assert.All(byName, kind => Assert.NotNull(ConnectionlessPopupManager.EnableWindow(kind.ToString())));
    }

    [Fact]
    public void An_update_is_offered_once_and_a_forced_one_until_it_is_done()
    {
        // The announced versions are built from the client's own, so the test need not change with
        // each release.
        var client = Version.Parse(DeviceIdPlugin.GetClientVersion());
        string Newer(int minor) => $"{client.Major}.{client.Minor + minor}";
        // Plays one announcement and returns what shows. The address takes the version code up to
        // the first space, so a code of 9.1 force leads to an address ending in 9.1.
        string After(string versionCode)
        {
            UpdatePrompt.Init(new(new() { ["android_version_code"] = versionCode, ["android_url"] = "https://example.com/" + versionCode.Split(' ')[0] }));
            game.Step(3);
            return Showing;
        }

        Assert.Equal("", After(Newer(1) + " force"));
        Assert.Equal("UpdateAppPrompt", After(Newer(10)));
        Tap("CloseButton");
        // The same version was closed a moment ago, so it is not offered again.
        Assert.Equal("", After(Newer(10)));
        Assert.Equal("", After(Newer(11) + " skip"));
        Assert.Equal("", After("0.99"));
        Assert.Equal("", After(client + " again"));
        // The sum is taken before the text is joined: a major version of 2 gives 3.0, not 21.0.
        Assert.Equal("UpdateAppPrompt", After(client.Major + 1 + ".0"));
        Tap("CloseButton");

        // a game that is closed while the message waits must bring it again
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        // Remembered to prove that an announcement is not written down as told while its prompt
        // still waits behind the settings.
        var told = App.Player.PLAYER_STATS["device_version_code"];
        foreach (var newer in (int[])[2, 2, 3]) Assert.Equal("SettingsWindow", After(client.Major + newer + ".0"));
        Assert.Equal(told, App.Player.PLAYER_STATS["device_version_code"]);
        Tap("CloseButton");
        // one message tells of all versions that are announced before it is answered, and leads to the latest
        Assert.Equal($"https://example.com/{client.Major + 3}.0", Find.One<UpdateAppPrompt>()!.Url);
        // Announced while the prompt is open, this version changes the address of that prompt.
        // Answering it settles the newest version too, as the last check of this part shows.
        Assert.Equal("UpdateAppPrompt", After(client.Major + 4 + ".0"));
        Tap("PromptButton");
        Assert.Equal($"https://example.com/{client.Major + 4}.0", Browser.Latest);
        Tap("StandInClose");
        Assert.Equal("", After(client.Major + 4 + ".0"));

        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        // A forced update goes ahead of the open settings, whereas the ordinary ones above waited
        // behind them.
        Assert.Equal("UpdateAppPrompt", After(Newer(12) + " force"));
        Assert.Null(Find.Object("CloseButton"));
        Tap("PromptButton");
        // The tap opens the page, but the prompt stays up, since a forced update is not done by
        // looking at it.
        Assert.Equal(("UpdateAppPrompt", "https://example.com/" + Newer(12)), (Showing, Browser.Latest));
        // no window comes up below the page
        Tap("StandInClose");
        // Clearing the queue does not count as an answer, so the next announcement brings the
        // forced prompt back.
        OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        Assert.Equal("UpdateAppPrompt", After(Newer(12) + " force"));

        // it forces nobody any more
        After(Newer(13));
        game.Run(1);
        Assert.NotNull(Find.Object("CloseButton"));
        Tap("CloseButton");

        // it was announced by mistake
        Assert.Equal("UpdateAppPrompt", After(Newer(14) + " force"));
        // An announcement older than the client withdraws the demand, even though it says force
        // itself.
        After("0.99 force");
        game.Run(1);
        Assert.Equal("", Showing);
    }

    /// <summary>
    /// Parts compare as numbers, so 2.10 is above 2.9. A leading v and a trailing word are ignored,
    /// a missing part counts as zero, and an empty version is below any in the list.
    /// </summary>
    [Theory]
    [InlineData("2.10", "2.9", 1)]
    [InlineData("2.6", "2.5.1", 1)]
    [InlineData("v2.5 force", "2.5.0", 0)]
    [InlineData("", "1.0.0", -1)]
    [InlineData("2.5", "2.5.1", -1)]
    public void Versions_are_compared_part_by_part(string version, string other, int order) =>
        Assert.Equal(order, Math.Sign(VersionText.Compare(version, other)));

    /// <summary>
    /// Only the first two parts count, read as one decimal: 1.10 becomes 1.1 and so ranks below
    /// 1.9, unlike in the comparison by parts above. Text without digits gives 0.
    /// </summary>
    [Theory]
    [InlineData("1.10", 1.1f)]
    [InlineData("3.14.2", 3.14f)]
    [InlineData("force v2.5", 2.5f)]
    [InlineData("none", 0)]
    public void Announced_versions_count_as_decimal_numbers(string announced, float number) => Assert.Equal(number, UpdatePrompt.getNumericVersion(announced));

    [Fact]
    public void Only_web_addresses_leave_the_game()
    {
        foreach (var bad in new[] { "file:///etc/passwd", "/usr/bin/true", "javascript:alert(1)", "steam://run/1", "" })
        {
            UpdateAppPrompt.Show("Look at this", "OK", bad);
            game.Step(3);
            Tap("PromptButton");
            // The prompt takes the tap, but no address reaches the browser.
            Assert.Equal("", Browser.Latest);
        }
    }

    [Fact]
    public void Messages_wait_until_the_one_before_is_read_and_survive_a_change_of_the_scene()
    {
        foreach (var text in new[] { "First", "Second", "Third" })
        {
            UpdateAppPrompt.Show(text, "OK");
            game.Step(3);
        }
        string Shown() => Find.One<UpdateAppPrompt>()!.message.text;

        Assert.Equal("First", Shown());
        Tap("PromptButton");
        game.Step(3);
        Assert.Equal("Second", Shown());
        // Clearing closes Second, which is open. Third was only waiting and must still come,
        // unlike ordinary queued windows.
        OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        game.Step(3);
        Assert.Equal("Third", Shown());
    }

    sealed class Listener : Component
    {
        public readonly List<string> Heard = [];

        /// <summary>
        /// No code calls this directly. Observe is given only the listener and the notification, so
        /// the method's name has to match that notification.
        /// </summary>
        void OnNoConnectionPopupEvent(Notification told) => Heard.Add(told.Get<string>("origin") + told.Get<int>("event"));
    }

    /// <summary>
    /// With 0 frames the popup is cleared before it could come up, with 3 while it is open. In both
    /// cases the callback of store must be gone when clubs is answered.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_connection_popup_forgets_a_caller_whom_it_never_answered(int framesUntilCleared)
    {
        var answered = new List<string>();
        NoConnectionPopup.ShowPopup("store", "Offline", _ => answered.Add("store"));
        game.Step(framesUntilCleared);
        OtherWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();
        NoConnectionPopup.ShowPopup("clubs", "Offline", _ => answered.Add("clubs"));
        game.Step(3);
        Tap("TryAgainButton");
        Assert.Equal(["clubs"], answered);
    }

    [Fact]
    public void The_connection_popup_answers_its_caller_once_or_else_everybody()
    {
        var listener = new SceneObject("listener").Add<Listener>();
        NotificationCenter.Observe(listener, NoConnectionPopup.OnNoConnectionPopupEvent);
        var answers = new List<bool>();
        // Without a popup this gives a pair of nulls, so a comparison fails with a readable
        // difference instead of an exception.
        static (string, string) Shown() => Find.One<NoConnectionPopup>() is { } popup ? (popup.DescriptionLabel.text, popup.answerLabel.text) : default;
        NoConnectionPopup.ShowPopup("store", "Offline", answers.Add);
        game.Step(3);
        Assert.Equal(("Offline", "TRY AGAIN"), Shown());
        Tap("TryAgainButton");
        // No text and no callback: the popup uses its own wording with an OK button, and its
        // answer goes out as a notification.
        NoConnectionPopup.ShowPopup("machine:Knight", null);
        game.Step(3);
        Assert.Equal(("Player Profile requires\nan internet connection.", "OK"), Shown());
        Tap("CloseButton");
        // The notification comes a little after the tap, so nothing is heard yet; it must be there
        // 0.3 seconds later.
        Assert.Empty(listener.Heard);
        game.Run(0.3f);
        Assert.Equal(["machine:Knight0"], listener.Heard);
        // The caller with a callback was answered once, and the listener above never heard of that
        // answer.
        Assert.Equal([true], answers);
    }

    /// <summary>
    /// The last case ends in a line break, which a pattern ending in $ would let through in .NET.
    /// </summary>
    [Theory]
    [InlineData("a.b+c@Example.org", true)]
    [InlineData("a@example", false)]
    [InlineData("", false)]
    [InlineData("a@example.org\n", false)]
    public void An_address_is_taken_only_when_it_can_be_one(string address, bool good)
    {
        ConnectionlessPopupManager.EnableWindow<EmailCollectionPopUp>();
        game.Step(3);
        var input = Find.One<EmailCollectionPopUp>()!.emailInput;
        input.OnChange.Raise(address);
        Tap("updateEmailButton");
        // A good address is stored and closes the window. A bad one leaves the stored address
        // empty and the window open.
        Assert.Equal((good ? address : "", good ? "" : "EmailCollectionPopUp"), (App.Player.email, Showing));
    }

    [Fact]
    public void Those_who_bought_something_lately_can_write_to_the_support()
    {
        App.Player.last_purchase = DateTimeCheat.UtcNow.AddDays(-40);
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        Assert.Null(Find.Object("CSBtn"));
        Tap("CloseButton");
        // A purchase 40 days ago gives no support button, one of 20 days does. The window is
        // reopened because the date changed after it was closed.
        App.Player.last_purchase = DateTimeCheat.UtcNow.AddDays(-20);
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        Assert.NotNull(Find.Object("CSBtn"));
        SettingsManager.Instance!.MadePurchase();
        Tap("CSBtn");
        game.Step(2);
        Assert.True(HelpshiftPlugin.IsActive);
    }

    [Fact]
    public void Settings_keep_what_the_player_switches_and_copy_the_support_id()
    {
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        Tap("musicSwitch");
        Tap("copyButton");
        // The default of 1 is returned for a missing entry, so the 0 proves that the music switch
        // was stored, while the other setting stayed as it was.
        Assert.Equal((0, 1), (Prefs.GetInt("MusicEnabled", 1), Prefs.GetInt("AudioPlaybackEnabled", 1)));
        Assert.Equal(App.Player.support, Clipboard.Text);
        Tap("CloseButton");
        ConnectionlessPopupManager.EnableWindow<SettingsWindow>();
        game.Step(3);
        // Read from a window opened afresh, so the switch has to take its position from the stored
        // setting.
        Assert.False(Find.Object("musicSwitch")!.Get<Toggle>()!.isOn);
        Tap("musicSwitch");
        Assert.Equal(1, Prefs.GetInt("MusicEnabled", 1));

        Tap("RestoreProgressButton");
        Assert.Equal("RestoreProgressPopUp", Showing);
    }

    [Fact]
    public void Consent_is_kept_and_leads_on()
    {
        ConnectionlessPopupManager.EnableWindow<GdprPopup>(QConsts.GDPR);
        game.Step(3);
        Tap("privacyPolicyButton");
        Assert.StartsWith("https://", Browser.Latest);
        // Reading the policy leaves the popup open; this button is what stores the consent and
        // closes it.
        Tap("continueButton");
        Assert.Equal((true, ""), (App.Player.Properties.gdprConsent, Showing));
    }
}
