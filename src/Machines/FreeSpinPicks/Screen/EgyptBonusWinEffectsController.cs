using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Sends something from each bonus symbol that adds a free spin to the count of spins, which rises by one for each arrival.</summary>
public sealed class EgyptBonusWinEffectsController : Component
{
    public Template<EgyptBonusFlyEffect> EffectTemplate;

    readonly List<EgyptBonusFlyEffect> bonusFlyEffects = [];

    /// <summary>Whose bonus symbols of the present spin have come.</summary>
    readonly List<EgyptSymbolDecoration> told = [];

    /// <summary>Spins left once all of the present spin's have arrived.</summary>
    int fullCount;

    public bool IsFlying => bonusFlyEffects.Exists(effect => effect.IsPlaying);

    static FreeSpinStatusBar? Bar => FreeSpinUI.Instance?.freeSpinStatusBar;

    protected override void OnCreate() => NotificationCenter.Observe(this, nameof(OnSpinStarted), nameof(OnGetEgyptBonusSymbol), nameof(OnAddRemainingNumber));

    void OnSpinStarted()
    {
        var machine = SlotMachine.Current;
        fullCount = machine.GetTokenCount(SpinType.FREESPIN) + machine.freespinsGained;
        told.ForEach(symbol => symbol.playedBonusEffect = false);
        told.Clear();
    }

    void OnGetEgyptBonusSymbol(Notification notification)
    {
        told.Add((EgyptSymbolDecoration)notification.sender!);
        if (Bar is not { } bar) return;
        if (bonusFlyEffects.FindLast(effect => !effect.IsPlaying) is not { } free) bonusFlyEffects.Add(free = EffectTemplate.Copy(Object));
        free.Object.SetLayer(Object.Layer);
        free.SetUpPos((Vector3)notification.data!["pos"]!, bar.spinsRemainingLabel.Object.Position);
    }

    // the round may have written the full count before the last arrival
    void OnAddRemainingNumber(Notification notification)
    {
        if (Bar is not { } bar) return;
        var more = int.Parse(bar.spinsRemainingLabel.text) + (int)notification.data!["added"]!;
        bar.SetSpinsRemainingLabel(Math.Min(more, fullCount));
    }
}

/// <summary>Flies to the count of spins, fast at first, in one or two gentle bends to a side that it chooses.</summary>
public sealed class EgyptBonusFlyEffect : Component
{
    const float There = 5.4f, SecondsToCount = 0.2f, SlowestPace = 9, FastestPace = 11, LeastBend = 54, MostBend = 81;

    public ParticleSystem upParticle, flyParticle;

    /// <summary>What flies, with its trail.</summary>
    public SceneObject flying;

    public Waveform? landingSound;

    public bool IsPlaying { get; private set; }

    protected override void OnDisable() => IsPlaying = false;

    /// <summary>Flies from one place in the world to another.</summary>
    public void SetUpPos(Vector3 from, Vector3 to)
    {
        IsPlaying = true;
        Object.Position = from;
        upParticle.Play();
        StartRoutine(Fly(Object.Parent!.ToLocal(to)));
    }

    IEnumerator Fly(Vector3 target)
    {
        var begin = Object.LocalPosition;
        flying.LocalPosition = Vector3.Zero;
        flying.SetActive(true);
        flyParticle.Play();
        yield return null;

        var (place, way) = (begin, Vector3.Distance(begin, target));
        var ahead = Vector3.Normalize(target - begin);
        var aside = new Vector3(-ahead.Y, ahead.X, 0) * Chance.Range(LeastBend, MostBend) * (Chance.Range(0, 2) == 0 ? 1 : -1);
        var (pace, bends) = (Chance.Range(SlowestPace, FastestPace), Chance.Range(1, 3));

        for (var left = way; left > There; left = Vector3.Distance(place, target))
        {
            place = Vector3.Lerp(place, target, Math.Min(1, pace * Time.Delta));
            flying.LocalPosition = place + aside * MathF.Sin(bends * MathF.PI * Vector3.Distance(place, target) / way) - begin;
            yield return null;
        }

        flyParticle.Stop();
        flying.SetActive(false);
        yield return Wait.Seconds(SecondsToCount);
        SlotsSoundManager.PlaySound(landingSound, SoundCaps.Feature, false);
        IsPlaying = false;
        NotificationCenter.Post("OnAddRemainingNumber", this, new() { ["added"] = 1 });
    }
}
