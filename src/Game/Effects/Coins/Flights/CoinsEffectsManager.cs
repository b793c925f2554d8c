using System.Collections;

namespace Brightwin;

/// <summary>
/// Coins that burst from a point and fly to the bank, a balance display that slides in over every screen and counts up.
/// To see it count, show the bank first, then pay, then play the effect.
/// </summary>
public sealed class CoinsEffectsManager : MonoSingleton<CoinsEffectsManager>
{
    public const float UsualSpeed = 2.5f;

    const float SecondsForBank = 0.5f, SecondsToBank = 1.2f, SecondsOfFlight = 2;

    public Camera selfCamera;
    public ParticleAttraction effect;
    public CurrencyStatView StatView;

    /// <summary>Brings the bank in when played forward.</summary>
    public TweenPosition bankPosGo;

    public SceneObject defaultEndPos;

    SceneObject? coinStartTransform;
    int flights, timesShown;

    /// <summary>True while the bank is fully in view.</summary>
    public bool isBankDown { get; private set; }

    /// <summary>How long the balance would stand still if coins set out now: until the bank is there.</summary>
    public float SecondsBeforeCount => isBankDown ? 0 : SecondsForBank;

    bool IsBankComing => bankPosGo.Running && bankPosGo.IsForward;

    /// <summary>True from the start of a flight until the last one is over.</summary>
    public bool coinEffectsStart => flights > 0;

    /// <summary>Plays one flight from an object of any camera.</summary>
    /// <param name="destination">The bank comes down over it; without one the coins fly to wherever the bank is.</param>
    public void PlayEffect(SceneObject start, SceneObject? destination, bool hideBank, float attractionSpeed = UsualSpeed, Action? finished = null)
    {
        flights++;
        coinStartTransform = start;
        FollowStart();
        var needsBank = !isBankDown && destination != null;
        // one that is just coming in shows the balance from before the payment
        if (needsBank && !IsBankComing) ShowBank(destination, useDefaultPosition: false);
        else StatView.FinishWin();
        StartRoutine(Fly(needsBank, attractionSpeed, hideBank, finished));
    }

    /// <summary>Lets the balance count up like a flight does, without coins.</summary>
    public void PlayCountUp(bool hideBank, Action? finished = null)
    {
        flights++;
        StatView.FinishWin();
        StartRoutine(CountUp(hideBank, finished));
    }

    /// <summary>Tells of credits that the balance has already, where nothing else shows it: the bank comes in and counts them.</summary>
    public void TellGain(decimal gained)
    {
        flights++;
        ShowBank();
        StatView.ForceValue(StatView.tickUpLabel.targetValue - gained);
        StartRoutine(CountInBank());
    }

    IEnumerator CountInBank()
    {
        yield return Wait.Seconds(SecondsForBank);
        yield return CountUp(hideBank: true, null);
    }

    /// <summary>A window names a sum that the player has already: until its coins set out the bank keeps its number, whatever else tells of the balance.</summary>
    public void AwaitCoins() => StatView.SetHoldDisplayValue(true);

    /// <summary>The window has gone, perhaps without coins.</summary>
    public void EndWait() => StatView.HoldDisplayValue(false);

    /// <summary>Slides the bank in with the balance as it is now, over an object or else the screen's own balance, or where it was.</summary>
    public void ShowBank(SceneObject? position = null, bool useDefaultPosition = true)
    {
        timesShown++;
        selfCamera.Enabled = true;
        bankPosGo.Object.SetActive(true);
        bankPosGo.PlayForward();
        StatView.ForceUpdate();

        if (position == null && useDefaultPosition) position = CurrencyStatView.InSight?.Object ?? defaultEndPos;
        if (position != null) StatView.Object.Position = StatView.Object.Position with { X = position.SeenBeside(StatView.Object).X };
    }

    /// <summary>Takes the bank away; a screen that shows the balance itself goes on from the bank's number.</summary>
    /// <param name="atOnce">Without the way up.</param>
    public void HideBank(bool atOnce = false)
    {
        if (StatView.Running)
            foreach (var display in Find.All<CurrencyStatView>()) display.GoOnFrom(StatView);
        isBankDown = false;
        bankPosGo.PlayBackward();
        if (!atOnce || coinEffectsStart) return;
        bankPosGo.Reset();
        bankPosGo.Object.SetActive(false);
    }

    public void StopParticleImmediatly(bool hideBank)
    {
        if (hideBank) HideBank();
        effect.Object.SetActive(false);
    }

    public bool StatIsCountingUp() => StatView.Running && StatView.GetTickTimeLeft() > 0;

    /// <summary>Goes on when the coins that have just set out are there and the balance has counted up.</summary>
    public IEnumerator AfterArrival(Action then)
    {
        yield return Wait.Seconds(SecondsToBank);
        while (StatIsCountingUp()) yield return null;
        then();
    }

    protected override void InitMonoSingleton()
    {
        effect.Object.SetActive(false);
        bankPosGo.Object.SetActive(false);
        bankPosGo.OnFinished.Add(OnBankStopped);
        World.Current.Scenes.Loaded += OnSceneLoaded;
    }

    protected override void OnDestroy() => World.Current.Scenes.Loaded -= OnSceneLoaded;

    protected override void OnUpdate()
    {
        // a window that closes first would leave it over the ad
        if (IsBankComing || (isBankDown && !AbstractWindowsManager.CoversScene)) MakeWayForBanner();
        if (!coinEffectsStart) return;
        FollowStart();
        effect.endPoint = StatView.CoinsTarget.Position;
    }

    // coins belong to the scene that they have set out from; the new one has their sum in its balance
    void OnSceneLoaded(LoadedScene scene) => StopParticleImmediatly(hideBank: true);

    void OnBankStopped()
    {
        isBankDown = bankPosGo.IsForward;
        if (!isBankDown) bankPosGo.Object.SetActive(false);
    }

    // the bar's own balance is below a banner, and so is the title of a window that stays open while its coins fly
    void MakeWayForBanner()
    {
        foreach (var place in Object.GetAllBelow<UIReactToBanner>()) place.mostAspect = AbstractWindowsManager.CoversScene ? 0 : float.MaxValue;
    }

    void FollowStart()
    {
        if (coinStartTransform != null) effect.Object.Position = coinStartTransform.SeenBeside(effect.Object);
    }

    IEnumerator Fly(bool waitsForBank, float speed, bool hideBank, Action? finished)
    {
        if (waitsForBank) yield return Wait.Seconds(SecondsForBank);
        selfCamera.Enabled = true;
        effect.Object.SetActive(true);
        (effect.endPoint, effect.attractionSpeed) = (StatView.CoinsTarget.Position, speed);
        effect.Play();
        yield return CountUp(hideBank, finished);
    }

    IEnumerator CountUp(bool hideBank, Action? finished)
    {
        var shown = timesShown;
        StatView.SetHoldDisplayValue(false);
        StatView.RefreshLabel(TickOptions.TickUpOnly);
        yield return Wait.Seconds(SecondsOfFlight);

        // a later flight keeps its coins, and whoever has shown the bank since keeps that
        if (--flights == 0) StopParticleImmediatly(hideBank && shown == timesShown);
        finished?.Invoke();
    }
}

/// <summary>Makes the coin effects, which then live through all scenes.</summary>
public sealed class CoinsEffects : Component
{
    /// <summary>The coin effects, made when they are first asked for.</summary>
    public static CoinsEffectsManager Instance
    {
        get
        {
            if (CoinsEffectsManager.Instance is { } known) return known;
            var made = Resources.Load<Template>("prefabs/CoinsEffects")!.Copy();
            made.Name = "CoinsEffects Singleton manager(self-instantiated)";
            made.Keep();
            return made.Get<CoinsEffectsManager>()!;
        }
    }

    /// <summary>Brings the bank in, has a reward paid, and lets its coins fly there.</summary>
    public static void Collect(SceneObject from, Action pay)
    {
        Instance.ShowBank();
        pay();
        Instance.PlayEffect(from, null, hideBank: true);
    }

    protected override void OnStart() => _ = Instance;
}
