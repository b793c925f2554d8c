namespace Brightwin;

/// <summary>The win field of the control bar.</summary>
public class WinValueDisplay : MonoSingleton<WinValueDisplay>
{
    public enum E_LABEL_TYPE { PRIMARY, SECONDARY }

    public void UpdateWinLabel(E_LABEL_TYPE type, decimal credits, string prefix, string suffix) { }
}
