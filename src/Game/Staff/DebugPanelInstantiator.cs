namespace Brightwin;

/// <summary>
/// Brings the staff's tools into the game, on the maker's devices alone. Anywhere else it goes before any of them is loaded,
/// so there is nothing that a tap, a key or a message could reach.
/// </summary>
public sealed class DebugPanelInstantiator : MonoSingleton<DebugPanelInstantiator>
{
    /// <summary>Only the staff's camera draws it.</summary>
    public const string Layer = "Staff";

    const string ToolsPath = "prefabs/Staff/StaffTools";

    /// <summary>Dots of an inch: on a screen of plain density, and on one where a finger needs no more room than was thought of.</summary>
    const int PlainDensity = 96, TouchDensity = 160;

    SceneObject tools;

    public OptionsPanel panel { get; private set; }
    public DebugRuns Runs { get; private set; }
    public ClientErrorListener Errors { get; private set; }

    /// <summary>One of the tools, whether it shows or not.</summary>
    public T Tool<T>() where T : Component => tools.GetBelow<T>(withInactive: true)!;

    /// <summary>The tools go past the machine's own way out, so they must not leave a spin or a round unpaid. A refusal is told.</summary>
    public static bool MayChangeScene()
    {
        var engine = SlotsEngine.Instance;
        var isPlaying = engine.HasState(SlotsEngine.State.SPINNING) || ReelsManager.Instance is { spinState: not ReelsManager.SpinState.Idle }
            || engine.machine.HasWonSpins;
        if (isPlaying) DebugMessageDisplay.DisplayMessage("Let the machine finish its spins first.");
        return !isPlaying;
    }

    protected override void InitMonoSingleton()
    {
        if (!CompanyDevices.CompanyDevice)
        {
            Object.Destroy();
            return;
        }
        Object.Keep();
        Object.Layer = Layer;
        Errors = Object.Add<ClientErrorListener>();
        Runs = Object.Add<DebugRuns>();
        Object.Add<MachineTotalsCounter>();
        SetDragThresholdByDPI();
        tools = Resources.Load<Template>(ToolsPath)!.Copy(Object);
        panel = Tool<OptionsPanel>();
    }

    /// <summary>A dense screen has more pixels under the same trembling of the hand.</summary>
    static void SetDragThresholdByDPI()
    {
        if (Screen.Display is { Density: var density }) Pointer.DragThreshold = Math.Max(Pointer.DragThreshold, (int)(PlainDensity * density * Pointer.DragThreshold / TouchDensity));
    }
}
