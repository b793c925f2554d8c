/*
 * Runs tables of functions, some of which throw, to show that one failure doesn't stop the others.
 */
namespace Brightwin.Tests;

public sealed class StepTableTests : IDisposable
{
    readonly World world = new();

    public void Dispose() => world.Dispose();

    static void Note(List<int> done, int number) => done.Add(number);

    static void Stumble(List<int> done, int number) => throw new InvalidOperationException();

    static int? Broken(int number) => throw new InvalidOperationException();

    static int? HalfOfEven(int number) => number % 2 == 0 ? number / 2 : null;

    [Fact]
    public void A_line_that_throws_is_logged_by_its_name_and_the_others_run()
    {
        var done = new List<int>();
        // Note stands on both sides of Stumble, so two sevens prove that the run went on after the
        // exception.
        new StepTable<List<int>, int>("test", Note, Stumble, Note).Run(done, 7);
        var rules = new RuleTable<int, int>("test", Broken, HalfOfEven);

        Assert.Equal([7, 7], done);
        Assert.Contains("StepTableTests.Stumble", Assert.Single(Log.Lines).Text);
        // For 8, Broken throws and HalfOfEven gives 4; for 7 no rule has an answer, so the result
        // is null.
        Assert.Equal((4, null), (rules.Ask(8), rules.Ask(7)));
    }
}
