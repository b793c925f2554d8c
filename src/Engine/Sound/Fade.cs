namespace Brightwin.Engine;

/// <summary>How loud a voice is on each side. Each change takes a few milliseconds, or it would click.</summary>
struct Fade()
{
    const int Samples = 220;

    float left, right, leftStep, rightStep;
    int missing;
    bool begun;

    /// <summary>Whether all is silent and stays so.</summary>
    public readonly bool IsOver => begun && missing == 0 && left == 0 && right == 0;

    public void To(float toLeft, float toRight)
    {
        if (!begun) (left, right, begun) = (toLeft, toRight, true);
        // while it is on its way to the same level it goes on
        if (missing > 0 && goalLeft == toLeft && goalRight == toRight) return;
        (goalLeft, goalRight) = (toLeft, toRight);
        if (left == toLeft && right == toRight) return;
        missing = Samples;
        (leftStep, rightStep) = ((toLeft - left) / Samples, (toRight - right) / Samples);
    }

    public (float Left, float Right) Next()
    {
        if (missing > 0)
        {
            missing--;
            (left, right) = missing == 0 ? (goalLeft, goalRight) : (left + leftStep, right + rightStep);
        }
        return (left, right);
    }

    float goalLeft, goalRight;
}
