using System.Collections;

namespace Brightwin;

/// <summary>
/// Fills a bank of sounds from a folder in which the sounds are called like the bank's fields, and those of a list have
/// numbers from 0. What a content file has set by itself stays.
/// </summary>
static class SoundFolder
{
    // a source may have a sound for every name
    const int LongestList = 16;

    public static void Fill(object bank, string folder)
    {
        foreach (var slot in Shape.Of(bank.GetType()).Slots.Values)
        {
            if (slot.Type == typeof(SlotsSounds.SoundSequence)) FillSequence((SlotsSounds.SoundSequence)slot.Get(bank)!, $"{folder}/{slot.Name}");
            else if (slot.Item == typeof(Waveform)) FillSlot(bank, slot, $"{folder}/{slot.Name}");
        }
    }

    static void FillSequence(SlotsSounds.SoundSequence sequence, string path)
    {
        if (sequence.sounds.Count == 0) sequence.sounds = Numbered(path);
    }

    static void FillSlot(object bank, Slot slot, string path)
    {
        var present = slot.Get(bank);
        if (!slot.IsList)
        {
            if (present is null) slot.Set(bank, Resources.Load<Waveform>(path));
            return;
        }
        if (present is IEnumerable clips && clips.OfType<Waveform>().Any()) return;
        // a list that may be missing stays so: an empty one would silence what it replaces
        var found = Numbered(path);
        if (found.Count > 0 || slot.Required) slot.Set(bank, found);
    }

    static List<Waveform> Numbered(string path)
    {
        var found = new List<Waveform>();
        while (found.Count < LongestList && Resources.Load<Waveform>(path + found.Count) is { } clip) found.Add(clip);
        return found;
    }
}
