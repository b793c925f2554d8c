/*
 * Opens a machine, sets the price of its spins and forces what the next spin brings. Enter can
 * start from anywhere, but the other steps need an open machine and return a message without one.
 * Forced features are not played here: the step leaves a check with the run, which reports later
 * if the feature failed or never came.
 */
using System.Globalization;

namespace Brightwin.Desktop;

/// <summary>The steps that choose a machine and what it does.</summary>
static class MachineSteps
{
    const float LongestEntry = 60;
    const int SpinsAtHand = 40;

    [Step("enter MACHINE", "leads out of whatever is open and into a machine, locked or not")]
    public static string? Enter(DriveRun run, string name)
    {
        if (PlayOn.Rest(run) is { } failure) return failure;

        var catalogue = LevelManager.Instance!;
        var level = MachineNames.Level(name);
        // Cleared before the way in begins, so that the reels of an earlier machine can't pass for
        // those of this one.
        run.Heard.Clear();
        // A machine with a button in the lobby is entered through it; otherwise, as from inside
        // another machine, the level is set and the transition started directly.
        if (Situation.IsInLobby && MachineStateManager_03.Instance is { } lobby && lobby.MachineButtons.ContainsKey(level.levelName))
        {
            lobby.ClickAMachine(level.levelName);
        }
        else
        {
            if (!catalogue.SetCurrentLevel(level, true)) return $"{level.levelName} can't be entered";
            catalogue.StartTransitionToLevel();
        }

        return run.Until(Stands, LongestEntry) ? null : $"{level.levelName} doesn't open: {Situation.Describe()}";

        bool Stands()
        {
            // an ad on the way holds up everything until it is closed
            if (Native.CoversGame && Taps.Find("StandInClose") is { } close) Taps.Touch(close.At);
            // All three must hold: the reels are set up, no change of scene is under way, and the
            // curtain no longer covers them.
            return run.Heard.Has(News.OnReelsInitialized) && !Situation.IsGoingOver && !IsCovered;
        }
    }

    // the reels stand before the curtain has gone, and nobody can tap on them until then
    internal static bool IsCovered => TransitionUI.Instance is { menuToGameTransition.Active: true };

    [Step("afford 2500000", "lets a spin of the open machine cost this, or the next sum that gives a bet in whole credits, and the player hold forty of them")]
    static string? Afford(DriveRun run, string price)
    {
        if (!GameLevelLoadLogic.InGame) return "no machine is open: enter one first";
        // Only digits pass: no sign, separator or fraction. Zero is refused as well.
        if (!decimal.TryParse(price, NumberStyles.None, CultureInfo.InvariantCulture, out var each) || each == 0)
            throw new ArgumentException("afford needs the price of a spin, such as 2500000.");

        var engine = SlotsEngine.Instance;
        // Rounded up to a whole bet level. If level 1 costs 30, a wish of 2500000 gives 83333.3
        // and so level 83334.
        var bet = Math.Ceiling(each / engine.machine.PlayPriceForBetLevel(1));
        var cost = engine.machine.PlayPriceForBetLevel(bet);
        // Credits are set before the bet, so that the player can pay for it; the ledger begins
        // anew after this change of balance.
        App.Player.credits = cost * SpinsAtHand;
        run.Ledger.Begin();
        engine.SetBetLevel(bet, autoadjust: true);
        // The engine may adjust the bet, so the price it really charges is compared with the one
        // worked out.
        return engine.machine.currentPlayPrice == cost ? null : $"a spin still costs {engine.machine.currentPlayPrice}";
    }

    [Step("force FEATURE", "lets the next spin bring a feature of the machine, or a win, big-win, big-win-1 to 3, five-of-a-kind, jackpot or loss; it must come")]
    static string? Force(DriveRun run, string feature)
    {
        if (!GameLevelLoadLogic.InGame) return "no machine is open: enter one first";
        return Await(run, SlotMachine.Current.ForceFeature(feature));
    }

    [Step("force-lost-respins FEATURE", "lets the next spin win big and lead to respins by that feature, which win nothing; it must come")]
    static string? ForceLostRespins(DriveRun run, string feature) =>
        GameLevelLoadLogic.InGame ? Await(run, SlotMachine.Current.ForceLostRespins(feature)) : "no machine is open: enter one first";

    /// <summary>
    /// Hands the run a check instead of waiting. A feature that has failed is reported at once, but
    /// one that hasn't come counts as a failure only at the end.
    /// </summary>
    static string? Await(DriveRun run, ForcedFeature forced)
    {
        run.Await(atEnd => forced.HasFailed || (atEnd && !forced.HasCome) ? forced.Failure : null);
        return null;
    }
}
