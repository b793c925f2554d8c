namespace Brightwin.Machines;

/// <summary>Announces each spin for which wilds stay locked.</summary>
public sealed class HeroineReelsHandler : MachineReelsHandler
{
    public override void SpinEnded()
    {
        if (SlotsEngine.Instance.machine is not HeroineSlotMachine machine || !reelsManager.HasLockedSymbols()) return;

        var text = machine.freespinRespins switch
        {
            0 => Localization.Localize("streak_respin"),
            1 => Localization.Localize("shield_wall_last"),
            var left => Localization.Localize("shield_wall_x").Replace("{0}", left.ToString()),
        };
        Widget<FeatureShout>().Show(text, MachineSoundNormalType.respin);
        reelsManager.AddExtraWaitTimeAfterResults(FeatureShout.Seconds);
    }
}
