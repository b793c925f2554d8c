namespace Brightwin.Tests;

static class HouseRule
{
    /// <summary>Lists each breach in full, where an assertion on texts would cut them short.</summary>
    public static void HasNo(IEnumerable<string> breaches)
    {
        var all = string.Join('\n', breaches);
        Assert.True(all == "", all);
    }
}
