namespace Brightwin;

/// <summary>Moves and shines in a lit box.</summary>
public sealed class WinBoxAnimatedEffect : Component
{
    const string TintProperty = "_TintColor";
    const float SecondsPerReel = 0.2f;

    /// <summary>Takes the colour of the box.</summary>
    public bool colorize;

    /// <summary>Makes that colour a little paler and brighter.</summary>
    public bool brightenColor = true;

    /// <summary>Multiplies its brightness.</summary>
    public bool adjustBrightness;
    public float brightnessMult = 1;

    /// <summary>Starts over reel by reel.</summary>
    public bool playStaggered;

    Renderer? renderer;
    Animation? animation;
    List<WinBoxAnimatedEffectChild> childrenEffects = [];
    WinBoxHighlighter? winBoxHighlighter;
    int reelNumber;

    /// <summary>The look that it belongs to.</summary>
    public WinBoxFXDefinition? winBoxFxDefinition { get; private set; }

    protected override void OnCreate()
    {
        renderer = Get<Renderer>();
        animation = Get<Animation>();
        childrenEffects = Object.GetAllBelow<WinBoxAnimatedEffectChild>(withInactive: true);
        foreach (var child in childrenEffects) child.Init(this);
    }

    public void SetReel(WinBoxFXDefinition definition, WinBoxHighlighter box, int reel) =>
        (winBoxFxDefinition, winBoxHighlighter, reelNumber) = (definition, box, reel);

    /// <summary>The box lights up in a colour.</summary>
    public void SetColor(Color color)
    {
        if (colorize && renderer != null) Tint(renderer, color);
        if (animation != null)
        {
            animation.Rewind();
            if (playStaggered)
            {
                animation.Stop();
                CancelCalls(nameof(Play));
                CallLater(nameof(Play), reelNumber * SecondsPerReel);
            }
        }
        foreach (var child in childrenEffects) child.OnReset();
    }

    void Tint(Renderer on, Color color)
    {
        if (brightenColor) color = HSBColor.ChangeHSB(color, 0, 0.8f, 1.2f);
        if (adjustBrightness) color = HSBColor.ChangeHSB(color, 0, 1, brightnessMult);
        if (on is Widget widget) widget.color = color;
        else on.SharedMaterial?.SetColor(TintProperty, color);
    }

    public void Play() => animation?.Play();

    public Color GetColor() => HasBox ? winBoxHighlighter!.color : Color.White;

    /// <summary>The symbol in the box.</summary>
    public string GetSymbol() => HasBox ? SlotMachine.Current.GetSymbol(winBoxHighlighter!.reelPosX, winBoxHighlighter.reelPosY) : "";

    bool HasBox
    {
        get
        {
            if (winBoxHighlighter == null) Log.Error("no winbox highlighter!?");
            return winBoxHighlighter != null;
        }
    }
}
