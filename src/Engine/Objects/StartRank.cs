namespace Brightwin.Engine;

/// <summary>Fixes the place of a class among the start callbacks of one frame; the lower starts first, others have 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class StartRankAttribute(int rank) : Attribute
{
    public int Rank => rank;
}
