/*
 * Names the sounds that MachineSoundSet looks up: GetClip finds single ones, GetClips finds lists,
 * and each gives null for the other's.
 */
namespace Brightwin;

/// <summary>The sounds that every machine may have of its own.</summary>
public enum MachineSoundNormalType
{
    spinningSounds = 0,
    backgroundMusic = 1,
    freeSpinsMusic = 2,
    bonusAppearMusic = 3,
    spinButtonSound = 4,
    wildSoundOverride = 5,
    expandingWildOverride = 6,
    /// <summary>
    /// A list, like bonusSoundOverride and spinningSounds.
    /// </summary>
    scatterSoundOverride = 7,
    bonusSoundOverride = 8,
    betLockedWarm = 9,
    betLockedFire = 10,
    betUnlocked = 11,
    respin = 12,
    specialFeatureWin = 13,
    symbolLocked = 14,
    freeSpinsStartSound = 15,
    freespinsStart = 16,
    reelStopSound = 17,
    bgMusicMinigame1 = 18,
    bgMusicMinigame2 = 19,
    customWinSound = 20,
    customWinSound2 = 21,
    customWheelTrigger = 22,
    FlyStar = 23,
    pickerClick = 24,
    /// <summary>
    /// A value added here needs an arm in one of those lookups, or both give null.
    /// </summary>
    trainComing = 25,
}
