/*
 * Plays the short show that announces a raised multiplier. SetUp places the effect over a cell,
 * pops up the number and starts Fly, which waits, turns the arrow and sends it to the display. The
 * display is told to refresh only at the end, so the new value appears there when the arrow lands.
 */
using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>Shows a new multiplier on a symbol, then sends an arrow to the multiplier's display, which takes it over.</summary>
public sealed class MultiplierUpEffect : Component
{
    const string Display = "ScatterMultiplier";
    const float SecondsToPop = 0.2f, SecondsOnShow = 1.5f, SecondsOfFlight = 0.36f;

    public ParticleSystem particleSystem;

    /// <summary>Drawn pointing upwards.</summary>
    public SceneObject arrow;

    /// <summary>Moves the arrow up and down until it flies.</summary>
    public Animator upperAnimation;

    public SceneObject markTran;
    public Label number;

    /// <summary>
    /// Restores what an earlier Fly left behind: a mark shrunk to zero, a hidden and displaced
    /// arrow and a stopped animator.
    /// </summary>
    public void SetUp(int row, int column, int multi)
    {
        // StayOver takes the column first, the reverse of this method's own order.
        Object.StayOver(column, row);
        markTran.LocalScale = Vector3.Zero;
        markTran.ScaleTo(1, SecondsToPop).Ease(Ease.BackOut).For(this);
        number.text = multi + "X";
        particleSystem.Play();
        (arrow.LocalPosition, arrow.LocalRotation) = (Vector3.Zero, Vector3.Zero);
        arrow.SetActive(true);
        upperAnimation.Enabled = true;
        StartRoutine(Fly());
    }

    protected override void OnDisable() => this.StopTweens();

    IEnumerator Fly()
    {
        yield return Wait.Seconds(SecondsOnShow);
        markTran.ScaleTo(0, SecondsToPop).For(this);
        // Must stop before the flight, or animator and tween would both move the arrow.
        upperAnimation.Enabled = false;
        if (TransformPositionManager.Instance?.GetPosition(Display) is { } display)
        {
            var way = display.Position - arrow.Position;
            // Up is 0 degrees: a way of (1, 0) gives -90, a quarter turn clockwise.
            arrow.LocalRotation = new(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
            yield return arrow.MoveTo(display.Position, SecondsOfFlight).Ease(Ease.QuadIn).For(this);
        }

        // Reached without a display too, so the news still goes out.
        arrow.SetActive(false);
        NotificationCenter.Post(News.UpdateLabelToMachineVariable, this, new() { ["VariableType"] = SetLabelToMachineVariable.MachineVariables.CreditWinningMultNoX });
        NotificationCenter.Post(News.RefreshMultiplier, this);
    }
}
