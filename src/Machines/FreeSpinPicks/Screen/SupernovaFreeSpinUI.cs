/*
 * Keeps two groups of counters, for spins at 10x and at 100x, in step with the Supernova machine.
 * Notifications open the display with the round, refresh it at the start and end of a spin, and
 * close it with the round. UpdateStates derives both groups from the machine's superSpinEngaged,
 * superSpinCount and free spin tokens, so nothing is counted here.
 */
namespace Brightwin.Machines;

/// <summary>Shows during a round how many ordinary free spins and how many super spins are left, and which of them run.</summary>
public sealed class SupernovaFreeSpinUI : Component
{
    public SceneObject root;
    public SupernovaMultiplierGroup group10x, group100x;

    /// <summary>
    /// Looked up at each use; the cast throws if the current machine is of another type.
    /// </summary>
    static SupernovaSlotMachine supernovaMachine => (SupernovaSlotMachine)SlotMachine.Current;

    protected override void OnCreate()
    {
        NotificationCenter.Observe(this, News.StartFreeSpin, News.OnSpinStarted, News.OnSpinEnded, News.OnFreeSpinsEnd);
        root.SetActive(false);
    }

    /// <summary>The spin that has won super spins is still being paid, ten times.</summary>
    public void ShowWonSpins()
    {
        group100x.SetState(SupernovaMultiplierGroup.STATE.IDLE);
        group100x.SetLabel(supernovaMachine.superSpinCount);
    }

    void StartFreeSpin()
    {
        root.SetActive(true);
        UpdateStates();
    }

    void OnSpinStarted() => UpdateStates();

    void OnSpinEnded()
    {
        var machine = supernovaMachine;
        // IsSuperSpin goes by the multiplier this spin was played with. The spin that wins super
        // spins therefore still lights the 10x group.
        if (machine is { spinType: SpinType.FREESPIN, finalCreditPayout: > 0 }) (machine.IsSuperSpin ? group100x : group10x).PlayWinEffect();
        UpdateStates();
    }

    void OnFreeSpinsEnd() => root.SetActive(false);

    void UpdateStates()
    {
        var machine = supernovaMachine;
        // A full count of 5 means that no super spin has begun. The first one lowers it to 4 and
        // the group runs, down to the last one, which runs at 0.
        var superState = !machine.superSpinEngaged ? SupernovaMultiplierGroup.STATE.INACTIVE
            : machine.superSpinCount == SupernovaSlotMachine.SuperSpins ? SupernovaMultiplierGroup.STATE.IDLE
            : SupernovaMultiplierGroup.STATE.RUNNING;

        group100x.SetState(superState);
        group10x.SetState(machine.superSpinEngaged ? SupernovaMultiplierGroup.STATE.INACTIVE : SupernovaMultiplierGroup.STATE.RUNNING);
        group100x.SetLabel(machine.superSpinCount);
        // The tokens include the super spins: with 11 left, 5 of them super, this shows 6.
        group10x.SetLabel(machine.GetTokenCount(SpinType.FREESPIN) - machine.superSpinCount);
    }
}

/// <summary>The spins of one multiplier.</summary>
public sealed class SupernovaMultiplierGroup : Component
{
    /// <summary>IDLE: they have been won, and none has begun.</summary>
    public enum STATE { INACTIVE, IDLE, RUNNING }

    public SceneObject addEffect, fade, activeEffect;
    public TweenAlpha winEffect;
    public Label countLabel;

    public void SetState(STATE state)
    {
        fade.SetActive(state == STATE.INACTIVE);
        activeEffect.SetActive(state == STATE.RUNNING);
        // RUNNING leaves the add effect as it was, so one lit by IDLE stays on until INACTIVE puts
        // it out.
        if (state != STATE.RUNNING) addEffect.SetActive(state == STATE.IDLE);
    }

    public void PlayWinEffect() => winEffect.Replay();

    /// <summary>
    /// A number below zero is shown as 0.
    /// </summary>
    public void SetLabel(int spins) => countLabel.text = Math.Max(spins, 0).ToString();
}
