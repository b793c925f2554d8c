namespace Brightwin;

/// <summary>Particles around a lit box. They take the colour of the pay line that flashes.</summary>
public sealed class WinBoxParticleEffect : Component
{
    public bool useColor;
    public ParticleSystem[] particleSystems = [];
    public OnDisableResetTweens? resetTweens;
    public Animation? animationToPlay;

    Color color = Color.White;

    protected override void OnStart() => ReelWinCycler.Instance?.onWinLineHighlighted.Add(OnWinningLineColorChange);

    protected override void OnDestroy() => ReelWinCycler.Instance?.onWinLineHighlighted.Remove(OnWinningLineColorChange);

    public void Play() => Object.SetActive(true);

    public void Stop() => Object.SetActive(false);

    void OnWinningLineColorChange()
    {
        if (!Object.Active || LinesManager.Instance is not { } lines) return;
        var now = lines.GetWinColor(lines.GetCurrentFlashingLine());
        if (now != color)
        {
            color = now;
            resetTweens?.ResetAndPlay();
        }
        animationToPlay?.Play();
        if (!useColor) return;

        foreach (var system in particleSystems)
        {
            system.Clear();
            system.OwnEffect.color = color;
            system.Play();
        }
    }
}
