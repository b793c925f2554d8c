using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows one after another the symbols that were drawn for the reels' mystery stacks, then clears them with a puff.</summary>
public sealed class MysterySymbolSpinners : Component
{
    const float SecondsShut = 0.25f;

    static readonly PerGame<Event> starting = new(() => new Event());

    /// <summary>Shown from the start to the puff.</summary>
    public SceneObject effectRoot;

    /// <summary>One for each reel; its parent is shown and hidden with it.</summary>
    public Sprite[] spinnerTargets = [];

    /// <summary>What is seen before the symbols.</summary>
    public Widget[] mysteryTexture = [];

    public ParticleSystem[] poofParticles = [];

    /// <summary>Seconds to the first symbol, from one to the next, and from the last to the puff.</summary>
    public float spinTime = 0.02f, timeBetweenSymbols = 0.1f, poofTime = 0.25f;

    Action? finishedMysterySpinCallback;

    /// <summary>Raised with what is to be done when the last symbol shows.</summary>
    public static Event startSpinning => starting.Value;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnEngineReelStopping);

    protected override void OnEnable()
    {
        startSpinning.Add(onStartSpinning);
        Hide();
    }

    protected override void OnDisable() => startSpinning.Remove(onStartSpinning);

    void onStartSpinning(object? callback)
    {
        finishedMysterySpinCallback = callback as Action;
        StopAllRoutines();
        Hide();
        var machine = (RurerudIzuvavSlotMachine)SlotMachine.Current;
        machine.reelsTold = 0;
        StartRoutine(doStartSpin(machine));
    }

    IEnumerator doStartSpin(RurerudIzuvavSlotMachine machine)
    {
        effectRoot.SetActive(true);
        foreach (var shut in mysteryTexture) shut.Object.SetActive(true);
        SlotsSoundManager.PlaySFX(SlotsSoundManager.GetMachineSound("uncoverStacks"), delay: SecondsShut);
        yield return Wait.Seconds(SecondsShut);
        foreach (var shut in mysteryTexture) shut.Object.SetActive(false);
        yield return Wait.Seconds(spinTime);

        SlotsEngine.Instance.ResultIsSeen();
        for (var reel = 0; reel < spinnerTargets.Length; reel++)
        {
            spinnerTargets[reel].ShowSymbol(machine.mysterySymbols[reel]);
            spinnerTargets[reel].Object.Parent!.SetActive(true);
            machine.reelsTold = reel + 1;
            ReelsManager.Instance!.reels[reel].RepaintDrum();
            yield return Wait.Seconds(timeBetweenSymbols);
        }

        finishedMysterySpinCallback?.Invoke();
        yield return Wait.Seconds(poofTime);
        Clear();
    }

    /// <summary>They cover the first row of the board, which has to be in sight as the reels land.</summary>
    void OnEngineReelStopping()
    {
        if (!effectRoot.ActiveSelf) return;
        StopAllRoutines();
        Clear();
    }

    void Clear()
    {
        Hide();
        foreach (var puff in poofParticles) puff.Play();
    }

    void Hide()
    {
        effectRoot.SetActive(false);
        foreach (var target in spinnerTargets) target.Object.Parent!.SetActive(false);
    }
}
