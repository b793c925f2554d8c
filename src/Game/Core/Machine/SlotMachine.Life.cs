namespace Brightwin;

/// <summary>
/// A machine from its entry to the next one. What it keeps between visits (pools, banks, tracks) are its fields marked
/// <see cref="Stored"/>: they are loaded when it is made and saved in one write with each spin's payout, never by a sample.
/// What it remembers for one visit is marked <see cref="Remembered"/>.
/// </summary>
public abstract partial class SlotMachine
{
    [Remembered] bool holdsBet;

    /// <summary>Its entry in the catalogue; empty = none.</summary>
    public string levelName { get; private set; } = "";

    /// <summary>Its name as the lobby writes it.</summary>
    public string title { get; set; } = "";

    /// <summary>Keeps what is stored of two machines of one type apart.</summary>
    internal string storedAs => StoredAs(type, levelName);

    /// <summary>What it was made as.</summary>
    internal MachineKind kind { get; set; }

    internal static string StoredAs(MachineType type, string levelName) => levelName == "" ? type.ToString() : levelName;

    /// <summary>
    /// Saves the marked fields, also after a change that no spin has made, such as a choice or a purchase; and with them the round that waits.
    /// </summary>
    public void StoreState()
    {
        if (sampling) return;
        BeforeStateSaved();
        StoredFields.Save(this, storedAs);
        SlotsEngine.Instance.KeepRound(this);
        PrefsSerializationManager.SavePlayerPrefs();
    }

    /// <summary>
    /// Another player plays here from now on: what a machine has collected, promised or not paid yet was earned at the bets of the one
    /// before. Its jackpots stay.
    /// </summary>
    public static void ForgetPlayer(MachineType type, string levelName)
    {
        if (Classes.Find(ClassNameOf(type)) is { } found) StoredFields.Delete(found, levelName);
    }

    /// <summary>The same for one that is in use. It pays nothing more; only its successor is ready for the next player.</summary>
    internal void ForgetPlayer() => StoredFields.Copy(Activator.CreateInstance(GetType())!, this);

    /// <summary>The moment to fill a marked field that is only the stored form of other ones.</summary>
    protected virtual void BeforeStateSaved() { }

    /// <summary>The marked fields hold what was stored, or else their first values.</summary>
    protected virtual void OnStateLoaded() { }

    /// <summary>The player has entered the machine and has his bet; no spin has started yet.</summary>
    public virtual void OnEntered() { }

    /// <summary>Runs in every frame while this is the machine that is being played.</summary>
    public virtual void OnTimeProcess() { }

    /// <summary>
    /// Makes the choice that the machine waits for, if there is one, in the player's place. Asked before and after the
    /// payout of each spin that nobody watches: those of a sample, and those that are played out as the game closes.
    /// </summary>
    public virtual void ChooseForPlayer() { }

    /// <summary><see cref="ChooseForPlayer"/> would bring something, though no spin waits.</summary>
    public virtual bool owesChoice => false;

    /// <summary>Another machine takes this one's place: it lets go of whatever it has joined.</summary>
    public virtual void Discard() { }

    /// <summary>
    /// Keeps the player from changing his bet, or lets him again. What a bonus spin has begun, or a paid one that has come back,
    /// is played on at its own bet. A sample leaves it all alone.
    /// </summary>
    protected void HoldBet(bool hold)
    {
        if (sampling) return;
        holdsBet = hold;
        if (hold && (spinType == SpinType.BONUS || SlotsEngine.StakedBet != SlotsEngine.SelectedBet)) SlotsEngine.Instance.LendBet(spinBetLevel);
        if (hold) SlotsEngine.Instance.LockBetSelection();
        else SlotsEngine.Instance.UnlockBetSelection();
    }

    /// <summary>The paid spin that has come back finds the bet held as it was: what was collected at it is played on at it.</summary>
    internal void HoldBetAgain()
    {
        if (holdsBet) HoldBet(true);
    }
}
