using System.Collections;
using System.Numerics;

namespace Brightwin;

/// <summary>The strip of machines in the lobby. The player drags it, rolls it with the wheel or steps along it by arrows.</summary>
public sealed class MachineButtonSliderController : MonoSingleton<MachineButtonSliderController>
{
    public const string OnMachineButtonSliderControllerReady = "OnMachineButtonSliderControllerReady";

    const float SecondsBeforeRefresh = 0.1f, SpringStrength = 7, RoomBetweenRows = 30;

    /// <summary>A button swells by less than this under the pointer, which hides nothing beyond the edge.</summary>
    const float Swelling = 10;

    public UIGrid gridObject;
    public ScrollPanel draggablePanel;

    /// <summary>Machines that were asked for while the lobby was off the screen; the first one counts.</summary>
    readonly List<SceneObject> centerTargets = [];

    /// <summary>
    /// A machine of the first column in view. A window of another shape, which has the machines in other rows, begins with it
    /// too; a strip that stands at an end stays at that end.
    /// </summary>
    SceneObject? firstInView;

    bool hadMoreLeft, hadMoreRight;

    /// <summary>Whether machines lie beyond the left or the right edge.</summary>
    public bool HasMoreLeft => Content.Left < Clip.X - Clip.Z / 2 - Swelling;

    public bool HasMoreRight => Content.Right > Clip.X + Clip.Z / 2 + Swelling;

    /// <summary>Whether the player drags the strip, or it is on its way to where he or a link wants it.</summary>
    public bool IsMoving => draggablePanel.IsDragging || draggablePanel.IsSpringing || draggablePanel.Momentum != Vector3.Zero;

    Extent Content => draggablePanel.Content;

    /// <summary>The way from the first column in view to the middle.</summary>
    float BesideFirstColumn => (Clip.Z - gridObject.cellWidth * gridObject.Object.LocalScale.X) / 2;

    ref Vector4 Clip => ref draggablePanel.Panel!.clip;

    static bool IsLobbySeen => LobbyCameraManager.Instance is not { camera.Running: false };

    /// <summary>Whether any of a machine's button lies between the edges.</summary>
    public bool IsInView(SceneObject machine) =>
        Math.Abs(PlaceOf(machine) - draggablePanel.Middle.X) < (Clip.Z + gridObject.cellWidth * gridObject.Object.LocalScale.X) / 2;

    /// <summary>Shows the machines, which stay hidden until all of them are there.</summary>
    public void EnableGridObject()
    {
        gridObject.Object.SetActive(true);
        gridObject.Reposition();
        UpdatePanelSize();
        setToLeftmostMachine();
    }

    /// <summary>Puts the machines in order a moment later.</summary>
    public void RefreshSlider()
    {
        if (Object.Active) StartRoutine(Refresh());
    }

    /// <summary>Brings a machine to the middle, as far as the strip reaches, once the lobby is seen.</summary>
    public void centerOnMachine(SceneObject? target)
    {
        if (target == null) return;
        if (IsLobbySeen && Object.Active) StartRoutine(CenterNextFrame(target));
        else QueueCentering(target);
    }

    public void QueueCentering(SceneObject target) => centerTargets.Add(target);

    public void centerOnLeftMachine() => centerOnMachine(gridObject.Object.Children.FirstOrDefault());

    /// <summary>Shows the beginning of the strip at once.</summary>
    public void setToLeftmostMachine()
    {
        draggablePanel.StopSpring();
        draggablePanel.Move(WayTo(Content.Left));
    }

    /// <summary>Brings a machine to the middle without a glide.</summary>
    public void ShowAtOnce(SceneObject machine)
    {
        draggablePanel.StopSpring();
        draggablePanel.Move(WayTo(PlaceOf(machine)));
    }

    /// <summary>Lets the strip begin with a machine's column at once; what stands before it lies beyond the left edge.</summary>
    public void ShowFrom(SceneObject machine)
    {
        draggablePanel.StopSpring();
        draggablePanel.Move(WayTo(PlaceOf(machine) + BesideFirstColumn));
        firstInView = machine;
    }

    /// <summary>Whether a machine could stand in the middle without anything from before that column in view.</summary>
    public bool HidesWhatIsBefore(SceneObject column, SceneObject machine) => PlaceOf(machine) >= PlaceOf(column) + BesideFirstColumn;

    /// <summary>Brings the column to the middle that lies so many steps further right.</summary>
    public void SlideRight(int steps) => centerOnMachine(ScrollMachines(steps));

    /// <summary>Brings the column to the middle that lies so many steps further left; their count is negative.</summary>
    public void SlideLeft(int steps) => centerOnMachine(ScrollMachines(steps));

    protected override void InitMonoSingleton()
    {
        gridObject.Object.SetActive(false);
        UpdatePanelSize();
    }

    protected override void OnStart() => NotificationCenter.Post(OnMachineButtonSliderControllerReady, this);

    protected override void OnUpdate()
    {
        if (centerTargets.Count > 0 && IsLobbySeen)
        {
            var first = centerTargets[0];
            centerTargets.Clear();
            centerOnMachine(first);
        }

        var before = Clip;
        UpdatePanelSize();
        if (Clip != before)
        {
            draggablePanel.StopSpring();
            if (!hadMoreLeft || firstInView == null) setToLeftmostMachine();
            else if (hadMoreRight) ShowFrom(firstInView);
            else draggablePanel.Move(WayTo(Content.Right));
        }
        (hadMoreLeft, hadMoreRight) = (HasMoreLeft, HasMoreRight);
        if (firstInView == null || !IsInFirstColumn(firstInView)) firstInView = gridObject.Object.Children.FirstOrDefault(IsInFirstColumn);
    }

    bool IsInFirstColumn(SceneObject machine) =>
        machine.ActiveSelf && Math.Abs(PlaceOf(machine) + BesideFirstColumn - draggablePanel.Middle.X) <= gridObject.cellWidth * gridObject.Object.LocalScale.X / 2;

    /// <summary>Lets the strip reach from edge to edge of the screen, and be as high as its rows.</summary>
    public void UpdatePanelSize()
    {
        if (Object.GetAbove<UIRoot>() is not { } root) return;
        Clip.Z = root.activeHeight * Screen.Aspect * root.Object.Scale.X / Object.Scale.X;
        Clip.W = gridObject.maxPerLine * gridObject.cellHeight * gridObject.Object.LocalScale.Y + RoomBetweenRows;
    }

    IEnumerator Refresh()
    {
        yield return Wait.Seconds(SecondsBeforeRefresh);
        gridObject.Reposition();
        // the last column may have gone with a tile, perhaps while the strip glides there; whoever drags closes the edge himself
        while (draggablePanel.IsSpringing) yield return null;
        if (!draggablePanel.IsDragging) draggablePanel.RestrictWithinBounds(instant: false);
    }

    // the grid may still have to make room for the machine
    IEnumerator CenterNextFrame(SceneObject target)
    {
        yield return null;
        if (target != null) GlideTo(PlaceOf(target));
    }

    /// <summary>Counts columns from the one that is nearest to the middle. The last one needs no step: it comes into view with its neighbour.</summary>
    SceneObject? ScrollMachines(int steps)
    {
        var shown = gridObject.Object.Children.Where(child => child.ActiveSelf).DistinctBy(child => child.LocalPosition.X).ToList();
        if (shown.Count == 0)
        {
            Log.Error("ScrollMachines: No current machine to scroll from.");
            return null;
        }

        var nearest = shown.IndexOf(shown.MinBy(child => Math.Abs(PlaceOf(child) - draggablePanel.Middle.X))!);
        var last = Math.Max(shown.Count - 2, 0);
        return shown[Math.Clamp((nearest > last ? 0 : nearest) + steps, 0, last)];
    }

    float PlaceOf(SceneObject machine) => draggablePanel.Object.ToLocal(machine.Position).X;

    void GlideTo(float place) => draggablePanel.SpringTo(draggablePanel.Object.LocalPosition + WayTo(place), SpringStrength);

    /// <summary>The way that brings a place of the strip to the middle, but leaves no empty edge; a strip that fits stands in the middle.</summary>
    Vector3 WayTo(float place)
    {
        var (all, half) = (Content, Clip.Z / 2);
        var middle = all.Width <= 2 * half ? (all.Left + all.Right) / 2 : Math.Clamp(place, all.Left + half, all.Right - half);
        return new(draggablePanel.Middle.X - middle, 0, 0);
    }
}
