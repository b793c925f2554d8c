/*
 * Holds what one sample found, and moves it between memory, the device's preferences and the
 * server. The constructor reads the stored copy, Keep replaces the record and writes it at once,
 * and Clear empties the texts in memory. Encode serves both storing and sending, so a key changed
 * there must change in Decode too, and alters what the server receives.
 */
namespace Brightwin;

/// <summary>The last sample of one machine in one mode, as it is stored and sent.</summary>
public sealed class DebugMachineSamplerData
{
    public string rtpResult = "", samplingResults = "", numberOfSamples = "", lastSampleDate = "", buildInfo = "", appVersion = "";
    /// <summary>Seconds; neither stored nor sent.</summary>
    public float timeTaken;

    /// <summary>
    /// These stand until a stored record or a new result brings other figures; Clear leaves them as
    /// they are.
    /// </summary>
    public decimal expectedRTP = 0.95m, expectedRTPDeviation = 0.015m;

    public DebugMachineSamplerData(MachineKind kind, SampleMode mode)
    {
        (Kind, rngMode) = (kind, mode);
        // Kind and mode must be set by now, since the key is built from them.
        Decode(new(Json.Deserialize(Prefs.GetString(saveKey, "{}")) as Dictionary<string, object?>));
    }

    public MachineKind Kind { get; }
    public SampleMode rngMode { get; }
    public string machineName => Kind.Name;
    public bool hasResults => samplingResults != "";

    /// <summary>Red above the declared return and blue below it, the deeper the further; none within its tolerance.</summary>
    public Color? Tint
    {
        get
        {
            if (!StoredText.TryDecimal(rtpResult.TrimEnd('%'), out var percent)) return null;
            var (rtp, e, d) = (percent / 100, expectedRTP, expectedRTPDeviation);
            // The strictest test comes first, because a return that passes it would pass the
            // weaker ones too. With 0.95 and 0.015 the limits are 0.995, 0.98 and 0.965, so 97%
            // gets the palest red. The fixed limits count even within the tolerance: with 0.98
            // declared, 99% is below 0.98 + 0.015 but above 0.987, and still turns red.
            if (rtp > e + 3 * d || rtp > 0.995m) return new(1, 0.4f, 0.4f);
            if (rtp > e + 2 * d || rtp > 0.99m) return new(1, 0.6f, 0.6f);
            if (rtp > e + d || rtp > 0.987m) return new(1, 0.8f, 0.8f);
            // With 0.95 and 0.015 the blue limits are 0.905, 0.92 and 0.935: 90% gets the deepest
            // blue, 93% the palest and 94% none.
            if (rtp < e - 3 * d) return new(0.33f, 0.4f, 0.8f);
            if (rtp < e - 2 * d) return new(0.5f, 0.6f, 0.8f);
            return rtp < e - d ? new(0.66f, 0.8f, 1) : null;
        }
    }

    public static string Samples(int spins) => $"{spins:#,##0} samples";

    /// <summary>
    /// Name and mode make the key, so a renamed machine starts without its old result, and two
    /// kinds of one name would share a record.
    /// </summary>
    string saveKey => $"Sample - {machineName} - {rngMode}";

    /// <summary>Takes a result over and stores it. One that was called off is labelled like the whole run; its report has the spins that were played.</summary>
    public void Keep(SampleResult result, int spinsAskedFor, float seconds)
    {
        (samplingResults, rtpResult, numberOfSamples, timeTaken) = (result.Report, result.Return, Samples(spinsAskedFor), seconds);
        (expectedRTP, expectedRTPDeviation) = (result.ExpectedRTP, result.ExpectedRTPDeviation);
        lastSampleDate = Time.UtcNow.ToLocalTime().ToString("yyyy-MM-dd");
        (buildInfo, appVersion) = ($"{BuildFacts.GitBranch} ({BuildFacts.BuildTime})", DeviceIdPlugin.GetClientVersion());
        Prefs.SetString(saveKey, Json.Serialize(Encode()));
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>The stored copy stays.</summary>
    public void Clear() => samplingResults = rtpResult = numberOfSamples = lastSampleDate = buildInfo = appVersion = "";

    public Dictionary<string, object?> Encode() => new()
    {
        ["machineType"] = machineName,
        ["rngMode"] = rngMode.ToString(),
        ["rtp_result"] = rtpResult,
        ["sampling_results"] = samplingResults,
        ["number_of_samples"] = numberOfSamples,
        ["last_sample_date"] = lastSampleDate,
        ["build_info"] = buildInfo,
        ["appVersion"] = appVersion,
        ["exp_rtp"] = StoredText.Of(expectedRTP),
        ["exp_rtp_dev"] = StoredText.Of(expectedRTPDeviation),
    };

    /// <summary>
    /// Machine and mode are written by Encode but not read here, as the constructor has set them. A
    /// missing figure leaves the field's default in place.
    /// </summary>
    void Decode(JsonDictionary stored)
    {
        string Text(string key) => stored.getSafeString(key, "")!;
        (rtpResult, samplingResults, numberOfSamples) = (Text("rtp_result"), Text("sampling_results"), Text("number_of_samples"));
        (lastSampleDate, buildInfo, appVersion) = (Text("last_sample_date"), Text("build_info"), Text("appVersion"));
        (expectedRTP, expectedRTPDeviation) = (stored.getDecimal("exp_rtp", expectedRTP), stored.getDecimal("exp_rtp_dev", expectedRTPDeviation));
    }
}
