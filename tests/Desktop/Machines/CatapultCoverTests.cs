/*
 * Checks the covers that the Catapult machine lays over its reels: which reels each state hides,
 * what a reveal does when it is interrupted, and how a level definition places them. The tests
 * open the machine, drive its CatapultReelEffectHandler through SetState and let time pass before
 * they read the panels.
 */
using System.Numerics;
using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class CatapultCoverTests : EffectScene
{
    /// <summary>
    /// Names the covered reels as text, such as "3 4"; a cover counts while its panel is active and
    /// its clip is wider than 600.
    /// </summary>
    static string Covered() => string.Join(' ', Enumerable.Range(0, 5)
        .Where(reel => Effects.GetReelFX<ReelFXTypeCatapultReel>(reel)!.catapultReelEffect.targetPanel is { Object.Active: true, clip.W: > 600 }));

    [Theory]
    [InlineData(0.2f)]
    [InlineData(1.3f)]
    public void Reels_open_stage_by_stage_and_a_reveal_on_its_way_is_called_off(float secondsIntoReveal)
    {
        Open("Catapult");
        var covers = ReelsEffectsManager.Instance!.SetupEffects<CatapultReelEffectHandler>();

        string After(int state, float seconds = 2)
        {
            covers.SetState(state);
            Wait(seconds);
            return Covered();
        }

        Assert.Equal(["3 4", "3 4", "4"], [After(0), After(1), After(2)]);
        // Starts the reveal but waits only 0.2 or 1.3 seconds, so that the return to state 0 meets
        // it halfway and must cover both reels again.
        After(3, secondsIntoReveal);
        Assert.Equal(["3 4", "4", ""], [After(0), After(2), After(3)]);

        // nor does one hide what its reel has brought
        After(0);
        After(3, 0.2f);
        // No time passes between this call and the check: reel 3 must be open at once, while reel
        // 4 is still covered.
        covers.FinishReveal(3);
        Assert.Equal("4", Covered());
        AssertNoErrors();
    }

    [Fact]
    public void Closed_gates_ask_for_bonus_symbols_until_the_last_free_spin_and_again_in_a_replay()
    {
        Open("Catapult");
        var covers = ReelsEffectsManager.Instance!.SetupEffects<CatapultReelEffectHandler>();

        float Asking(Action then)
        {
            then();
            Wait(1);
            return Cover(4).markGroupPanelAlpha.value;
        }

        Assert.Equal([1, 0, 1], [Asking(() => covers.SetState(1)), Asking(covers.EndCollecting), Asking(() => covers.SetState(1))]);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(5, true)]
    public void The_bar_that_names_a_win_stays_while_the_spin_that_brings_free_spins_has_one_to_tell(int lineWin, bool stays)
    {
        Open("Catapult");
        var barLeaves = false;
        // Listens only once the machine is open, so a note posted during opening doesn't count.
        NotificationCenter.DefaultCenter!.Posted += note => barLeaves |= note.name == "OnHideBottomStatusBar";

        // The win has to be in place before SetState, in which the bar is sent away or kept.
        SlotMachine.Current.lineCreditValues[0] = lineWin;
        ReelsEffectsManager.Instance!.SetupEffects<CatapultReelEffectHandler>().SetState(1);
        Assert.Equal(stays, !barLeaves);
    }

    [Fact]
    public void A_machine_can_place_its_covers_and_turn_their_leaves()
    {
        // The definition is changed before the machine opens, so that the covers are built with
        // these values.
        var level = LevelManager.getLevelDefinition("Catapult", true)!;
        (level.isCustomCatapult, level.catapultSymbolScale, level.catapultPanelPosition) = (true, 0.5f, new(0, 40, 0));
        (level.isCustomCatapultRotate, level.catapultLeafRotationTo, level.catapultLeafTransform) = (true, new(0, 0, 10), new(100, 200, 0));
        Open("Catapult");
        Wait(2);

        var (open, closed) = (Cover(0), Cover(4));
        Assert.Equal((new Vector3(0.5f), new Vector3(0, 40, 0)), (closed.Object.LocalScale, closed.Object.LocalPosition));
        Assert.Equal((12, 12), (closed.leafParentArray.Length, open.leafParentArray.Length));
        Assert.All(closed.leafParentArray, leaf => Assert.Equal((new Vector2(100, 200), 64), (leaf.Object.GetBelow<Sprite>()!.Size, leaf.value.Z)));
        // Reel 0 is open, so its leaves have turned to the 10 set above, while those of the closed
        // reel 4 stand at 64.
        Assert.All(open.leafParentArray, leaf => Assert.Equal(10, leaf.value.Z));
    }

    static CatapultReelEffect Cover(int reel) => Effects.GetReelFX<ReelFXTypeCatapultReel>(reel)!.catapultReelEffect;
}
