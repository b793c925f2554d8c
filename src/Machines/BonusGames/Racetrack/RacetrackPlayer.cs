using System.Collections;
using System.Numerics;

namespace Brightwin.Machines;

/// <summary>One runner, with the word that praises a long move and the badge of a new leader.</summary>
public sealed class RacetrackPlayer : Component
{
    const float PLAYER_MOVE_DURATION = 1.75f;

    const float FEEDBACK_TEXT_OFFSET = 104;

    /// <summary>From the middle of the track, so that the badge of the outer lane keeps clear of the word too.</summary>
    const float NEW_LEADER_OFFSET = 192;

    /// <summary>So far above or below the middle of the only line, its lit symbols hide nothing.</summary>
    const float ClearOfLine = 122;

    const int LeastPraisedSteps = 3;

    /// <summary>Moves along the course; its body is turned the way it runs.</summary>
    public SceneObject runner, body;

    public Animator gait;
    public ParticleSystem particlesEffect;

    /// <summary>Each hides itself after a while.</summary>
    public SceneObject? feedback;

    public SceneObject newLeaderDisplay;
    public Label? feedbackLabel;
    public Waveform? dashSound, leadSound;

    /// <summary>How far outside the middle of the track its lane lies.</summary>
    public float specialOffset;

    RacetrackCourse course = null!;
    Routine? move;

    /// <summary>The step at which it is drawn.</summary>
    public float position { get; private set; }

    /// <summary>It runs, or a sign still tells of that.</summary>
    public bool IsOnShow => move is { IsDone: false } || newLeaderDisplay.Active || feedback is { Active: true };

    public void SetCourse(RacetrackCourse track) => course = track;

    public void StandAt(int step)
    {
        Halt();
        Place(step);
    }

    /// <summary>Runs to a step from wherever it is, even in mid-move.</summary>
    public void MovePlayer(int to, int numSteps)
    {
        if (numSteps < 1) return;
        Halt();
        move = StartRoutine(Run(to, numSteps));
    }

    IEnumerator Run(int to, int numSteps)
    {
        gait.Play("run");
        if (numSteps >= LeastPraisedSteps)
        {
            particlesEffect.Play();
            SlotsSoundManager.PlaySFX(dashSound);
        }
        var legs = course.LegsOf(position, to);
        foreach (var end in legs) yield return Tweens.Value(position, end, PLAYER_MOVE_DURATION / legs.Length, Place).For(this);

        gait.Play("idle");
        particlesEffect.Stop();
        ShowFeedbackLabel(numSteps);
        NotificationCenter.Post("OnMovementEnd", this);
    }

    void Halt()
    {
        move?.Stop();
        this.StopTweens();
        gait.Play("idle");
        particlesEffect.Stop();
    }

    void Place(float step)
    {
        position = step;
        var (place, heading) = course.At(step);
        runner.LocalPosition = new(place - Inwards(heading) * specialOffset, 0);
        // along the bottom it is mirrored, not upside down
        body.LocalRotation = new(0, 0, 90 * heading.Y);
        body.LocalScale = new(heading.X < 0 ? -1 : 1, 1, 1);
    }

    public void ShowNewLeader()
    {
        var height = runner.LocalPosition.Y;
        var offset = Inwards(course.At(position).Heading) * (NEW_LEADER_OFFSET + specialOffset);
        if (Math.Abs(height + offset.Y) < ClearOfLine) offset.Y = MathF.CopySign(ClearOfLine, height) - height;
        ShowBeside(newLeaderDisplay, offset);
        SlotsSoundManager.PlaySFX(leadSound);
    }

    void ShowFeedbackLabel(int numSteps)
    {
        if (feedback == null || feedbackLabel == null || numSteps < LeastPraisedSteps) return;
        var word = numSteps switch
        {
            3 => Localization.Localize("woah", "Woah"),
            4 => Localization.Localize("bigWin_Amazing", "Amazing"),
            _ => Localization.Localize("bigWin_Incredible", "Incredible"),
        };
        feedbackLabel.text = word + "!";

        // over the runner, but under him in the upper half, where the machine's name and the prize stand;
        // beside the reels it ends at him, for lit symbols would hide the rest
        var heading = course.At(position).Heading;
        feedbackLabel.pivot = heading.Y > 0 ? Pivot.Right : heading.Y < 0 ? Pivot.Left : Pivot.Center;
        ShowBeside(feedback, new(0, runner.LocalPosition.Y > 0 ? -0.7f * FEEDBACK_TEXT_OFFSET : FEEDBACK_TEXT_OFFSET));
    }

    void ShowBeside(SceneObject sign, Vector2 offset)
    {
        sign.SetActive(false);
        sign.LocalPosition = runner.LocalPosition + new Vector3(offset, 0);
        sign.SetActive(true);
    }

    /// <summary>The course runs clockwise.</summary>
    static Vector2 Inwards(Vector2 heading) => new(heading.Y, -heading.X);
}
