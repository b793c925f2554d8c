using System.Text;
using static Brightwin.SlotMachine;

namespace Brightwin;

/// <summary>Where a machine's sampled return comes from, in the words and parts that all machines share.</summary>
public sealed class MachineReport(SlotMachine machine)
{
    /// <summary>The last line for a player whose first spins are still helped.</summary>
    public static string FirstPlayRemark => SlotsRNGGod.isInFTUX() ? "!!! Machine is running FTUX !!!" : "";

    public static string HitRate(SpinSample sample) => $"{perc(sample.Hits, sample.Spins)}, every {div(sample.Spins, sample.Hits, 2)}";

    /// <param name="remark">Lines between the number of spins and the return.</param>
    public string Head(string remark = "")
    {
        var spins = machine.sampleMG.Spins + machine.sampleMG_Respin.Spins + machine.sampleFG.Spins + machine.sampleFG_Respin.Spins;
        return $"^v^v^v  Sampled {spins} Spins in {machine.sampledName} v^v^v^\n{remark}    machine RTP  --  {machine.samplingResultRTP}\n";
    }

    /// <summary>What one of these spins has won on average, in play prices.</summary>
    public string BetsPerSpin(SpinSample sample) => div(sample.Win / machine.currentPlayPrice, sample.Spins, 2) + "x bet";

    public void AddShare(StringBuilder text, string label, decimal won)
    {
        if (won > 0) text.Append(label).Append(perc(won, machine.sampleSpend)).Append('\n');
    }

    /// <summary>The whole account of a machine without counters of its own.</summary>
    internal string Plain()
    {
        var (paid, respins, free, freeRespins) = (machine.sampleMG, machine.sampleMG_Respin, machine.sampleFG, machine.sampleFG_Respin);
        var text = new StringBuilder(Head());
        text.Append($"        MG             :  {perc(paid.Win, machine.sampleSpend)}\n");

        AddShare(text, "        MG feature     :  ", paid.SecWin);
        AddShare(text, "        respin         :  ", respins.Win);
        AddShare(text, "        respin feature :  ", respins.SecWin);
        AddShare(text, "        FG             :  ", free.Win);
        AddShare(text, "        FG feature     :  ", free.SecWin);
        AddShare(text, "        FG respin      :  ", freeRespins.Win);
        AddShare(text, "        FG respin feat :  ", freeRespins.SecWin);

        text.Append("\n    Main Game\n");
        AddRates(text, paid, respins, "        FG trig rate   :  every ", " of MG spins are respins\n");

        if (free.Spins > 0)
        {
            text.Append("    Free Game\n");
            text.Append($"        avg spins      :  {div(free.Spins, paid.PriTrigs, 2)}\n");
            AddRates(text, free, freeRespins, "        FG retrig rate :  every ", " of FG spins are respins\n");
        }

        return text.ToString();
    }

    /// <summary>The account, and below it how the sampled spins were steered.</summary>
    internal string WithSteering(string account)
    {
        var text = new StringBuilder(account);
        // the remark on a first player leaves its line open
        if ((machine.sampleWithFTUX || machine.sampleWithNegRNG) && !account.EndsWith('\n')) text.Append('\n');
        if (machine.sampleWithFTUX) text.Append("!!! Machine sampled running FTUX !!!\n");
        if (machine.sampleWithNegRNG) text.Append($"!!! Machine sampled with Negative RNG ({SlotsRNGGod.negativeRNGPercent}%) !!!\n");
        return text.ToString();
    }

    static void AddRates(StringBuilder text, SpinSample spins, SpinSample respins, string triggerLabel, string respinEnd)
    {
        if (spins.Hits > 0) text.Append($"        hitrate        :  {HitRate(spins)}\n");
        if (spins.PriTrigs > 0) text.Append($"{triggerLabel}{div(spins.Spins, spins.PriTrigs, 2)}\n");
        if (spins.SecTrigs > 0) text.Append($"        feat trig rate :  every {div(spins.Spins, spins.SecTrigs, 2)}\n");
        if (respins.Spins == 0) return;

        text.Append($"        respin rate    :  {perc(respins.Spins, respins.Spins + spins.Spins)}{respinEnd}");
        if (respins.Hits > 0) text.Append($"        respin hitrate :  {HitRate(respins)}\n");
        if (respins.PriTrigs > 0) text.Append($"        respin FG trig rate:  every {div(respins.Spins, respins.PriTrigs, 2)}\n");
        if (respins.SecTrigs > 0) text.Append($"        respin feature trig rate:  every{div(respins.Spins, respins.SecTrigs, 2)}\n");
    }
}
