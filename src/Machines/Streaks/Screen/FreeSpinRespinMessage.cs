namespace Brightwin.Machines;

/// <summary>A sign that stands for as long as respins follow each other.</summary>
[StartsInactive]
public sealed class FreeSpinRespinMessage : Component
{
    public void Show() => Object.SetActive(true);

    public void Hide() => Object.SetActive(false);
}
