namespace Brightwin;

/// <summary>The particles of a box while its win has its turn. They can take the colour of that win.</summary>
public sealed class WinBoxParticleEffect : Component
{
    public bool useColor;

    /// <summary>The colour that they have taken last.</summary>
    public Color color = Color.White;

    public ParticleSystem[] particleSystems = [];

    /// <summary>Play anew with each colour.</summary>
    public OnDisableResetTweens? resetTweens;

    /// <summary>Plays anew with each turn.</summary>
    public Animation? animationToPlay;

    public void Play() => Object.SetActive(true);

    public void Stop() => Object.SetActive(false);

    protected override void OnStart() => ReelWinCycler.Instance?.onWinLineHighlighted.Add(OnWinningLineColorChange);

    protected override void OnDestroy() => ReelWinCycler.Instance?.onWinLineHighlighted.Remove(OnWinningLineColorChange);

    protected override void OnEnable() => OnWinningLineColorChange();

    void OnWinningLineColorChange()
    {
        if (!Running || ReelWinCycler.Instance is not { ReelWinPropCount: > 0, currentCyclingWin.highlightColor: var flashing }) return;
        if (color != flashing)
        {
            color = flashing;
            resetTweens?.ResetAndPlay();
        }
        animationToPlay?.Play();
        if (!useColor) return;
        foreach (var particles in particleSystems)
        {
            particles.Clear();
            particles.OwnEffect.color = color;
            particles.Play();
        }
    }
}
