/*
 * Plays the draw of a free spin package once a trigger's wins are told: the handler hands the
 * machine to PackageAnnouncement, whose routine fills the offers, runs the light and hides the
 * stage again.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows which package a trigger has drawn.</summary>
public sealed class Pyramid2ReelsHandler : AddedSpinsReelsHandler
{
    public override IEnumerator PostspinAnimsAfterTallySymbols() =>
        SlotMachine.Current is Pyramid2SlotMachine { freespinFeatureTriggered: true } machine
            ? Widget<PackageAnnouncement>().Announce(machine)
            : base.PostspinAnimsAfterTallySymbols();
}

/// <summary>The three packages of free spins; a light runs over them and stays on the one that was drawn.</summary>
public sealed class PackageAnnouncement : Component
{
    const int Laps = 3;
    const float SecondsToLook = 0.9f, SecondsPerStep = 0.18f, SecondsShown = 1.5f;

    public SceneObject stage;
    public RoundOffer[] packages = [];

    public IEnumerator Announce(Pyramid2SlotMachine machine)
    {
        stage.SetActive(true);
        foreach (var (index, package) in packages.Index()) package.Offer(machine.PackageAt(index).Spins, machine.PackageAt(index).Multiplier);
        yield return Wait.Seconds(SecondsToLook);

        // The last step must fall on the drawn package, hence whole laps plus its index. With
        // three packages and index 1 the steps run from 0 to 10, and 10 % 3 = 1; at 0.18 seconds
        // each that takes about 2 seconds.
        for (var step = 0; step <= Laps * packages.Length + machine.packageSelected; step++)
        {
            RoundOffer.PointAt(packages, step % packages.Length);
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.symbolLocked);
            yield return Wait.Seconds(SecondsPerStep);
        }

        packages[machine.packageSelected].Celebrate();
        yield return AbstractWindowsManager.PassInSight(SecondsShown);
        stage.SetActive(false);
    }
}
