namespace Brightwin;

public abstract partial class App
{
    /// <summary>Closing the window passes here too, so the record is safe whenever the player leaves.</summary>
    protected override void OnPause(bool paused)
    {
        if (IsSpare) return;
        if (!InAppPurchasesManager.inPurchaseIntent) TellPause(paused);
        else if (paused) Player.SaveState(true);
    }

    void TellPause(bool paused)
    {
        D.Log(DFilters.dev.NA, DFilters.s.APP_COMPONENT, D.vLog, null, paused ? "Paused" : "Going on");
        if (paused)
        {
            Player.Properties.LastSeenDateString = DateTimeCheat.UtcNow.ToString("yyyy-MM-dd HH:mm:ss");
            Moments.NoteVisit();
            Player.SaveState(true);
        }
        else ServerHandler.Instance.RequestDataFlush();

        foreach (var component in components.ToArray()) Guard(component, () => component.onApplicationPause(paused));
        if (!paused) Player.isNew = false;
    }

    void OnServerResponded()
    {
        OnServerUpdatedData();
        var first = !state.Value.initialServerCallDone;
        state.Value.initialServerCallDone = true;
        foreach (var component in components.ToArray())
            Guard(component, first ? component.onInitialServerUpdate : component.onServerUpdate);
    }

    /// <summary>Another player's progress: all screens look at it at once.</summary>
    void OnServerImportResponded() => OnServerUpdatedData();

    /// <summary>Tells all services that the game begins anew without having been closed.</summary>
    public static void startComponents()
    {
        foreach (var component in components.ToArray()) Guard(component, component.onStartUpdate);
    }

    /// <summary>True in the first call of a running game.</summary>
    protected static bool IsFirstStart()
    {
        var first = !state.Value.appStarted;
        state.Value.appStarted = true;
        return first;
    }
}
