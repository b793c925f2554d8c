namespace Brightwin;

/// <summary>Offers a drink after many spins, lets it take some minutes of play, and then opens the wheel.</summary>
public sealed class CompsGameBtn : Component
{
    const float OfferSeconds = 12, BubbleSeconds = 4.5f;

    public enum Face { Hidden, Offer, NotReady, Ready }

    /// <summary>Holds the faces; it is away during free spins.</summary>
    public SceneObject Holder;

    public SceneObject CompsNeedADrink, CompsNotReady, CompsReady, TextBubble, TimerPaused;
    public CountdownTimerLabel timer;

    float offerSeconds, idleSeconds;
    bool isSpinning;

    /// <summary>The offer waits until the spin's win has been told, and free time is over.</summary>
    bool offerIsDue;

    public Face face { get; private set; }

    public bool showingCompsBtn => Holder.Active && (face != Face.Hidden || offerIsDue);

    static CompsManager Comps => CompsManager.Instance!;

    /// <summary>A visit is over: the spins are counted again, unless the wheel has more for the player, or a drink is still on its way to him.</summary>
    public void StartHiddenTimer()
    {
        if (face == Face.NotReady) return;
        Show(Comps.IsWheelAvailable ? Face.Ready : Face.Hidden);
        if (face == Face.Hidden) CompsManager.LogSpinsLeft(Comps.SpinsToOffer);
    }

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, News.OnSlotsEngine_SpinStarted, News.OnSlotsEngine_SpinEnded, News.OnFreeSpinsStart, News.OnFreeSpinsEnd);
        if (CompsManager.Instance is not { } comps) return;
        comps.gameBtn = this;
        // what was won or bought is served even when comps have been switched off
        if (!CompsManager.MachineHasRoom) return;
        comps.currentState.DrinkIsReady = false;
        comps.PayLeftovers();
        StartHiddenTimer();
    }

    protected override void OnUpdate()
    {
        if (offerIsDue && !SlotsEngine.IsSpinFree && SlideOuts.MayCome(null)) Offer();
        if (face == Face.Offer && Holder.Active) RunOffer();
        else if (face == Face.NotReady) RunCountdown();
    }

    void Offer()
    {
        (offerIsDue, offerSeconds) = (false, OfferSeconds);
        if (face == Face.Hidden) Show(Face.Offer);
    }

    /// <summary>It lapses only in sight: what a window covers can't be taken. Under auto-spin it can, also while a win is told.</summary>
    void RunOffer()
    {
        if (AbstractWindowsManager.CoversScene) return;
        offerSeconds -= Time.Delta;
        if (offerSeconds > 0) return;
        Comps.currentState.ResetHiddenSpinCounter();
        StartHiddenTimer();
    }

    /// <summary>The drink comes nearer only while the player plays.</summary>
    void RunCountdown()
    {
        idleSeconds = isSpinning ? 0 : idleSeconds + Time.Delta;
        Pause(idleSeconds >= Comps.currentState.Rules.drinkCountdownIdleTimer && !isSpinning);
        if (timer.GetTimeLeft() < 0) return;
        Comps.currentState.DrinkIsReady = true;
        Show(Face.Ready);
    }

    void Pause(bool isPaused)
    {
        if (TimerPaused.ActiveSelf == isPaused) return;
        TimerPaused.SetActive(isPaused);
        timer.Object.SetActive(!isPaused);
        if (isPaused) timer.PauseTimer();
        else timer.ResumeTimer();
    }

    void Show(Face next)
    {
        face = next;
        CompsNeedADrink.SetActive(face == Face.Offer);
        CompsNotReady.SetActive(face == Face.NotReady);
        CompsReady.SetActive(face == Face.Ready);
        HideBubble();
        if (face != Face.Hidden) DoubleUpOffer.Hide();
    }

    void OnSlotsEngine_SpinStarted() => isSpinning = true;

    void OnSlotsEngine_SpinEnded()
    {
        isSpinning = false;
        if (face == Face.Hidden && Holder.Active && CompsManager.Instance is { IsAvailable: true } comps) offerIsDue |= comps.CountSpin();
    }

    void OnFreeSpinsStart() => Holder.SetActive(false);

    void OnFreeSpinsEnd() => Holder.SetActive(true);

    void TakeOffer()
    {
        Show(Face.NotReady);
        idleSeconds = 0;
        Pause(false);
        timer.SetTime(-MathF.Ceiling(Comps.GetTimeUntilNextSpin()));
    }

    void ShowBubble()
    {
        // further taps don't keep the countdown out of sight
        if (TextBubble.ActiveSelf) return;
        TextBubble.SetActive(true);
        CancelCalls(nameof(HideBubble));
        CallLater(nameof(HideBubble), BubbleSeconds);
    }

    void HideBubble() => TextBubble.SetActive(false);

    void OpenWheel() => CompsManager.ShowPopup<CompsWheelPopup>();
}
