/*
 * Walks through what happens when a player without credits clicks spin in the variant "other": a
 * message, the store, then a video, a consolation or the other games. Scripts are put together
 * from shared pieces: toAMachine comes first, toTheStore empties the balance and waits for the
 * store, and aSpin proves that the flow is over. Play runs a script from start to end; a test that
 * has to act between steps takes its run from Start.
 */
using Brightwin.Desktop;

namespace Brightwin.Tests;

/// <summary>The first version of the way back to credits, which begins with the store. The shipped one has its scripts.</summary>
public sealed class OutOfCreditsTests : IDisposable
{
    static readonly string[] toAMachine = ["wait OnLobbyLoadingComplete 20", "set player.level 5", "enter WaysOne", "rest"];
    static readonly string[] toTheStore = ["set player.credits 0", "click SpinButton", "until OutOfCreditsMessage.Running", "until StoreViewUI.IsOpen", "sleep 1"];
    static readonly string[] aSpin = ["rest", "expect OOCFlow.Showing == false", "click SpinButton", "wait OnSlotsEngine_SpinStarted 1", "rest"];

    readonly TemporaryFolder place = new();

    public void Dispose() => place.Dispose();

    /// <summary>
    /// Closing the offer leaves GetTimesGoneOOC at 0, and the second time out of credits brings the
    /// same offer. This time the video is watched, after which a spin goes through.
    /// </summary>
    [Fact]
    public void Who_buys_nothing_is_offered_a_video_after_the_store_each_time() => Play(
    [
        .. toAMachine,
        .. toTheStore, "key 27", "until WatchVideoPopup.Running", "sleep 1", "click closeButton",
        "expect OOCFlow.Showing == false", "expect OOCFlow.GetTimesGoneOOC == 0", "sleep 1",
        .. toTheStore, "key 27", "until WatchVideoPopup.Running", "sleep 1", "click WatchVideoButton", "wait OnVideoResponse 6",
        .. aSpin,
    ]);

    /// <summary>
    /// The limit lies between 90 and 91. With 90 the store opens by itself; with 91 the script
    /// clicks StoreDoor, and closing the store brings the consolation. The balance was 0 before, so
    /// 137500000 is exactly that award.
    /// </summary>
    [Fact]
    public void A_purchase_ends_it_and_a_big_spender_is_then_consoled_in_place_of_the_store() => Play(
    [
        .. toAMachine,
        .. toTheStore, "click STCRadioButton_id_credits2", "click buyButton", "click StandInBuy", "wait OnPurchaseCompleted",
        .. aSpin, "expect OOCFlow.GetTimesGoneOOC == 1",
        "set player.TotalPurchase 90",
        .. toTheStore, "key 27", "sleep 1", "rest",
        "set player.TotalPurchase 91", "set player.credits 0", "click SpinButton", "until OutOfCreditsMessage.Running", "sleep 1",
        "click StoreDoor", "until StoreViewUI.IsOpen", "sleep 1", "key 27", "until ConsolationAwardPopup.Running", "sleep 1",
        "click ConsolationCollectButton", "expect player.credits == 137500000", "sleep 1", "expect StoreViewUI.IsOpen == false",
        .. aSpin,
    ]);

    [Fact]
    public void It_ends_with_the_other_games_where_they_are_open() => Play(
    [
        .. toAMachine, "set player.level 12", "enter WaysOne", "rest",
        .. toTheStore, "key 27", "until WatchVideoPopup.Running", "sleep 1", "click closeButton", "sleep 3",
        "expect-shown MoreGamesPopup", "expect OOCFlow.Showing", "click CloseButton", "expect OOCFlow.Showing == false", "play-on",
    ]);

    [Fact]
    public void A_flow_whose_windows_were_taken_away_does_not_block_the_next()
    {
        using var run = Start();
        run.Play([.. toAMachine, "set player.credits 0", "click SpinButton", "until OutOfCreditsMessage.Running"]);

        // Takes the message away without a click on it; the flow must still let toTheStore run
        // from its beginning afterwards.
        AbstractWindowsManager.Instance!.ClearQueueAndDisableCurrentWindow();

        run.Play(["sleep 3", .. toTheStore]);
        run.AssertPassed();
    }

    /// <summary>
    /// Whoever calls this owns the run and has to dispose it.
    /// </summary>
    DriveRun Start() => new(Paintings.Setup with { DataFolder = place.Path, Variant = "other" }, Beginning.OfGame);

    void Play(string[] script)
    {
        using var run = Start();
        run.Play(script);
        run.AssertPassed();
    }
}
