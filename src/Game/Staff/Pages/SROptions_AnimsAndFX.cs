/*
 * Lets staff tune the look of wins, symbols and reels while the game runs. The rows write straight
 * into the live objects, Boxes, Cycler and Renders, or into static settings that need no machine.
 * The live objects are looked up at each use and may be null; a read then gives false, 0 or a
 * default, and a write is dropped. Only the number of the test preset is kept in the page. Where a
 * changed value has to be taken up by the symbol renders, the setter calls them after it has
 * stored the value.
 */
using static Brightwin.SymbolHighlightScaleAnimation;

namespace Brightwin;

/// <summary>Tunes how wins and anticipation look. Away from a machine the rows of its objects show nothing and change nothing.</summary>
public sealed class SROptions_AnimsAndFX : BrightwinSROptionsParent<SROptions_AnimsAndFX>
{
    const string Box = "WinBoxFX", Symbol = "SymbolFX", Reel = "Reel FX";

    int _winBoxFXNumber;

    public override string Title => "Anims & FX";
    public override string BackTitle => "← Back";

    static WinBoxes? Boxes => WinBoxes.Instance;
    static ReelWinCycler? Cycler => ReelWinCycler.Instance;
    static SymbolFXRenderManager? Renders => SymbolFXRenderManager.Instance;

    /// <summary>Stays as it was chosen; a number beyond the last preset shows that one.</summary>
    [Option(Box, "Test Preset", Min = 0)]
    public int WinBoxFXNumber
    {
        get => _winBoxFXNumber;
        set
        {
            // Stored before the check, so the number is kept even when there are no boxes or
            // presets to show it on.
            _winBoxFXNumber = value;
            // Goes on only with boxes whose list holds at least one preset, so presets.Count - 1
            // below is a real index.
            if (Boxes is not { winBoxFXDebug.allWinBoxFXDefinitions: { Count: > 0 } presets } boxes) return;
            boxes.SetWinBoxFX(value);
            // With five presets, 3 is told as "3 of 4". For 7 the boxes still get the number, but
            // no name is told, since presets[7] would throw.
            if (value < presets.Count) Tell($"Win Box Effect: <b>{presets[value].name}</b> ({value} of {presets.Count - 1})");
        }
    }

    /// <summary>
    /// The pattern is false for missing boxes as well as for a false field, and the conditional
    /// assignment skips missing boxes. The other switches of the boxes follow the same form.
    /// </summary>
    [Option(Box, "Win Box Particles")] public bool PlayWinParticles { get => Boxes is { playWinParticles: true }; set => Boxes?.playWinParticles = value; }
    [Option(Box, "Win Box Outline")] public bool ShowWinBoxes { get => Boxes is { showWinBoxes: true }; set => Boxes?.showWinBoxes = value; }
    [Option(Box, "Win Box Color Animate")] public bool AnimateWinBoxColor { get => Boxes is { tweenHighlightColor: true }; set => Boxes?.tweenHighlightColor = value; }

    [Option(Box, "Use Custom Line Color")]
    public bool UseCustomLineColor { get => Boxes is { useCustomWinLineColorFromMachine: true }; set => Boxes?.useCustomWinLineColorFromMachine = value; }

    [Option(Box, "Win Box Shadow")] public bool ShowWinBoxShadow { get => Boxes is { showWinBoxShadow: true }; set => Boxes?.showWinBoxShadow = value; }
    [Option(Box, "Line Color Shadow")] public bool ColorWinBoxShadow { get => Boxes is { colorWinBoxShadow: true }; set => Boxes?.colorWinBoxShadow = value; }

    [Option(Box, "Win Results Speed", Min = 0.5, Max = 2, Step = 0.1)]
    public float WinResultsSpeed
    {
        // Without a machine this gives 0, which lies below the row's Min of 0.5 and so can't be
        // mistaken for a chosen speed.
        get => Cycler?.initialResultsSpeed ?? 0;
        set
        {
            Cycler?.initialResultsSpeed = value;
            // Called after the new speed is stored, so that the renders find it when they respond.
            Renders?.OnAnimationSpeedChanged();
        }
    }

    [Option(Box, "Line Cycle Speed", Min = 0.5, Max = 2, Step = 0.1)]
    public float WinCycleSpeed { get => Cycler?.cycleSpeed ?? 0; set => Cycler?.cycleSpeed = value; }

    [Option(Box, "Non-Win Darken Strength", Min = 0, Max = 1, Step = 0.05)]
    public float UnhighlightedDarkenStrength { get => Boxes?.unhighlightedDarkenStrength ?? 0; set => Boxes?.unhighlightedDarkenStrength = value; }

    [Option(Box, "Show All Win Lines On Win")]
    public bool ShowAllWinLinesOnWin { get => Boxes is { showAllWinLinesOnWin: true }; set => Boxes?.showAllWinLinesOnWin = value; }

    [Option(Box, "Highlight Scale Animation")]
    public HighlightStyle HighlightStyle { get => Settings.highlightStyleOption; set => Settings.highlightStyleOption = value; }

    /// <summary>
    /// One row drives two settings: the setter gives the win burst and the line cycle the same
    /// scale, while the getter shows the burst's. If the two differed before, the first change
    /// makes them equal. Highlight Scale Duration does the same for the durations.
    /// </summary>
    [Option(Box, "Highlight Scale Up", Min = 0, Max = 0.3, Step = 0.01)]
    public float HighlightScale { get => Settings.winBurstScale; set => Settings.winBurstScale = Settings.lineCycleScale = value; }

    [Option(Box, "Highlight Scale Duration", Min = 0, Max = 1.5, Step = 0.05)]
    public float HighlightDuration { get => Settings.winBurstDuration; set => Settings.winBurstDuration = Settings.lineCycleDuration = value; }

    [Option(Box, "Highlight Scale for Win Cycling")]
    public bool HighlightScaleWhileCycling { get => Settings.scaleWhileCyclingOption; set => Settings.scaleWhileCyclingOption = value; }

    [Option(Symbol, "Enabled")]
    public bool SymbolFXIsEnabled
    {
        get => SymbolFXRenderManager.isEnabled;
        set
        {
            SymbolFXRenderManager.isEnabled = value;
            // The displays are taken down only on switching off, but the render textures in both
            // directions, so switching on doesn't carry on with textures from before.
            if (!value) Renders?.DisableAllSymbolFXDisplays();
            Renders?.DisableAllRenderToTextures();
        }
    }

    /// <summary>
    /// Resolution and bit depth are set by one call, so each of the two rows passes the other's
    /// present value along. Without renders the arguments aren't evaluated either, so
    /// Renders.renderBitDepth can't fail on null there.
    /// </summary>
    [Option(Symbol, "Render Resolution", Min = 64, Max = 512, Step = 64)]
    public int SymbolFXRenderResolution { get => Renders?.renderResolution ?? 0; set => Renders?.SetRenderResolution(value, Renders.renderBitDepth); }

    [Option(Symbol, "Render Bit Depth")]
    public SymbolFXRenderManager.BitDepth SymbolFXRenderBitDepth { get => Renders?.renderBitDepth ?? default; set => Renders?.SetRenderResolution(Renders.renderResolution, value); }

    /// <summary>
    /// Renders is looked up anew whenever the HUD calls the function, so the text can turn to No
    /// Machine when the machine is left.
    /// </summary>
    [Option(Symbol, "SymbolFX Info HUD")] public void SymbolFXInfo() => ShowHUD("SymbolFX Info HUD", () => Renders?.GetRenderInfo() ?? "No Machine");

    [Option(Reel, "Old Anticipation ReelFX")] public bool UseOldReelFX { get => ReelsManager.UseOldReelFX; set => ReelsManager.UseOldReelFX = value; }
    [Option(Reel, "Always Anticipate")] public bool ReelsFXAlwaysAnticipate { get => SlotsEngine.alwaysAnticipate; set => SlotsEngine.alwaysAnticipate = value; }

    [Option(Reel, "Anticipation Selector", Min = -1, Max = 14)]
    public int ReelsFXAnticipationOverride { get => ReelFXRoot.reelFXAnticipationDebugOverride; set => ReelFXRoot.reelFXAnticipationDebugOverride = value; }

    [Option(Reel, "Next Anticipation")] public void NextAnticipation() => ReelFXRoot.SetNextAnticipationOverride();
}
