namespace Brightwin;

/// <summary>One look of the boxes around wins.</summary>
public sealed class WinBoxFXDefinition
{
    /// <summary>What lies under a winning symbol: nothing, a glow in the colour of the win, or a shadow.</summary>
    public enum WinBoxUnderlayStlye { None, ColorGlow, Shadow }

    /// <summary>What the log calls it.</summary>
    public string name = "";

    /// <summary>The effect that is laid into every box.</summary>
    public Template<WinBoxAnimatedEffect>? prefab;

    public bool winBoxColorAnimate = true;
    public bool useWinBoxParticles;
    public bool visibleBoxOutline = true;
    public WinBoxUnderlayStlye underlay = WinBoxUnderlayStlye.ColorGlow;

    /// <summary>How boxes grow when their win comes up, and whenever it has its turn among others.</summary>
    public bool highlightScaleOnWin;
    public float winBurstScale = 0.1f;
    public float winBurstDuration = 0.2f;
    public bool highlightScaleOnCycling;
    public float lineCycleScale = 0.1f;
    public float lineCycleScaleDuration = 0.2f;

    /// <summary>Seconds that each reel is later than the one before it.</summary>
    public float staggerAnimDelay;

    /// <summary>How far a growing box moves away from the middle of the board.</summary>
    public float popoutEffectMultiplier = 24;

    /// <summary>Gives all boxes this look.</summary>
    public void Apply()
    {
        if (WinBoxes.Instance is { } boxes)
        {
            boxes.playWinParticles = useWinBoxParticles;
            boxes.tweenHighlightColor = winBoxColorAnimate;
            boxes.useCustomWinLineColorFromMachine = false;
            boxes.showWinBoxes = visibleBoxOutline;
            boxes.showWinBoxShadow = underlay is WinBoxUnderlayStlye.ColorGlow or WinBoxUnderlayStlye.Shadow;
            boxes.colorWinBoxShadow = underlay == WinBoxUnderlayStlye.ColorGlow;
        }

        var pulse = SymbolHighlightScaleAnimation.Settings;
        (pulse.scaleOnWinOption, pulse.winBurstScale, pulse.winBurstDuration) = (highlightScaleOnWin, winBurstScale, winBurstDuration);
        (pulse.scaleWhileCyclingOption, pulse.lineCycleScale, pulse.lineCycleDuration) = (highlightScaleOnCycling, lineCycleScale, lineCycleScaleDuration);
        pulse.staggerAnimDelay = staggerAnimDelay;
    }
}

/// <summary>The looks between which the staff can switch.</summary>
public sealed class WinBoxFXDefinitionDebug
{
    public List<WinBoxFXDefinition> allWinBoxFXDefinitions = [];

    public int numberOfWinBoxFX => allWinBoxFXDefinitions.Count;

    /// <summary>Number of a look; one that is missing joins the list.</summary>
    public int GetIndex(WinBoxFXDefinition definition)
    {
        if (!allWinBoxFXDefinitions.Contains(definition)) allWinBoxFXDefinitions.Add(definition);
        return allWinBoxFXDefinitions.IndexOf(definition);
    }
}
