namespace Brightwin;

/// <summary>The ways in which the reels turn in one spin: 1 lets the symbols of a reel run down, -1 up.</summary>
public sealed class SpinDirectionPattern
{
    public int[] pattern = [1, 1, 1, 1, 1];

    public int Of(int reel) => reel < pattern.Length ? pattern[reel] : 1;
}
