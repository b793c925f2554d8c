using Brightwin.Machines;

namespace Brightwin.Tests;

public sealed class CatapultCoverTests : EffectScene
{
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
        After(3, secondsIntoReveal);
        Assert.Equal(["3 4", "4", ""], [After(0), After(2), After(3)]);
        AssertNoErrors();
    }
}
