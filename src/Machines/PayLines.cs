namespace Brightwin.Machines;

/// <summary>The pay-line layouts that several machines share: one word a line, one digit a reel, 0 for the top row.</summary>
public static class PayLines
{
    public const string TwentyFive = "11111 00000 22222 01210 21012 10001 12221 00122 22100 12101 "
        + "10121 00200 22022 01010 21212 11011 11211 02120 20102 02220 "
        + "20002 12021 10201 01110 21112";

    public const string Thirty = TwentyFive + " 02020 20202 00011 11122 22200";

    /// <summary>For boards of four rows.</summary>
    public const string Fifty = "00000 00100 33233 11211 22122 11011 22322 00200 33133 01210 "
        + "32123 21012 11111 12321 01010 32323 10101 23232 12121 21212 "
        + "01110 32223 10001 23332 22222 21112 12221 12021 21312 23132 "
        + "10201 00010 01000 32333 33323 01200 33333 32133 00210 33123 "
        + "10121 23212 12101 21232 00110 01100 33223 32233 11222 22111";
}
