using System.Numerics;

namespace Brightwin.Machines;

/// <summary>The light on the growing frame: a glow, a flash and sparks as it grows, and during free spins a shine in the colour of its height.</summary>
public sealed class ReraZadirBorder : BaseMachineReelsBorderAnimationEffects
{
    public Sprite outglow, border_shine;

    /// <summary>A copy of the glow that stays behind and fades while the board grows.</summary>
    public TweenAlpha borderStayEffect;

    public ParticleSystem spreadPs;
    public Color outglowColor, outglowFreeSpinColor;

    /// <summary>From the tallest board to the lowest.</summary>
    public Color[] border_shine_colors = [];

    /// <summary>What glow and shine add to the size of the frame's picture.</summary>
    public float outglowMargin, shineMargin;

    Texture border;

    static GrowingBoard Board => ReelsManager.Instance!.Get<GrowingBoard>()!;

    protected override void Init()
    {
        border = Board.frame;
        Object.Position = border.Object.Position;
        Tint(outglowColor, Color.Clear);
    }

    protected override void OnLateUpdate()
    {
        outglow.Size = border.Size + new Vector2(outglowMargin);
        border_shine.Size = border.Size + new Vector2(shineMargin);
    }

    public void DoChangeReelHeight(int height, bool grows)
    {
        var machine = SlotMachine.Current;
        if (machine.spinType == SpinType.FREESPIN) Tint(outglowFreeSpinColor, border_shine_colors[machine.numberOfRows - height]);
        else Tint(outglowColor, Color.Clear);
        if (!grows) return;

        spreadPs.Play();
        borderStayEffect.Object.LocalScale = outglow.Object.LocalScale;
        borderStayEffect.Object.SetActive(true);
        borderStayEffect.Replay();
    }

    /// <summary>Gives the frame, and the light on it, the size of the lowest board at once.</summary>
    public void InitBorderScale() => Board.Become(0, 0);

    void OnBorderStayEffectTweenFinish() => borderStayEffect.Object.SetActive(false);

    protected override void OnCloseFreeSpinResults(Notification notification) => Tint(outglowColor, Color.Clear);

    void Tint(Color glow, Color shine) => (outglow.color, border_shine.color) = (glow, shine);
}
