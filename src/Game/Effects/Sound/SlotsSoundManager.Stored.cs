namespace Brightwin;

/// <summary>Clips that are stored in the mixer, where a name finds them.</summary>
public sealed partial class SlotsSoundManager
{
    static EffectStore? Store => Mixer?.stored;

    public static Waveform? Load(string clipName) => Store?.Find(clipName);

    /// <summary>One clip of a group, by chance.</summary>
    public static Waveform? LoadFromGroup(string groupName) =>
        Store?.FindGroup(groupName)?.clips is { Count: > 0 } clips ? clips[Chance.Range(0, clips.Count)] : null;

    public static void SaveSFX(Waveform clip, string groupName = "") => Store?.Save(clip, groupName);

    public static void SaveSFX(IEnumerable<Waveform> clips)
    {
        foreach (var clip in clips) SaveSFX(clip);
    }

    /// <summary>Says how a stored clip differs from one time to the next.</summary>
    /// <param name="prePoolAmount">More than 0 makes it ready before it is first played.</param>
    public static void ApplySFXAttributes(Waveform clip, int prePoolAmount, float baseVolume, float volumeVariation, float pitchVariation)
    {
        if (prePoolAmount > 0) clip.Begin();
        Store?.Vary(clip, baseVolume, volumeVariation, pitchVariation);
    }

    /// <summary>Forgets all stored clips.</summary>
    public static void DeleteSFX() => Store?.Clear();

    public static bool ClipNameIsValid(string clipName) => Load(clipName) is not null;

    public static bool GroupNameIsValid(string groupName) => Store?.FindGroup(groupName) is not null;
}
