/*
 * Plays the notice, save and restore windows in a whole game that starts in the lobby. After runs
 * an action, steps three frames and returns the names of the active windows, where an empty string
 * means that none shows; Find.One then reads the labels and fields of a window. There is no
 * server, so requests end in an UpdateAppPrompt and a server's reply is posted by hand.
 */
namespace Brightwin.Tests;

public sealed class ProgressWindowTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    static string Showing => OtherWindowsManager.Instance!.GetActiveWindowNames();

    public ProgressWindowTests()
    {
        App.Player.id = "7";
        // whoever asks for the spin controller first has it enter a machine
        _ = SlotsEngine.Instance;
        game.Run(0.5f);
    }

    public void Dispose() => game.Dispose();

    string After(Action what)
    {
        what();
        game.Step(3);
        return Showing;
    }

    [Fact]
    public void Notices_show_one_after_another_and_stay_stored_until_they_are_dismissed()
    {
        // Marked as a key instead of plain text, this notice is passed over: the first popup
        // already reads Hello.
        Notify("a_text_of_yesterday", "OK", isKey: true);
        Notify("Hello", "OK");
        Notify("Bye", "CLOSE");
        // The notices only collect until this notification arrives; then the first one shows.
        Assert.Equal("MessagePopup", After(() => NotificationCenter.Post("OnDataReady")));
        var popup = Find.One<MessagePopup>()!;
        // The ack text picks the button: OK shows buttonOk alone, CLOSE shows buttonClose alone.
        Assert.Equal(("Hello", true, false), (popup.messageLabel.text, popup.buttonOk.Object.Active, popup.buttonClose.Object.Active));

        After(() => game.Click("buttonOk"));
        Assert.Equal(("Bye", false, true), (popup.messageLabel.text, popup.buttonOk.Object.Active, popup.buttonClose.Object.Active));
        // A notice stays stored while it is on screen and leaves only when dismissed, so one that
        // is interrupted is not lost.
        Assert.Contains("Bye", Prefs.GetString("missed_messages"));
        Assert.False(popup.buttonClose.interactable);
        // The close button is locked at first and must be free after 1.6 seconds.
        game.Run(1.6f);
        Assert.True(popup.buttonClose.interactable);
        Assert.Equal("", After(() => game.Click("buttonClose")));
        Assert.Equal("[]", Prefs.GetString("missed_messages"));
    }

    /// <summary>
    /// Calls a private static method by reflection. If ProcessMessages is renamed, this still
    /// compiles, but GetMethod returns null and the call throws.
    /// </summary>
    static void Notify(string text, string buttons, bool isKey = false)
    {
        var notice = new Dictionary<string, object?> { ["msg"] = text, ["ack"] = buttons, ["loc"] = isKey };
        typeof(ServerHandler).GetMethod("ProcessMessages", System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Static)!
            .Invoke(null, [new List<Dictionary<string, object?>> { notice }]);
    }

    [Fact]
    public void Saving_shows_both_codes_holds_the_spins_and_tells_a_failure()
    {
        (App.Player.support, App.Player.linkCode) = ("12-34-56", "ABCDEF");
        Assert.Equal("SaveProgressPopUp", After(() => ConnectionlessPopupManager.EnableWindow<SaveProgressPopUp>()));
        Assert.Contains("12-34-56", Find.One<SaveProgressPopUp>()!.linkCodeInfoLabel.text);
        Assert.True(SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));
        After(() => game.Click("SendSaveProgressButton"));
        Assert.Contains("ABCDEF", Find.One<Platform.StandInSheet>()!.text.text);
        game.Run(0.3f);
        // The letter is still open here, so the spins are released with the popup and do not wait
        // for the letter.
        Assert.False(SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));

        // there is no server, which is told when the letter is done
        Assert.Equal("UpdateAppPrompt", After(() => game.Click("StandInClose")));
        Assert.Equal("", After(() => game.Click("PromptButton")));

        // Without a network the prompt comes up in place of the save window.
        Network.IsReachable = false;
        Assert.Equal("UpdateAppPrompt", After(() => ConnectionlessPopupManager.EnableWindow<SaveProgressPopUp>()));
        Assert.Equal("", After(() => game.Click("PromptButton")));
    }

    [Theory]
    [InlineData("supportIdInput", "StandInClose")]
    [InlineData("linkCodeInput", "StandInCopy")]
    public void Copied_codes_fill_both_fields_whichever_takes_them(string field, string wayOut)
    {
        (App.Player.support, App.Player.linkCode) = ("1234-5678-9100", "2CDEFGH9");
        After(() => ConnectionlessPopupManager.EnableWindow<SaveProgressPopUp>());
        After(() => game.Click("SendSaveProgressButton"));
        // Whether the sheet is closed or its copy button is used, both codes must be left where
        // the paste below finds them.
        After(() => game.Click(wayOut));
        game.Run(0.3f);
        // there is no server
        After(() => game.Click("PromptButton"));

        After(() => ConnectionlessPopupManager.EnableWindow<RestoreProgressPopUp>());
        // Only one field is selected, and control and v are pressed three frames apart. That
        // single paste has to fill both fields, also when the other one is selected.
        After(() => Pointer.Selected = Find.Object(field));
        foreach (var key in (int[])[Keys.LeftControl, 'v']) After(() => game.World.Input.Add(new(InputKind.KeyPressed, Code: key)));
        var popup = Find.One<RestoreProgressPopUp>()!;
        Assert.Equal((App.Player.support, App.Player.linkCode), (popup.supportIdInput.text, popup.linkCodeInput.text));
    }

    [Fact]
    public void The_advice_to_save_comes_at_level_30_only()
    {
        foreach (var (level, expected) in new[] { (29, ""), (30, "SaveProgressPopUp") })
        {
            App.Player.level = level;
            SaveGameManager.Instance.showSaveProgressAdvice();
            // Nothing shows 3.8 seconds after the call and the window is there at 4.2, so the
            // advice comes about four seconds late. Level 29 goes through the same wait and stays
            // empty.
            game.Run(3.8f);
            Assert.Equal("", Showing);
            game.Run(0.4f);
            Assert.Equal(expected, Showing);
        }
    }

    [Theory]
    [InlineData("", "X", "Invalid Support Id or Link Code")]
    [InlineData("1234", "X", "Invalid Support Id, add dashes eg. 1234-5678-9100")]
    [InlineData("12-34", "X", null)]
    public void A_restore_is_asked_for_only_with_both_codes(string support, string link, string? complaint)
    {
        Assert.Equal("RestoreProgressPopUp", After(() => ConnectionlessPopupManager.EnableWindow<RestoreProgressPopUp>()));
        var popup = Find.One<RestoreProgressPopUp>()!;
        // Raising OnChange stands for typing, so the popup gets its text by the same event as from
        // a player.
        popup.supportIdInput.OnChange.Raise(support);
        popup.linkCodeInput.OnChange.Raise(link);
        After(() => game.Click("restoreProgressButton"));
        // A null complaint means that the popup is no longer running, because the restore was
        // accepted and the window closed. Any two codes with a dash in the first pass, as 12-34
        // and X do.
        Assert.Equal(complaint, popup.Running ? popup.errorMessage.text : null);
        if (complaint is not null) return;

        Assert.Equal("UpdateAppPrompt", Showing);
        After(() => game.Click("PromptButton"));
        // Plays the server's answer, after which the OK button leads on to the save window with
        // new codes.
        Assert.Equal("SuccessProgressPopup", After(() => NotificationCenter.Post(ServerHandler.ONSERVERIMPORTRESPONDED)));
        After(() => game.Click("OkButton"));
        Assert.StartsWith("New ", Find.One<SaveProgressPopUp>()!.linkCodeInfoLabel.text);
    }
}
