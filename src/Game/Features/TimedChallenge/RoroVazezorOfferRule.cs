/*
 * Decides whether a race may be offered by holding a threshold in credits against either the wins
 * or the balance. The constructor picks the mode from the knobs and draws the first threshold;
 * later draws are up to the caller. IsAvailable and Holds are separate checks, and neither
 * includes the other.
 */
namespace Brightwin;

/// <summary>When the timed challenge is offered: after wins of several times the balance, or by another knob once the balance has fallen.</summary>
public sealed class RoroVazezorOfferRule
{
    const string defaultKnobs = """{"ver":"23","v28":{"min_bl":25,"max_bl":50,"int_days":1}}""";
    const int FallingBalanceVersion = 28, UsualLevel = 8;
    const float LeastMultiple = 4, MostMultiple = 10;
    /// <summary>
    /// A balance that isn't negative can't fall to -1, so this threshold keeps Holds false in the
    /// falling-balance mode.
    /// </summary>
    const decimal Million = 1_000_000, OutOfReach = -1;

    readonly bool featureEnabled, useV28;
    readonly float min_bl, max_bl;
    readonly int int_days;

    /// <param name="knobs">Null for the usual rule.</param>
    public RoroVazezorOfferRule(JsonDictionary? knobs)
    {
        knobs ??= new((Dictionary<string, object?>?)Json.Deserialize(defaultKnobs));
        var version = knobs.getInt("ver");
        (featureEnabled, useV28) = (version > 0, version == FallingBalanceVersion);
        var v28 = knobs.getJsonDictionary("v28") ?? new();
        (min_bl, max_bl, int_days) = (Math.Max(v28.getFloat("min_bl"), 0), Math.Max(v28.getFloat("max_bl"), 0), Math.Max(v28.getInt("int_days"), 0));
        Log.Info("RoroVazezorChallengeController: Knobs updated.\n" + knobs);
        // Must follow the assignments above, since the draw depends on the mode and its limits.
        CalculateTriggerAmount();
    }

    /// <summary>The wins of this visit outside races.</summary>
    public decimal accumulatedTrigger { get; set; }

    public decimal triggerAmount { get; private set; }

    public string CurrentVersion => !featureEnabled ? "NONE" : useV28 ? "V28" : "V23";

    public bool IsAvailable => featureEnabled
        && (!useV28 || HasLapsedEnoughDays)
        && FeatureLocker.IsFeatureUnlocked(FeatureLockerConfig.FeatureNames.RORO_VAZEZOR_CHALLENGE, UsualLevel);

    public bool Holds => useV28 ? App.Player.credits <= triggerAmount : accumulatedTrigger >= triggerAmount;

    /// <summary>
    /// Compares UTC dates, not elapsed hours: with int_days at 1, an offer late in the evening
    /// allows the next one just after midnight.
    /// </summary>
    public bool HasLapsedEnoughDays => (DateTimeCheat.UtcNow.Date - RoroVazezorRecord.Current.lastTriggered).Days >= int_days;

    /// <summary>Draws a new threshold from the balance.</summary>
    public void CalculateTriggerAmount()
    {
        var share = useV28 ? Chance.Range(min_bl, max_bl) / 100 : Chance.Range(LeastMultiple, MostMultiple);
        // Rounds to whole millions, halves to the even one: a balance of 10 million and a share of
        // 0.25 give 2.5 million, which becomes 2 million. Small products become 0, which the usual
        // rule lifts to the first credit pack.
        var amount = Math.Round(App.Player.credits * (decimal)share / Million, MidpointRounding.ToEven) * Million;
        triggerAmount = !useV28 ? Math.Max(amount, CreditPacks.First) : Unasked.SecondChances.MayCome() ? amount : OutOfReach;
    }

    public static void NoteOffer()
    {
        RoroVazezorRecord.Current.lastTriggered = DateTimeCheat.UtcNow.Date;
        RoroVazezorRecord.Current.Save();
    }
}
