/*
 * Forces one named feature on a machine, spins as often as the row says and checks whether it has
 * come or failed. The feature must not be over before its last spin.
 */
namespace Brightwin.Tests;

public sealed class ForcedFeatureTests
{
    [Theory]
    [InlineData("free-spins", 1, true)]
    [InlineData("respin", 1, true)]
    [InlineData("switched", 1, true)]
    [InlineData("written", 1, true)]
    [InlineData("paid", 1, true)]
    [InlineData("full-pool", 1, true)]
    [InlineData("slow-pool", 3, true)]
    [InlineData("too-slow-pool", 3, false)]
    [InlineData("free-big-win", 1, true)]
    [InlineData("big-win", 1, true)]
    public void A_feature_is_forced_for_its_own_spins_only(string feature, int spins, bool comes)
    {
        using var host = new SpinHost();
        RandomSet.Seed(1);
        var forced = host.Machine.ForceFeature(feature);

        for (var i = 0; i < spins; i++)
        {
            Assert.False(forced.IsOver);
            host.Spin();
        }
        Assert.Equal((comes, !comes), (forced.HasCome, forced.HasFailed));

        // Fixed stops give a known losing board. Waiting tokens are played off first, so that the
        // last spin is a normal one, free of the forced feature.
        host.Fix(2, 3, 2);
        while (host.Machine.NextToken() != SpinType.NONE) host.Spin();
        host.Spin();
        Assert.Equal((SpinType.NORMAL, "06", 0), (host.Machine.spinType, host.Machine.slotResults[1, 0], host.Machine.finalCreditPayout));
    }
}
