namespace Brightwin;

/// <summary>Shows the wins of a spin, first all together and then in turn.</summary>
public class ReelWinCycler : MonoSingleton<ReelWinCycler>
{
    public void ShowWinnings() { }

    public void HideWinnings() { }

    public void AddWinProperty(List<SymbolCoordinates> cells, Color color, bool cyclWithOthers, string symbolText, decimal rewardValue, bool abbreviate) { }
}
