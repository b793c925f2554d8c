namespace Brightwin;

/// <summary>Brings one feature of a machine about with the coming spins, and knows whether it came.</summary>
public sealed class ForcedFeature
{
    const int MostDraws = 200_000;

    readonly SlotMachine machine;

    /// <summary>The features that lead to the wanted one, outermost first, and that itself.</summary>
    readonly List<MachineFeature> way = [];

    MachineFeature? forcing;
    bool hasBegun;
    int reached, paidSpins, draws;

    internal ForcedFeature(SlotMachine machine, string name)
    {
        this.machine = machine;
        for (var next = name; next != ""; next = way[0].Inside)
        {
            if (way.Exists(feature => feature.Name == next)) throw new ArgumentException($"The feature {next} of {machine.type} lies inside itself.");
            way.Insert(0, machine.forcing.Find(next));
        }
    }

    /// <summary>Brings these features one after the other, each in the spins that the one before has won.</summary>
    internal ForcedFeature(SlotMachine machine, params MachineFeature[] way)
    {
        this.machine = machine;
        this.way = [.. way];
    }

    /// <summary>What the player has to tap on the way.</summary>
    public IEnumerable<string> Taps => way.SelectMany(feature => feature.Taps);

    /// <summary>Paid spins that it may take.</summary>
    public int Spins => way.Max(feature => feature.Spins);

    public bool HasCome => reached == way.Count;

    /// <summary>The feature's spins are used up, and it didn't come.</summary>
    public bool HasFailed { get; private set; }

    /// <summary>What to say then. A machine may have no such board.</summary>
    public string Failure => "it didn't come" + (draws < MostDraws ? "" : $": none of {MostDraws:N0} boards has it");

    public bool IsOver => HasCome || HasFailed;

    internal void BeforeDraw()
    {
        if (IsOver) return;
        var followsAnother = machine.HasWonSpins;
        if (!followsAnother)
        {
            HasFailed = paidSpins++ == Spins;
            (hasBegun, reached) = (true, 0);
        }
        if (HasFailed || !hasBegun || (followsAnother != reached > 0 && !(followsAnother && way[reached].IsOfSeries))) return;

        (forcing, draws) = (way[reached], 0);
        forcing.Before?.Invoke();
        SlotsEngine.Instance.Force(forcing.Switch, true);
    }

    internal bool RejectsBoard()
    {
        if (forcing is null) return false;
        var wanted = forcing.DrawUntil ?? (forcing is { Switch: DebugSwitch.None, Change: null } ? () => machine.forcing.WouldBring(forcing) : null);
        return wanted is not null && !wanted() && ++draws < MostDraws;
    }

    internal void AfterDraw()
    {
        if (forcing?.Change is not { } change) return;
        change();
        machine.RetallyAfterMod();
    }

    internal void AfterPayout()
    {
        SwitchOff();
        forcing = null;
        if (IsOver || !hasBegun) return;

        if (way[reached].Came()) reached++;
        else HasFailed = paidSpins == Spins && machine.NextToken() == SpinType.NONE;
    }

    /// <summary>Also for a spin that is left behind, whose switch would force those of the next machine.</summary>
    internal void SwitchOff()
    {
        if (forcing is not null) SlotsEngine.Instance.Force(forcing.Switch, false);
    }
}
