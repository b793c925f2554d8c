using System.Collections;

namespace Brightwin.Machines;

/// <summary>Dropped wilds come as meteors out of a black hole, before any win is shown.</summary>
public sealed class RozuReelsHandler : MachineReelsHandler
{
    const float SecondsToOpen = 0.8f, LeastPause = 0.1f, LongestPause = 0.6f, SecondsAfterLast = 0.5f;

    readonly RozuSlotMachine machine = (RozuSlotMachine)SlotMachine.Current;
    BlackholeEffectHandler blackholeEffectHandler;

    public override void Init() => blackholeEffectHandler = ReelsEffectsManager.Instance!.SetupEffects<BlackholeEffectHandler>();

    public override IEnumerator OnSpinStart()
    {
        yield return null;
        blackholeEffectHandler.Hide(0);
    }

    public override IEnumerator PostspinAnimsBeforTallySymbols()
    {
        if (!machine.beeWildsTriggered) yield break;
        var blackhole = blackholeEffectHandler.PlayBlackhole();
        yield return reelsManager.LetBoardBeSeen(SecondsToOpen);

        foreach (var cell in ReelsManager.CellsOf(machine.beeWilds))
        {
            blackhole.PlayMeteor(cell);
            yield return Wait.Seconds(Chance.Range(LeastPause, LongestPause));
        }

        yield return Wait.Seconds(SecondsAfterLast);
        while (blackhole.meteors.IsFlying) yield return null;
    }
}

/// <summary>Opens the black hole.</summary>
public sealed class BlackholeEffectHandler() : FeatureEffectHandler<ReelFXTypeBlackhole>("BlackholeEffect (ReelFX)")
{
    public ReelFXTypeBlackhole PlayBlackhole()
    {
        Play(0);
        return Effect(0);
    }
}

/// <summary>The black hole and its meteors, each of which turns its cell into a wild.</summary>
public sealed class ReelFXTypeBlackhole : ReelFXType
{
    public CellFlights meteors;

    /// <summary>Where meteors come from; without any, from the middle of the effect.</summary>
    public SceneObject[] startPoints = [];

    /// <summary>The black hole of a level that names none of its own.</summary>
    public Template blackHole;

    protected override void OnCreate()
    {
        var level = LevelManager.CurrentLevel;
        (level.rozuBlackHoleEffect ?? blackHole).Copy(Object);
        if (level.rozuMeteorEffect is { } meteor) meteors.stickerPrefab = new(meteor.Original);

        // it makes its meteors as it wakes
        meteors.Object.SetActive(true);
    }

    public void PlayMeteor(SymbolCoordinates cell)
    {
        var start = startPoints.Length == 0 ? Object : startPoints[Chance.Range(0, startPoints.Length)];
        meteors.FlyIn(start.Position, cell, () => ReelsManager.Instance!.ShowSymbol(cell.column, cell.row, SlotMachine.SYMBOL_WILD));
    }
}
