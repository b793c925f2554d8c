/*
 * Fills two wheels with computed wedges when their components are created.
 */
namespace Brightwin.Desktop;

/// <summary>Fills a wheel of the gallery.</summary>
public sealed class GalleryPrizes : Component
{
    public PrizeWheelView wheel;
    public int wedges;
    public Color theme;

    /// <summary>
    /// Labels fall in steps of 25K: 4 wedges give 100K, 75K, 50K, 25K.
    /// </summary>
    protected override void OnCreate() =>
        wheel.Show([.. Enumerable.Range(0, wedges).Select(i => new WheelPrize($"{(wedges - i) * 25}K", WedgeColors.Of(i, wedges, theme), i == 0))]);
}

/// <summary>Fills the gallery's wheel that is stopped.</summary>
public sealed class GalleryAmounts : Component
{
    const int Wedges = 20;

    public StoppableWheelManager wheel;

    /// <summary>
    /// 7 and 20 share no factor, so no amount repeats: 125,000, then 1,000,000, then 1,875,000.
    /// </summary>
    protected override void OnCreate() => wheel.Initialize([.. Enumerable.Range(0, Wedges).Select(i => (i * 7 % Wedges + 1) * 125_000m)], "{0:#,##0}");
}
