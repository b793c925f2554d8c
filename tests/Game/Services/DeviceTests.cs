using Brightwin.Platform;

namespace Brightwin.Tests;

public sealed class DeviceTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_id_outlasts_the_loss_of_the_settings_or_of_its_own_file()
    {
        var first = IdIn(folder);
        foreach (var file in Directory.GetFiles(folder, "settings*")) File.Delete(file);
        // This start must also leave the id outside the device folder again, because the settings
        // have just been deleted and that folder goes next.
        Assert.Equal(first, IdIn(folder));
        Directory.Delete(Path.Combine(folder, "device"), recursive: true);
        Assert.Equal(first, IdIn(folder));
        Assert.NotEqual(first, IdIn(""));
    }

    [Fact]
    public void Sheets_wait_their_turn_and_keep_the_back_key_from_the_game()
    {
        using var game = new TestGame().InLobby();
        var heard = new List<string>();
        // Both sheets are asked for at once, but Escape cancels only the first. The second then
        // becomes the one that Find returns, so "Ada" goes into its input. Had the key gone on to
        // the game, the question about quitting would be open at the end.
        StandInSheet.Show("First", "", new("Buy"), new("Cancel", () => heard.Add("cancelled")));
        StandInSheet.Ask("Second", "", "Name", "Sign in", heard.Add);
        game.Step(2);
        game.Key(Keys.Escape);
        Find.One<StandInSheet>()!.input.text = "Ada";
        game.Click("StandInSignin");
        game.Run(1);

        Assert.Equal(["cancelled", "Ada"], heard);
        Assert.False(Native.CoversGame);
        Assert.Null(Find.One<QuitConfirmPopup>());
    }

    [Fact]
    public void A_post_reaches_the_outbox_only_when_the_player_sends_it()
    {
        using var game = new TestGame(folder);
        IntentPlugin.showIntent(IntentPlugin.Network.TWITTER, "Never mind", "");
        IntentPlugin.showIntent(IntentPlugin.Network.TWITTER, "I won!", "");
        // This click dismisses the first post and the next one sends the post that waited behind
        // it, so a single file with the second text is left.
        game.Click("StandInCancel");
        game.Click("StandInPost");
        Assert.Contains("I won!", File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(folder, "outbox")))));
    }

    [Fact]
    public void The_other_games_come_from_the_server_with_icons_and_are_remembered_with_what_was_installed()
    {
        using (var server = new GameServer())
        using (var game = new TestGame(folder, server.Address).InLobby())
        {
            InstalledAppsPlugin.Init();
            game.RunUntil(() => InstalledAppsPlugin.PackagesToCheck.All(app => ImageRequest.LoadLocally(app.IconFile) is not null), "the icons");
            Assert.Single(InstalledAppsPlugin.NetworkPromos!);
            InstalledAppsPlugin.OpenApp(InstalledAppsPlugin.PackagesToCheck[1].packageName, "");
            game.Click("StandInInstall");
        }

        // Started on the same folder without a server address, so the list of apps and the
        // installation made above have to come from what was kept there.
        using var offline = new TestGame(folder);
        InstalledAppsPlugin.Init();
        offline.WaitFor(InstalledAppsPlugin.OnInstalledAppsResponded);
        InstalledAppsPlugin.UpdateInstalledApps();
        Assert.Equal("Brightwin Solitaire", InstalledAppsPlugin.PackagesToCheck.Single(app => app.isInstalled).uniqueName);
    }

    [Theory]
    [InlineData("17", "17")]
    [InlineData("fail", "sent")]
    public void The_social_networks_id_for_this_app_is_stored_unless_it_failed(string told, string stored)
    {
        using var game = new TestGame().InLobby();
        // An id is stored as it was told, while "fail" must not be taken for one and leaves the
        // setting at "sent".
        Find.Object("NativeCallbacks")!.Send("OnFacebookRequestAppUserId", told);
        Assert.Equal(stored, Prefs.GetString("facebook_app_user_id"));
    }

    static string IdIn(string dataFolder)
    {
        // The game is disposed before the caller gets the id, so one call is a complete start and
        // end, and the test can change the files between two calls.
        using var game = new TestGame(dataFolder);
        return DeviceIdPlugin.GetDeviceId();
    }

    [Fact]
    public void Only_the_first_referral_counts_and_a_letter_to_support_is_escaped()
    {
        using var game = new TestGame().InLobby();
        var callbacks = Find.Object("NativeCallbacks")!;
        callbacks.Send("OnAdxReferral", "friend");
        callbacks.Send("OnAdxReferral", "banner");
        Assert.Equal("friend", Prefs.GetString("adxReferral"));

        EmailSupport.OpenEmail("Lost & found", "1 + 1?");
        // Escaping keeps signs with a meaning in an address from ending or altering a field: "&"
        // becomes %26, "+" becomes %2B and "?" becomes %3F. The comparison stops after the body's
        // line break, so text that follows it doesn't matter.
        Assert.StartsWith("mailto:support@brightwin.example?subject=%5BBrightwin%5D%20Lost%20%26%20found&body=1%20%2B%201%3F%0D%0A", Browser.Latest);
    }
}
