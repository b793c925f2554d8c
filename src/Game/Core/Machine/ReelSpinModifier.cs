namespace Brightwin;

public enum ReelSpinEffect { NONE = 0, LINE_ANTICIPATE = 1, JACKPOT = 2, FEATURE = 3 }

public enum ReelSpinEffectTiming { NONE = 0, WHEN_REACHED = 1, LINKED = 2, ON_SPIN = 3 }

/// <summary>How one reel is to spin on the screen: the anticipation of what it may bring.</summary>
public struct ReelSpinModifier
{
    public ReelSpinEffect effect;
    public ReelSpinEffectTiming effectTiming;

    /// <summary>Factor on the reel's spin time.</summary>
    public float timeMultiplier;

    /// <summary>The reel whose stop ends this reel's effect; the number of reels names none.</summary>
    public int stopAfterReel;

    /// <summary>Promised line wins, in play prices, from which the reel spins longer; 0 means never.</summary>
    public decimal lineWinThreshold1, lineWinThreshold2, lineWinThreshold3;

    public float lineWinMult1, lineWinMult2, lineWinMult3;
}
