using System.Numerics;

namespace Brightwin;

/// <summary>The frame around a symbol that is among the three that pay best.</summary>
public class ReelSymbolFrame : Component
{
    public SceneObject rank1, rank2, rank3;

    public SceneObject? glowEffect;

    /// <summary>The rank on show.</summary>
    public int currentRank;

    protected override void OnCreate() => rank1.LocalPosition = rank2.LocalPosition = rank3.LocalPosition = Vector3.Zero;

    public void SetFrame(int rank)
    {
        if (rank == currentRank) return;
        if (rank is < 1 or > 3)
        {
            Log.Warn($"Frame rank {rank} not supported");
            return;
        }
        currentRank = rank;
        Show(rank);
    }

    void Show(int rank)
    {
        rank1.SetActive(rank == 1);
        rank2.SetActive(rank == 2);
        rank3.SetActive(rank == 3);
        glowEffect?.SetActive(false);
    }
}
