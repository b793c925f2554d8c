/*
 * Lists the machines as rows and runs samples on them in a routine, one world at a time, while the
 * window goes on drawing. A single row and the ticked rows both go through SampleInTurn, which
 * polls the sample each frame, hands the result to the row's record and may send it to the server.
 * IsSampling guards the state that a run relies on: mode, number of spins and records stay as they
 * are until it ends. Cancelling disposes the running world and lets the routine finish by its
 * usual path.
 */
using System.Collections;

namespace Brightwin;

/// <summary>Measures the return of the ticked machines, one after the other, and keeps the last result of each.</summary>
public sealed class DebugMachineSamplerWindow : MachineListWindow
{
    const int FewestSpins = 125_000, FewestToSend = 250_000, MostSpins = 1_000_000, Timeout = 10, SecondsToQuit = 10;

    /// <summary>
    /// Kept in a field so that CancelSampling and OnDestroy can reach the world that the routine is
    /// using.
    /// </summary>
    SamplingWorld? running;
    /// <summary>
    /// Outlives the run, because SampleAll reads it afterwards to decide about quitting; the next
    /// run resets it.
    /// </summary>
    bool isCancelled;

    public Template<DebugMachineSamplerButton> buttonPrefab;
    public DebugMachineSamplerViewDetails details;
    public Label numberOfSamplesLabel, currentDataGroupLabel;
    public SceneObject sampleAllButton, cancelButton;
    public Toggle sendToServerCheckbox, quitGameCheckbox;
    public Button closeButton;
    public int numberOfSamples = MostSpins;

    public List<DebugMachineSamplerButton> buttons { get; } = [];
    public SampleMode Mode { get; private set; }
    public bool IsSampling { get; private set; }

    /// <summary>
    /// Evaluated lazily: each tick is read only when the loop reaches its row.
    /// </summary>
    IEnumerable<DebugMachineSamplerButton> Ticked => buttons.Where(row => row.checkbox.isOn);

    public override void Hide()
    {
        // A run needs its window, so hiding does nothing until it has ended. Otherwise the lobby
        // camera that OnEnable turned off comes back on.
        if (IsSampling) return;
        base.Hide();
        if (GameLevelLoadLogic.InLobby) LobbyCameraManager.Instance?.SetCameraActive(true);
    }

    /// <summary>
    /// Samples the row whether it is ticked or not, and never quits the game afterwards, as only
    /// SampleAll does that.
    /// </summary>
    public void Sample(DebugMachineSamplerButton row)
    {
        if (!IsSampling) StartRoutine(SampleInTurn([row]));
    }

    protected override void Fill()
    {
        // Several levels may share a machine, and records are stored by name, so each name gets
        // one row.
        foreach (var kind in LevelManager.Instance!.AllMachines.Select(level => level.Kind).DistinctBy(kind => kind.Name))
        {
            var row = buttonPrefab.Copy(grid.Object);
            row.Setup(kind, this);
            buttons.Add(row);
            List(row.Object, kind.Name);
        }
        ShowControls();
    }

    // the lobby beneath would cost time that the samples can use
    protected override void OnEnable()
    {
        base.OnEnable();
        if (GameLevelLoadLogic.InLobby) LobbyCameraManager.Instance?.SetCameraActive(false);
    }

    protected override void OnDestroy() => running?.Dispose();

    void SampleAllMachines()
    {
        if (!IsSampling) StartRoutine(SampleAll());
    }

    /// <summary>The machine in hand keeps what it has measured so far.</summary>
    void CancelSampling()
    {
        // The flag keeps the loop from taking another row and a partial result from being sent.
        isCancelled = true;
        running?.Dispose();
    }

    /// <summary>Also those that the search has hidden.</summary>
    void SelectAllMachines(bool state)
    {
        if (IsSampling) return;
        foreach (var row in buttons) row.checkbox.isOn = state;
    }

    void ClearAll()
    {
        if (IsSampling)
        {
            const string refusal = "Sampling in progress, cannot clear all";
            Log.Error(refusal);
            DebugMessageDisplay.DisplayMessage(refusal);
            return;
        }
        // Touches only the ticked rows, and of those only the record of the shown mode.
        foreach (var row in Ticked) row.samplerData.Clear();
        Refresh();
    }

    void SelectDataGroup(int steps)
    {
        if (IsSampling) return;
        var modes = Enum.GetValues<SampleMode>();
        // Adding the length keeps a step back from going below zero: with three modes, one step
        // back from 0 gives (0 - 1 + 3) % 3 = 2. The values of the enum must run from 0 without
        // gaps, as they serve as indexes.
        Mode = modes[((int)Mode + steps + modes.Length) % modes.Length];
        Refresh();
    }

    void DoubleNumberOfSamples(int times)
    {
        if (IsSampling) return;
        // A negative number halves: from 1,000,000, -1 gives 500,000 and -3 gives 125,000, where
        // the clamp holds it.
        numberOfSamples = (int)Math.Clamp(numberOfSamples * Math.Pow(2, times), FewestSpins, MostSpins);
        ShowControls();
    }

    void QuitGame() => World.Current.AskQuit();

    void Refresh()
    {
        buttons.ForEach(row => row.Refresh());
        ShowControls();
    }

    void ShowControls()
    {
        (numberOfSamplesLabel.text, currentDataGroupLabel.text) = ($"{numberOfSamples:#,##0}", Mode.ToString());
        // Below this number the box is hidden, and OnSampleComplete takes a hidden box for an
        // unticked one, so short samples stay on the device.
        sendToServerCheckbox.Object.SetActive(numberOfSamples >= FewestToSend);
        sampleAllButton.SetActive(!IsSampling);
        cancelButton.SetActive(IsSampling);
        closeButton.interactable = !IsSampling;
    }

    IEnumerator SampleAll()
    {
        // a tick counts as its machine's turn comes
        yield return SampleInTurn(Ticked);
        if (isCancelled || !quitGameCheckbox.isOn) yield break;
        DebugMessageDisplay.DisplayMessage("All sampling complete, auto-quitting game soon...", SecondsToQuit);
        // The wait is as long as the message stands, and the box is read again after it, so
        // unticking it meanwhile stops the quitting.
        yield return Wait.RealSeconds(SecondsToQuit);
        // another run may have begun meanwhile, and isn't cut off
        if (!IsSampling && quitGameCheckbox.isOn) QuitGame();
    }

    IEnumerator SampleInTurn(IEnumerable<DebugMachineSamplerButton> rows)
    {
        (IsSampling, isCancelled) = (true, false);
        ShowControls();
        foreach (var row in rows.TakeWhile(_ => !isCancelled))
        {
            var began = Time.RealNow;
            // Disposed at the end of each turn, before the next machine's world is made.
            using var world = running = new(row.samplerData.Kind);
            var sample = world.Sample(numberOfSamples, Mode);
            do
            {
                // Polled once a frame, since waiting for the result here would freeze the window.
                row.ShowProgress(world.Progress);
                yield return null;
            }
            while (!sample.IsCompleted);
            world.ShowLog();
            // The failure is looked for first, because asking a failed task for its result would
            // throw and end the whole run. A failed machine is logged, keeps its earlier record,
            // and the next one follows.
            if (sample.Exception is { InnerException: { } failure }) Log.Exception(failure, row.samplerData.machineName);
            else OnSampleComplete(row.samplerData, sample.Result, Time.RealNow - began);
            row.Refresh();
        }
        (IsSampling, running) = (false, null);
        ShowControls();
    }

    void OnSampleComplete(DebugMachineSamplerData data, SampleResult result, float seconds)
    {
        // Called off before its first spin, a sample has measured nothing and must not replace the
        // earlier result.
        if (result.Spins == 0) return;
        data.Keep(result, numberOfSamples, seconds);
        Log.Info($"Sampler Time Taken:{seconds:F5} seconds (Start Time: {Time.RealNow - seconds:F2}) current Time: {Time.RealNow:F2}");
        // A cancelled sample is kept but not sent, for its label claims the full number of spins.
        if (!isCancelled && sendToServerCheckbox is { isOn: true, Object.ActiveSelf: true }) SendResultsToServer(data);
    }

    /// <summary>
    /// Must come after Keep, since it sends what the record holds at that moment.
    /// </summary>
    static void SendResultsToServer(DebugMachineSamplerData data)
    {
        var news = $"Sending {data.Kind.Type} to server ({data.numberOfSamples})";
        Log.Info(news);
        DebugMessageDisplay.DisplayMessage(news);
        App.ApiRequester?.DoPut("/api/machine_math_stats", new Dictionary<string, object?> { ["math"] = data.Encode() }, (_, reply) =>
        {
            if (new JsonDictionary(reply).getBool("success")) DebugMessageDisplay.DisplayMessage($"Send {data.Kind.Type} Request Completed! ");
        }, Timeout);
    }
}
