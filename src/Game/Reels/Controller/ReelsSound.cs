using System.Collections;

namespace Brightwin;

/// <summary>What is heard while the reels turn and symbols flash.</summary>
public sealed class ReelsSound : Component
{
    /// <summary>Played in turn, one with each spin, where the machine has no sounds of its own.</summary>
    public List<Waveform?> spinLoopsSounds = [];

    public float spinLoopVolume = 1;

    /// <summary>Seconds in which a spinning sound goes once the reels stand.</summary>
    public float spinLoopsfadeOutTime = 0.25f;

    AudioSource spinLoop;
    Routine? spinLoopFade;
    int currentSpinLoopSoundIndex = -1;
    bool flashingSoundPlayed;

    internal void LoadSpinLoops()
    {
        spinLoop = Object.GetOrAdd<AudioSource>();
        if (SlotsSoundManager.GetMachineSounds(MachineSoundNormalType.spinningSounds) is not { } its) return;
        spinLoopsSounds = [.. its];
        for (var i = 0; i < its.Count; i++)
            if (its[i] is null) D.LogClientError($"did not find soundSet[{i}]");
    }

    /// <summary>Answers the press, before the reels begin to move.</summary>
    internal void PlaySpinButtonSound() => SlotsSoundManager.PlaySFX(MachineSoundNormalType.spinButtonSound);

    internal void PlaySpinSound(bool isFreeSpin)
    {
        if (!PlayInsteadOfLoop(isFreeSpin)) PlayNextLoop();
    }

    static bool PlayInsteadOfLoop(bool isFreeSpin)
    {
        if (SlotMachine.Current.nudging)
        {
            SlotsSoundManager.PlaySound(SlotsSoundManager.reels.nudge, SoundCaps.Feature, false);
            return true;
        }

        if (SlotMachine.Current.spinType == SpinType.RESPIN) return SlotsSoundManager.GetMachineSound(MachineSoundNormalType.spinButtonSound) is not null;

        return isFreeSpin && SlotsSoundManager.GetCurrentSong() is not null;
    }

    void PlayNextLoop()
    {
        spinLoopFade?.Stop();
        spinLoopFade = null;
        if (spinLoopsSounds.Count == 0) return;
        currentSpinLoopSoundIndex = (currentSpinLoopSoundIndex + 1) % spinLoopsSounds.Count;
        SlotsSoundManager.PlaySFX(spinLoop, spinLoopsSounds[currentSpinLoopSoundIndex], SlotsSoundManager.loopSpinningSounds, volume: spinLoopVolume);
    }

    void StopSpinSound()
    {
        spinLoop.Stop();
        spinLoopFade = null;
    }

    internal void EndSpinSound()
    {
        if (spinLoop.IsPlaying) spinLoopFade ??= StartRoutine(FadeOutReelSound());
    }

    IEnumerator FadeOutReelSound()
    {
        var from = spinLoop.volume;

        for (var elapsed = 0f; elapsed < spinLoopsfadeOutTime; elapsed += Time.Delta)
        {
            spinLoop.volume = from * (1 - elapsed / spinLoopsfadeOutTime);
            yield return null;
        }

        StopSpinSound();
    }

    /// <summary>Many symbols that flash together are heard once.</summary>
    public void PlaySymbolFlashingSound()
    {
        if (flashingSoundPlayed) return;
        flashingSoundPlayed = true;
        SlotsSoundManager.PlaySound(SlotsSoundManager.wins.flashingWinSound, SoundCaps.Feature, false);
        CallLater(nameof(ResetFlashingSymbolSound), 0.1f);
    }

    void ResetFlashingSymbolSound() => flashingSoundPlayed = false;
}
