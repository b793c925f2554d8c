/*
 * Draws the machine's phase as lit frames, a label and a scrolled background, and redraws only
 * when it differs from previousPhase, the one last shown. OnStart loads the background, puts a
 * phase already reached in place without a climb, and then adds UpdateUI to the reels' post-spin
 * steps. The start of a spin calls it too, and whichever call comes first after a change does the
 * work. Each PhaseFrame times its own light and flash in a routine.
 */
using System.Collections;

namespace Brightwin.Machines;

/// <summary>Shows the phase: a frame around the reels lights up for each, and the background climbs with it.</summary>
public sealed class GrowingScattersUI : Component
{
    const float SecondsToClimb = 2, MoreSecondsPerPhaseDown = 0.5f, ShareOfBackgroundSeen = 0.5f;

    /// <summary>In the order of their phases.</summary>
    public PhaseFrame[] frames = [];

    public Label phaseLabel;

    /// <summary>Holds the label; it comes with the first phase, and after a reset it says 0.</summary>
    public SceneObject phaseSign;

    /// <summary>By phase: how far the background has scrolled.</summary>
    public float[] phasePos = [0, 0.167f, 0.334f, 0.5f];

    public float[] risePitches = [0.96f, 1, 1.06f];
    public ParticleSystem bgPhaseUpParticles, bgPhaseDownParticles;
    public Waveform? phaseUpSound, phaseDownSound;

    Texture? background;
    int previousPhase;
    float scrolled;

    static int Phase => ((GrowingScattersSlotMachine)SlotMachine.Current).phase;

    protected override void OnCreate() => NotificationCenter.Observe(this, News.OnSpinStarted);

    protected override void OnStart()
    {
        LoadBackgroundTexture();
        ShowFirstPhase();
        ReelsManager.Instance?.onPostspinAnims.Add(UpdateUI);
        ConstrainToReelFrameScale();
    }

    void OnSpinStarted() => UpdateUI();

    static SceneObject? FindTheOne(string tag)
    {
        var found = Find.AllTagged(tag);
        if (found is [var one]) return one;
        Log.Error(found.Count == 0 ? $"The scene has nothing with the tag {tag}." : $"The scene has {found.Count} objects with the tag {tag}, not one.");
        return null;
    }

    /// <summary>Keeps the frames around the reels when these grow.</summary>
    void ConstrainToReelFrameScale()
    {
        if (FindTheOne("ReelFG") is { } reels) Object.GetOrAdd<ConstrainScale>().constrainTo = reels;
    }

    void LoadBackgroundTexture()
    {
        var level = LevelManager.CurrentLevel;
        if (FindTheOne("ReelBG") is not { } scenery) return;
        scenery.Get<SetTextureBasedOnLevel>()?.Enabled = false;

        // The field stays null when the picture can't be shown; Scroll then only keeps its number.
        if (scenery.GetOrAdd<MachineScenery>().Show(level.backgroundSetName + "-2")) background = scenery.Get<Texture>();
        else Log.Error($"Could not load {level.displayName}'s special background texture ({level.backgroundSetName})");
        Scroll(0);
    }

    /// <summary>A spin that has come back after the program was killed finds the phase of those before.</summary>
    void ShowFirstPhase()
    {
        if (Phase == 0) return;
        // At phase 2 this lights frames 0 and 1; NamePhase then stores 2, so that UpdateUI finds
        // no change and doesn't play the rise again.
        foreach (var frame in frames[..Phase]) frame.Light();
        Scroll(phasePos[Phase]);
        NamePhase(Phase);
    }

    void UpdateUI()
    {
        var phase = Phase;
        if (phase == previousPhase) return;

        if (phase > 0)
        {
            // A rise lights a single frame, so it counts on the phase climbing by one. Phase 2
            // lights frames[1] at pitch 1: frames and risePitches have no entry for phase 0, while
            // phasePos has.
            frames[phase - 1].Light();
            bgPhaseUpParticles.Play();
            SlotsSoundManager.PlaySound(phaseUpSound, risePitches[phase - 1], "TumbleStop");
        }
        else
        {
            // The old phase is still known here, as NamePhase comes last: a fall from 3 puts out
            // three frames, and the scroll below takes 2 + 3 * 0.5 = 3.5 seconds.
            foreach (var frame in frames[..previousPhase]) frame.PutOut();
            bgPhaseDownParticles.Play();
            SlotsSoundManager.PlaySound(phaseDownSound, "TumbleStop", false);
        }

        MoveBackground(phasePos[phase], SecondsToClimb + (phase == 0 ? previousPhase * MoreSecondsPerPhaseDown : 0));
        NamePhase(phase);
    }

    void NamePhase(int phase)
    {
        (previousPhase, phaseLabel.text) = (phase, Localization.Localize("tower_phase") + " " + phase);
        phaseSign.SetActive(true);
    }

    void MoveBackground(float to, float seconds)
    {
        // Starts from where the picture is now, not from the place of the old phase, so a scroll
        // that is cut short goes on without a jump.
        var from = scrolled;
        this.StopTweens();
        Tweens.Value(0f, 1f, seconds, part => Scroll(float.Lerp(from, to, Smooth(Smooth(part))))).Ease(Ease.Linear).For(this);

        static float Smooth(float part) => part * part * (3 - 2 * part);
    }

    void Scroll(float offset)
    {
        scrolled = offset;
        // Half the picture is seen at a time, so an offset of 0.5 shows its far end and a larger
        // one would reach past it.
        background?.uvRect = new(0, offset, 1, ShareOfBackgroundSeen);
    }
}

/// <summary>Says what scatters do from one phase on; dim until that has come.</summary>
public sealed class PhaseFrame : Component
{
    const float frameHighlightDelay = 0.5f, fadeInDuration = 0.35f, fadeOutDuration = 0.2f, SecondsOfFlashIn = 0.85f, SecondsOfFlashOut = 0.25f;

    /// <summary>The parts of a flash: it rises, stands and fades.</summary>
    const float Rising = 0.25f, Standing = 0.4f, Fading = 0.35f;

    public SceneObject frame, glow, glowPulse;
    public ParticleSystem particlesBurst;

    Routine? change;

    public void Light() => Change(LightUp());

    public void PutOut()
    {
        TweenAlpha.Begin(frame, fadeOutDuration, 0);
        particlesBurst.Play();
        glowPulse.SetActive(false);
        Change(Highlight(SecondsOfFlashOut, pulses: false));
    }

    void Change(IEnumerator steps)
    {
        // Ends what still waits: a frame put out in the 0.5 seconds before its lighting would
        // otherwise light up afterwards.
        change?.Stop();
        change = StartRoutine(steps);
    }

    IEnumerator LightUp()
    {
        yield return Wait.Seconds(frameHighlightDelay);
        TweenAlpha.Begin(frame, fadeInDuration, 1);
        yield return Wait.Seconds(fadeInDuration);
        // Takes the place of this routine, which ends here, so that Change can still stop the
        // flash.
        change = StartRoutine(Highlight(SecondsOfFlashIn, pulses: true));
    }

    IEnumerator Highlight(float seconds, bool pulses)
    {
        TweenAlpha.Begin(glow, Rising * seconds, 1);
        yield return Wait.Seconds(Rising * seconds);
        glowPulse.SetActive(pulses);
        yield return Wait.Seconds(Standing * seconds);
        TweenAlpha.Begin(glow, Fading * seconds, 0);
    }
}
