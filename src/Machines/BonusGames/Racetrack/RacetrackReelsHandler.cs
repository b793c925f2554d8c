using System.Collections;

namespace Brightwin.Machines;

/// <summary>Lets the runners take their free step as a spin starts, and their rolled ones after its wins.</summary>
public sealed class RacetrackReelsHandler : MachineReelsHandler
{
    const float SecondsAfterMove = 0.2f;

    RacetrackUXDisplayHandler race = null!;

    public override void Init() => race = ReelsEffectsManager.Instance!.SetupEffects<RacetrackUXDisplayHandler>();

    public override bool IsRowInPlay(int row) => row == 1;

    public override IEnumerator DoWindUpSpecialAnimations()
    {
        race.UpdateRaceTrackAtStart();
        yield return null;
    }

    public override IEnumerator OnSpinEndedAfterWinLine()
    {
        yield return Wait.Seconds(race.UpdateRaceTrackAtEnd() + SecondsAfterMove);
    }
}

/// <summary>Feeds the race display from the machine.</summary>
public sealed class RacetrackUXDisplayHandler() : FeatureEffectHandler<ReelFXTypeRacetrack>("RacetrackUXDisplay (ReelFX)")
{
    RacetrackUXDisplay Display => Effect(0).racetrackUXDisplay;

    protected override void OnStart()
    {
        if (SlotMachine.Current is not RacetrackSlotMachine race) return;
        Play(0);
        Display.SetInitialValues(race);
    }

    public void UpdateRaceTrackAtStart() => Display.BeginSpin();

    /// <summary>Returns the seconds that the move takes.</summary>
    public float UpdateRaceTrackAtEnd() => Display.UpdateDisplay();
}

/// <summary>The race around the reels.</summary>
public sealed class ReelFXTypeRacetrack : ReelFXType
{
    public RacetrackUXDisplay racetrackUXDisplay;
}
