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
        var rolled = race.UpdateRaceTrackAtEnd();
        // not by the clock: after a long frame the next spin would halt a runner before the finish, where the prize is told
        while ((rolled && race.IsOnShow) || race.IsEndComing) yield return null;
        yield return Wait.Seconds(SecondsAfterMove);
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

    /// <inheritdoc cref="RacetrackUXDisplay.UpdateDisplay"/>
    public bool UpdateRaceTrackAtEnd() => Display.UpdateDisplay();

    /// <inheritdoc cref="RacetrackUXDisplay.IsEndComing"/>
    public bool IsEndComing => Display.IsEndComing;

    public bool IsOnShow => Display.player.IsOnShow || Display.opponent.IsOnShow;
}

/// <summary>The race around the reels.</summary>
public sealed class ReelFXTypeRacetrack : ReelFXType
{
    public RacetrackUXDisplay racetrackUXDisplay;
}
