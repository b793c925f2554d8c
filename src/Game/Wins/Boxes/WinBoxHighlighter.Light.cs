namespace Brightwin;

/// <summary>Outline, glow and colour of the box.</summary>
public sealed partial class WinBoxHighlighter
{
    const float OutlineSeconds = 0.4f, GlowDelay = 0.2f, GlowAlpha = 0.5f;

    static readonly Color preHighlightOfJackpot = new(1, 0.62f, 0.1f, 0.7f);
    static readonly Color preHighlightOfOthers = new(0.62f, 0.62f, 0.62f, 0.7f);

    /// <summary>The pay lines, from 1, and the other wins to which the cell belongs in this spin.</summary>
    readonly List<int> lineConnections = [];
    readonly List<int> LineReelWinIndex = [];

    /// <summary>The win whose amount the label shows; -1 for none.</summary>
    int nonLineReelWinIndex = -1;

    /// <summary>The colour of the win that the box shows.</summary>
    public Color color { get; internal set; }

    /// <summary>Whether the box goes dark while other wins have their turn.</summary>
    public bool CycleWithOthers { get; private set; } = true;

    public void ConnectLineToWinBox(int line) => lineConnections.Add(line);

    public void ConnectNonLineToWinBox(int index, bool cycleWithOthers)
    {
        if (!LineReelWinIndex.Contains(index)) LineReelWinIndex.Add(index);
        nonLineReelWinIndex = index;
        CycleWithOthers = cycleWithOthers;
    }

    public void ResetWinProps()
    {
        CycleWithOthers = true;
        nonLineReelWinIndex = -1;
        StopAllEffectTypes();
    }

    /// <summary>Lights the box around the symbol on top.</summary>
    /// <param name="isInitialHighlight">The win has just come up; otherwise it has its turn among others.</param>
    public void ActivateBoxHighlight(string item, bool isInitialHighlight, bool preHighlight)
    {
        var again = !isInitialHighlight && !preHighlight;
        var boxColor = !preHighlight ? Level.winLineColor
            : SlotMachine.IsJackpotSymbol(item) ? preHighlightOfJackpot
            : preHighlightOfOthers;

        highlightSprite.Object.SetActive(!IsLeftAway(Level.HideWinBoxHighlighter, Level.HideWinBoxHighlighterForSymbol));
        highlightSprite.Enabled = !Level.HideWinBoxHighlighterColor;
        LightGlow(boxColor, again, preHighlight);
        if (Boxes.showWinBoxes)
        {
            lineStencilMask?.SetActive(true);
            ColorOutline(boxColor, again, preHighlight);
        }
        else highlightSprite.color = Color.Clear;

        currentWinBoxFX?.SetColor(boxColor);
        if (Boxes.playWinParticles) PlayWinBoxParticleEffect(true);
        if (!isInitialHighlight) return;
        if (SymbolHighlightScaleAnimation.Settings.scaleOnWinOption) highlightPulse?.Play(true);
        if (Boxes.playWinParticles) PlayParticlesOf(item, preHighlight);
    }

    bool IsLeftAway(bool hides, string onlyFor) => hides && (onlyFor == "" || onlyFor == lastItem);

    void LightGlow(Color boxColor, bool again, bool preHighlight)
    {
        if (boxShadow == null) return;
        boxShadow.Object.SetActive(Boxes.showWinBoxShadow && !IsLeftAway(Level.HideWinBoxShadow, Level.HideWinBoxShadowForSymbol));
        if (!Boxes.showWinBoxShadow || boxShadowTweenColor == null) return;

        var start = again ? ColorOfCurrentWin : boxColor;
        var tween = boxShadowTweenColor;
        if (Boxes.colorWinBoxShadow)
        {
            tween.from = again ? start : Color.White;
            tween.to = preHighlight ? boxColor : start with { A = GlowAlpha };
        }
        else
        {
            tween.from = start;
            tween.to = preHighlight ? boxColor : originalBoxShadowColor;
        }
        tween.delay = again == Boxes.colorWinBoxShadow ? GlowDelay : 0;
        tween.Replay();
    }

    void ColorOutline(Color boxColor, bool again, bool preHighlight)
    {
        var ofTheWin = Boxes.showAllWinLinesOnWin || again ? ColorOfCurrentWin : Level.winLineColor;
        if (!Boxes.tweenHighlightColor) SetHighlightColor(ofTheWin);
        else if (preHighlight) highlightSprite.color = boxColor;
        else
        {
            highlightSprite.color = Color.White;
            TweenColor.Begin(highlightSprite.Object, OutlineSeconds, ofTheWin);
            color = ofTheWin;
        }
    }

    public void SetHighlightColor(Color to) => highlightSprite.color = color = to;

    Color ColorOfCurrentWin => ReelWinCycler.Instance is { ReelWinPropCount: > 0 } cycler ? WinToShow(cycler).highlightColor : color;

    // in one colour, what stays lit and what takes turns would seem to belong together
    ReelWinProperties WinToShow(ReelWinCycler cycler)
    {
        var current = cycler.currentCyclingWin;
        if (!CycleWithOthers) return cycler.GetReelWinPropertyByIndex(nonLineReelWinIndex) ?? current;
        return current.cyclWithOthers || nonLineReelWinIndex == cycler.currentCyclingIndex ? current : cycler.FirstInTurn ?? current;
    }

    /// <summary>What stays lit was in the colour of a line that crosses it, and would seem to belong to the next one in that colour.</summary>
    void ReturnToOwnWin()
    {
        if (LineReelWinIndex is not [.., var own] || LineReelWinIndex.Contains(nonLineReelWinIndex)) return;
        nonLineReelWinIndex = own;
        color = ColorOfCurrentWin;
        if (Boxes.showWinBoxes) TweenColor.Begin(highlightSprite.Object, OutlineSeconds, color);
        LightGlow(color, again: true, preHighlight: false);
        currentWinBoxFX?.SetColor(color);
        ShowValueOfWin();
    }

    /// <summary>Follows the wins as they take turns: lights up for one of its own and goes dark for the others.</summary>
    public void UpdateColors()
    {
        if (!showing) return;
        var cycler = ReelWinCycler.Instance!;
        var win = cycler.currentCyclingWin;

        if (!LineReelWinIndex.Contains(cycler.currentCyclingIndex) && !lineConnections.Contains(win.lineNumber))
        {
            if (!CycleWithOthers && !stayActive)
            {
                ReturnToOwnWin();
                return;
            }
            StopAllEffectTypes();
            PlayWinBoxParticleEffect(false);
            DisableTopSymbol(false);
            HideLabel();
            return;
        }

        nonLineReelWinIndex = cycler.currentCyclingIndex;
        color = win.highlightColor;
        ActivateTopSymbol(lastItem, setSprite: false, playStartEffect: false, playAnimationEffect: false, preHighlight: false);
        ActivateBoxHighlight(lastItem, false, false);
        if (SymbolHighlightScaleAnimation.Settings.scaleWhileCyclingOption) highlightPulse?.Play(false);

        if (win.isDisplayValueEmpty) HideLabel();
        else
        {
            SetValue(win);
            ShowLabelAfter(ReelsManager.Instance?.currentmachineReelsHandler.WinLabelDelay ?? 0);
        }
    }
}
