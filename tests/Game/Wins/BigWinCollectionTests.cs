/*
 * Checks the record of the best win on each machine and the stars it earns. A win goes in through
 * saveWin, is measured against the six thresholds of its machine and is kept in the preferences,
 * from which reloadData reads it back. Tests that write the preferences by hand must call
 * reloadData before they look.
 */
using static Brightwin.BigWinCollectionsManager;

namespace Brightwin.Tests;

public sealed class BigWinCollectionTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(1, "75 225 900 4500 9000 27000")]
    [InlineData(31, "50 250 500 1500 6000 30000")]
    public void Thresholds_follow_from_the_place_in_the_catalogue(int place, string thresholds) =>
        Assert.Equal(thresholds.Split(' ').Select(decimal.Parse), BigWinCollectionDataItem.Generate(new(), place, 10_000).levelThresholds);

    [Fact]
    public void A_best_win_earns_each_level_once_from_its_threshold_on()
    {
        var heard = new HeardEvents("Big Win Star");
        // The stash holds the newest event first, so it is reversed to read in the order of
        // earning.
        string Events() => string.Join(' ', heard.Stash.Reverse().Select(told => told.properties["Type"] is "Diamond" ? "D" : "S"));
        var thresholds = getValuesForMachine("Knight");
        // One credit short of the third threshold reaches the first two, which gives level 1, as
        // levels count from 0 and -1 means none.
        saveWin("Knight", thresholds[2] - 1);
        Assert.Equal((1, "S S"), (LevelOf("Knight"), Events()));
        saveWin("Knight", thresholds[4]);
        // A smaller win after a larger one neither lowers the record nor earns a star again.
        saveWin("Knight", thresholds[0]);
        saveWin("", thresholds[5]);
        Assert.Equal((4, "S S S D D"), (LevelOf("Knight"), Events()));
        Assert.Equal((thresholds[4], -1), (getLastSavedBigWin("Knight"), LevelOf("Age1")));
    }

    [Fact]
    public void Stored_thresholds_and_wins_come_back_to_the_last_digit()
    {
        // The numbers need more than single precision: near 43 million a float moves in steps of
        // 4, so threshold and win would both become 43209844 and the level would be reached. Kept
        // exactly, the win is half a credit short.
        var stored = new BigWinCollectionDataItem("", "Knight", [43209845.0000m, 5e7m, 6e7m, 7e7m, 8e7m, 9e7m]);
        Prefs.SetString(BWC_Thresholds_KEY, Json.Serialize(new Dictionary<string, object?> { ["Knight"] = stored.Encode() }));
        Prefs.SetString(BWC_BigWins_KEY, """{"Knight":43209844.5}""");
        reloadData();
        Assert.Equal((43209845m, 43209844.5m, -1), (getMachineLevelAmount("Knight", 0), getLastSavedBigWin("Knight"), LevelOf("Knight")));
    }

    [Fact]
    public void Stars_that_staff_take_away_leave_the_lobby_at_once()
    {
        var tile = MachineStateManager_03.Instance!.MachineButtons["Knight"];
        bool Shines() => tile.Object.GetBelow<BigWinCollectionDisplay>()!.starHolderGroup.prizes[0].ActiveSelf;
        saveWin("Knight", getMachineLevelAmount("Knight", 0));
        // The test refreshes the tile itself after the win, but not after the reset, which has to
        // do so on its own.
        tile.updateButtonDisplay(tile.currentState);
        Assert.True(Shines());
        SROptions_Resets.Instance.ClearBigWinCollections();
        Assert.False(Shines());
    }

    [Fact]
    public void A_full_collection_asks_for_no_further_wins()
    {
        string Advice()
        {
            showCollectionInfo("Knight");
            game.Run(0.5f);
            reloadData();
            return Find.One<BigWinCollectionInfoWindow>()!.howToGetStuffLabel.text;
        }

        saveWin("Knight", getMachineLevelAmount("Knight", 4));
        Assert.Contains("threshold", Advice());
        // Index 5 is the last threshold, so nothing is left to aim for.
        saveWin("Knight", getMachineLevelAmount("Knight", 5));
        Assert.DoesNotContain("threshold", Advice());
    }

    /// <summary>
    /// An empty text, one that is not JSON, and a readable entry with two thresholds instead of
    /// six.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("nonsense")]
    [InlineData("""{"Knight":"{\"levelThresholds\":[1,2]}"}""")]
    public void Best_wins_outlive_thresholds_that_cannot_be_read(string thresholds)
    {
        saveWin("Knight", 777);
        Prefs.SetString(BWC_Thresholds_KEY, thresholds);
        reloadData();
        // Saving for another machine between the reloads would make it lasting if the first reload
        // had dropped the win on Knight.
        saveWin("Age1", 1);
        reloadData();
        Assert.Equal((777m, 6), (getLastSavedBigWin("Knight"), getValuesForMachine("Knight").Count));
    }
}
