using System.Collections;

namespace Brightwin;

/// <summary>The window with the help pages of a machine. Their content is loaded when it is first shown.</summary>
public sealed class FullScreenHelpInstantiator : ConnectionlessPopupSingleton<FullScreenHelpInstantiator>, HasSample
{
    const string ContentsPath = "prefabs/HelpContents", Timer = "Load FullScreenHelp";
    const float SecondsBeforeLoad = 0.1f;

    bool loading;

    /// <summary>The loaded content, or null.</summary>
    public FullScreenHelpContents? helpContents { get; private set; }

    protected override void OnEnable() => ShowHelp();

    // a load ends with the window that asked for it
    protected override void OnDisable() => loading = false;

    public void ShowHelp()
    {
        if (helpContents != null) ShowHelp(true);
        else if (!loading) StartRoutine(LoadContents());
    }

    public void ShowHelp(bool state)
    {
        if (helpContents == null) return;
        helpContents!.Object.SetActive(state);
        Object.SetActive(state);
    }

    public void HideHelp() => ShowHelp(false);

    IEnumerator LoadContents()
    {
        loading = true;
        yield return Wait.Seconds(SecondsBeforeLoad);

        LoadTimer.Instance.StartTimer(Timer);
        var load = Resources.LoadAsync<Template<FullScreenHelpContents>>(ContentsPath);
        yield return load;
        LoadTimer.Instance.StopTimer(Timer);
        loading = false;

        if (load.Asset is { } template)
        {
            helpContents = template.Copy(Object);
            ShowHelp(true);
            yield break;
        }
        Log.Error(ContentsPath + " could not be loaded");
        // an empty window would have no way out
        Object.SetActive(false);
    }

    public bool SampleNeedsMachine => true;
}
