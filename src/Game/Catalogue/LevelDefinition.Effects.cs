using System.Numerics;

namespace Brightwin;

/// <summary>What the machine makes of the effects that all machines have. Effects/README.md says what each does.</summary>
public sealed partial class LevelDefinition
{
    /// <summary>Its own explosion of a symbol, and its own door, which carries an animator.</summary>
    public Template? DynamiteReelsEffect, AnimatedReelSymbol;

    /// <summary>Its own black hole, and its own meteor, which can fly.</summary>
    public Template? rozuBlackHoleEffect, rozuMeteorEffect;

    /// <summary>Symbols that cheer while they win. A file SymbolFX/LEVEL-CODE gives one a scene of its own.</summary>
    public string[] animatedSymbols = [];

    /// <summary>Whether special symbols flash and twinkle on the reels, and whether they do without their glow.</summary>
    public bool specialSymbolFX = true, disableSpecialSymbolFXGlow;

    /// <summary>Whether a held reel gets a frame and a padlock.</summary>
    public bool showsReelLock = true;

    /// <summary>Where reels are covered: lets the picture on the last cover face the others.</summary>
    public bool mirrorsLastCover;

    /// <summary>Gives those covers a size and a place of their own.</summary>
    public bool isCustomCatapult;
    public float catapultSymbolScale = 1;
    public Vector3 catapultPanelPosition;

    /// <summary>Lets the leaves on them turn by so many degrees as they are brushed aside.</summary>
    public bool isCustomCatapultRotate;
    public Vector3 catapultLeafRotationFrom = new(0, 0, 64), catapultLeafRotationTo;

    /// <summary>Width and height of a leaf.</summary>
    public Vector3 catapultLeafTransform = new(230, 230, 0);

    /// <summary>Lets the flaming border be magic in the machine's colour.</summary>
    public bool burnsWithMagic;

    /// <summary>Whether a hot streak sets the background on fire, and whether sparks fly in it.</summary>
    public bool useBackgroundEffects, useBGffects = true;

    /// <summary>What else moves on each of its tall wilds.</summary>
    public Template[] machineSpecificFX = [];

    /// <summary>Further colours, which templates take with a <see cref="MachineTint"/>.</summary>
    public Color[] colorScheme = [];
}
