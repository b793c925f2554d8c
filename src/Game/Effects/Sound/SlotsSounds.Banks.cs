using System.Collections;

namespace Brightwin;

/// <summary>The sounds by the place where they are heard.</summary>
public sealed partial class SlotsSounds
{
    public sealed class SoundEffectsRewards
    {
        public Waveform? getStar, getWild, getCoupon, getKey, freeSpinsStartSound, multiplierChange, cashBack;
        public Waveform? levelUp, levelUpVIP, powerupChargeSpin, powerupChargeEarned, stairwayStartSound;

        /// <summary>The game's own sound while a machine's takes its place; so with all that are called original.</summary>
        public Waveform? getWildOriginal { get; set; }
    }

    public sealed class SoundEffectsWins
    {
        public List<Waveform> tinyWinSound = [], smallWinSound = [], midWinSound = [], bigWinSound = [];
        public Waveform? bigWinCountUp, doubleUpWinSound;
        public List<Waveform> bigWinSmallSound = [], bigWinMediumSound = [];
        public Waveform? flashingWinSound, collectWinSound;
    }

    public sealed class SoundEffectsReels
    {
        /// <summary>These climb from reel to reel with the scatters and bonus symbols of a spin.</summary>
        public SoundSequence scatterStop = new(), bonusStop = new();

        /// <summary>These climb with any reel, with stairs of symbols, and with symbols that tumble.</summary>
        public SoundSequence stop = new(), stairwayStop = new(), tumbleStop = new();

        public Waveform? nudge, stackStreak, expandingWild, movingExpandingWild, powerSpinBackgroundLoop;

        public Waveform? expandingWildOriginal { get; set; }

        /// <summary>Ends the tension; without a loop it is the tension itself.</summary>
        public Waveform? spinLongerAnticipation;

        /// <summary>Holds the tension while a reel spins longer.</summary>
        public Waveform? spinLongerAnticipationLoop;

        public List<Waveform> grendeSymbolSounds = [];
        public Waveform? explosionSound, vudezEviziSpecialSymbolSound;

        const float Semitone = 1.0595f, SecondsPerSemitone = 1.5f;

        /// <summary>What has landed is heard first.</summary>
        const float TensionDelay = 0.3f;

        Voice? spinLongerLoop;

        /// <summary>Begins the tension, or raises it with each further reel.</summary>
        public void PlaySpinLongerLoop()
        {
            if (spinLongerAnticipationLoop is null)
            {
                SlotsSoundManager.PlaySFX(spinLongerAnticipation);
                return;
            }
            // several reels may begin it together
            if (spinLongerLoop is { IsPlaying: true, Delay: > 0 }) return;
            if (spinLongerLoop is { IsPlaying: true }) spinLongerLoop.Pitch *= Semitone;
            else if ((spinLongerLoop = SlotsSoundManager.PlaySFX(spinLongerAnticipationLoop, looping: true, delay: TensionDelay)) is { } begun)
                SlotsSoundManager.Instance?.StartRoutine(Climb(begun));
        }

        /// <summary>The longer a reel is waited for, the higher.</summary>
        static IEnumerator Climb(Voice tension)
        {
            yield return Wait.Seconds(SecondsPerSemitone);
            while (tension.IsPlaying)
            {
                tension.Pitch *= Semitone;
                yield return Wait.Seconds(SecondsPerSemitone);
            }
        }

        public void StopSpinLongerLoop()
        {
            var tension = spinLongerLoop;
            spinLongerLoop = null;
            // it has gone with a machine that was left in the middle of a spin
            if (tension is not { IsPlaying: true }) return;
            tension.Stop();
            // the player may stop the reels before it is heard
            if (tension.Delay <= 0) SlotsSoundManager.PlaySFX(spinLongerAnticipation);
        }
    }

    public sealed class SoundEffectsUIControls
    {
        public Waveform? autoSpinStart, autoSpinStop, betRaised, betLowered;
        public Waveform? betLockedWarm, betLockedFire, betUnlocked;

        public Waveform? betLockedWarmOriginal { get; set; }

        public Waveform? betLockedFireOriginal { get; set; }

        public Waveform? betUnlockedOriginal { get; set; }
    }

    public sealed class SoundEffectsUIGeneral
    {
        public Waveform? popupOpen, popupClose, buttonClick, buttonBackClick;
    }
}
