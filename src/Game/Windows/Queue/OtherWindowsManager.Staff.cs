using System.Text;

namespace Brightwin;

public sealed partial class OtherWindowsManager
{
    readonly StringBuilder logList = new();

    /// <summary>Name of the window on screen, or nothing.</summary>
    public string GetActiveWindowNames() => CurrentActiveQueuedWindow == null ? "" : CurrentActiveQueuedWindow.Name;

    /// <summary>The windows that wait, one a line with its priority.</summary>
    public string GetQueuedWindowNames() =>
        string.Concat(queuedWindows.Where(w => w.windowObject != null).Select(w => $"{w.windowObject.Name} ({w.priorityIndex})\n"));

    /// <summary>What the queue has done so far; kept only on the maker's test devices.</summary>
    public string GetLog() => logList.ToString();

    void AddLog(string what)
    {
        D.Log(DFilters.dev.NA, DFilters.g.UI, D.vLog, Object, "Windows", what);
        if (CompanyDevices.CompanyDevice) logList.Append('\n').Append(Time.Frame.ToString("0000000")).Append(what);
    }
}
