namespace Brightwin.Desktop;

/// <summary>Keeps the machines of the lobby rolling from one end to the other.</summary>
public sealed class RollingLobby : Component
{
    const float WideCell = 640;

    // machines that all fit on the screen would stand still
    protected override void OnStart()
    {
        if (MachineButtonSliderController.Instance is not { gridObject: { } grid }) return;
        grid.cellWidth = WideCell;
        grid.Reposition();
    }

    protected override void OnUpdate()
    {
        if (MachineButtonSliderController.Instance is not { draggablePanel.IsSpringing: false } strip) return;
        if (strip.HasMoreRight) strip.SlideRight(strip.gridObject.Object.Children.Count);
        else strip.SlideLeft(-strip.gridObject.Object.Children.Count);
    }
}
