using System.Collections;

namespace Brightwin.Machines;

/// <summary>A wheel seen from its edge: its wedges run sideways, one above each reel.</summary>
public sealed class RampWheel : Component
{
    const float TurnSeconds = 3.6f;
    const int ExtraTurns = 1;

    /// <summary>One more than there are reels, for the one that comes in.</summary>
    public List<RampWedge> wedges = [];

    /// <summary>The frame around the place of each reel that takes part.</summary>
    public List<SceneObject> marks = [];

    /// <summary>The wedges take these in turn.</summary>
    public Color[] colors = [];

    public Waveform? tickSound, stopSound;

    IReadOnlyList<int> values = [];

    /// <summary>The wedge that stands above the first reel.</summary>
    public int Stop { get; private set; }

    public void Fill(IReadOnlyList<int> prizes)
    {
        values = prizes;
        Show(0);
    }

    public IEnumerator Turn(int stop, Func<int, bool> takesPart)
    {
        for (var reel = 0; reel < marks.Count; reel++) marks[reel].SetActive(takesPart(reel));
        var way = (stop - Stop + values.Count) % values.Count + ExtraTurns * values.Count;
        yield return Tweens.Value((float)Stop, Stop + way, TurnSeconds, Show).Ease(Ease.CubicOut).For(this);
        Show(stop);
        SlotsSoundManager.PlaySFX(stopSound);
        Light(takesPart);
    }

    /// <summary>Dims the wedges that aren't won; without a rule all are plain again.</summary>
    public void Light(Func<int, bool>? isWon)
    {
        for (var reel = 0; reel < marks.Count; reel++)
        {
            marks[reel].SetActive(isWon?.Invoke(reel) == true);
            wedges[reel].shade.SetActive(isWon?.Invoke(reel) == false);
        }
    }

    void Show(float position)
    {
        var first = (int)position;
        if (first % values.Count != Stop) SlotsSoundManager.PlaySound(tickSound, SoundCaps.Feature, false);
        Stop = first % values.Count;
        for (var place = 0; place < wedges.Count; place++)
        {
            var wedge = (first + place) % values.Count;
            wedges[place].Show(values[wedge], colors[wedge % colors.Length]);
            wedges[place].Object.LocalPosition = new((first + place - position - (marks.Count - 1) / 2f) * BoardSpace.Cell.X, 0, 0);
        }
    }
}

/// <summary>One wedge of a <see cref="RampWheel"/>: a prize in total bets, or the way up.</summary>
public sealed class RampWedge : Component
{
    public Sprite face;
    public Label prize;
    public SceneObject arrow, shade;
    public Color arrowGround;

    int shown = -1;

    public void Show(int bets, Color color)
    {
        face.color = bets == 0 ? arrowGround : color;
        if (bets == shown) return;
        shown = bets;
        prize.text = bets == 0 ? "" : bets + "x";
        arrow.SetActive(bets == 0);
    }
}
