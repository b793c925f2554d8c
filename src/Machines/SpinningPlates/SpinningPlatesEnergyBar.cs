using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The two poles above a reel: they take its plates, and drop one with each wild spin.</summary>
public sealed class SpinningPlatesEnergyBar : Component
{
    const float SecondsToBreak = 0.3f;

    /// <summary>The first and the second plate, and their poles.</summary>
    public Sprite down, up, downBase, upBase;

    public SceneObject wildHighlight, breakEffects;

    bool showingWildHighlight;

    public int mgCount { get; private set; }

    /// <summary>Where in the world the next plate will spin.</summary>
    public Vector3 NextPlace => (mgCount == 0 ? down : up).Object.Position;

    protected override void OnStart() => UpdateUI();

    public void UpdateUI() => Show(mgCount, showingWildHighlight);

    /// <summary>Looks empty until the next <see cref="UpdateUI"/>.</summary>
    public void HideAll() => Show(0, isWild: false);

    /// <summary>Shows what the machine has counted for the reel: plates, or below 0 its wild spins.</summary>
    public void Set(int counter)
    {
        (mgCount, showingWildHighlight) = (Math.Abs(counter), counter is < 0 or >= SpinningPlatesSlotMachine.FullMeter);
        UpdateUI();
    }

    public void SetColor(Color color) => down.color = up.color = downBase.color = upBase.color = color;

    /// <summary>Counts a plate that is still so many seconds away.</summary>
    public void AddMgSymbol(float secondsToArrive)
    {
        mgCount = Math.Min(mgCount + 1, SpinningPlatesSlotMachine.FullMeter);
        showingWildHighlight |= mgCount == SpinningPlatesSlotMachine.FullMeter;
        CallLater(nameof(UpdateUI), secondsToArrive);
    }

    public void SubtractMgSymbo()
    {
        mgCount = Math.Max(mgCount - 1, 0);
        showingWildHighlight &= mgCount > 0;
        breakEffects.SetActive(false);
        breakEffects.SetActive(true);
        CallLater(nameof(UpdateUI), SecondsToBreak);
    }

    void Show(int plates, bool isWild)
    {
        CancelCalls(nameof(UpdateUI));
        down.Object.SetActive(plates > 0);
        up.Object.SetActive(plates > 1);
        wildHighlight.SetActive(isWild);
    }
}
