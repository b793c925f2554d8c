/*
 * Tests the wheels: the stages of a SpinnableWheel, the landing wedge of PrizeWheelView and
 * StoppableWheelManager, the flick of the pointer and the amounts on the wedges. Make builds a
 * wheel from a single markup element, and the game field supplies the time that it turns in.
 * Topmost then reads the label of the highest wedge, which stands for the one under the pointer.
 */
namespace Brightwin.Tests;

public sealed class WheelTests : IDisposable
{
    readonly TestGame game = new TestGame().InLobby();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, 3690)]
    [InlineData(true, -3510)]
    public void A_wheel_swings_back_spins_and_rests_on_its_wedge(bool clockwise, float farthest)
    {
        var wheel = new SceneObject().Add<SpinnableWheel>();
        wheel.clockwise = clockwise;
        var (stages, start) = (new List<(double Seconds, double Angle)>(), Time.Now);
        // Each handler notes when its stage came and at which angle. Times are rounded to half
        // seconds, so 6.48 counts as 6.5 and the length of a frame doesn't matter.
        foreach (var stage in new[] { wheel.onSpinStart, wheel.onWindupComplete, wheel.onSpinComplete, wheel.onPunchComplete })
            stage.Add(() => stages.Add((Math.Round((Time.Now - start) * 2) / 2, wheel.Object.LocalRotation.Z)));

        wheel.Spin(3, 12);
        game.Run(8);
        // Wedge 3 of 12 lies at 3 × 30 = 90 degrees. Ten turns beyond that give 3600 + 90 = 3690,
        // or -3600 + 90 = -3510 clockwise, and both come to rest at 90.
        Assert.Equal([(0, 0), (1, -25), (6, farthest), (6.5, 90)], stages);
    }

    [Theory]
    [InlineData(7, 5)]
    [InlineData(12, 7)]
    [InlineData(20, 0)]
    public void The_wedge_that_was_asked_for_ends_under_the_pointer(int wedges, int target)
    {
        var spun = Make("PrizeWheel").Get<PrizeWheelView>()!;
        spun.Show([.. Enumerable.Range(0, wedges).Select(i => new WheelPrize($"{i + 1}", Color.White))]);
        spun.Spin(target);
        // This comes while the first spin is under way and must change nothing: the label expected
        // below is target + 1, that of the wedge with index target.
        spun.Spin(target + 1);

        var stopped = Make("StoppableWheel").Get<StoppableWheelManager>()!;
        stopped.Initialize([.. Enumerable.Range(1, wedges).Select(i => (decimal)i)], "");
        stopped.Spin(0);
        game.Run(4.3f);
        stopped.Stop(target);

        game.RunUntil(() => !spun.IsSpinning && !stopped.isSpinning, "both rest");
        Assert.All([spun.Object, stopped.Object], wheel => Assert.Equal($"{target + 1}", Topmost(wheel)));
        Assert.True(stopped.wedgeHighlight.Active && spun.dressing.winGroup.Active);

        // The win group is still active from the spin before, so this also shows that a spin
        // without a win switches it off.
        spun.Spin(target, wins: false);
        game.RunUntil(() => !spun.IsSpinning, "it rests");
        Assert.False(spun.dressing.winGroup.Active);
    }

    [Fact]
    public void Only_pegs_that_pass_flick_the_pointer()
    {
        var wheel = Make("PrizeWheel").Get<PrizeWheelView>()!;
        wheel.Show([.. Enumerable.Range(0, 12).Select(i => new WheelPrize($"{i + 1}", Color.White))]);
        game.Run(0.1f);
        float PointerAfter(float degrees)
        {
            wheel.dressing.disc.LocalRotation += new System.Numerics.Vector3(0, 0, degrees);
            game.Run(0.02f);
            return wheel.dressing.pointer.LocalRotation.Z;
        }
        // Ten whole turns leave the disc where it was, so no peg counts as passed, however large
        // the jump. 30 degrees is one wedge of twelve.
        Assert.Equal(0, PointerAfter(-3600));
        Assert.NotEqual(0, PointerAfter(30));
    }

    [Fact]
    public void Amounts_keep_every_digit_and_are_grouped_by_size()
    {
        var wheel = Make("StoppableWheel").Get<StoppableWheelManager>()!;
        wheel.wedgeColorRangePresetList = [new(), new(), new()];
        wheel.Initialize([123_456_789, 1, 2, 3, 10, 11, 4, 5, 9, 6, 7, 8], "{0:#,##0}");
        // Twelve amounts over three presets make groups of four. Sorted downwards, the groups
        // begin with 123,456,789, 8 and 4, and that largest amount is the value of the group. So 9
        // is still in group 0, while 8 and 5 are in group 1.
        Assert.Equal([123_456_789, 8, 4], wheel.wedgeColorRangePresetList.Select(group => group.value));
        Assert.Equal([0, 1, 1, 2], new decimal[] { 9, 8, 5, 4 }.Select(wheel.GetColorPresetIndexFromValue));
        Assert.Equal("9", Topmost(wheel.Object));

        wheel.UpdateData([1, 2], "{0:#,##0}");
        // The update brought two amounts for twelve wedges, and the first wedge keeps its old one.
        Assert.Equal("123,456,789", wheel.wedgeDataList[0].amountLabel.text);
        Assert.Equal("1,<voffset=0.03em><size=92%>0</size></voffset><voffset=0.05em><size=85%>5</size></voffset>", WheelWedgeData.FormatLabel("1,05"));
    }

    static SceneObject Make(string part) => TreeBuilder.Build(ContentNode.Read(new StringReader($"<{part}/>"), part), part).Copy();

    static string Topmost(SceneObject wheel) => wheel.GetAllBelow<WheelWedgeData>().MaxBy(wedge => wedge.amountLabel.Object.Position.Y)!.amountLabel.text;
}
