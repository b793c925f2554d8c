/*
 * Checks that the player's progress survives when the settings file can't be written or has lost
 * its content, and that the player is told. A first World or TestGame writes into the folder and
 * is disposed, then a second reader over the same folder shows what got to disk.
 */
namespace Brightwin.Tests;

public sealed class StorageTroubleTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    string Settings => Path.Combine(folder, "settings.json");

    /// <summary>
    /// SingleOrDefault throws if two popups run at once, so a doubled message fails the test as
    /// well.
    /// </summary>
    static string? Told => Find.All<StorageTroublePopup>().SingleOrDefault(popup => popup.Running)?.messageLabel.text;

    public void Dispose() => folder.Dispose();

    [Fact]
    public void The_player_hears_once_that_nothing_can_be_saved_and_saving_goes_on_when_it_can()
    {
        using (var game = new TestGame(folder).InLobby())
        {
            // Earlier saves have to be finished, or they could run into the obstacle set up next.
            Prefs.Store.AwaitSaves();
            // A directory under this name stops the store from writing its new file.
            Directory.CreateDirectory(Settings + ".new");
            Wallet.Pay(1, "Award", () => game.Player.level = 7);
            game.Step(2);
            Prefs.Store.AwaitSaves();
            game.RunUntil(() => Told is not null, "the message");
            Assert.Contains("can't be saved", Told);
            NotificationCenter.Post("OnDataReady");
            game.Run(1);
            game.Click("OkButton");

            // A further failed save after the player's OK must bring no second message.
            Wallet.Pay(1, "Award");
            NotificationCenter.Post("OnDataReady");
            game.Run(5);
            Assert.Null(Told);
            // No payment follows, so level 7 must reach the disk by what the game does from here
            // to its disposal.
            Directory.Delete(Settings + ".new");
        }

        Assert.Equal(7, new SettingsStore(folder).GetInt("player_level"));
    }

    /// <summary>
    /// A null previous leaves the .old file as the saves made it, and level 7 comes from there,
    /// even when the current file has content but no player. With both files spoilt the game starts
    /// at level 1 and says so.
    /// </summary>
    [Theory]
    [InlineData("{}", null, 7)]
    [InlineData("{\"lastBet\": \"1\"}", null, 7)]
    [InlineData("", "", 1)]
    [InlineData("{}", "{}", 1)]
    public void The_last_file_with_a_player_counts_and_starting_anew_is_told(string current, string? previous, int level)
    {
        using (new World(folder))
        {
            App.Player.Load();
            App.Player.level = 7;
            App.Player.SaveState(true);
            Prefs.SaveSecurely();
        }
        File.WriteAllText(Settings, current);
        if (previous is not null) File.WriteAllText(Settings + ".old", previous);

        using var game = new TestGame(folder).InLobby();
        game.Run(5);

        Assert.Equal((level, level == 1), (game.Player.level, Told?.Contains("starting over") == true));
    }

    sealed class Amounts : StoredRecord<Amounts>
    {
        [Stored("test_map")] public Dictionary<string, decimal> map = [];
        [Stored("test_grid")] public List<decimal[]> grid = [];
        [Stored("test_kind")] public SpinType kind;
    }

    [Fact]
    public void Stored_amounts_come_back_exactly()
    {
        using (new World(folder))
        {
            Amounts.Current.map = new() { ["whole"] = 123456789.0m, ["broken"] = 987654321.25m };
            Amounts.Current.grid = [[123456789.5m]];
            Amounts.Current.kind = SpinType.RESPIN;
            Amounts.Current.Save();
        }

        // A new World makes Current load from disk.
        using var next = new World(folder);
        Assert.Equal([123456789m, 987654321.25m], Amounts.Current.map.Values);
        Assert.Equal((123456789.5m, SpinType.RESPIN), (Amounts.Current.grid[0][0], Amounts.Current.kind));
        Assert.Equal(123456789, Json.Deserialize(Json.Serialize(123456789.000m)));
    }
}
