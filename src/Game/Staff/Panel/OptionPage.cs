using System.Reflection;

namespace Brightwin;

/// <summary>A page of the staff's panel. Its rows are its members that are marked <see cref="OptionAttribute"/>.</summary>
public abstract class OptionPage
{
    public static IEnumerable<OptionPage> All =>
        from type in Classes.All.Values
        where type.IsSubclassOf(typeof(OptionPage))
        orderby type.Name
        select (OptionPage)type.BaseType!.GetProperty(nameof(BrightwinSROptionsMain.Instance))!.GetValue(null)!;

    public abstract string Title { get; }

    /// <summary>Where the way back leads; nowhere from the main page.</summary>
    public virtual OptionPage? Parent => BrightwinSROptionsMain.Instance;

    public virtual string BackTitle => "← Back To " + (Parent is { Parent: not null } above ? above.Title : "Main");

    /// <summary>Whether there is anything here that the page could act on.</summary>
    public virtual bool IsAvailable => true;

    /// <summary>The categories as they are declared, each with its rows in their order.</summary>
    public IReadOnlyList<Option> Options => field ??=
        [.. ReadOptions().GroupBy(option => option.Category).SelectMany(rows => rows.OrderBy(option => option.Sort))];

    protected static OptionsPanel Panel => Staff.panel;
    protected static DebugPanelInstantiator Staff => DebugPanelInstantiator.Instance!;

    public void Back()
    {
        if (Parent is not { } parent) return;
        Panel.ClearPinnedOptions();
        Panel.Open(parent);
    }

    protected virtual IEnumerable<Option> ReadOptions() =>
        from member in GetType().GetMembers(BindingFlags.Public | BindingFlags.Instance)
        from mark in member.GetCustomAttributes<OptionAttribute>()
        orderby mark.Line
        select new Option(this, member, mark);

    protected static void Tell(string message) => DebugMessageDisplay.DisplayMessage(message);

    /// <summary>Shows a text over the game, which the panel would cover.</summary>
    protected static void ShowHUD(string title, Func<string> source, bool alwaysUpdate = true)
    {
        KSGHUDWindow.SetupHUD(title, source, alwaysUpdate);
        Panel.Hide();
    }

    /// <summary>Lets the machines of the lobby lock and unlock after a change of level, status or date.</summary>
    protected static void RefreshLobby() => MachineStateManager_03.Instance?.OnCheckMachineButtonStates();

    /// <summary>Makes room for another window. A round of free spins keeps its own, or nobody could start it any more.</summary>
    protected static void CloseAllWindows()
    {
        if (FreeSpinUI.Instance is { status: not FreeSpinStatus.Disabled }) return;
        OtherWindowsManager.Instance?.ClearQueueAndDisableCurrentWindow();
        UGUIWindowManager.Instance?.ClearQueueAndDisableCurrentWindow();
    }
}

/// <summary>A page that is made at its first use and keeps its state while the game runs.</summary>
public abstract class BrightwinSROptionsParent<T> : OptionPage where T : BrightwinSROptionsParent<T>, new()
{
    static readonly PerGame<T> instance = new(() => new T());

    public static T Instance => instance.Value;
}
