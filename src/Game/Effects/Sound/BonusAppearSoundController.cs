namespace Brightwin;

/// <summary>Plays the machine's sound for bonus symbols when, reel by reel, as many have come as count. A reels handler tells it of each stop.</summary>
/// <param name="normalSpin">The numbers that are heard.</param>
/// <param name="freeSpin">The same in free spins.</param>
public sealed class BonusAppearSoundController(IEnumerable<int>? normalSpin, IEnumerable<int>? freeSpin)
{
    readonly int[] numberInNormalSpinToPlay = [.. normalSpin ?? []], numberInFreeSpinToPlay = [.. freeSpin ?? []];

    /// <summary>Those that have been heard in this spin.</summary>
    readonly HashSet<int> played = [];

    /// <param name="reelNumber">How many reels have stopped.</param>
    public void OnEngineReelStopping(int reelNumber)
    {
        var machine = SlotMachine.Current;
        var count = ReelsManager.Instance!.currentmachineReelsHandler.GetNumberOfSymbolInReels(reelNumber, SlotMachine.SYMBOL_FREESPIN);
        var heard = machine.spinType == SpinType.FREESPIN ? numberInFreeSpinToPlay : numberInNormalSpinToPlay;
        if (heard.Contains(count) && played.Add(count)) SlotsSoundManager.PlaySFX(MachineSoundNormalType.bonusAppearMusic);
        if (reelNumber >= machine.numberOfReels) ResetIsPlayerSounds();
    }

    public void ResetIsPlayerSounds() => played.Clear();
}
