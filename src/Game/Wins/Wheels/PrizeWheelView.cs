using System.Collections;

namespace Brightwin;

/// <summary>What one wedge shows.</summary>
/// <param name="IsBest">Shines in gold, whatever the colour.</param>
public readonly record struct WheelPrize(string Text, Color Color, bool IsBest = false);

/// <summary>A wheel ready to use: show it the prizes, let it spin to the one that was drawn, and wait until it rests.</summary>
public sealed class PrizeWheelView : Component
{
    const float SecondsToFirstWedge = 0.8f, SecondsBetweenWedges = 0.05f, SecondsToPop = 0.3f;

    static readonly Color gold = Color.Rgb(0xFFD257), inkOnGold = Color.Rgb(0x7A0818);

    public SpinnableWheel wheel;
    public WheelDressing dressing;
    public Template<WheelWedgeData> wedge;

    readonly List<WheelWedgeData> wedges = [];

    public IReadOnlyList<WheelWedgeData> Wedges => wedges;

    /// <summary>From the start of a spin until the wheel rests.</summary>
    public bool IsSpinning { get; private set; }

    /// <summary>Lays the prizes out clockwise and turns the first to the pointer.</summary>
    public void Show(IReadOnlyList<WheelPrize> prizes)
    {
        while (wedges.Count < prizes.Count) wedges.Add(wedge.Copy(wheel.Object));
        foreach (var spare in wedges[prizes.Count..]) spare.Object.DestroyNow();
        wedges.RemoveRange(prizes.Count, wedges.Count - prizes.Count);

        for (var i = 0; i < prizes.Count; i++)
        {
            var (text, color, isBest) = prizes[i];
            var angle = SpinnableWheel.GetAngle(i, prizes.Count);
            var outline = isBest ? inkOnGold : HSBColor.ChangeHSB(color, brightness: 0.22f);
            wedges[i].Object.LocalRotation = new(0, 0, -angle);
            wedges[i].SetWedge(new(text, Color.White, outline, color, gold, angle, -angle), isBest ? "Best" : "");
        }
        wheel.ResetAngleto(0);
        dressing.HideWin();
    }

    /// <summary>Hides the wedges, and lets them pop up one after the other.</summary>
    public IEnumerator DealWedges(Waveform? sound = null)
    {
        foreach (var one in wedges) one.Object.LocalScale = new(0);
        yield return Wait.Seconds(SecondsToFirstWedge);

        foreach (var one in wedges)
        {
            one.Object.ScaleTo(1, SecondsToPop).Ease(Ease.BackInOut);
            SlotsSoundManager.PlaySFX(sound);
            yield return Wait.Seconds(SecondsBetweenWedges);
        }
    }

    /// <summary>Does nothing during a spin.</summary>
    public void Spin(int target) => Spin(target, wins: true);

    /// <param name="wins">Off, the wheel rests without light and fanfare.</param>
    public void Spin(int target, bool wins)
    {
        if (IsSpinning) return;
        IsSpinning = true;
        wheel.wins = wins;
        wheel.Spin(target, wedges.Count);
    }

    /// <summary>Breaks a spin off, for a window that closes during it.</summary>
    public void Stop()
    {
        wheel.Stop();
        IsSpinning = false;
    }

    void OnWheelRests()
    {
        IsSpinning = false;
        if (wheel.wins) dressing.ShowWin();
    }
}
