namespace Brightwin.Engine;

/// <summary>The effects that are known by their names, alone or in groups, and what is special about them.</summary>
public sealed class EffectStore
{
    internal const int AnyNumber = int.MaxValue;

    public List<SoundGroup> groups = [];

    public List<StoredEffect> effects = [];

    /// <summary>The clip of that name, or null.</summary>
    public Waveform? Find(string clipName)
    {
        foreach (var effect in effects)
            if (effect.clip.Name == clipName) return effect.clip;
        foreach (var group in groups)
            if (group.clips.Find(clip => clip.Name == clipName) is { } found) return found;
        return null;
    }

    public SoundGroup? FindGroup(string groupName) => groups.Find(group => group.name == groupName);

    /// <summary>Keeps a clip, in a group if one is named.</summary>
    public void Save(Waveform clip, string groupName = "")
    {
        if (groupName == "")
        {
            if (Find(clip.Name) is null) effects.Add(new() { clip = clip });
            return;
        }
        if (FindGroup(groupName) is not { } group) groups.Add(group = new() { name = groupName });
        if (!group.clips.Contains(clip)) group.clips.Add(clip);
    }

    /// <summary>Says how a stored clip differs from one time to the next.</summary>
    public void Vary(Waveform clip, float baseVolume, float volumeVariation, float pitchVariation)
    {
        if (Find(clip.Name) is null) return;
        if (EffectOf(clip) is not { } effect) effects.Add(effect = new() { clip = clip });
        (effect.baseVolume, effect.volumeVariation, effect.pitchVariation) = (baseVolume, volumeVariation, pitchVariation);
    }

    /// <summary>Forgets all clips. What is said of the groups stays.</summary>
    public void Clear()
    {
        effects.Clear();
        foreach (var group in groups) group.clips.Clear();
    }

    internal StoredEffect? EffectOf(Waveform clip)
    {
        foreach (var effect in effects)
            if (effect.clip == clip) return effect;
        return null;
    }

    /// <summary>How many effects of one cap may sound while this clip is to be played, or null when its groups don't say.</summary>
    internal int? CapOf(Waveform clip)
    {
        foreach (var group in groups)
            if (group.cap != SoundGroup.CommonCap && group.Has(clip)) return group.cap == 0 ? AnyNumber : group.cap;
        return null;
    }

    internal Ducking DuckingOf(Waveform clip)
    {
        foreach (var group in groups)
            if (group.ducks != DuckingSetting.DoNotDuck && group.Has(clip)) return new(group.ducks, group.duckVolume, group.duckPitch);
        return default;
    }
}

/// <summary>An effect that differs a little each time.</summary>
public sealed class StoredEffect
{
    public Waveform clip;

    /// <summary>Loudness of the clip itself, and by how much it differs up and down.</summary>
    public float baseVolume = 1, volumeVariation;

    /// <summary>By how much its height differs up and down.</summary>
    public float pitchVariation;
}

/// <summary>Effects that may sound more or less often at once than others, or that are to stand out.</summary>
public sealed class SoundGroup
{
    public const int CommonCap = -1;

    public string name = "";

    /// <summary>How many effects of one cap may sound while one of these is to be played; -1 = as with all others, 0 = any number, each softer than the one before it.</summary>
    public int cap = CommonCap;

    /// <summary>What becomes quieter or lower while one of these sounds, and what is left of it.</summary>
    public DuckingSetting ducks;
    public float duckVolume, duckPitch = 1;

    public List<Waveform> clips = [];

    /// <summary>Another version of one of its clips, of the same name in another folder, belongs to it as well.</summary>
    public bool Has(Waveform clip)
    {
        foreach (var own in clips)
            if (own == clip || (own.Title.Length > 0 && own.Title.SequenceEqual(clip.Title))) return true;
        return false;
    }
}
