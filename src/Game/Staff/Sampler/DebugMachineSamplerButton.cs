/*
 * Shows a machine's latest sample as a row of labels, and its whole report in a second window from
 * which that sample can be cleared or run again. Setup must come first, because it gives the row
 * its window and its records. The window's mode then picks the record to show, so a change of mode
 * needs only a Refresh. The report window keeps the row it was opened with, and clears and samples
 * through it.
 */
namespace Brightwin;

/// <summary>One machine's row in the sampler.</summary>
public sealed class DebugMachineSamplerButton : Component
{
    DebugMachineSamplerWindow window;
    Dictionary<SampleMode, DebugMachineSamplerData> records;
    Color originalLabelColor;

    public Label machineNameLabel, rtpLabel, expectedLabel, numberOfSamplesLabel, lastSampleDateLabel, samplesInHandLabel;
    public Slider samplingProgress;
    public Toggle checkbox;
    public SceneObject viewinfoButton;

    /// <summary>The record of the mode that the window shows.</summary>
    public DebugMachineSamplerData samplerData => records[window.Mode];

    /// <summary>
    /// The label's own colour is read before the first Refresh, which may tint it; read later, the
    /// tint would pass for the original.
    /// </summary>
    public void Setup(MachineKind kind, DebugMachineSamplerWindow owner)
    {
        (window, originalLabelColor) = (owner, rtpLabel.color);
        records = Enum.GetValues<SampleMode>().ToDictionary(mode => mode, mode => new DebugMachineSamplerData(kind, mode));
        Object.Name = "Sample_" + kind.Name;
        machineNameLabel.text = kind.Type == MachineType.ZidazirFactory ? kind.Name + " (zidazir factory)" : kind.Name;
        Refresh();
    }

    public void Refresh()
    {
        var data = samplerData;
        (rtpLabel.text, rtpLabel.color) = (data.rtpResult, data.Tint ?? originalLabelColor);
        // Without results the record may hold only default figures, so nothing is shown as
        // declared. With results, 0.95 reads "declared 95.00%".
        expectedLabel.text = data.hasResults ? $"declared {data.expectedRTP * 100:0.00}%" : "";
        (numberOfSamplesLabel.text, lastSampleDateLabel.text) = (data.numberOfSamples, data.lastSampleDate);
        viewinfoButton.SetActive(data.hasResults);
        samplingProgress.Object.SetActive(false);
    }

    /// <summary>
    /// The label gives the spins asked for, not those played; only the slider moves with the share.
    /// Refresh hides the bar again.
    /// </summary>
    public void ShowProgress(float share)
    {
        samplingProgress.Object.SetActive(true);
        samplesInHandLabel.text = DebugMachineSamplerData.Samples(window.numberOfSamples);
        samplingProgress.value = share;
    }

    void OnClickViewInfo()
    {
        if (!window.IsSampling) window.details.ShowView(this);
    }
}

/// <summary>The whole report of one row.</summary>
public sealed class DebugMachineSamplerViewDetails : StaffWindow
{
    DebugMachineSamplerButton currentSamplerButton;

    public DebugMachineSamplerWindow window;
    public Label machineTypeLabel, buildInfoLabel, samplingResultsLabel;
    public ScrollPanel scroll;

    public void ShowView(DebugMachineSamplerButton row)
    {
        currentSamplerButton = row;
        var data = row.samplerData;
        machineTypeLabel.text = row.machineNameLabel.text;
        // The time appears only for a sample taken since the row was set up, as a record read from
        // storage has none.
        buildInfoLabel.text = !data.hasResults ? $"{data.rngMode}" : $"{data.rngMode}  ·  {data.lastSampleDate}  ·  {data.buildInfo}{(data.timeTaken > 0 ? $"  ·  {data.timeTaken:0.0} s" : "")}";
        samplingResultsLabel.text = data.samplingResults;
        Show();
        // the report before it may have been longer, and read to its end
        scroll.UpdateScrollBars(recalculate: true);
        scroll.ResetPosition();
    }

    void ClearResults()
    {
        // Only the record of the shown mode is emptied, and only in memory: unless a new sample is
        // kept, the old result is back when the rows are next set up.
        currentSamplerButton.samplerData.Clear();
        currentSamplerButton.Refresh();
        ShowView(currentSamplerButton);
    }

    void RunSampler()
    {
        Hide();
        window.Sample(currentSamplerButton);
    }
}
