/*
 * Compares the credits of the wins on boards fixed by their stops, and expects an exception from a
 * machine that draws its stops by itself.
 */
namespace Brightwin.Tests;

public class AgeWaysTests
{
    /// <summary>
    /// Amounts and order both have to match, as in 200, then 60, then 25.
    /// </summary>
    [Theory]
    [InlineData(MachineType.Age4, new[] { 60, 67, 30, 70, 31 }, new[] { 200, 60, 25 })]
    [InlineData(MachineType.Age4, new[] { 18, 67, 20, 78, 65 }, new[] { 60, 500 })]
    [InlineData(MachineType.Age2, new[] { 7, 29, 6, 0, 0 }, new[] { 100 })]
    public void Ways_pay_from_the_first_reel(MachineType type, int[] stops, int[] wins) =>
        Assert.Equal(wins, MachineBoard.Show(type, stops, SpinType.NORMAL, -1, 1).wins.Select(win => (int)win.credits));

    [Fact]
    public void Stops_that_a_machine_draws_by_itself_show_no_other_board() =>
        Assert.Throws<ArgumentException>(() => MachineBoard.Show(MachineType.Age3, [1, 2, 3], SpinType.NORMAL, -1, 1));
}
