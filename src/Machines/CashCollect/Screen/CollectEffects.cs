using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lies over a held cash symbol. One that is newly held lights up, turns and sends a star to the total; the next respin waits for that.</summary>
public sealed class TopSymbolLockedEffectZuveRizudozaro : Component
{
    const float TurnSeconds = 1, Degrees = 720;

    /// <summary>Its clip turns the symbol and sends the star.</summary>
    public Animator anima;

    public SceneObject[] lights = [];

    SpinHold? hold;

    WinBoxHighlighter? highlighter;

    protected override void OnEnable()
    {
        highlighter ??= Object.GetAbove<WinBoxHighlighter>();
        var isFresh = highlighter is { locked: true, wasLocked: false };
        lights.SetActiveAll(isFresh);
        anima.Enabled = isFresh;

        if (isFresh && SlotMachine.Current.NextToken() == SpinType.RESPIN) SlotsEngine.Instance.HoldSpin(ref hold, "ZuveRizudozaro_RespinStar_Start");
    }

    protected override void OnDisable()
    {
        this.StopTweens();
        Turn(0);
        Release();
    }

    public void RotateSprite() => Tweens.Value(0f, Degrees, TurnSeconds, Turn).Ease(Ease.QuadOut).For(this);

    public void SendStar()
    {
        if (highlighter != null && Find.One<UIZuveRizudozaroRespin>() is { } panel) panel.SendStarFrom(new(highlighter.reelPosX, highlighter.reelPosY), Release);
        else Release();
    }

    void Turn(float degrees)
    {
        if (highlighter != null) highlighter.topSymbolSprite.sprite.Object.LocalRotation = new(0, degrees, 0);
    }

    void Release() => hold?.Dispose();
}

/// <summary>Flashes around the one cell that a full board still lacks.</summary>
public sealed class ZuveRizudozaroCollectLastSymbolFX : Component
{
    const int Flashes = 3;

    public SceneObject marker;

    int playTimers;

    public void MarkLastFreeCell(bool[,] held)
    {
        marker.SetActive(false);
        var free = from reel in Enumerable.Range(0, held.GetLength(0))
                   from row in Enumerable.Range(0, held.GetLength(1))
                   where !held[reel, row]
                   select new SymbolCoordinates(reel, row);
        if (free.ToList() is not [var last]) return;

        playTimers = Flashes;
        marker.StayOver(last.column, last.row);
        marker.SetActive(true);
    }

    public void OnAnimationComplete()
    {
        if (--playTimers <= 0) marker.SetActive(false);
    }
}

/// <summary>Stands in place of the control bar during the collect feature: the respins left, and the total that the stars fly to.</summary>
public sealed class UIZuveRizudozaroRespin : Component
{
    const float SecondsToStay = 1.5f, SecondsBetweenStars = 0.25f, SecondsToRead = 0.6f;

    /// <summary>Even from a full board no star takes longer.</summary>
    const float LongestFlights = 6;

    decimal collected;
    float nextStar;
    bool isDimmed;

    public SceneObject content;

    /// <summary>Has the clips "in" and "out".</summary>
    public Animator sliding;

    public Label RemainRespinNumLabel;
    public CountUpLabel countUpLabel;
    public CellFlights stars;

    /// <summary>Remembered, for stars still fly when the next machine has become the current one.</summary>
    ZuveRizudozaroSlotMachine machine;

    public void MoveIn()
    {
        content.SetActive(true);
        sliding.Play("in");
        collected = 0;
        countUpLabel.SetText(0, countFromValue: 0);
        ShowRespinsLeft();
    }

    /// <summary>No respin waits for the stars that fill the board, but the end of the feature does.</summary>
    public IEnumerator AwaitStars()
    {
        if (collected == machine.collectFeatureRunningTotal) yield break;
        var ends = Time.Now + LongestFlights;
        while (collected < machine.collectFeatureRunningTotal && Time.Now < ends) yield return null;
        yield return Wait.Seconds(SecondsToRead);
    }

    public void MoveOut()
    {
        collected = machine.collectFeatureRunningTotal;
        countUpLabel.SetText(collected);
        CallLater(nameof(SlideOut), SecondsToStay);
    }

    /// <summary>One star follows the other, and the total grows with each.</summary>
    public void SendStarFrom(SymbolCoordinates cell, Action onArrival)
    {
        var wait = Math.Max(0, nextStar - Time.Now);
        nextStar = Time.Now + wait + SecondsBetweenStars;
        StartRoutine(SendStar(cell, wait, onArrival));
    }

    IEnumerator SendStar(SymbolCoordinates cell, float wait, Action onArrival)
    {
        yield return Wait.Seconds(wait);
        SlotsSoundManager.PlaySound(SlotsSoundManager.GetMachineSound(MachineSoundNormalType.FlyStar), SoundCaps.Feature, false);
        stars.FlyOut(cell, countUpLabel.Object.Position, () =>
        {
            collected = Math.Min(machine.collectFeatureRunningTotal, collected + machine.collectedPrizes[cell.column, cell.row]);
            countUpLabel.SetText(collected);
            onArrival();
        });
    }

    public void Hide() => content.SetActive(false);

    protected override void OnCreate()
    {
        machine = (ZuveRizudozaroSlotMachine)SlotMachine.Current;
        NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_SpinEnded);
    }

    void OnSlotsEngine_SpinStarted()
    {
        ShowRespinsLeft();
        DimReels(SlotMachine.Current.spinType == SpinType.RESPIN);
    }

    /// <summary>Before anything else of the spin: what was held is about to lie on its reel again, and would be dark there for a moment.</summary>
    void DimReels(bool dim)
    {
        if (dim == isDimmed) return;
        isDimmed = dim;
        Find.One<ReelsDarkenerPanel>()?.DimAll(dim);
        if (!dim) ReelsManager.Instance?.BrightenSymbols();
    }

    void OnSlotsEngine_SpinEnded() => ShowRespinsLeft();

    void ShowRespinsLeft() => RemainRespinNumLabel.text = SlotMachine.Current.GetTokenCount(SpinType.RESPIN).ToString();

    void SlideOut() => sliding.Play("out");
}
