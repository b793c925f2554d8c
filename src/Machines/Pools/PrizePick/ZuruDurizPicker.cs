using System.Collections;
using System.Numerics;
using static Brightwin.Machines.ZuruDurizSlotMachine;

namespace Brightwin.Machines;

/// <summary>One trap of the prize pick. It holds a crab, the larger the more it pays, or the wheel.</summary>
public sealed class ZuruDurizPicker : Component
{
    const float SecondsToEnter = 0.35f, SecondsToOpen = 0.3f, SecondsToGrow = 0.5f, LargestCrab = 1.2f, LeftOverSize = 0.7f, LeftOverBrightness = 0.4f;

    public SceneObject trap, wheel, crab, glow, numLabelGo;
    public TickUpLabel numAmountLabel;
    public SetChildColor setChildColor;

    /// <summary>An open trap no longer answers the pointer.</summary>
    public bool Picked
    {
        get => !Get<Button>()!.Enabled;
        private set => Get<Button>()!.Enabled = !value;
    }

    /// <summary>Closes it, and lets it come up after so many seconds.</summary>
    public void Enter(float delay)
    {
        Picked = false;
        setChildColor.SetColoBack();
        foreach (var inside in (SceneObject[])[wheel, crab, glow, numLabelGo]) inside.SetActive(false);
        numLabelGo.LocalScale = new(1);
        Grow(trap, 1, SecondsToEnter).Delay(delay).Ease(Ease.BackOut);
    }

    /// <summary>A routine that lets out what is inside; the amount comes after it.</summary>
    public IEnumerator PickReward(decimal prize)
    {
        Picked = true;
        return Open(prize);
    }

    public void ShowAmount(decimal amount)
    {
        numLabelGo.SetActive(true);
        numAmountLabel.TickTo(amount, 0, Game.numberFormatInt, 0, TickOptions.TickUpOnly);
    }

    /// <summary>Shows, small and dark, what it would have paid.</summary>
    public void ShowRemainedReward(decimal prize)
    {
        Picked = true;
        trap.SetActive(false);
        setChildColor.MultiplyColor(new(LeftOverBrightness, LeftOverBrightness, LeftOverBrightness));
        if (prize == WheelCard) Grow(wheel, LeftOverSize, SecondsToGrow);
        else Grow(crab, LeftOverSize, SecondsToGrow).Then(() => ShowAtOnce(prize));
    }

    void ShowAtOnce(decimal amount)
    {
        numLabelGo.LocalScale = new(LeftOverSize);
        numLabelGo.SetActive(true);
        numAmountLabel.ShowAtOnce(amount);
    }

    IEnumerator Open(decimal prize)
    {
        trap.StopTweens();
        trap.ScaleTo(0, SecondsToOpen).Ease(Ease.BackIn);
        yield return Wait.Seconds(SecondsToOpen);

        var machine = SlotMachine.Current;
        var card = (float)(prize / machine.spinBetLevel / machine.spinLineLevel);
        glow.SetActive(true);
        if (prize == WheelCard) Grow(wheel, 1, SecondsToGrow);
        else Grow(crab, LargestCrab * (0.5f + 0.5f * card / HighestCard), SecondsToGrow).Ease(Ease.BackInOut);
        yield return Wait.Seconds(SecondsToGrow);
    }

    static Tween Grow(SceneObject what, float size, float seconds)
    {
        what.StopTweens();
        what.LocalScale = Vector3.Zero;
        what.SetActive(true);
        return what.ScaleTo(size, seconds);
    }
}

/// <summary>The wheel of the prize pick. Its wedge is in the total already.</summary>
public sealed class ZuruDurizPickGameWheel : Component
{
    const float SecondsOnWedge = 2.5f, SecondsToLeave = 0.7f, SecondsAfterLeaving = 1;

    public DrawnWheel wheel;
    public Animator sliding;
    public Color[] colors = [];

    /// <summary>A routine of the screen that opens it; ends when the wheel has gone again.</summary>
    public IEnumerator Play(decimal[] prizes, int wedge)
    {
        Object.SetActive(true);
        wheel.Show([.. prizes.Select((prize, index) => new WheelPrize(DrawnWheel.Short(prize), colors[index % colors.Length], IsBest: prize == prizes.Max()))]);
        yield return StartRoutine(wheel.wheel.DealWedges());
        yield return StartRoutine(wheel.SpinTo(wedge));
        yield return Wait.Seconds(SecondsOnWedge);

        sliding.SetTrigger("close");
        yield return Wait.Seconds(SecondsToLeave + SecondsAfterLeaving);
        Object.SetActive(false);
    }
}
