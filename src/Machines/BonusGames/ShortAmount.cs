namespace Brightwin.Machines;

/// <summary>Credits in few signs, for a coin or a wedge.</summary>
static class ShortAmount
{
    public static string Of(decimal credits) => MetricSystem.Abbreviate(credits, maxSigFigs: 4, round: false, useColor: false, maxValueWithoutAbbr: 1000);
}
