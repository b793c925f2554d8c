/*
 * Drives light beams and the glow below them from the machine's notifications. Outside free spins,
 * each stopping reel gives a count of free-spin symbols that sets the beams' pace and brightness.
 * In free spins a repeating NextColor recolours beams and glow together. SetPace also ends that
 * repetition, so it must run before NextColor is scheduled.
 */
using System.Numerics;

namespace Brightwin;

/// <summary>Beams behind the reels that brighten as bonus symbols land, and change their colours during free spins.</summary>
public sealed class LightPillarManager : BaseMachineReelsBorderAnimationEffects
{
    const float SecondsOfColor = 0.5f, SecondsToBlend = 1, SecondsToBrighten = 0.3f, RoundAlpha = 0.3f, BaseAlpha = 0.2f, SecondsOfBase = 0.1f;

    static readonly Color grey = new(0.5f, 0.5f, 0.5f), darkRed = new(0.5f, 0, 0);
    static readonly IReadOnlyList<Color> colors = [new(1, 0, 0), new(1, 0.92f, 0.016f), new(0, 1, 0), new(0, 0, 1), new(0, 1, 1)];

    static readonly Pace idle = new(5, 8, 10, 15), inRound = new(1, 2, 2, 3);

    /// <summary>For two, three and four bonus symbols.</summary>
    static readonly IReadOnlyList<(Pace Pace, float Alpha)> tension = [(new(10, 15, 20, 28), 0.1f), (new(4, 6, 7, 10), 0.2f), (new(2, 4, 4, 6), 0.3f)];

    public LightPillar[] LightPillars = [];

    /// <summary>The glow from which the beams rise.</summary>
    public LightPillar bottom;

    public ParticleSystem smokeUpParticleSystem;

    int colorIndex;

    /// <summary>Least and most seconds of a sway and of a stretch.</summary>
    readonly record struct Pace(float SwayMin, float SwayMax, float StretchMin, float StretchMax);

    protected override void Init()
    {
        // Overrides any offset that the base class has just applied from localPosition.
        Object.LocalPosition = Vector3.Zero;
        foreach (var pillar in LightPillars) pillar.ChooseSway();
        SetPace(idle);
        ShineGrey(0, 0);
    }

    protected override void StartFreeSpin(Notification notification)
    {
        SetPace(inRound);
        CallLater(nameof(NextColor), 0, SecondsOfColor);
        smokeUpParticleSystem.Play();
    }

    protected override void OnFreeSpinsEnd(Notification notification)
    {
        SetPace(idle);
        ShineGrey(0, 0);
        smokeUpParticleSystem.Stop();
    }

    protected override void OnEngineReelStopping(Notification notification)
    {
        if (SlotMachine.Current.spinType == SpinType.FREESPIN) return;
        var stopped = (int)notification.data!["reel"]!;
        var count = ReelsManager.Instance!.currentmachineReelsHandler.GetNumberOfSymbolInReels(stopped, SlotMachine.SYMBOL_FREESPIN);
        // Two symbols take entry 0 and four take entry 2; other counts set no new pace.
        if (count is >= 2 and <= 4)
        {
            SetPace(tension[count - 2].Pace);
            ShineGrey(tension[count - 2].Alpha, SecondsToBrighten);
        }
        // With two at the last reel this replaces the brightening begun just above, since SetColor
        // stops the running blend. Three or more stay lit.
        if (stopped == SlotMachine.Current.numberOfReels && count <= 2) ShineGrey(0, 0);
    }

    void SetPace(Pace pace)
    {
        CancelCalls(nameof(NextColor));
        foreach (var pillar in LightPillars)
        {
            pillar.sway!.duration = Chance.Range(pace.SwayMin, pace.SwayMax);
            pillar.stretch!.duration = Chance.Range(pace.StretchMin, pace.StretchMax);
        }
    }

    void ShineGrey(float alpha, float seconds)
    {
        // SetColor doubles each part, so this grey shines white and an alpha of 0.1 becomes 0.2.
        // At 0 the beams vanish while the glow stays.
        foreach (var pillar in LightPillars) pillar.SetColor(grey, alpha, seconds);
        bottom.SetColor(darkRed, BaseAlpha, SecondsOfBase);
    }

    /// <summary>
    /// A blend takes one second but the next colour comes after half of one, so each blend is cut
    /// short and the next starts from the mixed colour.
    /// </summary>
    void NextColor()
    {
        var color = colors[colorIndex++ % colors.Count];
        foreach (var light in LightPillars.Append(bottom)) light.SetColor(color, RoundAlpha, SecondsToBlend);
    }
}
