namespace Brightwin;

/// <summary>What is heard while the reels turn, as they land, and when symbols flash.</summary>
public sealed class ReelsSound : Component
{
    /// <summary>Played in turn, one with each spin, where the machine has no sounds of its own.</summary>
    public List<Waveform?> spinLoopsSounds = [];

    public float spinLoopVolume = 0.7f;

    /// <summary>Loudness of reels and symbols as they land: two or three are heard at once, and a loss must not sound like a win.</summary>
    public float landingVolume = 0.6f;

    /// <summary>Seconds in which a spinning sound goes once the reels stand.</summary>
    public float spinLoopsfadeOutTime = 0.25f;

    /// <summary>By how much each reel stops higher than the one before it, and by how much no stop is like the last.</summary>
    const float HigherPerReel = 0.05f, VolumeVariation = 0.2f, PitchVariation = 0.02f;

    /// <summary>What is left of the rattle when no reel is waited for any more.</summary>
    const float LandedShare = 1 / 3f;

    AudioSource spinLoop;
    long announcedSince;
    int currentSpinLoopSoundIndex = -1;
    bool flashingSoundPlayed;

    /// <summary>How many reels land in the same moment. Together they are as loud as one.</summary>
    internal int StoppedTogether { get; set; } = 1;

    /// <summary>For whatever a machine plays as a symbol lands.</summary>
    public float LandingVolume => landingVolume / MathF.Sqrt(Math.Max(1, StoppedTogether));

    internal void LoadSpinLoops()
    {
        spinLoop = Object.GetOrAdd<AudioSource>();
        if (SlotsSoundManager.GetMachineSounds(MachineSoundNormalType.spinningSounds) is not { } its) return;
        spinLoopsSounds = [.. its];
        for (var i = 0; i < its.Count; i++)
            if (its[i] is null) D.LogClientError($"did not find soundSet[{i}]");
    }

    /// <summary>Answers the press, before the reels begin to move.</summary>
    internal void PlaySpinButtonSound()
    {
        if (SlotMachine.Current.spinType != SpinType.RESPIN) BeginAnnouncement();
        SlotsSoundManager.PlaySFX(MachineSoundNormalType.spinButtonSound);
    }

    /// <summary>What is heard from now on tells of the next spin: the player has asked for it, or the spin is over that has won it.</summary>
    internal void BeginAnnouncement() => announcedSince = World.Current.Frame;

    /// <summary>The first reel lands. A loss would sound like a win under what still tells of the spin before.</summary>
    internal void LeaveWordToReels() => SlotsSoundManager.FadeOlderSFX(announcedSince, SlotsSoundManager.FanfareFade);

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
        if (spinLoopsSounds.Count == 0) return;
        currentSpinLoopSoundIndex = (currentSpinLoopSoundIndex + 1) % spinLoopsSounds.Count;
        SlotsSoundManager.PlaySFX(spinLoop, spinLoopsSounds[currentSpinLoopSoundIndex], SlotsSoundManager.loopSpinningSounds, volume: spinLoopVolume);
    }

    /// <summary>The last reel has landed, and only bounces.</summary>
    internal void CalmSpinSound() => spinLoop.volume *= LandedShare;

    internal void EndSpinSound() => spinLoop.FadeOut(spinLoopsfadeOutTime);

    /// <summary>The knock of a reel that stops.</summary>
    internal void PlayStop(int reel)
    {
        var pitch = 1 + HigherPerReel * reel + Chance.Range(-PitchVariation, PitchVariation);
        var volume = LandingVolume * (1 + Chance.Range(-VolumeVariation, VolumeVariation));
        SlotsSoundManager.PlayCappedSFX(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.reelStopSound), SoundCaps.StopOf(reel), volume, pitch);
    }

    /// <summary>What a symbol says as it lands.</summary>
    public void PlayLanding(Waveform? sound, string cap) => SlotsSoundManager.PlayCappedSFX(sound, cap, LandingVolume, pitch: 1);

    /// <summary>Many symbols that flash together are heard once.</summary>
    public void PlaySymbolFlashingSound()
    {
        // they flash until the next spin, also under a window
        if (flashingSoundPlayed || AbstractWindowsManager.Instance is { IsEmpty: false }) return;
        flashingSoundPlayed = true;
        SlotsSoundManager.PlaySound(SlotsSoundManager.wins.flashingWinSound, SoundCaps.Feature, false);
        CallLater(nameof(ResetFlashingSymbolSound), 0.1f);
    }

    void ResetFlashingSymbolSound() => flashingSoundPlayed = false;
}
