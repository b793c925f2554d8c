/*
 * Checks which parts of a machine screen are showing after notifications, machine state or
 * switched-off objects have had their effect. A test usually builds its parts from an XML snippet
 * with Make, sets state on SlotMachine.Current or SlotsEngine.Instance, posts a spin event, and
 * reads Active by name through ShownAfter or Shown. State is set before the post that should make
 * the parts look at it. Time passes only when the shared desk is run.
 */
using static Brightwin.Tests.ContentPieces;

namespace Brightwin.Tests;

/// <summary>What shows and hides parts of the machine screen.</summary>
public sealed class ConditionTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so each theory row gets its own desk, and
    /// Dispose ends it before the next case.
    /// </summary>
    readonly ReelsDesk desk = new();

    public void Dispose() => desk.Dispose();

    static void Post(string name) => NotificationCenter.Post(name);

    /// <summary>
    /// Time runs first, then the child is read. FindBelow has to find inactive children too, or the
    /// checks for hidden parts would throw instead of returning false.
    /// </summary>
    bool ShownAfter(float seconds, SceneObject it, string child = "Sign")
    {
        desk.Run(seconds);
        return it.FindBelow(child)!.Active;
    }

    [Fact]
    public void A_sign_of_multiplied_wins_comes_with_the_reels_and_goes_after_the_spin()
    {
        var sign = Make("""<ShowBasedOnCreditsMult root="#Sign"><Sprite name="Sign" sprite="coin" size="9 9"/></ShowBasedOnCreditsMult>""");
        Post("OnSpinStarted");
        Assert.False(ShownAfter(0.1f, sign));

        SlotMachine.Current.creditWinningsMult = 2;
        Post("OnSpinStarted");
        Assert.True(ShownAfter(0.1f, sign));
        Post("OnSpinEnded");
        // The two waits bracket the delay: the sign still shows 2.4 s after the spin's end and is
        // gone at 2.6 s.
        Assert.True(ShownAfter(2.4f, sign));
        Assert.False(ShownAfter(0.2f, sign));
    }

    /// <summary>
    /// 10000 gained spins still show the sign and 10001 do not, so the upper limit is inclusive.
    /// Zero gained spins, or a normal spin that gains some, show nothing.
    /// </summary>
    [Theory]
    [InlineData(SpinType.FREESPIN, 10000, true)]
    [InlineData(SpinType.FREESPIN, 10001, false)]
    [InlineData(SpinType.FREESPIN, 0, false)]
    [InlineData(SpinType.NORMAL, 5, false)]
    public void A_sign_tells_of_spins_that_a_free_spin_brings(SpinType type, int gained, bool shows)
    {
        var sign = Make("""<ShowOnGainedSpins root="#Sign"><Sprite name="Sign" sprite="coin" size="9 9"/></ShowOnGainedSpins>""");
        var machine = SlotMachine.Current;
        (machine.spinType, machine.freespinsGained) = (type, gained);
        Post("OnSpinStarted");
        Assert.Equal(shows, ShownAfter(0.1f, sign));
    }

    [Fact]
    public void Parts_follow_wins_and_spins()
    {
        // Early and Late are governed by a condition nested in them, while Win and Resting are
        // named by a sibling's selector. Win starts inactive, so only its condition can bring it
        // up.
        var parts = Make("""
            <Object>
              <ShowOnWin target="#Win" showType="ShowByActive"/><Object name="Win" active="false"/>
              <Object name="Early"><HideOnSpinStart hideType="HideByActive"/></Object>
              <HideOrShowBasedOnSpinState whoToHide="#Resting" hideType="HideByActive" whenSpinning="Hide"/><Object name="Resting"/>
              <Panel name="Late"><HideOnSpinFinished showOnSpinStart="true"/></Panel>
            </Object>
            """);
        var late = parts.FindBelow("Late")!.Get<Panel>()!;
        desk.Run(0.1f);

        Post("OnSpinStarted");
        Assert.False(ShownAfter(0.1f, parts, "Early"));
        // No payout has been set yet, so this end of a spin leaves Win hidden. Late is checked by
        // its panel's alpha, because it fades rather than being switched off.
        Post("OnSpinEnded");
        Assert.False(ShownAfter(0.1f, parts, "Win"));
        Assert.False(parts.FindBelow("Resting")!.Active);
        Assert.Equal(0, late.alpha);

        // The payout must be in place before the end is posted. Win then outlasts the start of the
        // next spin, which also brings Late back to full alpha.
        SlotMachine.Current.finalCreditPayout = 5;
        Post("OnSpinEnded");
        desk.Run(0.1f);
        Post("OnSpinStarted");
        Assert.True(ShownAfter(0.1f, parts, "Win"));
        Assert.Equal(1, late.alpha);
    }

    [Fact]
    public void Children_go_while_the_bet_is_held_or_free_spins_wait()
    {
        var parts = Make("""
            <Object>
              <HideChildrenDuringBetLock name="Held"><Object name="Bet"/></HideChildrenDuringBetLock>
              <HideChildrenDuringBetLock name="Free" reelSetsIgnore="Knight"><Object name="Left"/></HideChildrenDuringBetLock>
              <HideChildrenDuringFreeSpins name="Round" ignoreChildren="#Kept"><Object name="Sign"/><Object name="Kept"/></HideChildrenDuringFreeSpins>
            </Object>
            """);
        // Lock and token are both in place before the single post. Held loses its child, Free
        // keeps Left because Knight is on its ignore list, and Round hides Sign but spares Kept.
        SlotsEngine.Instance.LockBetSelection();
        SlotMachine.Current.InsertToken(SpinType.FREESPIN, 1, 1);
        Post("OnSpinEnded");
        Assert.Equal("Left Kept", Shown(parts, "Bet", "Left", "Sign", "Kept"));

        // Only the lock is lifted. The free spin token is still waiting, so Bet returns and Sign
        // stays hidden.
        SlotsEngine.Instance.UnlockBetSelection();
        Post("BetLockRefresh");
        Assert.Equal("Bet Left Kept", Shown(parts, "Bet", "Left", "Sign", "Kept"));
    }

    /// <summary>
    /// The rows assume the Knight machine, not stacked, in the Classic game. With an empty list the
    /// part shows under HideBasedOnReelSets, but an inverted HideBasedOnLevelName without names
    /// hides it.
    /// </summary>
    [Theory]
    [InlineData("""<HideBasedOnGameMode hideIfKnight="true"/>""", false)]
    [InlineData("""<HideBasedOnGameMode hideIfNotKnight="true" hideIfStacked="true"/>""", true)]
    [InlineData("""<HideBasedOnGameMode hideIfNotPyramid="true"/>""", false)]
    [InlineData("""<HideBasedOnIsClassicStyle/>""", true)]
    [InlineData("""<HideBasedOnIsClassicStyle invertNormalLogic="true"/>""", false)]
    [InlineData("""<HideBasedOnLevelName levelNames="Knight"/>""", false)]
    [InlineData("""<HideBasedOnLevelName invertNormalLogic="true"/>""", false)]
    [InlineData("""<HideBasedOnReelSet reelSet="Knight" invert="true"/>""", true)]
    [InlineData("""<HideBasedOnReelSets/>""", true)]
    [InlineData("""<HideBasedOnReelSets reelSets="Knight" factoryModes="ZirEda"/>""", false)]
    [InlineData("""<HideBasedOnReelSets reelSets="Knight" invertNormalLogic="true" doWhen="Enable"/>""", true)]
    [InlineData("""<ShowBasedOnGameName showIfGame="Classic"/>""", true)]
    [InlineData("""<ShowBasedOnGameName showIfGame="Tessera"/>""", false)]
    public void A_part_knows_its_machines_and_games(string condition, bool shows)
    {
        GameVariant.Current = new() { appId = (int)GlobalGameNames.GameNames.Classic };
        var part = Make($"""<Object><Object name="Sign">{condition}</Object></Object>""");
        Assert.Equal(shows, ShownAfter(0.1f, part));
    }

    [Fact]
    public void While_an_object_shows_no_spin_starts_and_the_reels_are_dark()
    {
        // The boxes come first, so that WinBoxes.Instance exists when the darkening object is
        // built.
        new SceneObject("boxes").Add<WinBoxes>().cheaperDarken = true;
        var first = Make("<Object><HaltNextSpinWhileActive/><DarkenReelsOnActivate/></Object>");
        var second = Make("<HaltNextSpinWhileActive/>");
        Assert.True(WinBoxes.Instance!.darkened);

        // Darkening ends with the first object, the only one that asked for it. The OVERLAY state
        // remains because the second object still holds it, and goes when that one is switched off
        // too.
        first.SetActive(false);
        Assert.False(WinBoxes.Instance.darkened);
        Assert.True(SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));
        second.SetActive(false);
        Assert.False(SlotsEngine.Instance.HasState(SlotsEngine.State.OVERLAY));
    }

    /// <summary>
    /// Names come out in the order asked for, not in scene order, so a whole state compares with
    /// one string, such as "Left Kept" when Bet and Sign are hidden.
    /// </summary>
    static string Shown(SceneObject under, params string[] names) => string.Join(' ', names.Where(name => under.FindBelow(name)!.Active));
}
