namespace Brightwin.Machines;

/// <summary>Beside a growing board: how tall it is, and how many lines or ways that makes.</summary>
public sealed class BoardSign : Component
{
    public Label rowsLabel, chancesLabel, winLabel;

    /// <summary>Jumps when the board changes.</summary>
    public TweenScale pop;

    /// <summary>Tells the win while the board hides the control bar.</summary>
    public SceneObject winBox;

    /// <summary>Tells what the round has won while the board hides that, too.</summary>
    public SceneObject totalBox;
    public Label totalLabel;

    protected override void OnStart()
    {
        NotificationCenter.Observe(this, nameof(OnPlayerWin));
        var machine = SlotMachine.Current;
        Write(machine.ReelHeight(machine.numberOfReels / 2), machine.waysPay ? machine.numberOfWays : machine.linesInPlay.Length);
    }

    public void Show(int rows, long chances)
    {
        Write(rows, chances);
        pop.Replay();
    }

    /// <summary>Nothing is shown for 0.</summary>
    public void ShowWin(decimal credits)
    {
        winBox.SetActive(credits > 0);
        winLabel.text = credits.InFull();
    }

    public void ShowTotal(bool shown)
    {
        totalBox.SetActive(shown);
        OnPlayerWin();
    }

    void OnPlayerWin() => totalLabel.text = SlotMachine.Current.totalFreespinPayout.InFull();

    void Write(int rows, long chances)
    {
        rowsLabel.text = Localization.Localize("board_x_rows").Replace("{0}", rows.ToString());
        chancesLabel.text = chances.ToString();
    }
}
