/*
 * Plays the mini-game whenever its object is switched on. OnEnable takes the shown small machines
 * from the current slot machine, lays out a cabinet for each and starts Play, which sets them all
 * spinning at once and then counts their wins up in order. The results are settled before, so this
 * only shows them. At the end it switches its object off and calls onMinigameComplete.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Sets the small machines of the board out large, lets them stop one after another and adds up their wins. It pays nothing.</summary>
public sealed class MiniReelsHall : Component, MachineMiniGame
{
    const int MostInRow = 3;
    const float SecondsToFirstStop = 1.8f, SecondsBetweenMachines = 1.1f, SecondsOfTotal = 2.2f, SecondsToFade = 0.4f;

    public MiniCabinet[] cabinets = [];

    /// <summary>From one machine to the next, across and down, and how large they stand in two rows.</summary>
    public float pitchAcross = 600, pitchDown = 630, scaleInTwoRows = 0.62f;

    /// <summary>Holds the cabinets.</summary>
    public SceneObject floor;

    public CountUpLabel total;
    public ParticleSystem confetti;
    public Animator fading;

    public Action? onMinigameComplete { get; set; }

    protected override void OnEnable()
    {
        var minis = ((VuraDidazuSlotMachine)SlotMachine.Current).ShownMinis.Select(shown => shown.Mini).ToList();
        SetOut(minis.Count);
        total.SetText(0, countFromValue: 0);
        confetti.Clear();
        StartRoutine(Play(minis));
    }

    void SetOut(int count)
    {
        var rows = count > MostInRow ? 2 : 1;
        // Rounds up, so the upper row is the fuller one: five machines give (5 + 1) / 2 = 3
        // columns and leave two for the lower row.
        var columns = (count + rows - 1) / rows;
        var scale = rows == 1 ? 1 : scaleInTwoRows;
        floor.LocalScale = new(scale, scale, 1);

        foreach (var (i, cabinet) in cabinets.Index())
        {
            var (row, column) = Math.DivRem(i, columns);
            // Each row is centred on its own number of machines: the lower two of five stand at
            // -0.5 and 0.5 times the pitch.
            var inRow = Math.Min(columns, count - row * columns);
            cabinet.Object.SetActive(i < count);
            cabinet.Object.LocalPosition = new((column - (inRow - 1) / 2f) * pitchAcross, ((rows - 1) / 2f - row) * pitchDown, 0);
        }
    }

    IEnumerator Play(List<VuraDidazuBonus9Line> minis)
    {
        // The first stops come at 1.8, 2.9, 4.0 seconds and so on, so the loop below can wait for
        // the cabinets in list order.
        foreach (var (i, mini) in minis.Index()) cabinets[i].Spin(mini, SecondsToFirstStop + i * SecondsBetweenMachines);
        var rattle = SlotsSoundManager.PlaySFXLoop(Object, SlotsSoundManager.GetMachineSound("clockwork"));
        var won = 0m;

        foreach (var (i, mini) in minis.Index())
        {
            while (cabinets[i].IsSpinning) yield return null;
            // Must come before the addition, as the label counts up from the old sum.
            total.SetText(won + mini.finalCreditPayout, countFromValue: won);
            won += mini.finalCreditPayout;
        }

        SlotsSoundManager.StopSFXObject(rattle);
        if (won > 0)
        {
            SlotsSoundManager.PlaySFX(MachineSoundNormalType.specialFeatureWin);
            confetti.Play();
        }
        yield return Wait.Seconds(SecondsOfTotal);

        fading.SetTrigger("close");
        yield return Wait.Seconds(SecondsToFade);
        Object.SetActive(false);
        onMinigameComplete?.Invoke();
    }
}
