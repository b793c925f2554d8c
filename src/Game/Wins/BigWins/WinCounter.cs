using System.Collections;

namespace Brightwin;

/// <summary>Counts a win up at an even pace, with coins ringing, and ends with a fanfare.</summary>
sealed class WinCounter(Label label)
{
    Voice? countUpSound;

    public IEnumerator CountUp(decimal target, float seconds, Waveform? sound)
    {
        Silence();
        countUpSound = SlotsSoundManager.PlaySFX(sound, looping: true);
        var rate = target / (decimal)seconds;
        for (var value = 0m; value < target; value += rate * (decimal)Time.Delta)
        {
            label.ShowAmount(value);
            yield return null;
        }
    }

    /// <summary>Ends the count without a fanfare, where other music plays to its end.</summary>
    public void Show(decimal value)
    {
        Silence();
        label.ShowAmount(value);
    }

    public void Finish(decimal value)
    {
        Show(value);
        // without a sound for the count the fanfare has opened the show
        if (SlotsSoundManager.wins.bigWinCountUp is not null) SlotsSoundManager.PlaySound(SlotsSoundManager.wins.bigWinSound, SoundCaps.Win);
    }

    public void Silence() => countUpSound?.Stop();
}
