namespace Brightwin;

/// <summary>Shows the wins of a spin, first all together and then in turn.</summary>
public class ReelWinCycler : MonoSingleton<ReelWinCycler>
{
    public void HideWinnings() { }
}
